import { expect, it } from "vitest";
import { DamageStats, PlayType, View } from "../../../shared/battle";
import { type Small, type SmallEnv, smallBattle } from "../fixture";
import { progress } from "./PlayTypeMainline";

const floor = { 1: { 1: { monster: [1, 1, 1, 0, 0, 0, 0, 0] } } };
const modes: Small["tables"] = {
  skyTowerChaptConfig: floor,
  impendingTowerChaptConfig: floor,
  lostRelicChaptconfig: floor,
};
const small = (playType: PlayType, more: Small = {}) =>
  smallBattle({ unopened: true, tables: modes, ...more, data: { playType, ...more.data } });
const opened = ({ env }: ReturnType<typeof small>) => (env as SmallEnv).opened;

it.each([
  { record: progress(1, 2), day: 3, isNew: false },
  { record: progress(1, 2), day: 4, isNew: true },
  { record: progress(2, 0), day: 9, isNew: false },
])("calls day $day a record over $record: $isNew", ({ record, day, isNew }) => {
  const battle = small(PlayType.Mainline, { start: { record }, data: { day } });
  battle.play.showResult(false);
  expect(battle.play.resultInfo).toMatchObject({ passDay: day - 1, newRecord: isNew });
  expect(opened(battle)).toEqual([View.ResultFail]);
});

it("leads on to the next floor of a tower where there is one", () => {
  const go = () => {};
  const battle = small(PlayType.SuspensionTower, { env: { nextFloor: () => go } });
  expect([battle.play.disableBackup, battle.info.MaxStage[0]]).toEqual([true, 0]);
  battle.play.showResult(false);
  expect(battle.play.resultInfo?.nextBtnCall).toBeNull();
  battle.play.showResult(true);
  expect(battle.play.resultInfo?.nextBtnCall).toBe(go);
});

it("begins a relic with all cards, blessings, better pieces and the clock, and goes on with a saved clock", () => {
  const skills = { 5: { op: 2, max: 2, param: [] }, 6: { op: 2, param: [] } };
  const actionExtra = { mixSkill: [], toySkill: [], toyPower: 0, display: { 5: 5, 7: 7 }, refEquip: {} };
  const tables = { ...modes, lostRelicGlobalConfig: { fightTime: 90, helpSkill: [9, 6] } };
  const battle = small(PlayType.LostRelic, { skills, tables, start: { actionExtra, bless: [false, true] } });
  expect([...(battle.start.actionExtra.initSkill ?? [])]).toEqual([
    [5, 2],
    [6, 1],
  ]);
  expect([battle.data.remainTime, battle.info.InitStage[1]]).toEqual([90, 2]);
  expect(small(PlayType.LostRelic, { data: { remainTime: 12 } }).data.remainTime).toBe(12);
});

it.each([
  [0, View.ResultFail],
  [1, View.ResultSuccess],
])("judges a relic by its damage: %i", (damage, view) => {
  const battle = small(PlayType.LostRelic);
  battle.HeroDamage[0] = damage;
  battle.play.showResult();
  expect([opened(battle), battle.play.resultInfo?.selectTab]).toEqual([[view], DamageStats.Boss]);
});
