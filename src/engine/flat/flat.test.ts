import { beforeEach, expect, it } from "vitest";
import { Events, FrameLoop, Node3D, QuadMeshRenderer, Scene3D, stage, startHeadless, Texture, tap } from "..";
import type { FlatView } from "./node3d";

let scene: Scene3D;
beforeEach(() => {
  scene?.destroy();
  startHeadless(750, 1334);
  scene = stage.addChild(new Scene3D());
});

const place = ({ x, y }: { x: number; y: number }) => [Math.round(x), Math.round(y)];

it("shows what the camera looks at, and finds it under a finger", () => {
  expect(place(scene.toStage({ x: 100, y: 50 }))).toEqual([475, 617]);
  Object.assign(scene.camera, { x: 100, y: -33, orthographicVerticalSize: 2668 });
  expect(place(scene.toStage({ x: 100, y: 67 }))).toEqual([375, 617]);
  expect(place(scene.fromStage({ x: 375, y: 617 }))).toEqual([100, 67]);
  startHeadless(750, 1500);
  expect(place(scene.toStage({ x: 100, y: -33 }))).toEqual([375, 750]);
});

function quad(x: number, z: number, parent: Node3D): Node3D {
  const node = parent.addChild(new Node3D());
  node.pos(x, 0).z = z;
  const renderer = node.addComponent(QuadMeshRenderer);
  renderer.setSize(100, 100);
  renderer.texture = Texture.blank(8, 8);
  return node;
}

it("forgets where a list was drawn that is empty now: others stand there", () => {
  const node = quad(0, 0, scene);
  const view = node.view as FlatView;
  const drawn: unknown[] = [];
  const addRenderable = (each: FlatView) => drawn.push(each) && each.built();
  const blendMode = { pushBlendMode() {}, popBlendMode() {} };
  const collect = () =>
    scene.view.collectRenderablesSimple(
      null!,
      { renderPipes: { blendMode, drawList: { addRenderable } } } as never,
      null!,
    );
  collect();
  expect([drawn, view.builtCalls]).toEqual([[view], 1]);
  node.graphics.clear();
  collect();
  expect([drawn.length, view.builtCalls]).toEqual([1, 0]);
});

it("gives a tap to what lies in front, whatever its place in the tree", () => {
  const layer = scene.addChild(new Node3D());
  layer.z = 5;
  const front = quad(0, 1, layer);
  const back = quad(40, 3, scene);
  const told: string[] = [];
  front.on(Events.Click, null, () => told.push("front"));
  back.on(Events.Click, null, () => told.push("back"));
  tap({ x: 395, y: 667 });
  tap({ x: 450, y: 667 });
  layer.z = 0;
  tap({ x: 395, y: 667 });
  layer.active = false;
  front.z = 9;
  tap({ x: 395, y: 667 });
  expect(told).toEqual(["front", "back", "back", "back"]);
  FrameLoop.step(16);
});
