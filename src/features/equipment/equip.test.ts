import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import attributes from "../../../content/tables/attributes";
import equipment from "../../../content/tables/equipment";
import skills from "../../../content/tables/skillsEquipment";
import texts from "../../../content/tables/texts";
import { CFG } from "../../base";
import { FrameLoop } from "../../engine";
import { bag, type Fields } from "../../net/schema/schema.js";
import { AttrID, SystemAttrType } from "../../shared/attributes";
import { BagType, ItemPropType } from "../../shared/items";
import { BagModel } from "../bag/BagModel";
import { startBag } from "../bag/fixture";
import { AttrModel } from "../hero/AttrModel";
import { SystemOpenModel } from "../home/SystemOpenModel";
import { CompSort, EquipCompModel } from "./EquipCompModel";
import { EquipModel, EquipSort } from "./EquipModel";

const { Equip, CommanderEquip } = BagType;
const [oakSword, sword, starSword, helmet, armour, swordPlan] = [20107, 20207, 20407, 20208, 20209, 30001];
const model = EquipModel.Ins;
const rules = EquipCompModel.Ins;

beforeAll(() => {
  startBag();
  Object.assign(CFG, attributes, equipment, skills, texts);
  model.OnInit();
});
beforeEach(() => {
  for (const one of [AttrModel.Ins, model, BagModel.Ins]) one.Clear();
  for (const one of [AttrModel.Ins, model, BagModel.Ins]) one.OnPlayerInit();
  AttrModel.Ins.AddModelSort(SystemAttrType.Equip, model);
});

type Piece = [series: string, id: number, quality: number, level?: number];

const toItem = ([series, id, quality, level = 1]: Piece) =>
  new bag.Item({
    series,
    id,
    count: 1,
    prop: [
      { type: ItemPropType.ipEquipLevel, value: level },
      { type: ItemPropType.ipEquipQuality, value: quality },
    ],
  } as Fields<bag.Item>);
const fill = (bagType: BagType, ...pieces: Piece[]) =>
  BagModel.Ins.SBagItemList(new bag.SBagItemList({ bagType, items: pieces.map(toItem) }));
const add = (bagType: BagType, piece: Piece) =>
  BagModel.Ins.SAddItem(new bag.SAddItem({ bagType, item: toItem(piece) }));
const remove = (bagType: BagType, series: string) =>
  BagModel.Ins.SDelItem(new bag.SDelItem({ bagType, series }));
const attack = () => AttrModel.Ins.GetAllSystemAttrDic().get(AttrID.Atk) ?? 0;
const wornSwords = () => model.GetUsingEquip().map(({ series }) => series);

it("counts what is worn, whatever the order in which pieces change places", () => {
  fill(CommanderEquip, ["a", sword, 2, 5]);
  const before = attack();
  expect([before, model.GetEquipFightValue()]).toEqual([50 + 5 * 5, before]);
  // The old piece leaves after the new one has come.
  add(CommanderEquip, ["b", sword, 3, 5]);
  remove(CommanderEquip, "a");
  expect([wornSwords(), attack()]).toEqual([["b"], 67 + 5 * 7]);
  fill(CommanderEquip);
  expect([wornSwords(), attack()]).toEqual([[], 0]);
});

it("brings skills into battle as far as the quality reaches, with the piece behind them", () => {
  fill(CommanderEquip, ["a", sword, 6], ["b", armour, 3], ["c", helmet, 2]);
  expect(model.GetSkillList()).toEqual({
    skills: [
      [15071, 1],
      [15072, 1],
      [15091, 1],
    ],
    refEquip: { 15071: (6 << 24) | sword, 15072: (6 << 24) | sword, 15091: (3 << 24) | armour },
  });
  const rows = model.GetEquipSkillInfo(BagModel.Ins.GetItemInfoData("a")!);
  expect(rows.map(({ quality, isUnlock }) => [quality, isUnlock])).toEqual([
    [2, true],
    [3, true],
    [5, true],
    [6, true],
    [8, false],
    [10, false],
    [11, false],
    [13, false],
  ]);
  expect(rows[0].desTxt).toBe("全体英雄攻击力提高1%");
});

it("calls for what is better than the worn piece, else for what can rise", () => {
  const open = vi.spyOn(SystemOpenModel.Ins, "GetSystemOpenState").mockReturnValue(true);
  const calls = (...spare: Piece[]) => {
    fill(Equip, ...spare);
    return [model.GetBagEquipItems().map(({ isShowRed }) => isShowRed), model.CheckRedNum()];
  };
  fill(CommanderEquip, ["on", sword, 3]);
  expect(calls(["a", sword, 3], ["b", starSword, 3], ["c", helmet, 0])).toEqual([[false, true, true], 1]);
  expect(calls(["a", sword, 2])).toEqual([[false], 0]);
  // Each of the three could rise with the other two.
  expect(calls(["a", sword, 2], ["b", sword, 2], ["c", sword, 2])).toEqual([[false, false, false], 3]);
  open.mockReturnValue(false);
  expect(calls(["a", helmet, 5])).toEqual([[true], 0]);
  open.mockRestore();
});

it.each([
  [EquipSort.Quality, "bdac"],
  [EquipSort.Part, "badc"],
  [EquipSort.Level, "cbad"],
])("sorts pieces by %i first", (sort, order) => {
  fill(Equip, ["a", sword, 2, 3], ["b", sword, 4, 3], ["c", armour, 2, 9], ["d", helmet, 4]);
  const sorted = model.SetEquipSort(model.GetBagEquipItems(), sort);
  expect(sorted.map(({ series }) => series).join("")).toBe(order);
});

it("knows what serves for a piece", () => {
  const bagful: Piece[] = [
    ["copy", sword, 2],
    ["better", sword, 3],
    ["other", oakSword, 2],
    ["plan", swordPlan, 2],
    ["helmet", helmet, 2],
    ["star", starSword, 3],
    ["fine", sword, 2],
    ["epic", sword, 3],
    ["top", sword, 14],
  ];
  fill(Equip, ...bagful);
  const serving = (main: string) =>
    bagful.map(([series]) => series).filter((series) => series !== main && rules.CanCmopEquip(main, series));
  // Copies, or any piece of the part: in both cases its plan too.
  expect(serving("fine")).toEqual(["copy", "plan"]);
  expect(serving("epic")).toEqual(["better", "star"]);
  expect(serving("top")).toEqual([]);
  const sorted = rules.GetEquipItemIconDatasSort(rules.GetCompEquipItems(5, 7), CompSort.Select, "fine");
  expect(sorted.slice(0, 4).map(({ series, isDimming }) => [series, isDimming])).toEqual([
    ["plan", false],
    ["copy", false],
    ["fine", false],
    ["top", true],
  ]);
  expect(rules.GetPropertyNodeData("fine")).toMatchObject([{ curValue: 55, addValue: 74 }, "全队伤害提高3%"]);
});

it("joins with one tap only what is below the epic pieces; worn copies count", () => {
  fill(CommanderEquip, ["on", sword, 2]);
  fill(Equip, ["a", sword, 2], ["b", sword, 2], ["c", sword, 3], ["d", sword, 3], ["e", helmet, 2]);
  expect([rules.CanOneKeyComp(), rules.GetOneCompItemData()]).toEqual([true, ["a", "on", "b"]]);
  fill(CommanderEquip);
  expect([rules.CanOneKeyComp(), rules.GetOneCompItemData()]).toEqual([false, []]);
  FrameLoop.step(16);
});
