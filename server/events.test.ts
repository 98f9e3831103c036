import { rmSync } from "node:fs";
import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { OperationalActModel } from "../src/features/activity/OperationalActModel";
import { ContinuousRechargeModel } from "../src/features/hubGoals/ContinuousRechargeModel";
import { LoginGiftModel } from "../src/features/hubGoals/LoginGiftModel";
import { OperationStarUpModel } from "../src/features/hubGoals/OperationStarUpModel";
import { RechargeGiftModel } from "../src/features/hubGoals/RechargeGiftModel";
import { ActExchangeShopModel } from "../src/features/hubOffers/ActExchangeShopModel";
import { DailyDealModel } from "../src/features/hubOffers/DailyDealModel";
import { OnlyDiscountModel } from "../src/features/hubOffers/OnlyDiscountModel";
import { PeriodicGiftModel } from "../src/features/hubOffers/PeriodicGiftModel";
import { MainSocket } from "../src/net/MainSocket";
import { MsgId } from "../src/net/schema/ProtoDict";
import { sumAwards } from "../src/shared/award";
import { AwardState } from "../src/shared/awardState";
import type { AwardRecord } from "../src/shared/tables";
import { ActType } from "../src/shared/tables/activities";
import { runningOf } from "./features/activities";
import { Game } from "./game";
import { toMessage } from "./goods";
import { paid } from "./payments";
import type { Player } from "./player";
import { content } from "./test/content";
import { makeFolder } from "./test/folder";
import { Page } from "./test/page";

const day = 86_400_000;
const folder = makeFolder();
const { tables } = content;
let page: Page;
let player: Player;

/** What the page knows of an event: for each row how often it was had, or what is claimed of it. */
const rows: Partial<Record<ActType, (id: number) => number[] | undefined>> = {
  [ActType.LoginGift]: (id) => LoginGiftModel.Ins.GetActData(id)?.awardDatas.map((row) => row.awardState),
  [ActType.OperationStarUp]: (id) =>
    OperationStarUpModel.Ins.GetActData(id)?.awardDatas.map((row) => row.awardState),
  [ActType.ContinuousRecharge]: (id) =>
    ContinuousRechargeModel.Ins.GetActData(id)?.rechargeDatas.map((row) => row.serverState),
  [ActType.OnlyDiscount]: (id) => OnlyDiscountModel.Ins.GetTaskValue(id)?.map((row) => row.buyTimes),
  [ActType.DailyDiscount]: (id) => DailyDealModel.Ins.GetActData(id)?.itemDatas.map((row) => row.buyCount),
  [ActType.PeriodicGift]: (id) =>
    [...PeriodicGiftModel.Ins.typeGIdGiftDic.get(id)!.values()].map((row) => row.buyTime),
  [ActType.RechargeGift]: (id) =>
    RechargeGiftModel.Ins.GetActData(id)?.rechargeDatas.map((row) =>
      Number(row.awardState === AwardState.Claimed),
    ),
  [ActType.ActExchangeShop]: (id) =>
    ActExchangeShopModel.Ins.GetActData(id)?.rechargeDatas.map((row) => row.buyTimes),
};
const types = Object.keys(rows).map(Number) as ActType[];
const hubs = [1, 2, 3, 4, 5, 6].map((hub) => `OperationalActView${hub}`);

beforeAll(async () => {
  vi.useFakeTimers({
    toFake: ["Date", "performance", "setTimeout", "clearTimeout"],
    now: new Date(2026, 4, 1, 12),
  });
  Page.start();
  page = new Page(new Game(folder, tables, { ver: 1, num: content.num }, true), "visitor");
  page.open();
  await page.until(() => page.isFree);
  player = page.game.playerOf(page.account)!;
});
afterAll(async () => {
  page.close();
  await page.game.saves.done();
  vi.useRealTimers();
  rmSync(folder, { recursive: true, force: true });
});

