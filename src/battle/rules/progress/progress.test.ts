import { describe, expect, it } from "vitest";
import { smallBattle } from "../fixture";
import { dayAward, pick } from "./Awards";

describe("a kill", () => {
  const fighting = (rate = 10000) => {
    const battle = smallBattle({ attr: { ExpRate: rate }, data: { exp: 5 } });
    battle.play.PlayTypeCfg.exp = [10, 20];
    const levels: number[] = [];
    battle.offers.Open = (pos) => levels.push(pos) > 0;
    return { battle, levels };
  };
  const bug = (battle: ReturnType<typeof smallBattle>, exp: number[]) => ({
    ...battle.env.tables.monsterCnf[1],
    exp,
  });

  it("may bring several levels, each with a choice of skills", () => {
    const { battle, levels } = fighting();
    battle.experience.add(bug(battle, [0, 30]));
    expect([battle.data.level, battle.data.exp, levels]).toEqual([3, 5, [-1, -1]]);
    expect(battle.experience.need).toBe(20);
  });

  it("brings parts of a point, and nothing on a day without experience", () => {
    const { battle } = fighting(5000);
    battle.experience.add(bug(battle, [0, 3]));
    battle.experience.add(bug(battle, [9]));
    expect(battle.data.exp).toBe(6.5);
  });
});

it("counts the picks of the first battle only, and keeps the count", () => {
  const skills = { 11: { op: 2, param: [], max: 3 } };
  const tables = { heroGlobalConfig: { color: [] } };
  const first = smallBattle({ skills, tables, data: { newPlay: 0 } });
  const later = smallBattle({ skills, tables });
  for (const battle of [first, later]) pick(battle, 11);
  expect([first.data.newPlay, later.data.newPlay]).toEqual([1, -1]);
  expect(first.actions.Using[11]).toBe(1);
});

it("gives those with the privilege the awards of their own table", () => {
  const battle = smallBattle();
  Object.assign(battle.play.PlayTypeCfg, { passAwardSkill: { 1: [5] }, passAwardSkillVip: {} });
  expect([dayAward(battle, false), dayAward(battle, true)]).toEqual([[5], undefined]);
});
