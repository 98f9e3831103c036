import { expect, test } from "vitest";
import { FightState, ID, View } from "../../../shared/battle";
import { Battle } from "../Battle";
import { run, type Small, type SmallEnv, smallBattle } from "../fixture";
import { resume, type SavedBattle } from "./saved";

/** +1 move when a fight is prepared, and an attribute that a card has changed. */
const skills: Small["skills"] = {
  12001: { op: 2, max: 2, color: 2, param: [10000, 1, ID.DamageRate, 1200] },
  12002: { op: 2, level: 0, period: "9", param: [10000, 1, ID.StepDaily, 1] },
};
const small: Small = {
  skills,
  attr: { Step: 2, Revive: 0 },
  board: [
    [101, 201, 101, 301],
    [201, 101, 201, 301],
    [401, 401, 301, 401],
  ],
};
const stored = (battle: Battle): SavedBattle | null => {
  const { stored: text } = battle.env as SmallEnv;
  return text && JSON.parse(text);
};

test("a battle goes on from its save as if it had never stopped", () => {
  const battle = smallBattle(small);
  battle.actions.Use(12001);
  battle.board.swap(4, 5);
  run(battle, 6000);
  const saved = stored(battle)!;
  expect(saved).toMatchObject({
    ver: 1,
    uid: 1,
    day: 1,
    HeroPos: [0, 1, 2, 3, 4],
    HeroPower: [0, 1000, 1000, 1000, 1000],
    MixSkill: [],
    actionVersion: { 20: 1 },
    HeroKey: battle.board.List.map(({ data }) => data.key),
  });
  for (const name of ["ActionCommander", "TodayMix", "HelpSkill", "ComboMix"])
    expect(saved).not.toHaveProperty(name);

  const again = new Battle(battle.env, resume(saved));
  expect(again.begin()).toBe(true);
  run(again, 6000);
  expect([again.attr.DamageRate, again.attr.Step, again.actions.Using[12001]]).toEqual([11200, 1, 1]);
  const state = (one: Battle) => ({ ...JSON.parse(one.save.text()), state: 0, verify: null });
  expect(state(again)).toEqual(state(battle));
});

test("what is saved while a board still changes tells of the pieces that its log tells of", () => {
  const battle = smallBattle(small);
  battle.board.swap(1, 5);
  run(battle, 700);
  expect(battle.board.isBusy).toBe(true);
  battle.save.Save();
  run(battle, 16);
  expect(stored(battle)!.HeroKey).toEqual(battle.board.List.map(({ data }) => data.key));
});

test("a day's extras are offered again when the board is dealt, and meanwhile nobody moves a piece", () => {
  const heroGlobalConfig = { passAwardSkill: { 1: [12001] } };
  const days = { 1: { monster: [], bossCD: 1 }, 2: { monster: [], bossCD: 0 } };
  const battle = smallBattle({ ...small, days, tables: { heroGlobalConfig } });
  battle.data.state = FightState.End;
  battle.days.UpdateDay();
  run(battle, 100);
  const again = new Battle(battle.env, resume(stored(battle)!));
  again.begin();
  const { opened } = battle.env as SmallEnv;
  const seen: boolean[] = [];
  while (!opened.includes(View.PassAwardUI)) {
    run(again, 16);
    seen.push(again.board.mouseEnabled);
  }
  expect([again.board.isBusy, seen.includes(true), again.days.BossCD, again.data]).toMatchObject([
    false,
    false,
    1,
    { day: 1, state: FightState.AfterEnd },
  ]);
});

test("a board that has grown stands where it stood", () => {
  const battle = smallBattle(small);
  battle.attr.updateParam(ID.Row, 1, 1);
  run(battle, 6000);
  const again = new Battle(battle.env, resume(stored(battle)!));
  again.begin();
  expect([again.grid.row, again.grid.bottomY]).toEqual([4, battle.grid.bottomY]);
});

test("a board that has grown is saved in the step in which the log tells of it", () => {
  const battle = smallBattle(small);
  battle.attr.updateParam(ID.Row, 1, 1);
  run(battle, 16);
  expect(stored(battle)!.HeroKey).toHaveLength(16);
});

test("a wall that has fallen is not saved before it stands again", () => {
  const battle = smallBattle({ ...small, attr: { Step: 2, Revive: 1 } });
  const env = battle.env as SmallEnv;
  const before = env.stored;
  const saveNow = () => {
    battle.save.Save();
    run(battle, 100);
    return env.stored;
  };
  battle.attr.updateParam(ID.HP, 0, 0);
  expect(saveNow()).toBe(before);
  battle.days.Revive(0.5);
  expect(saveNow()).not.toBe(before);
});

test("a fight is saved as it was before it began, and a lost battle is forgotten", () => {
  const battle = smallBattle(small);
  battle.actions.Get(12002);
  for (const cell of [4, 5]) {
    battle.board.swap(cell, cell + 1);
    run(battle, 6000);
  }
  expect([battle.days.Fighting, battle.attr.StepDaily]).toEqual([true, 9]);
  const before = stored(battle)!;
  const attributes = before.ActionData.find(([id]) => id === 10000)!;
  expect(attributes[before.actionOffset.param + ID.StepDaily]).toBe(8);
  battle.save.Save();
  run(battle, 100);
  expect(stored(battle)).toEqual(before);
  battle.attr.updateParam(ID.HP, 0, 0);
  run(battle, 100);
  expect(stored(battle)).toBeNull();
});
