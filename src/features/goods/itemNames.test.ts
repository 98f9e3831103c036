import { expect, it, vi } from "vitest";
import { CommItemTipsMgr } from "../../ui";
import { startItems } from "../common/fixture";
import { GetHeroHeadImage, GetItemIconUrl, GetQua } from "../common/itemImages";
import { ClickItemFunc_New } from "../common/itemTips";
import { HeroState } from "../hero/HeroData";
import { HeroModel } from "../hero/HeroModel";
import { GetAttrShowStr, GetAttrSumNum } from "./attributes";
import { GetItemData } from "./awards";
import { ItemDataType } from "./ItemIconData";
import { GetItemNameOrQua, NameOrQuaType } from "./itemNames";

startItems();

const award = (type: number, id: number, attr?: Record<number, number>) =>
  GetItemData({ type, id, count: 1, attr });

it.each([
  ["gold", award(2, 0), "ui://P/gold", "ui://P/small_gold", 2, "gold"],
  ["diamonds", award(3, 0), "ui://P/diamond", "ui://P/diamond", 4, "diamond"],
  ["an item", award(6, 20107), "ui://P/item_icon_20107", "ui://P/item_icon_20107", 3, "item 20107"],
  ["a better item", award(6, 20107, { 2: 6 }), "ui://P/item_icon_20107", undefined, 4, "item 20107"],
  ["an item that only has a level", award(6, 20107, { 1: 6 }), undefined, undefined, 0, "item 20107"],
  ["a hero", award(8, 101), "resources/UI/Image/Hero/hero_maxmodel_101_2.png", undefined, 3, "hero 101"],
])("%s has its picture, frame and name", (_, record, icon, small, frame, name) => {
  if (icon) expect(GetItemIconUrl(record)).toBe(icon);
  if (small) expect(GetItemIconUrl(record, true)).toBe(small);
  expect(GetQua(null, record)).toBe(`ui://P/common_img_daojuk_${frame}`);
  expect(GetItemNameOrQua(record, NameOrQuaType.name)).toBe(name);
});

it("shows a hero as the player has it only where it is asked for", () => {
  const usual = GetItemData({ type: 8, id: 101, count: 1 }, ItemDataType.offfLine);
  expect(GetItemIconUrl(usual)).toContain("maxmodel_101_7");
  expect(GetHeroHeadImage(101, 3)).toContain("maxmodel_101_7");
  HeroModel.Ins.GetHeroData(101)!.state = HeroState.Lock_4;
  expect(GetHeroHeadImage(101, 3)).toContain("maxmodel_101_3");
  HeroModel.Ins.Clear();
  HeroModel.Ins.InitData();
});

it("has nothing to show for what no table knows, and says so", () => {
  const error = vi.spyOn(console, "error").mockReturnValue();
  expect([GetItemIconUrl(award(8, 102)), GetQua(null, award(6, 5)), GetQua(null, award(9, 5))]).toEqual([
    undefined,
    "",
    "",
  ]);
  expect(error.mock.calls).toEqual([
    ["英雄没有配置等级消耗", 102],
    ["itemConfig配表不存在道具", 5],
  ]);
  error.mockRestore();
});

it("tells the contents of gifts; one that nobody filled opens nothing", () => {
  const open = vi.spyOn(CommItemTipsMgr.Ins, "OpenWin").mockReturnValue();
  const error = vi.spyOn(console, "error").mockReturnValue();
  const choice = award(6, 50001);
  ClickItemFunc_New(choice);
  const contents = [expect.objectContaining({ id: 2000, count: 9 })];
  expect(open).toHaveBeenCalledWith([choice, "item 50001", "about 50001", contents]);
  ClickItemFunc_New(award(11, 18));
  expect(open).toHaveBeenCalledOnce();
  expect(error).toHaveBeenCalledWith("未配置礼包IDpickawardsConfig:", 18);
  vi.restoreAllMocks();
});

it.each([
  [5, 1, "5", 5],
  [700, 2, "7%", 0.07],
  [1234, 2, "12.34%", 0.1234],
  [1, 2, "0.01%", 0.0001],
  [1.5, 3, "1.5", 1.5],
])("the value %s of kind %s reads %s", (value, kind, text, number) => {
  expect([GetAttrShowStr(value, kind), GetAttrSumNum([kind, value])]).toEqual([text, number]);
});
