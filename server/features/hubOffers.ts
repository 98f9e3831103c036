import { MsgId } from "../../src/net/schema/ProtoDict";
import type { AwardRecord } from "../../src/shared/tables";
import { ActType } from "../../src/shared/tables/activities";
import { lastWeekday, Monday, monthOf } from "../clock";
import type { ActivityKind, Feature } from "../feature";
import { grant, pay, showAwards } from "../goods";
import { type Player, refuse } from "../player";
import { activityOf, mustRun, runningOf } from "./activities";

declare module "../player" {
  interface PlayerState {
    /** By event: how often each row was bought in its present period. */
    eventBuys: Record<number, number[]>;
    /** The day on which periods were last looked at. */
    eventBuysDay: number;
  }
}

/** Packs of daily deals, of shelves that fill up again, and of events. */
interface Pack {
  id: number;
  BuyCount: number;
  freeAwards: AwardRecord[];
  chargeId?: number;
  /** Of all paid ones together. */
  allInID?: number;
  adConsume?: AwardRecord;
  cyclic?: number;
}

enum Cycle {
  Day = 1,
  Week = 2,
  Month = 3,
}

const packsOf = ({ game: { tables } }: Player, id: number): Pack[] =>
  Object.values(
    tables.daydiscountActConfig[id] ?? tables.cyclicgoodsActConfig[id] ?? tables.goodsActConfig[id] ?? {},
  );

/** One more of a row, which counts from 1; gives its new number. */
function count({ state }: Player, id: number, row: number, limit: number): number {
  const bought = state.eventBuys[id];
  if (bought[row - 1] >= limit) refuse("已达购买上限");
  bought[row - 1] += 1;
  return bought[row - 1];
}

/** Gives packs that were paid for, or watched for. */
function give(player: Player, event: number, packs: readonly Pack[]): true {
  for (const { id, BuyCount } of packs) count(player, event, id, BuyCount);
  const awards = grant(
    player,
    packs.flatMap(({ freeAwards }) => freeAwards),
  );
  for (const { view } of Object.values(kinds)) player.push(view);
  showAwards(player, awards);
  return true;
}

/** The event that sells a pack and runs. Several share their ids; nothing when none ever sells it. */
function sellerOf(player: Player, isMeant: (pack: Pack) => boolean): number | undefined {
  const events = Object.keys(player.game.tables.actOpenConfig).map(Number);
  const sellers = events.filter((id) => packsOf(player, id).some(isMeant));
  if (sellers.length === 0) return undefined;
  return sellers.find((id) => activityOf(player, id)) ?? refuse("活动已结束");
}

function sell(player: Player, isMeant: (pack: Pack) => boolean): boolean {
  const event = sellerOf(player, isMeant);
  return event !== undefined && give(player, event, packsOf(player, event).filter(isMeant));
}

/** All paid packs of an event, for less, as long as none has been bought. */
function sellAll(player: Player, recharge: number): boolean {
  const event = sellerOf(player, ({ allInID }) => allInID === recharge);
  if (event === undefined) return false;
  const paid = packsOf(player, event).filter(({ chargeId }) => chargeId);
  if (paid.some(({ id }) => player.state.eventBuys[event][id - 1] > 0)) refuse("今日优惠已失效");
  return give(player, event, paid);
}

/** Which cycles have begun anew since a day. */
const renewed = (since: number, today: number): Record<number, boolean> => ({
  [Cycle.Day]: true,
  [Cycle.Week]: lastWeekday(since, Monday) !== lastWeekday(today, Monday),
  [Cycle.Month]: monthOf(since) !== monthOf(today),
});

const kind = (view: MsgId): ActivityKind & { view: MsgId } => ({
  view,
  begin(player, id) {
    const rows = player.game.tables.redeemActConfig[id] ?? packsOf(player, id);
    player.state.eventBuys[id] = Object.keys(rows).map(() => 0);
  },
  end({ state }, id) {
    delete state.eventBuys[id];
  },
});

const kinds = {
  [ActType.DailyDiscount]: kind(MsgId.operActDailyBuyInfo),
  [ActType.PeriodicGift]: kind(MsgId.operActGiftStoreActInfo),
  [ActType.OnlyDiscount]: kind(MsgId.operActSpecialBuyInfo),
  [ActType.ActExchangeShop]: kind(MsgId.operActExchangeInfo),
};
const bought = (type: ActType) => (player: Player) =>
  runningOf(player, type).map((id) => ({ id, list: player.state.eventBuys[id] }));

/** The events of the hubs that sell or exchange: so many of each row. */
export const hubOffers: Feature = {
  start: ({ state }) => ({ eventBuys: {}, eventBuysDay: state.day }),

  activities: kinds,

  watched: (player, ad) => sell(player, ({ adConsume }) => adConsume?.id === ad),
  paid: (player, recharge) =>
    sell(player, ({ chargeId }) => chargeId === recharge) || sellAll(player, recharge),

  requests: {
    [MsgId.operActSpecialBuy](player, { id, index }) {
      mustRun(player, id, ActType.OnlyDiscount);
      const row = player.game.tables.goodsActConfig[id]?.[index];
      if (!row?.Comsume) refuse("商品不存在");
      const times = count(player, id, index, row.BuyCount);
      pay(player, [row.Comsume]);
      showAwards(player, grant(player, row.freeAwards));
      return { id, index, times };
    },

    [MsgId.operActExchangeItem](player, { id, index }) {
      mustRun(player, id, ActType.ActExchangeShop);
      const row = player.game.tables.redeemActConfig[id]?.[index] ?? refuse("商品不存在");
      count(player, id, index, row.BuyCount);
      pay(player, row.compose);
      showAwards(player, grant(player, [row.Awards]));
      return { id, index };
    },
  },

  views: {
    [MsgId.operActDailyBuyInfo]: bought(ActType.DailyDiscount),
    [MsgId.operActGiftStoreActInfo]: bought(ActType.PeriodicGift),
    [MsgId.operActExchangeInfo]: bought(ActType.ActExchangeShop),
    [MsgId.operActSpecialBuyInfo]: (player) =>
      bought(ActType.OnlyDiscount)(player).map(({ id, list }) => ({ id, times: list })),
  },

  daily: {
    reset(player) {
      const { state, game } = player;
      const isNew = renewed(state.eventBuysDay, state.day);
      state.eventBuysDay = state.day;
      for (const [id, counts] of Object.entries(state.eventBuys)) {
        const isDaily = game.tables.actOpenConfig[Number(id)]?.actType === ActType.DailyDiscount;
        for (const { id: row, cyclic = isDaily ? Cycle.Day : 0 } of packsOf(player, Number(id)))
          if (isNew[cyclic]) counts[row - 1] = 0;
      }
    },
    views: [MsgId.operActDailyBuyInfo, MsgId.operActGiftStoreActInfo],
  },
};
