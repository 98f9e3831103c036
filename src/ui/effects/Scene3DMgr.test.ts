import { afterAll, expect, it, vi } from "vitest";
import { ports, StateType } from "../../base";
import { type Node2D, setFetcher, stage, startHeadless } from "../../engine";
import { frames, startUi } from "../fixture";
import { Scene3DMgr } from "./Scene3DMgr";

const scene = {
  type: "scene3d",
  props: { name: "Scene3D" },
  children: [{ type: "node3d", props: { name: "Scene3DBg" } }],
};
const fetched: string[] = [];

afterAll(() => {
  setFetcher(null);
  vi.restoreAllMocks();
});

it("keeps each backdrop, shows what windows ask for, and makes none during a battle", async () => {
  startUi();
  setFetcher(async (url) => {
    fetched.push(url);
    const name = url.match(/(\w+)\.lh$/)?.[1];
    const root = name ? { type: "node3d", props: { name } } : scene;
    return new TextEncoder().encode(JSON.stringify({ root, needs: [] }));
  });
  const backdrops = Scene3DMgr.Ins;
  backdrops.Init();
  await frames(3);
  const parent = stage.getChildByName("Scene3D")!.getChildByName("Scene3DBg")!;
  const shown = () =>
    parent.active &&
    Array.from({ length: parent.numChildren }, (_, index) => parent.getChildAt(index) as Node2D)
      .filter(({ active }) => active)
      .map(({ name }) => name);
  expect(shown()).toBe(false);

  backdrops.ShowScene("ShopBg");
  backdrops.ShowScene("ChapterBg");
  backdrops.HideScene("ChapterBg");
  await frames(3);
  expect(shown()).toEqual(["ShopBg"]);
  // A phone's browser gives the game more room as its bar goes.
  startHeadless(750, 1600);
  expect((parent.getChildAt(0) as Node2D).scaleY).toBe(1600);
  startHeadless(750, 1334);
  backdrops.ShowScene("ChapterBg");
  expect(shown()).toEqual(["ShopBg", "ChapterBg"]);
  backdrops.HideScene("ShopBg");
  backdrops.HideScene("ChapterBg");
  expect(shown()).toBe(false);

  const state = vi.spyOn(ports.states, "GetCurState").mockReturnValue(StateType.Battle);
  backdrops.ShowScene("CommanderBg");
  await frames(3);
  expect(parent.numChildren).toBe(2);
  state.mockReturnValue(StateType.Game);
  backdrops.ShowScene("CommanderBg");
  await frames(3);
  expect(shown()).toEqual(["CommanderBg"]);
  expect(new Set(fetched).size).toBe(fetched.length);
});
