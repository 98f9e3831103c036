import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { CfgMgr, ports } from "../../base";
import { other } from "../../net/schema/schema.js";
import { commanderBonuses } from "../../shared/commanders";
import type { Tables } from "../../shared/tables";
import { SkillType } from "../../shared/tables/commanderSkills";
import { CommModel } from "../common/CommModel";
import { type CommonSkillItemData, SkillState } from "../common/CommonSkillItemData";
import * as MoneyHelp from "../common/MoneyHelp";
import { CommanderModel } from "./CommanderModel";

const { CommanderSkill } = SkillType;
const skill = (id: number, skillType: number, unlockCond?: number[][]) => ({
  id,
  type: 1,
  skillType,
  cd: 0,
  unlockCond,
});
const cost = (...counts: number[]) => counts.map((count, index) => ({ type: 2, id: index, count }));
const levels = {
  1: { atkUp: 100, upConsume: cost(100, 10), upMaxLevel: 1 },
  2: { atkUp: 110, upConsume: cost(1), upMaxLevel: 2 },
  3: { atkUp: 130, upConsume: cost(1) },
  4: { atkUp: 150 },
};
/** Flat attack, and a rate of 5 % on the commanders' own. */
const natural = [
  [1, 10, [[6, 20]]],
  [2, 11, [[7, 500]]],
];
const tables = {
  bottomTabConfig: [{}, {}],
  menuTableConfig: [],
  uiTabConfig: {},
  languageConfig: {},
  fightAttrConfig: { 6: { showType: 1 }, 7: { showType: 2 } },
  commanderConfig: {
    1: { id: 1, quality: 2, consume: [], naturalSkill: natural },
    2: { id: 2, quality: 3, consume: cost(5), naturalSkill: [] },
  },
  commanderupConfig: { 1: levels, 2: levels },
  commanderGlobalConfig: { adTimes: 0 },
  commanderSkillConfig: {
    1: { 40: skill(40, 1), 41: skill(41, 1), 42: skill(42, 2), 43: skill(43, 3, [[41, 2]]) },
    2: {},
  },
  toySkillStarConfig: {},
  skillCnf: Object.fromEntries([40, 41, 42, 43].map((id) => [id, { id, color: id === 41 ? 6 : 3 }])),
} as unknown as Tables;

const model = CommanderModel.Ins;
const opened: string[] = [];

beforeEach(() => {
  CfgMgr.Ins.SetTables(tables);
  vi.spyOn(ports.windows, "OpenWin").mockImplementation((name, arg) => {
    opened.push(`${name} ${(arg as unknown[])[1]}`);
  });
  model.Clear();
  model.OnPlayerInit();
  const list = [{ id: 1, lv: 0 }];
  const skillList = [40, 42].map((id) => ({ id, star: 1, flag: 0 }));
  model.SCommanderList(new other.SCommanderList({ list, skillList, bSkill: [0, 40] }));
});
afterEach(() => {
  vi.restoreAllMocks();
  opened.length = 0;
});

const record = (id: number) => model.GetSkillData(CommanderSkill, id)!;

it("keeps a skill in its slot though it is listed as activated too", () => {
  const states = [40, 41, 42, 43].map((id) => record(id).state);
  const { State_UnActiv, State_CanActiv, State_Actived, State_Fighting } = SkillState;
  expect(states).toEqual([State_Fighting, State_CanActiv, State_Actived, State_UnActiv]);
  expect([model.GetBattleSkillArray(CommanderSkill), model.battleId, model.GetCommData(1)?.level]).toEqual([
    [0, 40, 0],
    1,
    1,
  ]);
});

it.each([
  ["the slot of its kind, though others are empty", [0, 40, 0], 41, [false, true, false]],
  ["the empty slots", [0, 40, 0], 42, [true, false, true]],
  ["any slot when all are taken", [40, 42, 42], 43, [true, true, true]],
])("offers a skill %s", (_what, slots, id, marked) => {
  model.SCommanderSkill({ flag: 1, skill: slots } as other.SCommanderSkill);
  const offers: CommonSkillItemData[] = [];
  model.GetTipData(CommanderSkill, offers, record(id));
  expect(offers.map(({ showEff }) => showEff)).toEqual(marked);
});

it("lists skills by what can be done, then by kind and quality", () => {
  const list: CommonSkillItemData[] = [];
  model.SetSelListSort(list, CommanderSkill);
  expect(list.map(({ id }) => id)).toEqual([40, 42, 41, 43]);
});

it("celebrates who joins, and each breakthrough above level 2", () => {
  const risen = (id: number, lv: number, exp = 0) => model.SCommander({ id, lv, exp } as other.Commander);
  risen(2, 1);
  for (const lv of [2, 3, 4]) risen(2, lv);
  risen(1, 3, 5);
  expect(opened).toEqual(["CommUpSuccessView 0", "CommUpSuccessView 1"]);
});

it("counts each thing of a price for itself", () => {
  vi.spyOn(MoneyHelp, "GetHbCount").mockImplementation((_type, id) => [500, 5][id]);
  expect(model.GetItemNum(model.GetCommData(1)!)).toEqual({ haveNum: 105, targetNum: 110 });
});

it("calls for who is new, until somebody has looked, and then for whoever can rise", () => {
  vi.spyOn(MoneyHelp, "GetHbCount").mockReturnValue(0);
  const seen = vi.spyOn(CommModel.Ins, "GetSetting").mockReturnValue(undefined);
  const dots = () => [1, 2].map((id) => model.GetCommData(id)!.GetRedNum());
  const before = dots();
  seen.mockReturnValue("true");
  expect([before, dots()]).toEqual([
    [1, 0],
    [0, 0],
  ]);
});

it("adds the rates of others to the commanders' own attack, but not to what is flat", () => {
  const two = [
    { id: 1, level: 2 },
    { id: 2, level: 1 },
  ];
  // 15 % on 210, and 20.
  expect(Object.fromEntries(commanderBonuses(tables, two, 1000))).toEqual({ 6: 242 + 20, 7: 500 });
});
