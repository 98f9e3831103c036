import { MsgId } from "../../src/net/schema/ProtoDict";
import type { AwardRecord } from "../../src/shared/tables";
import { ActType } from "../../src/shared/tables/activities";
import type { TopupGears } from "../../src/shared/tables/topup";
import { serverTime } from "../clock";
import type { Feature } from "../feature";
import { grant, showAwards } from "../goods";
import { type Player, refuse } from "../player";
import { activityOf, mustRun, runningOf, sendLeftovers } from "./activities";

declare module "../player" {
  interface PlayerState {
    /** The gears of the first recharge that were bought. */
    topup: Bought;
    /** The same of its events, by activity id. */
    topupEvents: Record<number, Bought>;
  }
}

type Bought = Record<number, Gear>;

interface Gear {
  /** The day of the purchase, which is its first one. */
  since: number;
  /** Days that are claimed, one after the other. */
  claimed: number;
}

/** The gears that a product brings: one, or all. */
function gearsOf(rows: TopupGears, recharge: number): number[] {
  const gears = Object.keys(rows).map(Number);
  return rows[1][1].allInID === recharge
    ? gears
    : gears.filter((gear) => rows[gear][1].chargeId === recharge);
}

function sell({ state }: Player, bought: Bought, gears: readonly number[]): void {
  if (gears.some((gear) => bought[gear])) refuse("已购买");
  for (const gear of gears) bought[gear] = { since: state.day, claimed: 0 };
}

/** Each midnight opens the next day of a gear. */
const openDays = ({ state }: Player, rows: TopupGears, gear: number, { since, claimed }: Gear) =>
  Math.min(Object.keys(rows[gear]).length, Math.max(1, claimed, state.day - since + 1));

function claim(player: Player, rows: TopupGears, bought: Bought, gear: number, day: number): void {
  const own = bought[gear] ?? refuse("请先购买");
  if (day !== own.claimed + 1 || day > openDays(player, rows, gear, own)) refuse("领取条件不足");
  own.claimed = day;
  showAwards(player, grant(player, rows[gear][day].awards));
}

const toList = (player: Player, rows: TopupGears, bought: Bought) =>
  Object.entries(bought).map(([key, own]) => {
    const gear = Number(key);
    return {
      gear,
      status: 1,
      dayIndex: openDays(player, rows, gear, own),
      awards: Array(own.claimed).fill(1),
    };
  });

/** All days that are paid for and not claimed. */
const unclaimed = (rows: TopupGears, bought: Bought): AwardRecord[] =>
  Object.entries(bought).flatMap(([gear, { claimed }]) =>
    Object.values(rows[Number(gear)]).flatMap(({ day, awards }) => (day > claimed ? awards : [])),
  );

const eventRows = ({ game }: Player, id: number) => game.tables.firstChargeActConfig[id];

/** The first recharge: each of its gears brings something on three days. It comes again as an event, with others. */
export const topup: Feature = {
  start: () => ({ topup: {}, topupEvents: {} }),

  activities: {
    [ActType.NewTopupOperative]: {
      view: MsgId.operActFCInfo,
      begin({ state }, id) {
        state.topupEvents[id] = {};
      },
      end(player, id) {
        sendLeftovers(player, id, unclaimed(eventRows(player, id), player.state.topupEvents[id]));
        delete player.state.topupEvents[id];
      },
    },
  },

  paid(player, recharge) {
    const { state, game } = player;
    const gears = gearsOf(game.tables.firstChargeConfig, recharge);
    if (gears.length > 0) {
      sell(player, state.topup, gears);
      player.push(MsgId.fRInfo);
      return true;
    }
    const events = Object.keys(game.tables.firstChargeActConfig).map(Number);
    const id = events.find((event) => gearsOf(eventRows(player, event), recharge).length > 0);
    if (id === undefined) return false;
    const rows = eventRows(player, id);
    const { begin } = activityOf(player, id) ?? refuse("活动已结束");
    if (serverTime() >= begin + (rows[1][1].limitTime ?? 0)) refuse("活动已结束");
    sell(player, state.topupEvents[id], gearsOf(rows, recharge));
    player.push(MsgId.operActFCInfo);
    return true;
  },

  requests: {
    [MsgId.fRAward](player, { gear, day }) {
      claim(player, player.game.tables.firstChargeConfig, player.state.topup, gear, day);
      return { gear, day };
    },

    [MsgId.operActFCAward](player, { id, gear, day }) {
      mustRun(player, id, ActType.NewTopupOperative);
      claim(player, eventRows(player, id), player.state.topupEvents[id], gear, day);
      return { id, gear, day };
    },
  },

  views: {
    [MsgId.fRInfo]: (player) => ({
      list: toList(player, player.game.tables.firstChargeConfig, player.state.topup),
    }),
    [MsgId.operActFCInfo]: (player) =>
      runningOf(player, ActType.NewTopupOperative).map((id) => ({
        id,
        list: toList(player, eventRows(player, id), player.state.topupEvents[id]),
      })),
  },

  daily: { reset() {}, views: [MsgId.fRInfo, MsgId.operActFCInfo] },
};
