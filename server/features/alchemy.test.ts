import { afterAll, expect, it, vi } from "vitest";
import { MsgId } from "../../src/net/schema/ProtoDict";
import { MoneyType } from "../../src/shared/money";
import { guest } from "../test/guest";

const alchemy = 2;

const { held, give, clear, later, ask, last } = guest();
afterAll(() => void vi.restoreAllMocks());

async function brew(count: number) {
  await ask(MsgId.alchemyAlchemy, { id: alchemy, ts: count });
  return last(MsgId.alchemyAlchemy) ?? last(MsgId.commTipmsg);
}

it("has one free draw a day, sells four more, and multiplies what the last cleared chapter yields", async () => {
  expect(await brew(1)).toMatchObject({ msg: "先通关一章再来" });
  clear(3);
  give(MoneyType.AWARD_DIAMOND, 59);
  const potions = held(MoneyType.AWARD_HeroExp);
  vi.spyOn(Math, "random").mockReturnValueOnce(0.95);
  const award = { type: MoneyType.AWARD_HeroExp, count: 5 * 16 };
  expect(await brew(1)).toMatchObject({ id: 2, times: 1, isAd: 0, list: [{ critical: 50_000, award }] });
  expect([held(MoneyType.AWARD_HeroExp) - potions, held(MoneyType.AWARD_DIAMOND)]).toEqual([80, 59]);
  expect(await brew(4)).toMatchObject({ msg: "钻石不足" });
  expect(await brew(3)).toMatchObject({ times: 4 });
  expect(held(MoneyType.AWARD_DIAMOND)).toBe(14);
  for (const count of [2, 0, -1, 0.5]) expect(await brew(count)).toMatchObject({ msg: "今日次数已用完" });
  later(1);
  expect(await brew(1)).toMatchObject({ times: 1 });
  expect(held(MoneyType.AWARD_DIAMOND)).toBe(14);
});
