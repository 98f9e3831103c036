import { afterEach, beforeEach, expect, it } from "vitest";
import {
  Missing,
  Node3D,
  ParticleLayout,
  QuadMeshRenderer,
  Scale9GridRenderer,
  Scene3D,
  SharedMaterial,
  setFetcher,
  stage,
  startHeadless,
  Texture,
} from "..";

/** The head of a PNG file of 20 x 10. */
const png = new Uint8Array(33);
png.set([137, 80, 78, 71, 13, 10, 26, 10, 0, 0, 0, 13, 73, 72, 68, 82, 0, 0, 0, 20, 0, 0, 0, 10]);

let asked = 0;
let missing = false;
beforeEach(() => {
  asked = 0;
  missing = false;
  startHeadless();
  setFetcher(async (url) => {
    asked++;
    if (missing) throw new Missing(url);
    return png.slice();
  });
});
afterEach(() => setFetcher(null));

const loaded = () => new Promise((resolve) => setTimeout(resolve, 20));
const drawn = ({ owner }: QuadMeshRenderer) => (owner as Node3D).graphics.callCount;

it("loads a texture once for all its blends, and shows it when it has come", async () => {
  const quads = ["normal", "additive", "no such blend"].map((blend) => {
    const quad = new Node3D().addComponent(QuadMeshRenderer);
    quad.material = SharedMaterial.from("resources/a.png", blend);
    quad.setSize(10, 10);
    return quad;
  });
  expect(quads[2].material).toBe(quads[0].material);
  expect(quads.map(drawn)).toEqual([0, 0, 0]);
  await loaded();
  expect(asked).toBe(1);
  expect(quads.map(drawn)).toEqual([1, 1, 1]);
  expect((quads[1].owner as Node3D).graphics.calls[0].blend).toBe("add");
  expect(SharedMaterial.from("", "additive")).toBe(SharedMaterial.from(""));
});

it("asks again after a failure", async () => {
  missing = true;
  const quad = new Node3D().addComponent(QuadMeshRenderer);
  quad.setSize(10, 10);
  quad.loadTexture("resources/b.png");
  await loaded();
  expect(drawn(quad)).toBe(0);
  missing = false;
  SharedMaterial.from("resources/b.png");
  await loaded();
  expect(drawn(quad)).toBe(1);
});

it("keeps the borders of a nine-slice, and shrinks those that don't fit", () => {
  const panel = new Node3D().addComponent(Scale9GridRenderer);
  panel.texture = Texture.blank(100, 100, { borders: [30, 30, 30, 30] });
  panel.size = { width: 100, height: 40 };
  const { vertices } = (panel.owner as Node3D).graphics;
  const edges = (axis: number, step: number) =>
    [0, 1, 2, 3].map((i) => Math.round(vertices[i * step * 2 + axis]));
  expect([edges(0, 1), edges(1, 4)]).toEqual([
    [-50, -20, 20, 50],
    [20, 0, 0, -20],
  ]);
});

it("moves and scales the parts of an effect with the frame that the camera shows, never twice", () => {
  const scene = stage.addChild(new Scene3D());
  const effect = new Node3D();
  const part = effect.addChild(new Node3D());
  part.pos(-300, 500);
  const layout = effect.addComponent(ParticleLayout);
  Object.assign(layout, { defaultWidth: 750, defaultHeight: 1334 });
  layout.adaptive = [{ node: part, x: 2, y: 1, scale: 2 }];
  layout.onAfterDeserialize();
  const state = () => [part.x, part.y, part.scaleX].map(Math.round);
  scene.addChild(effect);
  expect(state()).toEqual([-300, 500, 1]);
  scene.camera.orthographicVerticalSize = 2668;
  effect.active = false;
  startHeadless(1500, 1334);
  effect.active = true;
  expect(state()).toEqual([-675, 1000, 2]);
  effect.active = false;
  effect.active = true;
  expect(state()).toEqual([-675, 1000, 2]);
  scene.destroy();
});
