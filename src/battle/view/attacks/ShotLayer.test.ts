import { expect, it } from "vitest";
import {
  FrameLoop,
  loader,
  type Node3D,
  Prefab,
  Scene3D,
  SkeletonData,
  stage,
  startHeadless,
} from "../../../engine";
import { prefab } from "../../../shared/layout/elements";
import type { PrefabFile } from "../../../shared/layout/format";
import { field } from "../../rules/attacks/field";
import { run } from "../../rules/fixture";
import { ShotLayer } from "./ShotLayer";
import { SkillColliderView } from "./SkillColliderView";

const shot = "resources/prefab/skill/shot.lh";

/** A shot that flies at bugs; its picture flickers, and its end takes 0.2 s. */
function load(spread = 0): void {
  const turn = (time: number) => ({ bones: { root: { rotate: [{ angle: 0 }, { time, angle: 9 }] } } });
  const data = {
    bones: [{ name: "root" }],
    animations: { 0: turn(0.1), 1: turn(0.2) },
    atlas: { pages: [], regions: {} },
  };
  loader.cacheRes("look.skel", new SkeletonData("look.skel", data, []));
  const look = { id: "SpineMeshRenderer", fields: { templet: { asset: "look.skel" } } };
  const { root } = prefab(shot, {
    type: "node3d",
    props: {},
    children: [{ type: "node3d", props: {}, scripts: [look] }],
    scripts: [{ id: "EmitSkillCollider", fields: { shape: { radius: 20 }, spread } }],
  });
  loader.cacheRes(shot, new Prefab(shot, { root, needs: [] } satisfies PrefabFile));
}

it("shows shots where they fly, plays their end, uses them again, and never more than the cap", () => {
  startHeadless();
  load();
  const { battle, hero } = field({}, [[0, 450]], { cast: [1, 0, 1, 1, 1, 1, 900, 0] });
  battle.scene.skillEffectMax = 2;
  const scene = stage.addChild(new Scene3D());
  const layer = scene.addChild(new ShotLayer(battle));
  const frames = (ms: number) => {
    for (let left = ms; left > 0; left -= 10) {
      run(battle, 10, 10);
      FrameLoop.step(10);
    }
  };
  const nodes = () =>
    Array.from({ length: layer.numChildren }, (_, index) => layer.getChildAt(index) as Node3D);
  const active = () => nodes().filter((node) => node.active).length;
  frames(200);
  const [flying] = battle.attacks.shots.List;
  // Half a tick has passed since it came there: it is drawn half a tick's way behind.
  expect([active(), nodes()[0].y]).toEqual([1, flying!.y - 8]);
  // The shot meets the bug after 330 ms, and its end plays on.
  frames(240);
  expect([battle.attacks.shots.List.length, active()]).toEqual([0, 1]);
  frames(200);
  expect(active()).toBe(0);

  for (let i = 0; i < 3; i++) battle.attacks.Main[1].cast(hero, battle.speed.currTimer, 0);
  frames(20);
  const effects = nodes().map((node) => (node.getChildAt(0) as Node3D).active);
  expect([active(), effects.filter(Boolean).length, SkillColliderView.EffectCount]).toEqual([3, 2, 2]);
  scene.destroy();
  expect(SkillColliderView.EffectCount).toBe(0);
});

it("shows one puddle where several lie on a heap", () => {
  startHeadless();
  load(50);
  const { battle, hero } = field({}, [[0, 450]], { cast: [1, 0, 1, 1, 1, 1, 900, 0] });
  const scene = stage.addChild(new Scene3D());
  const layer = scene.addChild(new ShotLayer(battle));
  const seen = () =>
    Array.from(
      { length: layer.numChildren },
      (_, index) => layer.getChildAt(index)!.getChildAt(0) as Node3D,
    ).filter((look) => look.active).length;
  for (let i = 0; i < 3; i++) battle.attacks.Main[1].cast(hero, battle.speed.currTimer, 0);
  for (let ms = 0; ms < 250; ms += 10) FrameLoop.step(10);
  expect([layer.numChildren, seen()]).toEqual([3, 1]);
  scene.destroy();
});

it("ends a toy's picture with its fight", () => {
  startHeadless();
  const { battle } = field({}, [[0, 450]]);
  const scene = stage.addChild(new Scene3D());
  const layer = scene.addChild(new ShotLayer(battle));
  battle.charges.Spent.send({ bar: "toy", slot: 0 });
  expect(layer.numChildren).toBe(1);
  layer.active = false;
  layer.active = true;
  expect(layer.numChildren).toBe(0);
  scene.destroy();
});
