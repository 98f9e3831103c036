/*
 * Touches are played on a headless stage, and the names of the events that reach watched nodes are
 * gathered in one shared list, in order. Comparing that list shows who was told, in what sequence,
 * and who was left out. The stage and the list outlive a single test, so both are emptied before
 * the next one. Boxes are 100 by 100 and mostly start at the stage's corner, which makes the
 * coordinates easy to follow.
 */
import { beforeEach, expect, test } from "vitest";
import { Events } from "../core/events";
import { Node2D, type PointerEvent2D } from "./node";
import { Sprite } from "./sprite";
import { stage, startHeadless, tap, touch } from "./stage";

const taps = [Events.Down, Events.Up, Events.Click, Events.RollOver, Events.RollOut];
/**
 * Also passed as the caller when listening, so it is emptied in place and never replaced.
 */
const seen: string[] = [];

/** Notes all events that reach the node. */
function watch<T extends Node2D>(node: T, name: string, types: string[] = taps): T {
  node.name = name;
  for (const type of types) node.on(type, seen, () => seen.push(`${name} ${type}`));
  return node;
}

const box = (x: number, y: number, parent: Node2D = stage) =>
  parent.addChild(new Node2D().pos(x, y).size(100, 100));

beforeEach(() => {
  // Destroying the first child moves the others down, so index 0 is taken until the count runs
  // out.
  for (let i = stage.numChildren; i > 0; i--) stage.getChildAt(0)?.destroy();
  // The stage itself is not destroyed, so listeners from an earlier test would still write to the
  // list.
  for (const type of [...taps, Events.Move]) stage.offAll(type);
  startHeadless();
  seen.length = 0;
});

test("a tap presses, releases and clicks the node under it, then those above; elsewhere only the stage", () => {
  const outer = watch(box(0, 0), "outer", [Events.Click]);
  watch(box(10, 10, outer), "inner");
  watch(stage, "stage", [Events.Click]);
  tap({ x: 50, y: 50 });
  expect(seen).toEqual([
    "inner rollover",
    "inner down",
    "inner up",
    "inner click",
    "outer click",
    "stage click",
    "inner rollout",
  ]);
  seen.length = 0;
  // Outside both boxes the hit falls back to the stage, which is then both pressed and released.
  tap({ x: 500, y: 500 });
  expect(seen).toEqual(["stage click"]);
});

// The stage gets its release as a separate event after the bubbling, so stopping the first one
// cannot hold it back. A click has no such second way.
test("stopped events go no further, but every release reaches the stage", () => {
  const node = watch(box(0, 0), "node", [Events.Up]);
  for (const type of [Events.Up, Events.Click]) {
    node.on(type, null, (event: PointerEvent2D) => event.stopPropagation());
  }
  watch(stage, "stage", [Events.Up, Events.Click]);
  tap({ x: 50, y: 50 });
  expect(seen).toEqual(["node up", "stage up"]);
});

// The second path ends about 113 units from the press, far beyond the tap slack, yet clicks
// because the release hits the pressed node again.
test.each([
  { name: "released elsewhere", path: [{ x: 200, y: 50 }], clicks: 0 },
  {
    name: "moved about on it",
    path: [
      { x: 200, y: 50 },
      { x: 90, y: 90 },
    ],
    clicks: 1,
  },
])("a press that is $name clicks $clicks times", ({ path, clicks }) => {
  const node = watch(box(0, 0), "node", [Events.Up, Events.Click]);
  touch("down", { x: 10, y: 10 });
  for (const point of path) touch("move", point);
  touch("up", path[path.length - 1]);
  expect(seen).toEqual(["node up", "node click"].slice(0, 1 + clicks));
  expect(node.displayed).toBe(true);
});

test("a button that shrinks under a resting finger is clicked all the same", () => {
  const node = watch(box(0, 0), "node", [Events.Click]);
  node.setCentre(0.5, 0.5);
  // Around its centre the box shrinks to 5 to 95, so the release at 2 misses it. The click comes
  // from the finger not having moved.
  node.on(Events.Down, null, () => node.scale(0.9, 0.9));
  tap({ x: 2, y: 2 });
  expect(seen).toEqual(["node click"]);
});

