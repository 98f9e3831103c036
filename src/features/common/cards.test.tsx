import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { CfgMgr } from "../../base";
import { type UiComponent, UiList, type UiObject, UiPackage } from "../../engine";
import { openPackage } from "../../engine/kit/fixture";
import type { Tables } from "../../shared/tables";
import { SkillType } from "../../shared/tables/commanderSkills";
import { CommanderModel } from "../commander/CommanderModel";
import { ToyItemData } from "../toy/ToyItemData";
import { ToyModel } from "../toy/ToyModel";
import { CommonItem } from "./CommonItem";
import { CardState, CommonItemType } from "./CommonItemData";
import { CommonSkillItem } from "./CommonSkillItem";
import { CommonSkillItemData, SkillState } from "./CommonSkillItemData";
import layout from "./cards.ui";
import { startItems } from "./fixture";

const toy = { id: 1, name: "duck", job: 2, quality: 3, actConsume: { type: 20, id: 1, count: 10 } };
const skill = (id: number, type: 1 | 2, unlockCond?: number[][]) => ({
  id,
  type,
  skillType: 1,
  cd: 0,
  unlockCond,
});
const tables = {
  menuTableConfig: [],
  languageConfig: {},
  heroConfig: {},
  effectConfig: {},
  hbconfig: { 20001: { name: "duck", icon: "duck" } },
  heroGlobalConfig: { color: [0, 1, 2, 3], heroColor: ["", "", "", "epic"] },
  toyConfig: { 1: toy },
  toyUpConfig: { 1: { 1: { comsume: { type: 20, id: 1, count: 20 } }, 2: {} } },
  toySkillStarConfig: { 50: { 2: { actLevel: 5, starUpSkillId: 52 } } },
  commanderSkillConfig: {
    1: {
      40: skill(40, 1),
      41: skill(41, 1, [
        [1, 5],
        [42, 3, 2],
        [43, 7, 2],
        [9, 9],
      ]),
    },
    2: {
      50: skill(50, 2, [
        [44, 1],
        [44, 2],
      ]),
    },
  },
  commanderConfig: {},
  skillDescConfig: {
    1: { desc: "chapter {0}" },
    42: { desc: "{0} {1} commanders" },
    43: { desc: "{0} of level {1}" },
  },
  skillCnf: {
    40: { id: 40, icon: 1, desc: "" },
    50: { id: 50, icon: 1, desc: "" },
    52: { id: 52, icon: 2, desc: "" },
  },
};

let com: UiComponent;
const part = (path: string) => com.getChildByPath(path) as UiObject;
const make = (name: string) => {
  com = UiPackage.create("ToyResource", name) as UiComponent;
};

beforeAll(async () => {
  startItems();
  CfgMgr.Ins.SetTables(tables as unknown as Tables);
  await openPackage("ToyResource", layout.components);
});
beforeEach(() => void vi.spyOn(console, "warn").mockReturnValue());
afterEach(() => {
  com?.dispose();
  vi.restoreAllMocks();
});

describe("the card of a toy", () => {
  it.each([
    // fragments, state, level; count, bar, badge, level and lock shown, tint, job
    ["on its way", 3, CardState.State_Lock, 0, ["3/10", 0.3, false, false, true, "#9A9A9A", "_02"]],
    ["complete", 10, CardState.State_Lock, 0, ["10/10", 1, true, false, true, "#9A9A9A", "_02"]],
    ["ready to rise", 25, CardState.State_Activated, 1, ["25/20", 1.25, true, true, false, "#FFFFFF", "b_2"]],
    ["at its top", 15000, CardState.State_Activated, 2, ["15.0K", 1, false, true, false, "#FFFFFF", "b_2"]],
  ])("shows one %s", (_what, held, state, level, shown) => {
    vi.spyOn(ToyModel.Ins, "GetFrag").mockReturnValue(held);
    make("CommonItem");
    const card = new CommonItem();
    card.Init(com);
    card.RefreshDataInfo(0, Object.assign(new ToyItemData(toy), { state, level, count: held }));
    const visible = (name: string) => part(name).visible;
    const bar = part("Prg.bar") as UiObject & { value: number };
    expect([
      part("CountTxt").text,
      bar.value,
      visible("RedNode"),
      visible("LevelTxt"),
      visible("Lock"),
      part("Icon").color,
      part("JobImg").icon.slice(-3),
    ]).toEqual(shown);
    expect(part("Lock").color).toBe("#ffffff");
  });

  it("tells the level as its owner wants it", () => {
    make("CommonItem");
    const card = new CommonItem();
    card.Init(com);
    const shown = [CommonItemType.justLevel, CommonItemType.hide].map((commonItemType) => {
      card.RefreshDataInfo(0, Object.assign(new ToyItemData(toy), { commonItemType }));
      return part("LevelTxt").visible;
    });
    expect([shown, new ToyItemData(toy).relatedSkills]).toEqual([[true, false], [50]]);
  });
});

describe("the card of a skill", () => {
  it("offers a skill without conditions at once, and keeps it in its slot", () => {
    const data = new CommonSkillItemData(40);
    const states = [data.state];
    for (const [state, battle] of [[3], [2], [2, true]] as [SkillState, boolean?][]) {
      data.SetState(state, battle);
      states.push(data.state);
    }
    expect([states, data.GetTaskNum(), data.GetLockDescArray()]).toEqual([[1, 3, 3, 2], 0, []]);
  });

  it("tells its conditions, and waits for all of them", () => {
    const data = new CommonSkillItemData(41);
    const holds = vi.spyOn(CommanderModel.Ins, "IsUnlock").mockReturnValue([true, false]);
    expect([data.state, data.GetTaskNum(), data.GetLockDescArray()]).toEqual([
      0,
      1,
      ["chapter 5", "2 epic commanders", "2 of level 7"],
    ]);
    holds.mockReturnValue([true, true]);
    expect(data.state).toBe(1);
    holds.mockReturnValue([false]);
    expect(data.state).toBe(1);
  });

  it.each([
    [SkillType.ToySkill, 5, [true, 5, "0"]],
    [SkillType.ToySkill, 6, [true, 1, "1"]],
    [SkillType.ToySkill, 11, [true, 1, "2"]],
    [SkillType.CommanderSkill, 5, [false]],
  ])("shows stars in tiers of five: kind %i, %i stars", (skillType, stars, shown) => {
    make("CommonSkillItem");
    const card = new CommonSkillItem();
    card.Init(com);
    const id = skillType === SkillType.ToySkill ? 50 : 40;
    const data = Object.assign(new CommonSkillItemData(id), { skillType, stars });
    data.SetState(SkillState.State_Actived);
    card.RefreshDataInfo(0, data);
    const list = com.child("StarList", UiList);
    const star = () => (list.children[0] as UiComponent).getChild("HeroStar")!.icon.at(-1);
    expect(part("StarNode").visible ? [true, list.numItems, star()] : [false]).toEqual(shown);
  });

  it("stands for the skill of its star", () => {
    const data = Object.assign(new CommonSkillItemData(50), { skillType: SkillType.ToySkill });
    const rows = [0, 2].map((stars) => Object.assign(data, { stars }).GetToySkillCnfWithStar()?.id);
    expect(rows).toEqual([50, 52]);
  });
});
