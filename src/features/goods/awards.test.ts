import { beforeAll, expect, it } from "vitest";
import { startItems } from "../common/fixture";
import { ItemSort } from "../common/itemSort";
import {
  GetHbConfig,
  GetHbConfigId,
  GetItemData,
  GetItemDatas,
  GetItemInfoToItemData,
  GetNewHbConfigId,
  SetSToCItemData,
  SetSToCItemDatas,
} from "./awards";
import { ItemClickType, ItemDataType } from "./ItemIconData";

beforeAll(startItems);

it.each([
  [2, 0, undefined, 2000],
  [3, 7, 9100, 3000],
  [8, 101, undefined, 8101],
  [9, 5, 9100, 9100],
  [6, 3, 9100, -1],
])("award type %s with child %s and table id %s stands in row %s", (type, child, hbId, row) => {
  expect(GetHbConfigId(type, child, hbId)).toBe(row);
});

it("finds a plain currency by its type too", () => {
  expect(GetNewHbConfigId(6, 30001)).toBe(36001);
  expect(GetHbConfig(3)).toBe(GetHbConfig(3000));
  expect(GetHbConfig(3)?.icon).toBe("diamond");
});

it("shows the server's awards", () => {
  const gold = SetSToCItemData({ type: 2, id: 0, count: 500, prop: [] });
  expect(gold).toMatchObject({ id: 2000, childId: 0, moneyType: 2, count: 500, itemInfo: undefined });
  const list = [gold];
  SetSToCItemDatas([{ type: 6, id: 20107, count: 1, prop: [{ type: 2, value: 5 }] }], list);
  expect(list).toHaveLength(1);
  const { itemInfo, id } = list[0];
  // One known property makes the other read 0.
  expect([id, itemInfo?.GetItemProp(2), itemInfo?.GetItemProp(1)]).toEqual([undefined, 5, 0]);
});

it("shows the awards of tables, for what they are asked for", () => {
  const sword = GetItemData({ type: 6, id: 20107, count: 2, attr: { 2: 4 } });
  expect(sword.itemInfo?.GetItemProp(2)).toBe(4);
  expect(sword).toMatchObject({ count: 2, isShowCount: true, itemDataType: ItemDataType.onLine });
  const [hero] = GetItemDatas([{ type: 8, id: 101, count: 1 }], 0, false, ItemClickType.NoClick);
  expect(hero).toMatchObject({ id: 8101, isShowCount: false, itemClickType: 4, itemDataType: 0 });
  expect(GetItemInfoToItemData(sword.itemInfo!)).toMatchObject({ moneyType: 6, childId: 20107, count: 2 });
});

it("sorts one type first, then the higher types; better and finished equipment before the rest", () => {
  const piece = (id: number, quality: number, level = 1) =>
    GetItemData({ type: 6, id, count: 1, attr: { 1: level, 2: quality } });
  const gold = GetItemData({ type: 2, id: 0, count: 1 });
  const hero = GetItemData({ type: 8, id: 101, count: 1 });
  const pack = GetItemData({ type: 11, id: 18, count: 1 });
  const material = piece(30001, 4);
  const [plain, trained, fine] = [piece(20107, 4), piece(20107, 4, 9), piece(20107, 5)];
  const list = [gold, material, plain, pack, fine, hero, trained];
  expect(ItemSort(list, 8)).toEqual([hero, pack, fine, trained, plain, material, gold]);
});
