import { expect, test, vi } from "vitest";
import { ID, PlayType } from "../../../shared/battle";
import { run, type SmallEnv, smallBattle } from "../fixture";

const shield = (value: number) => ({ op: 2, level: 0, param: [10000, 1, ID.ShieldMax, value] });

test("a skill that is unknown or belongs to other modes does nothing", () => {
  vi.spyOn(console, "error").mockReturnValue();
  vi.spyOn(console, "warn").mockReturnValue();
  const battle = smallBattle({
    skills: { 50001: { ...shield(5), playLimit: 1 << PlayType.SkyTower } },
    env: { preview: true },
  });
  const { actions } = battle;
  for (const id of [50001, 59999]) actions.Use(id);
  expect(actions.Get(50001)).toBe(actions.Get(59999));
  expect([battle.attr.ShieldMax, actions.Using[50001], actions.Using[59999]]).toEqual([0, -1, -1]);
  expect(console.error).toHaveBeenCalledOnce();
  expect(console.warn).toHaveBeenCalledWith("不可用于当前玩法", 50001);
});

test("uses are counted, periodic skills are only switched on, and both are told to the player", () => {
  const battle = smallBattle({
    attr: { Action: 50000 },
    skills: {
      50000: { op: 1, param: [50001, 50002, 50003] },
      50001: { ...shield(5), max: 2, color: 2 },
      50002: { ...shield(7), level: 1, max: 1, color: 2, period: "1" },
      50003: { ...shield(9), max: -1 },
    },
  });
  const { actions } = battle;
  for (const id of [50001, 50001, 50002, 50003]) actions.Use(id, false);
  expect([battle.attr.ShieldMax, actions.Get(50002).enable]).toEqual([19, true]);
  expect(actions.GetUsingList()).toEqual([50001, 50002]);
  expect([actions.Using[50001], actions.Using[50003]]).toEqual([2, -1]);
});

test("a broken skill costs itself, not the battle", () => {
  vi.spyOn(console, "error").mockReturnValue();
  const battle = smallBattle({ skills: { 50001: { op: 55 }, 50002: shield(5) } });
  battle.actions.Use(50001);
  battle.actions.Use(50002);
  expect((battle.env as SmallEnv).notices).toEqual(["技能出错 50001"]);
  expect(battle.attr.ShieldMax).toBe(5);
});

test("the commander plays one skill after the other; what the player asked for starts at once", () => {
  const battle = smallBattle({ skills: { 50005: shield(5), 50007: shield(7) } });
  const told: (string | number | null)[] = [];
  battle.actions.CommanderTip.on((id) => told.push("tip", id));
  battle.actions.CommanderAction.on((id) => told.push("done", id));
  const tell = (ms: number) => {
    run(battle, ms, 10);
    return told.splice(0);
  };
  battle.actions.UseByCommander(50005);
  battle.actions.UseByCommander(-50007);
  expect(tell(990)).toEqual(["tip", 50005]);
  expect(tell(20)).toEqual(["done", 50005]);
  expect(tell(1000)).toEqual(["tip", 50007, "done", 50007]);
  expect(tell(1000)).toEqual(["done", null]);
  battle.actions.UseByCommander(50005);
  battle.actions.Clear(true);
  expect(tell(3000)).toEqual(["tip", 50005]);
});

test("all casts that a skill can reach are made, also around a circle", () => {
  vi.spyOn(console, "error").mockReturnValue();
  const cast = { op: 7, param: [0, 0, 1, 1, 1, 1, 1, 0, 0, 50001] };
  const battle = smallBattle({
    skills: {
      50001: { op: 3, param: [50002, 0] },
      50002: { op: 6, param: [50003, 1, 50004, 2] },
      50003: { op: 8, param: [50005] },
      50004: cast,
      50005: cast,
    },
  });
  battle.actions.InitRef(50001);
  expect([50001, 50002, 50003, 50004, 50005].filter((id) => battle.actions.List[id])).toEqual([50004, 50005]);
});

test("moments run their skills in the order of their making, and some go to the commander", () => {
  const note = (value: number, period: string) => ({ ...shield(value), period });
  const battle = smallBattle({
    skills: { 50001: note(1, "8"), 50002: note(10, "8,99"), 50003: { ...note(100, "8"), level: 1 } },
  });
  const { actions, periods, attr } = battle;
  const seen: number[] = [];
  attr.GlobalAttr.on(() => seen.push(attr.ShieldMax));
  for (const id of [50003, 50002, 50001]) actions.Get(id);
  periods.Execute(null, 8);
  expect([...seen, ...actions.CommanderSkill]).toEqual([1, 50002]);
  periods.Remove(8);
  expect(periods.has(8)).toBe(false);
});
