/*
 * Checks the life of components on a real stage and frame loop. A noisy component writes each hook
 * call, with its node's name, into one shared list, and reading that list empties it, so an
 * expectation covers just the calls since the previous read. Tests step the loop by hand, because
 * starts, updates and destroy hooks run in its passes, while waking, enabling and disabling happen
 * at once.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { FrameLoop } from "../core/frame";
import { Node2D } from "../display/node";
import { stage } from "../display/stage";
import { Component } from "./component";

let seen: string[] = [];

class Noisy extends Component {
  #tell(call: string) {
    seen.push(`${this.owner.name} ${call}`);
  }
  override onAwake() {
    this.#tell("awake");
  }
  override onEnable() {
    this.#tell("enable");
  }
  override onStart() {
    this.#tell("start");
  }
  override onUpdate() {
    this.#tell("update");
  }
  override onLateUpdate() {
    this.#tell("late");
  }
  override onDisable() {
    this.#tell("disable");
  }
  override onDestroy() {
    this.#tell("destroy");
  }
}

/** What happened since the last look. */
function news(): string[] {
  // A new array takes its place instead of being emptied, so the list handed out doesn't change
  // with later calls.
  const now = seen;
  seen = [];
  return now;
}

const makeNode = (name: string, parent?: Node2D) => {
  const node = new Node2D();
  node.name = name;
  parent?.addChild(node);
  return node;
};

beforeEach(() => void news());
afterEach(() => vi.restoreAllMocks());

test("a component wakes once, is enabled at every activation, starts once and then updates", () => {
  const parent = makeNode("parent");
  const child = makeNode("child", parent);
  // The child gets its component first, yet the parent wakes first: the order follows the tree.
  for (const node of [child, parent]) node.addComponent(Noisy);
  expect(news()).toEqual([]);
  stage.addChild(parent);
  expect(news()).toEqual(["parent awake", "parent enable", "child awake", "child enable"]);
  FrameLoop.step(16);
  const calls = ["start", "update", "late"];
  // Each pass goes through both components before the next begins, so both have started before
  // either updates.
  expect(news()).toEqual(calls.flatMap((call) => [`parent ${call}`, `child ${call}`]));
  child.active = false;
  FrameLoop.step(16);
  expect(news()).toEqual(["child disable", "parent update", "parent late"]);
  child.active = true;
  parent.removeSelf();
  // No second awake or start for the child, since both are remembered across deactivation.
  expect(news()).toEqual(["child enable", "parent disable", "child disable"]);
  parent.destroy();
  expect(news()).toEqual([]);
  FrameLoop.step(16);
  // `onDestroy` waits for the destroy pass. No disable comes here, because leaving the stage
  // already brought it.
  expect(news()).toEqual(["child destroy", "parent destroy"]);
});

test("moving a node on the stage does not disturb its components", () => {
  const [one, other] = [makeNode("one", stage), makeNode("other", stage)];
  const node = makeNode("node", one);
  node.addComponent(Noisy);
  news();
  // The node goes straight to another parent on the stage, so no pair of disable and enable may
  // show.
  other.addChild(node);
  expect(news()).toEqual([]);
  node.getComponent(Noisy)?.destroy();
  FrameLoop.step(16);
  expect([news(), node.getComponents()]).toEqual([["node disable", "node destroy"], []]);
  one.destroy();
  other.destroy();
});

test("a failing start is written once, not repeated, and stops neither the updates nor others", () => {
  class Failing extends Noisy {
    override onStart() {
      throw new Error("no start");
    }
  }
  const errors = vi.spyOn(console, "error").mockImplementation(() => {});
  const node = makeNode("node", stage);
  node.addComponent(Failing);
  node.addComponent(Noisy);
  news();
  FrameLoop.step(16);
  FrameLoop.step(16);
  expect(errors).toHaveBeenCalledTimes(1);
  // Two components over two frames make four: the one whose start threw still counts as started
  // and updates.
  expect(news().filter((call) => call === "node update")).toHaveLength(4);
  node.destroy();
});
