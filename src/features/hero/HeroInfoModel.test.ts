import { beforeAll, beforeEach, expect, it } from "vitest";
import { CFG } from "../../base";
import { AttrID } from "../../shared/attributes";
import { enterWithHeroes, entry, startHeroes } from "./fixture";
import { HeroInfoModel, type HeroPropertyItemData, HeroShow } from "./HeroInfoModel";
import type { HeroSkillItemData } from "./skills/HeroSkillItemData";

const info = HeroInfoModel.Ins;
beforeAll(startHeroes);
beforeEach(() => void enterWithHeroes([entry(1, { level: 3, star: 2 }), entry(4, { status: 2 })]));

const texts = (rows: HeroPropertyItemData[]) => rows.map(({ numTex, addNum }) => [numTex, addNum]);
const icons = (list: HeroSkillItemData[] = []) =>
  list.map(({ skillId, isGrey, curLv, bottomStr }) => [skillId, isGrey, curLv, bottomStr]);

it("shows the power with what the next level adds", () => {
  // 300 × 1.5 + 10, and 400 × 1.5 + 10.
  expect(texts(info.GetPropertyData(1, []))).toEqual([
    ["460", "+150"],
    ["1.15", "+5"],
  ]);
  enterWithHeroes([entry(1, { level: 6 })]);
  expect(texts(info.GetPropertyData(1, []))).toEqual([
    ["600", ""],
    ["1.3", ""],
  ]);
  enterWithHeroes([entry(1)]);
  expect(info.GetLastPropertyData(1, [])).toEqual([]);
});

it.each([
  [{ showType: 2, attrExtContent: "{0} more" }, "5% more", "+3"],
  [{ showType: 3, attrExtContent: "{0} more" }, "500 more", "+300"],
  [{ showType: 9, attrExtContent: "{0} more" }, "{0} more", "+"],
])("writes an attribute as its row %j wants it", (row, numTex, addNum) => {
  Object.assign(CFG.fightAttrConfig[AttrID.HeroAtkSpeed], row);
  const data = info.GetHeroPropertyItemData([AttrID.HeroAtkSpeed, 500], [AttrID.HeroAtkSpeed, 800], 1);
  expect([data.numTex, data.addNum]).toEqual([numTex, addNum]);
  Object.assign(CFG.fightAttrConfig[AttrID.HeroAtkSpeed], { showType: 2, attrExtContent: undefined });
});

it.each([
  // Power, speed; the skill of level 3, the skill of star 2.
  [
    HeroShow.LevelSkill,
    [
      ["310", "150"],
      ["1.1", "0.05"],
    ],
    [103],
  ],
  // Level limit, power, growth.
  [
    HeroShow.Star,
    [
      ["4", "6"],
      ["300", "160"],
      ["0%", "50%"],
    ],
    [900],
  ],
  [
    HeroShow.Summon,
    [
      ["460", ""],
      ["0.05", ""],
      ["0%", "50%"],
    ],
    [103, 900],
  ],
])("tells what a result %i has brought", (show, rows, skills) => {
  const data = info.GetHeroAnimOffData(1, [], show)!;
  expect([texts(data.heroPropertyItemDatas), data.skills]).toEqual([rows, skills]);
});

it("shows each chain of skills at the level that the hero has reached", () => {
  expect([icons(info.GetShowBuffList(1, [])), icons(info.GetShowBuffList(4, []))]).toEqual([
    [
      [103, false, 2, "Lv.3"],
      [204, true, 1, "Lv.4"],
    ],
    [
      [100, true, 1, "Lv.1"],
      [204, true, 1, "Lv.4"],
    ],
  ]);
});

it("offers for battle what the hero knows, up to the last level of a chain", () => {
  const offered = (level: number) => {
    enterWithHeroes([entry(1, { level, buff: [105] })]);
    return info.GetSelectBuffList(1, [])!.map(({ skillId, isSelect }) => [skillId, isSelect]);
  };
  expect([offered(3), offered(6)]).toEqual([
    [[103, false]],
    [
      [105, true],
      [204, false],
    ],
  ]);
});

it("greys star skills that are still to come", () => {
  expect([icons(info.GetStarShowSkillList(1, [])), icons(info.GetStarShowSkillList(4, []))]).toEqual([
    [[900, false, 0, "2星"]],
    [[900, true, 0, "2星"]],
  ]);
});