test("what is switched off while pressed hears of the release, but is not clicked", () => {
  const layer = stage.addChild(new Node2D());
  watch(box(0, 0, layer), "node", [Events.Up, Events.Click]);
  touch("down", { x: 50, y: 50 });
  // The finger has not moved, so only the check of the whole path for mouseEnabled holds the click
  // back.
  layer.mouseEnabled = false;
  touch("up", { x: 50, y: 50 });
  expect(seen).toEqual(["node up"]);
});

test("fingers do not mix, and one that the system takes away clicks nothing", () => {
  watch(box(0, 0), "left", [Events.Up, Events.Click]);
  watch(box(200, 0), "right", [Events.Up, Events.Click]);
  touch("down", { x: 50, y: 50 }, 1);
  touch("down", { x: 250, y: 50 }, 2);
  touch("up", { x: 50, y: 50 }, 1);
  touch("cancel", { x: 250, y: 50 }, 2);
  expect(seen).toEqual(["left up", "left click", "right up"]);
});

test.each<[string, (node: Sprite, parent: Node2D) => void, boolean]>([
  ["its whole box", () => {}, true],
  ["transparent", (node) => (node.alpha = 0), true],
  ["only what it draws", (node) => (node.hitMode = "drawn"), false],
  ["only its children", (node) => (node.hitMode = "children"), false],
  ["invisible", (node) => (node.visible = false), false],
  ["inactive", (node) => (node.active = false), false],
  ["scaled to nothing", (node) => node.scale(0, 1), false],
  ["with touch off above", (_node, parent) => (parent.mouseEnabled = false), false],
  ["cut away", (_node, parent) => (parent.size(40, 40).clip = true), false],
])("a node takes taps: %s", (_name, change, hit) => {
  // The parent has no size of its own here, and still its child can be hit; only the last case
  // sets a size and clips to it.
  const parent = stage.addChild(new Node2D());
  const node = parent.addChild(new Sprite());
  node.size(100, 100);
  node.graphics.drawRect(0, 0, 20, 20, "#ffffff");
  change(node, parent);
  watch(node, "node", [Events.Click]);
  // Inside the box of 100 but outside the drawn 20 and the clipped 40, so those cases differ from
  // the plain one.
  tap({ x: 60, y: 60 });
  expect(seen.length > 0).toBe(hit);
});

test("what was covered before the release is not clicked; what has shrunk under the finger is", () => {
  const button = watch(box(0, 0), "button", [Events.Click]);
  touch("down", { x: 95, y: 50 });
  // Without a centre it shrinks towards the top left corner and ends at 90, leaving the finger at
  // 95 outside.
  button.scale(0.9, 0.9);
  touch("up", { x: 95, y: 50 });
  expect(seen).toEqual(["button click"]);
  button.scale(1, 1);
  touch("down", { x: 50, y: 50 });
  // Added later, it lies in front of the button and covers it, which rules out the click even
  // though the finger stayed still.
  const window = box(0, 0);
  touch("up", { x: 50, y: 50 });
  expect(seen).toEqual(["button click"]);
  // Behind the button it no longer covers anything, so the list grows by one click.
  window.zOrder = -1;
  tap({ x: 50, y: 50 });
  expect(seen).toEqual(["button click", "button click"]);
});

test("what has gone before the release is not clicked, and the finger goes on", () => {
  const button = watch(box(0, 0), "button", [Events.Click]);
  touch("down", { x: 50, y: 50 });
  button.destroy();
  // It takes the hit at the release, so the finger rolls over it and, being lifted, rolls out
  // again at once.
  const next = watch(box(0, 0), "next", [Events.RollOut]);
  touch("up", { x: 50, y: 50 });
  expect(seen).toEqual(["next rollout"]);
  next.destroy();
});
