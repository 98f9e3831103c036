import { beforeEach, expect, it, vi } from "vitest";
import { Clip, straight } from "../../shared/clip";
import {
  AnimationClipPlayer,
  AnimationClipPlayer3D,
  AtlasAnimationRenderer,
  Events,
  FrameLoop,
  Node2D,
  Node3D,
  ParticleCtrl,
  ParticleSystem,
  Scene3D,
  stage,
  startHeadless,
  Texture,
  Timer,
} from "..";

let scene: Scene3D;
beforeEach(() => {
  scene?.destroy();
  startHeadless(750, 1334);
  scene = stage.addChild(new Scene3D());
});

const rise = new Clip({ duration: 1, curves: [{ property: "y", keys: straight([0, 0], [1, 100]) }] });

it("evaluates a clip once for all that start together, each from its own place", () => {
  const evaluate = vi.spyOn(rise, "evaluate");
  const nodes = [10, 20, 30].map((y) => {
    const node = new Node2D();
    AnimationClipPlayer.Add(node, rise, false)!.y = y;
    return node;
  });
  FrameLoop.step(0);
  const before = evaluate.mock.calls.length;
  FrameLoop.step(500);
  expect(evaluate.mock.calls.length - before).toBe(1);
  expect(nodes.map(({ y }) => y)).toEqual([60, 70, 80]);
  AnimationClipPlayer.Remove(nodes[0]);
  nodes[1].destroy();
  FrameLoop.step(500);
  expect([nodes[0].y, nodes[2].y]).toEqual([60, 130]);
});

it("gives a node back as it was when the end asks for it, and may start the next clip there", () => {
  const [back, stays, again] = [5, 5, 5].map((y) => new Node2D().pos(0, y));
  AnimationClipPlayer.Add(back, rise, false, () => true);
  AnimationClipPlayer.Add(stays, rise, false, () => false);
  AnimationClipPlayer.Add(again, rise, false, () => void AnimationClipPlayer.Add(again, rise, false));
  FrameLoop.step(0);
  FrameLoop.step(1500);
  expect([back.y, stays.y, again.y]).toEqual([5, 100, 0]);
  FrameLoop.step(0);
  FrameLoop.step(250);
  expect(again.y).toBe(25);
});

it("stands still with the battle's clock", () => {
  const clock = new Timer();
  AnimationClipPlayer.gameClock = clock;
  const node = new Node2D();
  AnimationClipPlayer.Add(node, rise, true);
  FrameLoop.step(0);
  FrameLoop.step(100);
  clock.pause();
  FrameLoop.step(500);
  expect(node.y).toBeCloseTo(10);
  clock.resume();
  clock.scale = 2;
  FrameLoop.step(100);
  expect(node.y).toBeCloseTo(30);
  clock.destroy();
});

it("moves the parts of an effect on top of where its file put them, anew at each activation", () => {
  const node = new Node3D();
  const part = node.addChild(new Node3D());
  part.name = "part";
  part.pos(0, 7).scale(2, 2);
  const player = node.addComponent(AnimationClipPlayer3D);
  player.additive = true;
  player.clip = new Clip({
    duration: 1,
    curves: [
      { path: ["part"], property: "y", keys: straight([0, 0], [1, 10]) },
      { path: ["part"], property: "scaleX", keys: straight([0, 1], [1, 3]) },
    ],
  });
  scene.addChild(node);
  player.playbackRate(2);
  player.playbackRate(0);
  FrameLoop.step(0);
  FrameLoop.step(250);
  expect([part.y, part.scaleX, part.scaleY]).toEqual([12, 4, 2]);
  FrameLoop.step(900);
  expect(part.y).toBe(17);
  node.active = false;
  node.active = true;
  FrameLoop.step(250);
  expect(part.y).toBe(12);
});

it("ends a flip-book as soon as its last cell shows", () => {
  const node = scene.addChild(new Node3D());
  const book = node.addComponent(AtlasAnimationRenderer);
  book.setSize(10, 10);
  book.texture = Texture.blank(8, 8);
  const stopped = vi.fn();
  node.on(Events.Stopped, null, stopped);
  book.replay();
  FrameLoop.step(149);
  expect(stopped).not.toHaveBeenCalled();
  expect([...node.graphics.uvs.slice(0, 2)]).toEqual([0, 0.5]);
  FrameLoop.step(1);
  expect(stopped).toHaveBeenCalledWith(book);
  expect([...node.graphics.uvs.slice(0, 2)]).toEqual([0.5, 0.5]);
});

it("tells once, when the last particle system of an effect is over", () => {
  const effect = new Node3D();
  for (const [speed, life] of [
    [1, 100],
    [0.5, 100],
  ]) {
    const system = effect.addChild(new Node3D()).addComponent(ParticleSystem);
    Object.assign(system, { burst: 3, duration: 50, life: [life, life], simulationSpeed: speed });
    system.texture = Texture.blank(8, 8);
  }
  scene.addChild(effect);
  const ctrl = effect.addComponent(ParticleCtrl);
  const stopped = vi.fn();
  ctrl.stopHandler = stopped;
  ctrl.playbackRate(2);
  FrameLoop.step(0);
  FrameLoop.step(60);
  expect([ctrl.isAlive, ctrl.isPlaying]).toEqual([true, true]);
  FrameLoop.step(20);
  expect(stopped).not.toHaveBeenCalled();
  FrameLoop.step(40);
  expect(stopped).toHaveBeenCalledTimes(1);
  ctrl.replay();
  expect(ctrl.isAlive).toBe(true);
  effect.active = false;
  FrameLoop.step(0);
  expect(stopped).toHaveBeenCalledTimes(2);
});
