import { afterEach, expect, test, vi } from "vitest";
import { Callback } from "../core/callback";
import { Events } from "../core/events";
import { FrameLoop } from "../core/frame";
import { stage, startHeadless } from "../display/stage";
import { loader, Missing, setFetcher } from "../io/loader";
import type { Prefab } from "../scene/prefab";
import "./load";
import { SkeletonNode } from "./skeleton";
import "./spineclip";

const skeleton = (bone: string) =>
  JSON.stringify({ bones: [{ name: bone }], atlas: { pages: [{ name: "page.webp" }], regions: {} } });

/** Files by address; the rest is missing. */
function serve(files: Record<string, string>) {
  const asked: string[] = [];
  setFetcher(async (url) => {
    asked.push(url);
    if (!(url in files)) throw new Missing("404");
    return new TextEncoder().encode(files[url]);
  });
  return asked;
}

afterEach(() => {
  setFetcher(null);
  vi.restoreAllMocks();
});

test("only the data of the present source counts; pictures lie beside it", async () => {
  const asked = serve({ "a/one.skel": skeleton("one"), "a/two.skel": skeleton("two") });
  const node = new SkeletonNode();
  let ready = 0;
  node.on(Events.Ready, null, () => ready++);
  node.source = "a/one.skel";
  node.source = "a/two.skel";
  await vi.waitFor(() => expect(loader.getRes("a/one.skel") && node.data).toBeTruthy());
  expect([node.getBone("two") !== null, ready]).toEqual([true, 1]);
  expect(asked).toContain("a/page.webp");
  node.source = "";
  expect(node.data).toBeNull();
});

test("an effect that is not there loads, shows nothing and ends soon", async () => {
  serve({});
  startHeadless();
  const prefab = await new Promise<Prefab>((done) =>
    loader.load("resources/animation/glow/glow.lh", Callback.make(null, done)),
  );
  const node = stage.addChild(prefab.create()) as SkeletonNode;
  let ends = 0;
  node.on(Events.End, null, () => ends++);
  await vi.waitFor(() => expect(node.data).toBeTruthy());
  FrameLoop.advance(400, 50);
  expect(ends).toBe(0);
  FrameLoop.advance(300, 50);
  expect(ends).toBe(1);
});
