import { beforeEach, expect, test } from "vitest";
import { Events } from "../core/events";
import { inspect } from "./inspect";
import { Node2D } from "./node";
import { Sprite } from "./sprite";
import { stage, startHeadless } from "./stage";
import { Texture } from "./texture";

beforeEach(() => {
  for (let i = stage.numChildren; i > 0; i--) stage.getChildAt(0)?.destroy();
  startHeadless();
});

const named = (name: string, parent?: Node2D) => {
  const node = new Node2D();
  node.name = name;
  parent?.addChild(node);
  return node;
};

const names = (parent: Node2D) =>
  Array.from({ length: parent.numChildren }, (_, i) => parent.getChildAt(i)?.name).join("");

test("children lie by z-order, then in the order of adding", () => {
  const parent = new Node2D();
  const [a, b, c] = ["a", "b", "c"].map((name) => named(name, parent));
  parent.addChild(a);
  expect(names(parent)).toBe("bca");
  parent.addChildAt(named("d"), 1);
  expect(names(parent)).toBe("bdca");
  b.zOrder = 1;
  parent.addChild(c);
  expect(names(parent)).toBe("dacb");
  expect(parent.getChildIndex(b)).toBe(3);
  expect(parent.getChildByPath("c.x")).toBe(null);
});

test("a node hears of its parents and of the stage", () => {
  const seen: string[] = [];
  const [first, second] = [named("first", stage), named("second", stage)];
  const node = named("node");
  const child = named("child", node);
  for (const type of [Events.Added, Events.Removed]) {
    node.on(type, null, (former: Node2D | null) => seen.push(`${type} ${former?.name ?? "-"}`));
  }
  for (const type of [Events.Displayed, Events.Undisplayed])
    child.on(type, null, () => seen.push(`child ${type}`));
  first.addChild(node);
  second.addChild(node);
  node.removeSelf();
  expect(seen).toEqual(["added -", "child displayed", "added first", "removed second", "child undisplayed"]);
});

test.each([
  { set: { offsets: { left: 10 } }, x: 10, width: 50 },
  { set: { offsets: { right: 10 } }, x: 240, width: 50 },
  { set: { offsets: { left: 10, right: 20 } }, x: 10, width: 270 },
  { set: { offsets: { centerX: 5 } }, x: 130, width: 50 },
  { set: { offsets: { centerX: 5 }, anchorX: 0.5 }, x: 155, width: 50 },
])("$set keeps its place when the parent grows", ({ set, x, width }) => {
  const parent = new Node2D().size(100, 100);
  const child = parent.addChild(new Node2D().size(50, 20));
  Object.assign(child, set);
  parent.size(300, 100);
  expect([child.x, child.width]).toEqual([x, width]);
});

test("points go to the stage and back through scale, rotation and anchor", () => {
  const parent = stage.addChild(new Node2D().pos(100, 50).scale(2, 2));
  const child = parent.addChild(new Node2D().pos(30, 40).size(20, 10));
  child.anchorX = child.anchorY = 0.5;
  child.rotation = 90;
  const at = child.localToGlobal({ x: 5, y: 0 });
  expect([at.x, at.y]).toEqual([expect.closeTo(160), expect.closeTo(140)]);
  const back = child.globalToLocal(at);
  expect([back.x, back.y]).toEqual([expect.closeTo(5), expect.closeTo(0)]);
});

test("scaling about a centre without an anchor leaves x and y alone", () => {
  const node = stage.addChild(new Node2D().pos(100, 100).size(50, 50).scale(0.5, 0.5));
  node.setCentre(1, 0.5);
  expect([node.x, node.y]).toEqual([100, 100]);
  expect(node.localToGlobal({ x: 0, y: 0 })).toEqual({ x: 125, y: 112.5 });
  expect(node.pivotX).toBe(0);
});

test("a mask hides itself for good and leaves the part under its rounded bounds", () => {
  const masked = stage.addChild(new Node2D().size(100, 100));
  const mask = masked.addChild(new Sprite());
  mask.graphics.drawRect(0, 0, 10.4, 20.6, "#ffffff");
  mask.pos(3.5, 7.2);
  masked.mask = mask;
  const shown = [4, 4.2, 13.8, 14].map((x) => masked.showsAt(x, 10));
  expect(shown).toEqual([false, true, true, false]);
  expect([7, 7.2, 27.8, 28].map((y) => masked.showsAt(10, y))).toEqual([false, true, true, false]);
  mask.active = false;
  expect(masked.showsAt(50, 50)).toBe(true);
  mask.active = true;
  mask.scale(0.04, 1);
  expect(masked.showsAt(4, 10)).toBe(false);
  masked.mask = null;
  expect([mask.visible, masked.showsAt(50, 50)]).toEqual([false, true]);
});

test("the larger side of the stage grows with the page", () => {
  const sizes = [
    [375, 667],
    [1080, 2340],
    [1536, 2048],
  ].map(([width, height]) => {
    startHeadless(width, height);
    return [Math.round(stage.width), Math.round(stage.height)];
  });
  expect(sizes).toEqual([
    [750, 1334],
    [750, 1625],
    [1001, 1334],
  ]);
});

test("destroying a tree leaves nothing behind and later calls do no harm", () => {
  const before = [Node2D.count, Texture.count];
  const root = stage.addChild(new Node2D());
  for (let i = 0; i < 100; i++) root.addChild(new Sprite()).addChild(named("leaf"));
  const leaf = root.getChildAt(0)!;
  root.destroy();
  expect([Node2D.count, Texture.count]).toEqual(before);
  expect([root.destroyed, leaf.destroyed, leaf.displayed]).toEqual([true, true, false]);
  leaf.x = 5;
  leaf.addChild(named("late"));
  leaf.destroy();
  expect(leaf.numChildren).toBe(0);
});

test("inspect finds the first node that can be seen, also behind nodes without a name", () => {
  const window = named("window", stage).pos(100, 0).size(200, 100);
  const hidden = named("button", window).size(10, 10);
  hidden.visible = false;
  const button = named("button", named("", window)).pos(20, 30).size(40, 50);
  button.uiObject = { text: "go" };
  const expected = { x: 120, y: 30, width: 40, height: 50, visible: true, reached: true, text: "go" };
  expect(inspect("button")).toEqual(expected);
  expect(inspect("window.button")).toEqual(expected);
  window.alpha = 0;
  expect(inspect("window.button")).toMatchObject({ visible: false });
  expect(inspect("window.nothing")).toBe(null);
});