/** What a payment brings, as the player is shown it. */
function pay(recharge: number): unknown {
  const send = vi.spyOn(player, "send");
  player.run(() => paid(player, recharge));
  const shown = send.mock.calls.findLast(([id]) => id === MsgId.commShowAward)?.[1];
  send.mockRestore();
  return (shown as { list: unknown } | undefined)?.list;
}

interface Row {
  chargeId?: number;
  freeAwards?: AwardRecord[];
  exAwards?: AwardRecord[];
}
/** What an event sells for money, by recharge id, as its page shows it. */
const products = (id: number): [recharge: number, contents: AwardRecord[]][] =>
  [tables.daydiscountActConfig, tables.cyclicgoodsActConfig, tables.goodsActConfig, tables.starActConfig]
    .flatMap((table) => Object.values(table[id] ?? {}) as Row[])
    .flatMap(({ chargeId, exAwards, freeAwards = [] }) =>
      chargeId ? [[chargeId, exAwards ?? freeAwards] as [number, AwardRecord[]]] : [],
    );

/** Comes with a level, and is told of each event that runs, once. */
function visit(other: Player, level: number): void {
  other.run(() => void Object.assign(other.state, { level }));
  for (const type of types) {
    const { view } = other.game.activityKinds.get(type)!;
    const told = [other.game.views.get(view!)!(other)].flat() as { id: number }[];
    const ids = runningOf(other, type);
    expect(told.map(({ id }) => id)).toEqual(ids);
    // Goals may stand beside each other, all else would be there twice.
    const themes = ids.filter((id) => tables.actOpenConfig[id].duration <= 7 * 86_400);
    if (type !== ActType.RechargeGift)
      expect(themes.length, `${other.state.account}: ${ids}`).toBeLessThan(2);
  }
}

it("turns the events of a whole year over on a page that stays open, and each payment brings what it showed", async () => {
  for (const msg of ["@chapter 15", "@award 1 0 2000000"]) MainSocket.Ins.sendMsg(MsgId.commGM, { msg });
  // Others meanwhile: one looks in each week and climbs, one comes once a month, one begins in autumn.
  const others = ["climber", "stranger"].map((account) => page.game.createPlayer(account));
  /** By event: each time at which it began. */
  const begun: Record<number, number[]> = {};
  for (let today = 0; today < 366; today++) {
    vi.advanceTimersByTime(day);
    for (let frame = 0; frame < 3; frame++) await page.step();

    if (today === 150) others.push(page.game.createPlayer("late"));
    for (const [index, other] of others.entries())
      if (today % (index === 1 ? 30 : 7) === 0) visit(other, 20 + Math.floor(today / 7));

    const running = types.flatMap((type) => runningOf(player, type)).sort();
    const tabs = hubs.flatMap((hub) => OperationalActModel.Ins.GetTableDataSort(hub));
    expect(tabs.map(({ actId }) => actId).sort(), `day ${today}`).toEqual(running);
    const names = tabs.map(({ actId }) => tables.actOpenConfig[actId!]).map(({ name, icon }) => name + icon);
    expect(new Set(names).size, `day ${today}: ${names}`).toBe(names.length);

    for (const id of running) {
      const { begin } = player.state.activities[id];
      const states = rows[tables.actOpenConfig[id].actType]!(id) ?? [];
      expect(states.length, `${id}`).toBeGreaterThan(0);
      begun[id] ??= [];
      if (begun[id].includes(begin)) continue;
      begun[id].push(begin);
      // One that comes again knows nothing of the last time.
      expect(
        states.every((state) => state === 0),
        `${id}`,
      ).toBe(true);
      for (const [recharge, contents] of products(id))
        expect([id, recharge, pay(recharge)]).toEqual([id, recharge, sumAwards(contents).map(toMessage)]);
    }
  }
  const all = Object.values(tables.actOpenConfig).filter(
    ({ viewName, duration }) => viewName && duration > 0,
  );
  expect(Object.keys(begun).map(Number)).toEqual(all.map(({ openId }) => openId));
  const once = Object.keys(begun)
    .map(Number)
    .filter((id) => begun[id].length === 1);
  expect(once).toEqual([5003, 5004, 5005, 5013]);
});
