import { afterEach, beforeEach, expect, it, vi } from "vitest";
import {
  FrameLoop,
  Node2D,
  Node3D,
  Scene3D,
  SharedSpineRenderer,
  SkeletonData,
  stage,
  startHeadless,
  Texture,
} from "../../../engine";
import { GameCtrl } from "../../GameCtrl";
import { run, smallBattle } from "../../rules/fixture";
import type { Battle, Hero, Monster } from "../../rules/types";
import { layerImage, layersBelow } from "./BossHPBar";
import { FontClipGraphics } from "./FontClipGraphics";
import { HeadUpDisplay } from "./HeadUpDisplay";
import { MonsterBody } from "./MonsterBody";
import { Flinch } from "./motion";

let battle: Battle;
let bug: Monster;
let hud: HeadUpDisplay;
const texts: string[] = [];

beforeEach(() => {
  startHeadless();
  battle = smallBattle({ days: { 1: { monster: [1, 1, 1, 0, 0, 0, 0, 0] } } });
  GameCtrl.battle = battle;
  battle.days.Fighting = true;
  run(battle, 2100);
  bug = battle.monsters.List[0];
  texts.length = 0;
  vi.spyOn(FontClipGraphics.prototype, "setText").mockImplementation((text) => texts.push(text));
  hud = stage.addChild(new Node2D()).addComponent(HeadUpDisplay);
  vi.spyOn(hud as unknown as { texturesReady(): boolean }, "texturesReady").mockReturnValue(true);
});
afterEach(() => {
  hud.owner.destroy();
  vi.restoreAllMocks();
});

const hit = (hero: number, damage: number, crit = false) =>
  hud.flow({ hero: battle.board.List[hero], monster: bug, damage, crit });

it("adds up what a bug takes while its last number shows, and keeps critical hits apart", () => {
  hit(5, 1234, true);
  hit(5, 10);
  hit(5, 20);
  FrameLoop.step(16);
  // The newest first, so that the earliest ends on top.
  expect(texts).toEqual(["30", "@1234"]);
  for (let frame = 0; frame < 5; frame++) {
    hit(5, 9_000);
    FrameLoop.step(16);
  }
  expect(texts).toHaveLength(2);
  FrameLoop.step(200);
  expect(texts.slice(2)).toEqual(["45K"]);
});

it("fans out critical hits on one bug, so that each can be read", () => {
  for (let count = 0; count < 6; count++) hit(5, 1000 + count, true);
  FrameLoop.step(16);
  const numbers = Array.from({ length: hud.owner.numChildren }, (_, index) => hud.owner.getChildAt(index)!);
  const places = numbers.map(({ x, y }) => [x, y]);
  for (const [index, [x, y]] of places.entries())
    for (const other of places.slice(index + 1))
      expect(Math.hypot(x - other[0], y - other[1])).toBeGreaterThan(40);
});

it("shows the greatest critical hits when there are too many", () => {
  for (const damage of [500, 10, 20, 30, 40, 50, 60, 70, 80, 90, 5]) hit(5, damage, true);
  FrameLoop.step(16);
  hit(5, 1, true);
  hit(5, 900, true);
  FrameLoop.step(16);
  expect(hud.owner.numChildren).toBe(6);
  expect(texts).not.toContain("@1");
  expect(texts).toEqual(expect.arrayContaining(["@500", "@900"]));
});

it("leaves a boss its face: six places at its sides, where each hero's hits add up", () => {
  Object.assign(bug, { config: { ...bug.config, type: 2 }, x: 0 });
  bug.halfSize.x = 100;
  hit(5, 100);
  FrameLoop.step(16);
  hit(5, 20);
  expect(texts).toEqual(["100", "120"]);
  const heroes = Array.from({ length: 8 }, (_, type) => ({ ...battle.board.List[5], type: 50 + type }));
  for (const hero of heroes) hud.flow({ hero: hero as Hero, monster: bug, damage: 7, crit: false });
  FrameLoop.step(16);
  const numbers = Array.from({ length: hud.owner.numChildren }, (_, index) => hud.owner.getChildAt(index)!);
  expect(numbers.map(({ x }) => Math.sign(x)).sort()).toEqual([-1, -1, -1, 1, 1, 1]);
  expect(Math.min(...numbers.map(({ x }) => Math.abs(x)))).toBeGreaterThan(100);
});

it("lets who is hit all the time spring back between two blows, unless a harder one comes", () => {
  const flinch = new Flinch();
  const seen = Array.from({ length: 30 }, () => {
    flinch.step(16, 0, 0);
    return flinch.hit(0.5, 0);
  });
  expect(seen.filter(Boolean)).toHaveLength(2);
  expect(flinch.hit(1, 0)).toBe(true);
});

it("plays a trick that was asked for before its skeleton was there as soon as that is", () => {
  const body = new MonsterBody(stage.addChild(new Scene3D()).addChild(new Node3D()));
  body.dress(bug.config);
  body.appear(0, 0, 1);
  body.play(1, 2);
  const figure = body.root.getChildAt(0)!;
  const animations = { walk: {}, jump: {} };
  const empty = { bones: [{ name: "root" }], slots: [], skins: [], atlas: { pages: [], regions: {} } };
  const skeleton = figure.getComponent(SharedSpineRenderer)!;
  const play = vi.spyOn(skeleton, "play");
  skeleton.templet = new SkeletonData("bug", { ...empty, animations }, []);
  FrameLoop.step(16);
  expect(play.mock.lastCall).toEqual(["jump", true, true, 0, 0]);
});

it("tells nothing of a bug that has left", () => {
  bug.onceDamage(bug.hp, 0);
  hit(5, 10);
  FrameLoop.step(16);
  expect(texts).toEqual([]);
});

it("draws a text about its middle, in the pictures of its kind", () => {
  vi.restoreAllMocks();
  const glyph = (width: number) => Texture.blank(width, 10);
  const list = new FontClipGraphics();
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  list.setText("12?", 2, 0xff0000ff, new Set(["A"]), { A: glyph(10), 2: glyph(20) }, { 1: "A" });
  expect(list.calls.slice(0, list.callCount).map(({ colour }) => colour)).toEqual([0xffffffff, 0xff0000ff]);
  expect([list.vertices[0], list.vertices[8], list.vertices[10]]).toEqual([-16, -4, 16]);
  expect(warn).toHaveBeenCalledOnce();
});

it("a boss is in its highest layer until that is empty", () => {
  const [hpMax, layers] = [130799, 5];
  const at = (hp: number) => layersBelow((hp / hpMax) * layers);
  expect([hpMax, hpMax - 1, (hpMax / layers) * 3, 1].map(at)).toEqual([4, 4, 2, 0]);
});

it("gives the layers of a boss three colours in turn, and the last its own", () => {
  expect([0, 1, 2, 3, 4, 5].map((layer) => layerImage(layer, 3))).toEqual([0, 1, 2, 1, 2, 1]);
});
