import { MsgId } from "../../src/net/schema/ProtoDict";
import { PlayType } from "../../src/shared/battle";
import { CondType } from "../../src/shared/conditions";
import { Forever, NoAdsPack, PackStatus } from "../../src/shared/packs";
import { BossDay } from "../../src/shared/tables/chapters";
import type { PackRow } from "../../src/shared/tables/packs";
import { watched } from "../ads";
import { serverTime } from "../clock";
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
    /** By pack: the server time at which one that comes for a time goes, or has gone. */
    packEnds: Record<number, number>;
  }
}

/** End of a pack that has gone. */
const Gone = 0;

const rowsOf = ({ game }: Player) => Object.values(game.tables.directGoodsConfig);

/** A pack that comes for a time stays after its door has closed. */
function isHere(player: Player, { id, unlockCond, lasts }: PackRow): boolean {
  const end = player.state.packEnds[id];
  return lasts && end !== undefined ? serverTime() < end : holds(player, unlockCond);
}

function isOpen(player: Player, row: PackRow): boolean {
  const { id, lifeBuyCount, dailyBuyCount } = row;
  const { packsBought, packsToday } = player.state;
  const isLeft =
    (packsBought[id] ?? 0) < (lifeBuyCount || Number.POSITIVE_INFINITY) &&
    (packsToday[id] ?? 0) < (dailyBuyCount || Number.POSITIVE_INFINITY);
  return isLeft && isHere(player, row);
}

const toMessage = (id: number, endTime: number, status = PackStatus.New) => ({ id, endTime, status });

const endOf = ({ state }: Player, id: number): number => state.packEnds[id] ?? Forever;

/** The wall fell on a boss's day, in the last battle. */
function isLostToBoss({ state, game }: Player, from: number): boolean {
  const { battle } = state;
  if (!battle?.result?.isBeaten || battle.playType !== PlayType.Mainline || battle.id < from) return false;
  return game.tables.chapterCnf[battle.id]?.[battle.result.day]?.bossCD === BossDay;
}

/** Packs that are paid for with money. Each opens by its condition and goes with its last buy. */
export const packs: Feature = {
  start: () => ({ packs: [], packsBought: {}, packsToday: {}, packEnds: {} }),

  paid(player, recharge) {
    const row = rowsOf(player).find(({ rechargeId }) => rechargeId === recharge);
    if (!row) return false;
    if (!isOpen(player, row)) refuse("礼包已经买过了");
    const { packsBought, packsToday } = player.state;
    packsBought[row.id] = (packsBought[row.id] ?? 0) + 1;
    packsToday[row.id] = (packsToday[row.id] ?? 0) + 1;
    const awards = grant(player, row.awards);
    const isLeft = isOpen(player, row);
    player.send(
      MsgId.storeGiftUpdate,
      toMessage(row.id, isLeft ? endOf(player, row.id) : Gone, PackStatus.Seen),
    );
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
    [MsgId.storeGiftInfo]: (player) => ({
      list: player.state.packs.map((id) => toMessage(id, endOf(player, id))),
    }),
    [MsgId.storeNoAdInfo]: ({ state }) => ({ buy: state.packsBought[NoAdsPack] ? 1 : 0 }),
  },

  conditions: {
    [CondType.LostToBoss]: isLostToBoss,
  },

  settle(player) {
    const { state } = player;
    const open = rowsOf(player).filter((row) => isOpen(player, row));
    const ids = open.map(({ id }) => id);
    for (const { id, lasts } of open) if (lasts) state.packEnds[id] ??= serverTime() + lasts;
    for (const id of state.packs)
      if (!ids.includes(id)) player.send(MsgId.storeGiftUpdate, toMessage(id, Gone));
    for (const id of ids)
      if (!state.packs.includes(id)) player.send(MsgId.storeGiftUpdate, toMessage(id, endOf(player, id)));
    state.packs = ids;
  },

  /** When the next pack goes. */
  due({ state }) {
    const ends = state.packs.flatMap((id) => state.packEnds[id] ?? []);
    return ends.length > 0 ? Math.min(...ends) : 0;
  },

  daily: {
    reset({ state }) {
      state.packsToday = {};
    },
    views: [MsgId.storeGiftInfo],
  },
};
