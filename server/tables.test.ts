import { beforeAll, expect, it } from "vitest";
import { MoneyType } from "../src/shared/money";
import type { AwardRecord } from "../src/shared/tables";
import { watched } from "./ads";
import { grant, pay } from "./goods";
import { sell } from "./payments";
import { type Player, Refusal } from "./player";
import { content } from "./test/content";
import { useServer } from "./test/world";

const server = useServer();
let player: Player;

beforeAll(() => {
  Object.assign(server.game, { tables: content.tables });
  player = server.game.createPlayer("tables");
  // So far that every door is open.
  player.run(() => void Object.assign(player.state, { level: 60, chapter: 30, chapterDays: 8 }));
});

/** Why something fails for a player who keeps nothing of it; nothing when it does not. */
function failure(act: () => void): string | undefined {
  let reason: string | undefined;
  player.run(() => {
    try {
      act();
    } catch (error) {
      reason = error instanceof Refusal ? error.message : String(error);
    }
    throw new Refusal("It was only a try.");
  });
  return reason;
}

const isAward = (value: object): value is AwardRecord => "type" in value && "id" in value && "count" in value;

/** Everything in the tables with the way that leads to it. */
function* walk(value: unknown, path: string): Generator<[path: string, value: unknown]> {
  yield [path, value];
  if (typeof value !== "object" || value === null || isAward(value)) return;
  for (const [key, part] of Object.entries(value)) yield* walk(part, `${path}.${key}`);
}
const values = [...walk(content.tables, "tables")];

/** Columns of what has to be paid. */
const prices = /con?m?sume|price|cost|compose|cons?\b/i;

it("every award of the tables can be granted, and every price paid", () => {
  const failures = new Set<string>();
  for (const [path, award] of values) {
    if (typeof award !== "object" || award === null || !isAward(award)) continue;
    const { type, id, count } = award;
    if (type === MoneyType.AWARD_AD || [type, id, count].some((part) => typeof part !== "number")) continue;
    const reason = failure(() => {
      grant(player, [award]);
      if (prices.test(path)) pay(player, [award]);
    });
    if (reason) failures.add(`${path} (${type}, ${id}): ${reason}`);
  }
  expect([...failures]).toEqual([]);
});

/** The tables allow none of these a day: alchemy, commanders, the spring. */
const unusedAds = [28, 34, 35];
const products = /\.(rechargeId|(gold)?chargeId|priceGap|allInID)(\.|$)/i;

it("every ad and every product that a row names belongs to a feature", () => {
  const ads: number[] = [];
  const sold: number[] = [];
  for (const [path, value] of values) {
    if (typeof value === "number" && value > 0 && products.test(path)) sold.push(value);
    if (typeof value === "object" && value && isAward(value) && value.type === MoneyType.AWARD_AD)
      ads.push(value.id);
  }
  const lost = (ids: number[], give: (player: Player, id: number) => void, reasons: string[]) =>
    [...new Set(ids)].filter((id) => reasons.includes(failure(() => give(player, id)) ?? ""));
  expect({
    ads: new Set(lost(ads, watched, ["广告不存在"])),
    products: lost(sold, sell, ["商品不存在", "商品已下架"]),
  }).toEqual({ ads: new Set(unusedAds.filter((ad) => ads.includes(ad))), products: [] });
});
