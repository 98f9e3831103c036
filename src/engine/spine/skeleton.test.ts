import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Events } from "../core/events";
import { FrameLoop } from "../core/frame";
import { CloneGraphics, DrawList } from "../display/drawlist";
import { Node2D } from "../display/node";
import { stage, startHeadless } from "../display/stage";
import { Texture } from "../display/texture";
import { SkeletonData } from "./data";
import type { SkeletonFile } from "./format";
import { SkeletonNode } from "./skeleton";
import { standIn } from "./standin";

const picture = (width: number) => ({ width, height: 10 });
const file: SkeletonFile = {
  bones: [{ name: "root" }],
  slots: [
    { name: "window", bone: "root" },
    { name: "body", bone: "root", attachment: "body", color: "ff000080" },
    { name: "hat", bone: "root", attachment: "hat", blend: "additive" },
  ],
  skins: [
    {
      name: "default",
      attachments: {
        window: {
          window: { type: "clipping", end: "body", vertexCount: 4, vertices: [0, -9, 9, -9, 9, 9, 0, 9] },
        },
        body: { body: picture(10) },
        hat: { hat: picture(10) },
      },
    },
    { name: "big", attachments: { hat: { hat: { ...picture(30), path: "body" } } } },
  ],
  animations: {
    walk: { bones: { root: { translate: [{}, { time: 1, x: 100 }] } } },
    peep: { slots: { window: { attachment: [{ name: "window" }] } } },
  },
  atlas: {
    pages: [{ name: "page.webp", width: 100, height: 100 }],
    regions: {
      body: { page: 0, x: 50, y: 0, width: 10, height: 10 },
      hat: { page: 0, x: 0, y: 0, width: 10, height: 10 },
    },
  },
};
const data = new SkeletonData("test", file, [Texture.blank(100, 100)]);

function show(): { node: SkeletonNode; told: string[]; x: () => number } {
  const node = stage.addChild(new SkeletonNode());
  const told: string[] = [];
  for (const type of [Events.Ready, Events.Stopped, Events.Complete])
    node.on(type, null, () => told.push(type));
  return { node, told, x: () => Math.round(node.getBone("root")?.worldX ?? Number.NaN) };
}

beforeEach(() => {
  stage.removeChildren();
  startHeadless();
});
afterEach(() => {
  vi.restoreAllMocks();
});

test("an animation that plays once stops once and keeps its last pose; a loop tells of each pass", () => {
  const { node, told, x } = show();
  node.data = data;
  node.play("walk", false);
  FrameLoop.advance(500, 100);
  expect([node.playing, x()]).toEqual([true, 50]);
  FrameLoop.advance(1000, 100);
  expect([node.playing, x(), told]).toEqual([false, 100, ["ready", "stopped"]]);

  node.playbackRate = 2;
  node.play(0, true);
  FrameLoop.advance(1100, 100);
  expect([x(), told.slice(2)]).toEqual([20, ["complete", "complete"]]);
});

test("what isn't drawn keeps its pose; scale 0 doesn't count as hidden", () => {
  const { node, x } = show();
  const parent = stage.addChild(new Node2D());
  parent.addChild(node);
  node.data = data;
  node.play("walk", true);
  FrameLoop.advance(200, 100);
  parent.visible = false;
  FrameLoop.advance(400, 100);
  // The frame that was drawn last moves it once more.
  expect(x()).toBe(30);
  parent.visible = true;
  FrameLoop.step(100);
  expect(x()).toBe(30);
  parent.scale(0, 0);
  FrameLoop.step(100);
  expect(x()).toBe(40);
});

test("settings made before the data is there hold for the first animation", () => {
  const { node, told } = show();
  node.animationName = "walk";
  node.loop = false;
  FrameLoop.step(100);
  node.data = data;
  FrameLoop.advance(1100, 100);
  expect(told).toEqual(["ready", "stopped"]);
});

test("the loop flag restarts what plays; without force the same animation goes on", () => {
  const { node, x } = show();
  node.data = data;
  node.play("walk", true);
  FrameLoop.advance(300, 100);
  node.play("walk", true, false);
  expect(x()).toBe(30);
  node.loop = false;
  expect(x()).toBe(0);
});

test("it draws by one clear and one call for each part, with its skin's pictures", () => {
  const { node } = show();
  const copy = new DrawList();
  const list = new CloneGraphics();
  let clears = 0;
  list.drawTrianglesHandler = (...call) => copy.drawTriangles(...call);
  list.clearHandler = () => {
    clears++;
    copy.clear();
  };
  node.graphics = list;
  node.data = data;
  node.skinName = "big";
  clears = 0;
  node.play("walk", true);
  expect(clears).toBe(1);
  expect(copy.calls.map(({ blend, colour }) => [blend, colour])).toEqual([
    ["normal", 0x800000ff],
    ["add", 0xffffffff],
  ]);
  // The hat is 30 wide, its picture lies at 50 to 60 of the page's 100.
  expect([...copy.vertices.slice(8, 12)]).toEqual([-15, -5, 15, -5]);
  expect([...copy.uvs.slice(8, 10)]).toEqual([0.5, 0]);
});

test("a clipping part cuts what follows, up to its end", () => {
  const { node } = show();
  node.data = data;
  node.play("peep", true);
  const { calls, vertices, indices } = node.graphics;
  const areas = calls.slice(0, 2).map(({ indexStart, indexCount }) => {
    let area = 0;
    for (let at = indexStart; at < indexStart + indexCount; at += 3) {
      const [a, b, c] = [0, 1, 2].map((i) => indices[at + i] * 2);
      const wide = (vertices[b] - vertices[a]) * (vertices[c + 1] - vertices[a + 1]);
      area += Math.abs(wide - (vertices[c] - vertices[a]) * (vertices[b + 1] - vertices[a + 1])) / 2;
    }
    return area;
  });
  expect(areas).toEqual([50, 100]);
});

test("what is missing has every name, shows nothing and ends soon", () => {
  const warn = vi.spyOn(console, "warn").mockReturnValue();
  const { node, told } = show();
  node.data = data;
  node.play("dance", false);
  node.play("dance", false);
  FrameLoop.advance(600, 100);
  expect(told).toEqual(["ready", "stopped"]);
  expect(warn).toHaveBeenCalledTimes(1);

  node.data = standIn;
  node.skinName = "A";
  node.play(7, false);
  expect([node.getBone("any")?.worldX, node.graphics.callCount]).toEqual([0, 0]);
  FrameLoop.advance(600, 100);
  expect(told.slice(2)).toEqual(["ready", "stopped"]);
  expect(warn).toHaveBeenCalledTimes(1);
});
