import { beforeEach, expect, test } from "vitest";
import { Callback } from "../core/callback";
import { Events } from "../core/events";
import { FrameLoop } from "../core/frame";
import { stage, startHeadless } from "../display/stage";
import { SkeletonData } from "./data";
import { SkeletonNode } from "./skeleton";
import { AnimSpineClip, SpineClip } from "./spineclip";

const second = { bones: { root: { translate: [{}, { time: 1, x: 100 }] } } };
const data = new SkeletonData(
  "test",
  {
    bones: [{ name: "root" }],
    animations: { a: second, b: second, c: second },
    atlas: { pages: [], regions: {} },
  },
  [],
);

function start(params: string[], type: new () => SpineClip = SpineClip) {
  const node = new SkeletonNode();
  const clip = node.addComponent(type);
  clip.params = params;
  const ends: unknown[] = [];
  node.on(Events.End, null, (from) => ends.push(from));
  const now = () => (node.playing ? node.animationName : "");
  return { node, clip, ends, now };
}

beforeEach(() => {
  stage.removeChildren();
  startHeadless();
});

test.each([
  { plays: "once", step: "a,-1,0,0", until: 900 },
  { plays: "three passes", step: "a,-3,0,0", until: 2900 },
  { plays: "a time", step: "a,1500,0,0", until: 1400 },
  { plays: "a part of it", step: "a,-1,200,500", until: 200 },
])("a step plays $plays, then the next one", ({ step, until }) => {
  const { node, now } = start([step, "b,0,0,0"]);
  node.data = data;
  stage.addChild(node);
  FrameLoop.advance(until, 50);
  expect(now()).toBe("a");
  FrameLoop.advance(300, 50);
  expect(now()).toBe("b");
  // A loop time of 0 never ends by itself; stopping it starts the list over.
  FrameLoop.advance(5000, 50);
  expect(now()).toBe("b");
  node.stop();
  expect(now()).toBe("a");
});

test("an empty step hides the node and signals end; who hears of it may replay", () => {
  const { node, clip, ends, now } = start(["a,-1,0,0", ""]);
  node.data = data;
  stage.addChild(node);
  FrameLoop.advance(1200, 50);
  expect([node.visible, ends]).toEqual([false, [clip]]);

  node.once(Events.End, null, () => clip.replay());
  clip.replay();
  FrameLoop.advance(1200, 50);
  expect([node.visible, now(), ends.length]).toEqual([true, "a", 2]);

  clip.visibleOnEnd = true;
  FrameLoop.advance(1200, 50);
  expect([node.visible, ends.length]).toEqual([true, 3]);
});

test("a replay waits for the data, also through a time in which the node is switched off", () => {
  const { node, clip, now } = start(["a,0,0,0", "b,0,0,0"]);
  node.animationName = "c";
  stage.addChild(node);
  clip.replay(1);
  FrameLoop.step(50);
  node.active = false;
  node.data = data;
  node.active = true;
  FrameLoop.step(50);
  expect(now()).toBe("b");
});

test.each([
  [-5, 0, "a"],
  [9, 2, "c"],
  [1.7, 1, "b"],
])("play index %d becomes step %i", (value, index, name) => {
  const { node, clip, now } = start(["a,0,0,0", "b,0,0,0", "c,0,0,0"]);
  clip.index = index ? 0 : 1;
  node.data = data;
  stage.addChild(node);
  FrameLoop.step(50);
  clip.playIndex = value;
  FrameLoop.step(50);
  expect([clip.playIndex, now()]).toEqual([index, name]);
});

test("its destroy callback runs once, also when a parent goes", () => {
  const { node, clip } = start(["a,0,0,0"]);
  const holder = stage.addChild(new SkeletonNode());
  holder.addChild(node);
  let runs = 0;
  clip.destroyCallback = new Callback(null, () => runs++);
  holder.destroy();
  FrameLoop.step(50);
  FrameLoop.step(50);
  expect(runs).toBe(1);
});

test("the waiting kind starts when its node is first visible", () => {
  const { node, now } = start(["a,-1,0,0", "b,0,0,0"], AnimSpineClip);
  node.data = data;
  node.visible = false;
  stage.addChild(node);
  FrameLoop.advance(200, 50);
  expect(now()).toBe("");
  node.visible = true;
  FrameLoop.advance(300, 50);
  expect(now()).toBe("a");
  FrameLoop.advance(1000, 50);
  expect(now()).toBe("b");
});
