import { expect, it, vi } from "vitest";
import { FightState, ID, View } from "../../../shared/battle";
import { run, type SmallEnv, smallBattle } from "../fixture";
import type { Battle } from "../types";

const ant = [1, 1, 1, 0, 0, 0, 0, 0];
const days = (count: number, more: object = {}) =>
  Object.fromEntries(Array.from({ length: count }, (_, index) => [index + 1, { monster: ant, ...more }]));

const opened = (battle: Battle) => (battle.env as SmallEnv).opened.filter((view) => view < View.BubbleTip);

/** The day's fight is fought and won, without waiting for the bugs. */
function winDay(battle: Battle): void {
  battle.days.Fighting = true;
  battle.days.DelayEndFight();
}

const lose = (battle: Battle) => battle.attr.updateParam(ID.HP, 0, 0);

it("leads from day to day, with new moves each morning, and ends the chapter after the last one", () => {
  const battle = smallBattle({ days: days(2), attr: { Step: 3, StepDaily: 8 } });
  const states: FightState[] = [];
  battle.days.FightState.on((state) => states.push(state));
  winDay(battle);
  expect(battle.data).toMatchObject({ day: 2, state: FightState.Free });
  expect([battle.attr.Step, states]).toEqual([11, [FightState.Ing, FightState.End]]);
  winDay(battle);
  expect(battle.data).toMatchObject({ day: 2, state: FightState.Settle });
  expect(opened(battle)).toEqual([View.ResultSuccess]);
  expect(battle.play.resultInfo).toMatchObject({ chapterEnd: true, passDay: 2, newRecord: true });
});

it("offers one extra at a day's end: awards come before the roulette", () => {
  const heroGlobalConfig = { passAwardSkill: { 1: [1000001] }, turntableDay: [1, 2] };
  const tables = { heroGlobalConfig, skillBaseCnf: { playGroupBase: [[0, 0, 0, 0, 5]] } };
  const battle = smallBattle({ days: days(3), tables });
  for (const [day, view] of [
    [1, View.PassAwardUI],
    [2, View.PassRouletteUI],
  ] as const) {
    winDay(battle);
    expect(battle.data).toMatchObject({ day, state: FightState.AfterEnd });
    run(battle, 1500);
    expect(opened(battle).at(-1)).toBe(view);
    expect(battle.data).toMatchObject({ day: day + 1, state: FightState.Free });
  }
});

it("opens no award once the player has gone home", () => {
  const heroGlobalConfig = { passAwardSkill: { 1: [1000001] } };
  const battle = smallBattle({ days: days(2), tables: { heroGlobalConfig } });
  winDay(battle);
  battle.days.giveUp();
  run(battle, 3000);
  expect(opened(battle)).toEqual([View.ResultFail]);
});

it("lets the helper come again after a moving day, and after a boss", () => {
  const battle = smallBattle({
    days: { ...days(5), 3: { monster: ant, bossCD: -1 }, 4: { monster: ant, bossCD: 0 } },
  });
  const used = [2, 3, 4, 5].map(() => {
    battle.actions.HelpSkillUsed = 1;
    winDay(battle);
    battle.data.state = FightState.Free;
    return battle.actions.HelpSkillUsed;
  });
  expect(used).toEqual([1, 0, 1, 0]);
});

it("counts a helper who comes late on the day on which he comes", () => {
  const battle = smallBattle({ days: days(2, { bossCD: 0 }) });
  battle.board.change(battle.board.List[0], 1, -1, []);
  battle.board.tweenLater();
  run(battle, 700);
  expect(battle.board.isBusy).toBe(true);
  battle.actions.Help(50001);
  winDay(battle);
  expect([battle.data.day, battle.actions.HelpSkillUsed]).toEqual([2, 1]);
});

it("can be left while the wall is down and a revive is offered", () => {
  const battle = smallBattle({ days: days(3), attr: { Revive: 1 } });
  battle.days.Fighting = true;
  lose(battle);
  battle.days.giveUp();
  expect(battle.data.state).toBe(FightState.Settle);
});

it("fights a boss day again after a revive, and counts any other as fought", () => {
  const battle = smallBattle({ days: days(3, { bossCD: 0 }), attr: { Revive: 2, Step: 4 } });
  const log = vi.spyOn(battle.log, "Cache");
  battle.days.Fighting = true;
  lose(battle);
  expect(opened(battle)).toEqual([View.ReviveUI]);
  battle.days.Revive(0.5);
  expect(battle.attr).toMatchObject({ HP: 50, Revive: 1, Step: 12 });
  expect(battle.data).toMatchObject({ day: 1, state: FightState.Free });
  expect(log.mock.calls.filter(([op]) => op === 41)).toEqual([
    [41, 0],
    [41, 3],
  ]);

  const plain = smallBattle({ days: days(3), attr: { Revive: 1 } });
  plain.days.Fighting = true;
  lose(plain);
  plain.days.Revive(1);
  run(plain, 1000);
  expect(plain.data).toMatchObject({ day: 2, state: FightState.Free });
});

it("is lost once when the wall falls, and shows it when the wall has fallen", () => {
  const battle = smallBattle();
  const fallen = vi.fn();
  battle.days.WallFall.on(fallen);
  battle.days.Fighting = true;
  lose(battle);
  battle.days.LackHP(false);
  expect(opened(battle)).toEqual([]);
  run(battle, battle.scene.resultFailDelay + 100);
  expect([fallen.mock.calls.length, opened(battle)]).toEqual([1, [View.ResultFail]]);
  expect([battle.speed.scale, battle.data.state]).toEqual([0, FightState.Settle]);
});

it("starts the fight when the commander has played what was queued", () => {
  const battle = smallBattle();
  battle.actions.CommanderSkill.push(7);
  battle.days.Fighting = true;
  expect(battle.data.state).toBe(FightState.Prepare);
  battle.actions.CommanderAction.send(7);
  expect(battle.data.state).toBe(FightState.Prepare);
  battle.actions.CommanderSkill.length = 0;
  battle.actions.CommanderAction.send(null);
  expect(battle.data.state).toBe(FightState.Ing);
});

it("deals the board of a moving day once, however often it comes", () => {
  const battle = smallBattle();
  const board = battle.board.List.map(() => 101);
  battle.days.RecvDay(board);
  expect(battle.board.Random0Param).toBeNull();
  battle.days.SendDay();
  battle.days.RecvDay(board);
  expect(battle.board.Random0Param).toBe(board);
  battle.board.Random0Param = null;
  battle.days.RecvDay(board);
  expect(battle.board.Random0Param).toBeNull();
});

it("takes the server's attributes with the maxima first", () => {
  const given: number[] = [];
  given[ID.HP] = 800;
  given[ID.HPMax] = 800;
  const battle = smallBattle({ attr: { HP: 1000, HPMax: 1000 }, start: { globalAttr: given } });
  expect(battle.attr).toMatchObject({ HP: 800, HPMax: 800 });
});
