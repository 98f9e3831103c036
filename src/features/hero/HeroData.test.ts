import { beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { EventSystem, GameEvent } from "../../base";
import { HeroHallModel } from "../heroHall/HeroHallModel";
import { enterWithHeroes, entry, fragments, startHeroes } from "./fixture";
import { HeroState } from "./HeroData";
import { HeroModel } from "./HeroModel";

beforeAll(startHeroes);
beforeEach(() => {
  vi.restoreAllMocks();
  enterWithHeroes();
});

const heroOf = (id: number) => HeroModel.Ins.GetHeroData(id)!;
const hold = (...held: [id: number, count: number][]) =>
  HeroModel.Ins.SFragList({ list: held.map(([id, count]) => ({ id, count })) } as never);

describe("a hero's level and star", () => {
  it("are those of a beginner until the hero is summoned", () => {
    const found = Object.assign(heroOf(4), { level: 5, star: 3, maxStar: 3 });
    expect([found.level, found.star, found.maxStar, found.realLevel]).toEqual([1, 2, 2, 5]);
    found.state = HeroState.Lock_4;
    expect([found.level, found.star]).toEqual([5, 3]);
  });

  it.each([
    ["above its top", 80, 6],
    ["below its own", 2, 2],
  ])("follow the spring's level, %s too", (_what, lent, shown) => {
    const hero = Object.assign(heroOf(1), { level: 4 });
    vi.spyOn(HeroHallModel.Ins, "CheckHeroBattleHall").mockReturnValue(true);
    HeroHallModel.Ins.minLevel = lent;
    expect([hero.level, hero.realLevel, hero.CanUpLevel()]).toEqual([shown, 4, false]);
    hero.isShowingHallLevel = false;
    expect(hero.level).toBe(4);
  });

  it("tell of another star before it is there, and of the same one never", () => {
    const told: unknown[] = [];
    const listener = (id: number) => told.push([id, heroOf(1).star]);
    EventSystem.AddEvent(GameEvent.Event_Hero_StarUp, null, listener);
    heroOf(1).star = 1;
    heroOf(1).star = 2;
    expect(told).toEqual([[1, 1]]);
  });
});

it("a hero rises when everything can be paid, up to what its star allows", () => {
  const hero = heroOf(1);
  expect(hero.CanUpLevel()).toBe(false);
  hold([99, 100], [1, 100]);
  expect([hero.CanUpLevel(), hero.CheckBattCanUpLevel(), heroOf(3).CheckBattCanUpLevel()]).toEqual([
    true,
    true,
    false,
  ]);
  hero.level = 4;
  expect([hero.IsLevelLimit(), hero.CanUpLevel(), hero.CanUpStar()]).toEqual([true, false, true]);
  Object.assign(hero, { level: 6, star: 3 });
  expect([hero.IsMax(), hero.IsMaxStar(), hero.CanUpStar(), hero.CheckUpLvConsume()]).toEqual([
    true,
    true,
    false,
    true,
  ]);
});

it("the power of a step that does not exist is the present one", () => {
  const hero = Object.assign(heroOf(1), { level: 2, star: 2 });
  // 200 × 1.5 + 10; a star more gives 200 × 2 + 20, a level more 300 × 1.5 + 10.
  expect([hero.GetCurFight(), hero.GetNextFight(false), hero.GetNextFight(), hero.GetLastFight()]).toEqual([
    310, 420, 460, 200,
  ]);
  Object.assign(hero, { level: 6, star: 1 });
  expect([hero.GetNextFight(), hero.GetLastFight()]).toEqual([600, 600]);
});

it("a locked hero tells what opens it", () => {
  expect([5, 99, 1].map((id) => heroOf(id).GetOpenSystemStr())).toEqual([
    "after chapter 5,after the start",
    "not yet",
    "",
  ]);
});

it("gives back what its levels and stars have cost, each kind of goods by itself", () => {
  enterWithHeroes([entry(1, { level: 3, star: 3 })]);
  expect(heroOf(1).GetReMakeAward()).toEqual([fragments(99, 30), fragments(1, 3)]);
  expect(heroOf(1).GetDemoteAward()).toEqual([fragments(1, 15)]);
  heroOf(1).level = 1;
  expect(heroOf(1).GetReMakeAward()).toEqual([]);
});
