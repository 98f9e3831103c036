import { beforeEach, expect, it, vi } from "vitest";
import { CfgMgr } from "../../base";
import type { other } from "../../net/schema/schema.js";
import type { Tables } from "../../shared/tables";
import * as MoneyHelp from "../common/MoneyHelp";
import { SystemOpenModel } from "../home/SystemOpenModel";
import { PlayerModel } from "../player/PlayerModel";
import { TalentModel } from "./TalentModel";

const price = { type: 6, id: 1, count: 1 };
const plain = { effect: 7, attr: [[3, 50]], consume: price };
const extra = { exEffect: 7, exAttr: [[6, 5]], exConsume: price };
/** Rows of one branch, and of both. */
const talentConfig = {
  1: { level: 1, ...plain },
  2: { level: 2, ...extra },
  3: { level: 3, ...plain, ...extra },
  4: { level: 4, ...extra },
  5: { level: 5, ...plain },
};

const model = TalentModel.Ins;

beforeEach(() => {
  CfgMgr.Ins.SetTables({ talentConfig } as unknown as Tables);
  model.OnInitCache();
  model.OnPlayerInit();
});

const at = (index: number, exIndex = 0) => model.STalentInfo({ index, exIndex } as other.STalentInfo);

it("ties each row to the nearest nodes of both branches", () => {
  const links = model.talentDatas.map(
    ({ realIndex, preEffIndex, nextEffIndex, preExEffIndex, nextExEffIndex }) =>
      `${realIndex}: ${preEffIndex} ${nextEffIndex}, ${preExEffIndex} ${nextExEffIndex}`,
  );
  expect(links).toEqual([
    "6: -1 -1, -1 -1",
    "5: 3 -1, 4 -1",
    "4: 3 5, 3 -1",
    "3: 1 5, 2 4",
    "2: 1 3, -1 3",
    "1: -1 3, -1 2",
  ]);
});

it("counts the skills and attributes of all lit nodes", () => {
  at(3, 2);
  const sums = model.GetAttrDic();
  expect([model.activedDic.get(7), sums.Get(3), sums.Get(6)]).toEqual([3, 100, 5]);
});

it.each([
  ["at the foot", 0, 0, 9, 1],
  ["past a row without a node", 1, 0, 9, 1],
  ["with both branches", 3, 0, 9, 2],
  ["level with the plain branch", 3, 3, 9, 1],
  ["before the player's level", 3, 3, 3, 0],
  ["at the top", 5, 4, 9, 0],
])("calls for nodes that can be lit %s", (_where, index, exIndex, level, expected) => {
  vi.spyOn(SystemOpenModel.Ins, "GetSystemOpenState").mockReturnValue(true);
  vi.spyOn(PlayerModel.Ins, "GetPlayerLevel").mockReturnValue(level);
  vi.spyOn(MoneyHelp, "CheckConsume").mockReturnValue(true);
  at(index, exIndex);
  expect(model.CheckRedNums()).toBe(expected);
});
