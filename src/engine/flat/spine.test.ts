import { beforeEach, expect, it, vi } from "vitest";
import {
  Events,
  FrameLoop,
  Node3D,
  Scene3D,
  SharedSpineRenderer,
  SpineClip,
  SpineMeshRenderer,
  stage,
  startHeadless,
  Texture,
} from "..";
import { SkeletonData } from "../spine/data";
import type { SkeletonFile } from "../spine/format";

const region = { width: 10, height: 10 };
const file: SkeletonFile = {
  bones: [{ name: "root" }],
  slots: [
    { name: "a", bone: "root", attachment: "part" },
    { name: "b", bone: "root", attachment: "part" },
    { name: "light", bone: "root", attachment: "part", blend: "additive" },
  ],
  skins: [
    { name: "default", attachments: { a: { part: region }, b: { part: region }, light: { part: region } } },
  ],
  animations: {
    walk: { bones: { root: { translate: [{}, { time: 1, x: 100 }] } } },
    jump: { bones: { root: { translate: [{}, { time: 0.5, y: 50 }] } } },
  },
  atlas: {
    pages: [{ name: "page", width: 16, height: 16 }],
    regions: { part: { page: 0, x: 0, y: 0, ...region } },
  },
};
const data = new SkeletonData("bug", file, [Texture.blank(16, 16)]);

let scene: Scene3D;
beforeEach(() => {
  scene?.destroy();
  SharedSpineRenderer.Clear();
  startHeadless();
  scene = stage.addChild(new Scene3D());
  FrameLoop.step(0);
});

function add<T extends SpineMeshRenderer>(type: new () => T): T {
  const renderer = scene.addChild(new Node3D()).addComponent(type);
  renderer.templet = data;
  return renderer;
}
/** Where the first corner of what a node shows lies. */
const place = ({ owner }: SpineMeshRenderer) => {
  const [x, y] = (owner as Node3D).graphics.vertices;
  return [Math.round(x) + 5, Math.round(y) - 5];
};

it("draws neighbouring slots of one blend by one call, from the first moment on", () => {
  const spine = add(SpineMeshRenderer);
  spine.play("walk", false);
  const { calls, callCount } = (spine.owner as Node3D).graphics;
  expect(callCount).toBe(2);
  expect([calls[0].vertexCount, calls[0].blend, calls[1].blend]).toEqual([8, "normal", "add"]);
  FrameLoop.step(250);
  expect(place(spine)).toEqual([25, 0]);
});

it("refuses times that make no sense, and goes on as before", () => {
  const error = vi.spyOn(console, "error").mockImplementation(() => {});
  const spine = add(SpineMeshRenderer);
  spine.play("walk", false, true, 100, 600);
  spine.play("jump", false, true, -1);
  spine.play("jump", false, true, 100, 50);
  spine.currentTime = 700;
  expect(error).toHaveBeenCalledTimes(3);
  expect(spine.currentTime).toBe(100);
  spine.currentTime = 400;
  expect(place(spine)).toEqual([40, 0]);
  error.mockRestore();
});

it("shows one pose on all of a kind; when the owner leaves, the next one goes on from there", () => {
  const [first, second, third] = [1, 2, 3].map(() => add(SharedSpineRenderer));
  const stopped = vi.fn();
  for (const { owner } of [first, second])
    owner.on(Events.Complete, owner, () => stopped(owner === first.owner));
  first.play("walk", true);
  second.play("jump", true);
  FrameLoop.step(300);
  expect([first, second, third].map(place)).toEqual([
    [30, 0],
    [30, 0],
    [30, 0],
  ]);
  first.templet = null;
  FrameLoop.step(300);
  expect(place(second)).toEqual([60, 0]);
  expect((first.owner as Node3D).graphics.callCount).toBe(0);
  second.paused();
  FrameLoop.step(300);
  expect(place(third)).toEqual([60, 0]);
  second.resume();
  FrameLoop.step(450);
  expect(stopped.mock.calls).toEqual([[false]]);
  third.play("jump", true);
  second.owner.removeSelf();
  FrameLoop.step(0);
  expect(place(third)[0]).toBe(5);
});

it.each([true, false])("moves again when it comes back from a pool after a battle's end", (isAlone) => {
  const spine = add(SharedSpineRenderer);
  const { owner } = spine;
  spine.play("walk", true);
  owner.removeSelf();
  SharedSpineRenderer.Clear();
  if (!isAlone) add(SharedSpineRenderer).play("walk", true);
  scene.addChild(owner);
  FrameLoop.step(200);
  expect(place(spine)).toEqual([20, 0]);
});

it("plays steps on a flat skeleton as well", () => {
  const spine = add(SpineMeshRenderer);
  const clip = spine.owner.addComponent(SpineClip);
  const ended = vi.fn();
  spine.owner.on(Events.End, null, ended);
  clip.params = ["jump,-1,0,0", "walk,-2,0,500", ""];
  clip.replay();
  FrameLoop.step(0);
  FrameLoop.step(250);
  expect(place(spine)).toEqual([0, 25]);
  for (let i = 0; i < 3; i++) FrameLoop.step(300);
  expect(ended).not.toHaveBeenCalled();
  for (let i = 0; i < 3; i++) FrameLoop.step(300);
  expect(ended).toHaveBeenCalledTimes(1);
  expect(spine.owner.active).toBe(false);
});
