import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { loader, Missing, setFetcher, UiPackage } from "../engine";
import { GNode } from "./GNode";
import { ObjectFactory } from "./pool";
import { LoadType, ResMgr } from "./ResMgr";

const packageFile = (name: string) => ({
  name,
  pages: [],
  images: {},
  components: { Window: { type: "component", props: {} } },
});
const comm = "resources/UI/fui/Comm.fui";
const files: Record<string, unknown> = {
  [comm]: packageFile("Comm"),
  "resources/UI/fui/Slow.fui": packageFile("Slow"),
  "NoSubPackage/UI/Extra.fui": packageFile("Extra"),
  "list.json": [1, 2],
};

let bringSlow = () => {};
const settled = () => new Promise((resolve) => setTimeout(resolve));

beforeEach(() => {
  setFetcher(async (url) => {
    if (!(url in files)) throw new Missing(url);
    if (url.includes("Slow")) await new Promise<void>((resolve) => (bringSlow = resolve));
    return new TextEncoder().encode(JSON.stringify(files[url]));
  });
});
afterEach(() => {
  setFetcher(null);
  vi.restoreAllMocks();
});

it("hands over the asset of one address, true for a list, and tells of a failure", async () => {
  const error = vi.spyOn(console, "error").mockReturnValue();
  const loaded = vi.fn();
  const failed = vi.fn();
  ResMgr.LoadAsset("list.json", LoadType.EngineLoad, loaded, null, true, failed);
  ResMgr.LoadAsset(["list.json", "list.json"], LoadType.EngineLoad, loaded, null, true, failed);
  ResMgr.LoadAsset(["list.json", "none.json"], LoadType.EngineLoad, loaded, null, true, failed);
  await settled();
  expect(loaded.mock.calls).toEqual([[[1, 2]], [true]]);
  expect(failed).toHaveBeenCalledOnce();
  expect(error.mock.calls).toEqual([["加载资源失败：", "list.json,none.json"]]);
});

it("keeps a UI package until the last group that loaded it is released", async () => {
  const extra = "NoSubPackage/UI/Extra.fui";
  const groups = [1, 2].map(() => ResMgr.LoadAsset([comm, extra], LoadType.PackageLoad));
  await settled();
  groups[0].Clean();
  expect(UiPackage.getByName("Comm")).not.toBeNull();
  groups[1].Clean();
  expect([UiPackage.getByName("Comm"), UiPackage.getByName("Extra")]).toEqual([null, null]);
  const staying = ResMgr.LoadAsset(extra, LoadType.PackageLoad, null, null, false);
  await settled();
  staying.Clean();
  expect(UiPackage.getByName("Extra")).not.toBeNull();
});

it("keeps a UI package that another group has found and waits with for the rest", async () => {
  const first = ResMgr.LoadAsset(comm, LoadType.PackageLoad);
  await settled();
  const second = ResMgr.LoadAsset([comm, "resources/UI/fui/Slow.fui"], LoadType.PackageLoad);
  await settled();
  first.Clean();
  bringSlow();
  await settled();
  expect(UiPackage.getByName("Comm")).not.toBeNull();
  second.Clean();
  expect(UiPackage.getByName("Comm")).toBeNull();
});

it("says nothing of a group that was released while it loaded, and lets nobody else wait for ever", async () => {
  const released = vi.fn();
  const other = vi.fn();
  ResMgr.LoadAsset("list.json", LoadType.EngineLoad, released).Clean();
  ResMgr.LoadAsset("list.json", LoadType.EngineLoad, other);
  await settled();
  expect(released).not.toHaveBeenCalled();
  expect(other).toHaveBeenCalledWith([1, 2]);
  expect(loader.getRes("list.json")).toBeNull();
});

it("says nothing to a node that was disposed meanwhile, be it in use again", async () => {
  const answered = vi.fn();
  const node = ObjectFactory.Pop(GNode);
  node.LoadAsset("list.json", LoadType.EngineLoad, answered, answered, false);
  node.LoadAsset("none.json", LoadType.EngineLoad, answered, null, false, answered);
  node.Dispose();
  expect(ObjectFactory.Pop(GNode)).toBe(node);
  await settled();
  expect(answered).not.toHaveBeenCalled();
});

it.each([
  ["Window", 1, 0],
  ["Other", 0, 1],
])("makes the component %s of a window, or tells that there is none", async (WinName, made, missed) => {
  const node = ObjectFactory.Pop(GNode);
  const loaded = vi.fn();
  const failed = vi.fn();
  const source = { DependAsset: [], Url: comm, UIPackName: "Comm", WinName };
  node.LoadView(source, loaded, null, failed);
  await settled();
  expect([loaded.mock.calls.length, failed.mock.calls.length]).toEqual([made, missed]);
  node.Dispose();
});
