/*
 * Feeds hand-made server messages to the model and checks the places, the heroes to choose from,
 * the lent levels and the red dot. The server's clock is the variable now, so a rest ends only
 * when a test moves it and lets the frame loop run. Each test starts with four fresh heroes and
 * five locked places.
 */
import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { CFG, GameEvent, TimeUtil } from "../../base";
import { EventSystem } from "../../base/EventSystem";
import { FrameLoop } from "../../engine";
import { hero } from "../../net/schema/schema.js";
import { enterWithHeroes, entry, startHeroes } from "../hero/fixture";
import { HeroModel } from "../hero/HeroModel";
import { HallState } from "./HeroHallGridData";
import { HeroHallModel } from "./HeroHallModel";

/**
 * One instance serves all tests, hence the Clear before each.
 */
const model = HeroHallModel.Ins;
let now = 1000;

beforeAll(() => {
  startHeroes();
  // InitData makes one place per entry and reads nothing from it, so five empty objects are
  // enough.
  Object.assign(CFG, { heroTrainingGlobalConfig: { secondComsume: Array(5).fill({}), adCount: 2 } });
  vi.spyOn(TimeUtil, "GetServerTime").mockImplementation(() => now);
});

/**
 * Opens two places and names hero 1 as the strongest, which bars that hero from being chosen.
 */
const info = (list: Partial<hero.HallSlot>[], level = 4) =>
  model.SHallInfo(new hero.SHallInfo({ index: 2, level, list: list as hero.HallSlot[], heros: [1] }));
const states = () => model.hallHeroGridDatas.map(({ state }) => state);
const choice = () => model.GetSelHeroListSort().map(({ battleHero }) => battleHero);

beforeEach(() => {
  now = 1000;
  enterWithHeroes([entry(1, { level: 5 }), entry(2), entry(3, { level: 2 }), entry(4, { status: 2 })]);
  model.Clear();
  model.OnPlayerInit();
});

it("keeps its places as the server tells them", () => {
  expect(states()).toEqual(Array(5).fill(HallState.State_Lock));
  info([{ id: 2 }]);
  const { State_Yes, State_No, State_Lock } = HallState;
  expect(states()).toEqual([State_Yes, State_No, State_Lock, State_Lock, State_Lock]);
  // Only hero 3 is left to choose: 1 is among the strongest, 2 stands in the spring, and 4 is not
  // in the state that CanSel asks for.
  expect([model.CheckHeroBattleHall(2), model.GetCurNum(), choice()]).toEqual([true, 1, [3]]);
  model.SHallUnlock(new hero.HallUnlock({ index: 3 }));
  expect(states()[2]).toBe(State_No);
});

it("lends its level, up to the highest that the hero can have", () => {
  info([{ id: 2 }]);
  const placed = HeroModel.Ins.GetHeroData(2)!;
  expect([placed.level, placed.realLevel]).toEqual([4, 1]);
  model.heroHallUpdate(new hero.SHallUpdate({ level: 90, heros: [1] }));
  expect(placed.level).toBe(6);
  model.SHallHero(new hero.SHallHero({ index: 1, id: 0 }));
  expect(placed.level).toBe(1);
});

it("wakes a resting place by itself when its time is over", () => {
  info([{ id: 2, tm: 0 }]);
  // The rest ends one second after now, so place 1 sleeps; the red dot stays because place 2 is
  // free.
  model.SHallHero(new hero.SHallHero({ index: 1, id: 0, tm: 1001 }));
  expect([states()[0], model.CheckRed()]).toEqual([HallState.State_CD, 1]);
  const listener = { heard: vi.fn() };
  EventSystem.AddEvent(GameEvent.Event_HeroHall_UpdateView, listener, listener.heard);
  now = 1001;
  // 21 steps of 50 make 1050 ms, just beyond the rest of one second.
  for (let time = 0; time <= 1000; time += 50) FrameLoop.step(50);
  EventSystem.RemoveCallerEvent(listener);
  // The listener came after SHallHero, so the single call is that of the waking place.
  expect([states()[0], listener.heard.mock.calls.length]).toEqual([HallState.State_No, 1]);
});

it.each([
  ["the spring is at the first level", () => info([], 1), 0],
  ["somebody can step in", () => info([]), 1],
  ["all places are taken", () => info([{ id: 2 }, { id: 3 }]), 0],
  ["a place rests, another is free", () => info([{ tm: 2000 }]), 1],
])("has a red dot or none when %s", (_name, tell, red) => {
  tell();
  expect(model.CheckRed()).toBe(red);
});
