import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { CfgMgr } from "../../base";
import {
  Missing,
  Node2D,
  type SkeletonNode,
  Sprite,
  setFetcher,
  stage,
  startHeadless,
  tap,
} from "../../engine";
import type { Tables } from "../../shared/tables";
import { frames, startUi } from "../fixture";
import { UIMgr } from "../manager/UIMgr";
import { PlayerClickEffect } from "./PlayerClickEffect";
import { SpineAnimMgr } from "./SpineAnimMgr";

/** Two animations of 0.2 seconds, with an end after each. */
const steps = ["a,-1,0,0", "", "b,-1,0,0", ""];
const wholeStep = 16;

const files: Record<string, object> = {
  "spark.lh": {
    root: {
      type: "skeleton",
      props: { src: "spark.skel" },
      scripts: [{ id: "SpineClip", fields: { params: steps } }],
    },
  },
  "spark.skel": {
    bones: [{ name: "root" }, { name: "arm", parent: "root", x: 30, y: 40, rotation: 90, scaleX: 2 }],
    skins: [{ name: "default" }, { name: "red" }, { name: "blue" }],
    animations: {
      a: { bones: { arm: { translate: [{}, { time: 0.2 }] } } },
      b: { bones: { arm: { translate: [{}, { time: 0.2 }] } } },
    },
    atlas: { pages: [], regions: {} },
  },
};

const fetchFile = async (url: string) => {
  if (!files[url]) throw new Missing(url);
  return new TextEncoder().encode(JSON.stringify(files[url]));
};

const row = { route: "spark.lh", pos: [5, 6], skinIndex: "red" };

beforeAll(() => {
  startUi();
  const [lost, late] = ["lost.lh", "late.lh"].map((route) => ({ ...row, route }));
  const effectConfig = { 7: row, 8: row, 9: lost, 10: late, 31: row };
  CfgMgr.Ins.SetTables({ effectConfig } as unknown as Tables);
  SpineAnimMgr.Init();
  setFetcher(fetchFile);
});

let parent: Node2D;
beforeEach(() => {
  startHeadless();
  parent = stage.addChild(new Node2D());
});
afterEach(() => parent.destroy());

const play = (loaded?: () => void, over?: () => void) => SpineAnimMgr.PlaySpAnim(7, parent, loaded, over)!;
const shown = () => parent.getChildAt(0) as SkeletonNode | null;

describe("an effect", () => {
  it("arrives after the call, at its place, in its skin and at the first step of its playlist", async () => {
    const loaded = vi.fn();
    const id = play(loaded);
    expect(SpineAnimMgr.GetInsObj(id)).toBeUndefined();
    expect(loaded).not.toHaveBeenCalled();
    await frames(3);
    const skeleton = SpineAnimMgr.GetSkeletonNode(id)!;
    expect(skeleton).toBe(shown());
    expect(skeleton).toMatchObject({ x: 5, y: 6, skinName: "red", animationName: "a", blendMode: "add" });
    expect([SpineAnimMgr.GetInsObj(id), loaded.mock.calls.length]).toEqual([parent, 1]);
  });

  it("keeps of what was asked before it arrived only whether it shows, and all that `loaded` asks", async () => {
    const early = play();
    SpineAnimMgr.SetSkin(early, "blue");
    SpineAnimMgr.SetActive(early, false);
    await frames(3);
    expect(shown()).toMatchObject({ skinName: "red", visible: false });
    SpineAnimMgr.SetActive(early, true);
    expect(shown()!.visible).toBe(true);
    SpineAnimMgr.RemoveSp(early);

    const id = play(() => {
      SpineAnimMgr.SetSkin(id, "blue");
      SpineAnimMgr.playAnimIndex(id, 2);
    });
    await frames(3);
    expect(shown()).toMatchObject({ skinName: "blue", animationName: "b" });
  });

  it("tells each end, after a replay to whom the replay names", async () => {
    const first = vi.fn();
    const other = vi.fn();
    const id = play(undefined, first);
    await frames(wholeStep);
    expect([first.mock.calls.length, shown()!.visible]).toEqual([1, false]);
    SpineAnimMgr.Replay(id, 2, other);
    await frames(2);
    expect(shown()).toMatchObject({ visible: true, animationName: "b" });
    await frames(wholeStep);
    expect([first.mock.calls.length, other.mock.calls.length]).toEqual([1, 1]);
  });

  it("never shows when it was removed before it arrived, whoever has its object by then", async () => {
    const removed = vi.fn();
    SpineAnimMgr.RemoveSp(play(removed));
    const id = play();
    await frames(3);
    expect(removed).not.toHaveBeenCalled();
    expect([parent.numChildren, SpineAnimMgr.GetInsObj(id)]).toEqual([1, parent]);
    SpineAnimMgr.RemoveSp(id);
    expect(parent.numChildren).toBe(0);
  });

  it("goes with its parent, before or after it has arrived", async () => {
    const nodes = Node2D.count;
    const [early, late] = [new Node2D(), new Node2D()];
    const ids = [early, late].map((node) => SpineAnimMgr.PlaySpAnim(7, stage.addChild(node)));
    early.destroy();
    await frames(3);
    late.destroy();
    await frames(1);
    expect(ids.map((id) => SpineAnimMgr.SetSkin(id, "blue"))).toEqual([undefined, undefined]);
    expect(Node2D.count).toBe(nodes);
  });

  it("ends though its file does not come or takes too long, also when it is played again", async () => {
    let arrive = () => {};
    setFetcher((url) =>
      url === "late.lh"
        ? new Promise((resolve) => {
            arrive = () => resolve(new TextEncoder().encode(JSON.stringify(files["spark.lh"])));
          })
        : fetchFile(url),
    );
    const over = vi.fn();
    const lost = SpineAnimMgr.PlaySpAnim(9, parent, null, over);
    await frames(3);
    expect(over).toHaveBeenCalledTimes(1);
    SpineAnimMgr.Replay(lost);
    await frames(2);
    expect(over).toHaveBeenCalledTimes(2);

    const late = SpineAnimMgr.PlaySpAnim(10, parent, null, over);
    await frames(180);
    expect(over).toHaveBeenCalledTimes(2);
    await frames(10);
    expect(over).toHaveBeenCalledTimes(3);
    arrive();
    await frames(3);
    expect(parent.numChildren).toBe(0);
    SpineAnimMgr.Replay(late);
    expect(parent.numChildren).toBe(1);
    await frames(wholeStep);
    expect(over).toHaveBeenCalledTimes(4);
  });

  it("ends where nobody sees it, for whoever waits for it", async () => {
    const over = vi.fn();
    play(undefined, over);
    play();
    parent.visible = false;
    await frames(3 + wholeStep);
    const [awaited, other] = [0, 1].map((index) => parent.getChildAt(index) as SkeletonNode);
    expect([over.mock.calls.length, awaited.visible, other.visible]).toEqual([1, false, true]);
  });

  it("that does not exist is nothing, and nothing happens to it", () => {
    const id = SpineAnimMgr.PlaySpAnim(1, parent);
    SpineAnimMgr.PlayCloneAnim(1, new Sprite());
    for (const act of [SpineAnimMgr.Replay, SpineAnimMgr.RemoveSp, SpineAnimMgr.StopAnim])
      act.call(SpineAnimMgr, id);
    expect([id, parent.numChildren]).toEqual([undefined, 0]);
  });
});

