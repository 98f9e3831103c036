import { MsgId } from "../../src/net/schema/ProtoDict";
import { NoAdsPack } from "../../src/shared/packs";
import type { PackRow } from "../../src/shared/tables/packs";
import { watched } from "../ads";
import type { Feature } from "../feature";
import { grant, holds, showAwards } from "../goods";
import { type Player, refuse } from "../player";

declare module "../player" {
  interface PlayerState {
    /** The packs that the client shows. */
    packs: number[];
    /** Buys of each pack in all and today. */
    packsBought: Record<number, number>;
    packsToday: Record<number, number>;
  }
}

/** How long a pack stays: for good, or no longer. */
const End = { never: -1, now: 0 };

const rowsOf = ({ game }: Player) => Object.values(game.tables.directGoodsConfig);

function isOpen(player: Player, { id, unlockCond, lifeBuyCount, dailyBuyCount }: PackRow): boolean {
  const { packsBought, packsToday } = player.state;
  const isLeft =
    (packsBought[id] ?? 0) < (lifeBuyCount || Number.POSITIVE_INFINITY) &&
    (packsToday[id] ?? 0) < (dailyBuyCount || Number.POSITIVE_INFINITY);
  return isLeft && holds(player, unlockCond);
}

/** Of a pack's news. Whoever buys one has seen it. */
const Status = { new: 0, bought: 1 };

const toMessage = (id: number, endTime = End.never, status = Status.new) => ({ id, endTime, status });

/** Packs that are paid for with money. Each opens by its condition and goes with its last buy. */
export const packs: Feature = {
  start: () => ({ packs: [], packsBought: {}, packsToday: {} }),

  paid(player, recharge) {
    const row = rowsOf(player).find(({ rechargeId }) => rechargeId === recharge);
    if (!row) return false;
    if (!isOpen(player, row)) refuse("礼包已经买过了");
    const { packsBought, packsToday } = player.state;
    packsBought[row.id] = (packsBought[row.id] ?? 0) + 1;
    packsToday[row.id] = (packsToday[row.id] ?? 0) + 1;
    const awards = grant(player, row.awards);
    const isLeft = isOpen(player, row);
    player.send(MsgId.storeGiftUpdate, toMessage(row.id, isLeft ? End.never : End.now, Status.bought));
    if (!isLeft) player.state.packs = player.state.packs.filter((id) => id !== row.id);
    if (row.id === NoAdsPack) player.push(MsgId.storeNoAdInfo);
    showAwards(player, awards);
    return true;
  },

  requests: {
    /** Who owns the pack has the awards of ads without watching them. */
    [MsgId.storeUseNoAd](player, { id }) {
      if (!player.state.packsBought[NoAdsPack]) refuse("请先观看广告");
      watched(player, id);
      return undefined;
    },
  },

  views: {
    [MsgId.storeGiftInfo]: ({ state }) => ({ list: state.packs.map((id) => toMessage(id)) }),
    [MsgId.storeNoAdInfo]: ({ state }) => ({ buy: state.packsBought[NoAdsPack] ? 1 : 0 }),
  },

  settle(player) {
    const { state } = player;
    const open = rowsOf(player).flatMap((row) => (isOpen(player, row) ? [row.id] : []));
    for (const id of state.packs)
      if (!open.includes(id)) player.send(MsgId.storeGiftUpdate, toMessage(id, End.now));
    for (const id of open) if (!state.packs.includes(id)) player.send(MsgId.storeGiftUpdate, toMessage(id));
    state.packs = open;
  },

  daily: {
    reset({ state }) {
      state.packsToday = {};
    },
    views: [MsgId.storeGiftInfo],
  },
};
