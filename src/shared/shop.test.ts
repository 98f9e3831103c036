import { expect, it } from "vitest";
import { priceOf, ShopType } from "./shop";
import type { GoodsRow } from "./tables/shop";

const { BoxShop, DiscountsShop } = ShopType;
const diamonds = (count: number) => ({ type: 3, id: 0, count });
const ad = { type: 10, id: 11, count: 1 };

it.each([
  ["the first buy", BoxShop, [10, 20, 30].map(diamonds), 0, 0, 10],
  ["the third", BoxShop, [10, 20, 30].map(diamonds), 2, 0, 30],
  ["any later one", BoxShop, [10, 20, 30].map(diamonds), 5, 0, 30],
  ["a deal, less a tenth and rounded down", DiscountsShop, [diamonds(155)], 0, 1000, 139],
  ["a deal that would fall on a hair's breadth below", DiscountsShop, [diamonds(10)], 0, 9000, 1],
  ["other goods, which are never reduced", BoxShop, [diamonds(155)], 0, 1000, 155],
  ["an ad", DiscountsShop, [ad], 0, 5000, 1],
  ["what takes money alone", BoxShop, [], 0, 0, undefined],
])("prices %s", (_what, type, price, boughtToday, off, count) => {
  expect(priceOf({ type, price } as unknown as GoodsRow, boughtToday, off)?.count).toBe(count);
});