it("a node goes along with bones until another takes its place or the effect is removed", async () => {
  parent.pos(100, 200);
  const id = play();
  const [first, node] = [new Node2D(), new Node2D()];
  node.scaleX = 3;
  const follow = (one: Node2D) => SpineAnimMgr.AddBoneSlot(id, one, ["arm", "arm", "arm"], { x: 1, y: 2 });
  follow(first);
  follow(node);
  await frames(4);
  expect(first).toMatchObject({ x: 0, y: 0 });
  expect([node.x, node.y, node.rotation, node.scaleX, node.scaleY].map(Math.round)).toEqual([
    131, 162, -90, 6, 3,
  ]);
  SpineAnimMgr.RemoveSp(id);
  parent.x = 0;
  await frames(2);
  expect(node.x).toBeCloseTo(131);
});

it("any number of clones show one skeleton", async () => {
  const sprites = [new Sprite(), new Sprite(), new Sprite()];
  const loaded = [vi.fn(), vi.fn()];
  for (const [index, call] of loaded.entries()) SpineAnimMgr.PlayCloneAnim(8, sprites[index], call);
  await frames(3);
  SpineAnimMgr.PlayCloneAnim(8, sprites[2]);
  const layer = UIMgr.Instance.root.getChild("UICloneEffNode")!.node;
  expect(layer.numChildren).toBe(1);
  const { graphics } = layer.getChildAt(0) as SkeletonNode;
  expect(sprites.map((sprite) => sprite.graphics === graphics)).toEqual([true, true, true]);
  expect(loaded.map((call) => call.mock.calls.length)).toEqual([1, 0]);
});

it("a tap sparkles under the finger, with five effects that take turns", async () => {
  PlayerClickEffect.Ins.SpawnEffect();
  const layer = UIMgr.Instance.root.getChild("UIPlayerClick")!.node;
  /** Where each effect stands, the playing ones only. */
  const sparks = () =>
    Array.from({ length: layer.numChildren }, (_, index) => layer.getChildAt(index)!).map((holder) =>
      holder.getChildAt(0)?.visible ? Math.round(holder.x) : null,
    );
  tap({ x: 10, y: 0 });
  tap({ x: 11, y: 0 }); // while the first one loads
  await frames(3);
  expect(sparks()).toEqual([10]);
  for (const x of [20, 30, 40, 50]) {
    tap({ x, y: 0 });
    await frames(1);
  }
  expect(sparks()).toEqual([10, 20, 30, 40, 50]);
  tap({ x: 60, y: 0 });
  tap({ x: 70, y: 0 });
  expect(sparks()).toEqual([60, 70, 30, 40, 50]);
  await frames(wholeStep);
  startHeadless(1000, 1334);
  tap({ x: 500, y: 0 });
  await frames(1);
  expect(sparks()).toEqual([375, null, null, null, null]);
});
