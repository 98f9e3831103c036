/*
 * Counts the days on which a player comes during a login event and opens one row of awards after
 * another. Each row has a free part and a paid part, kept as bits, and `open` decides which can be
 * claimed now. Requests and the end of the event both rely on it, so the closing letter holds just
 * what was earned but not taken. The count lives from `begin` to `end`, raised by each visit in
 * between.
 */
import { MsgId } from "../../src/net/schema/ProtoDict";
import { Deed } from "../../src/shared/deeds";
import { ActType } from "../../src/shared/tables/activities";
import { LoginGiftBit, type LoginGiftRow } from "../../src/shared/tables/hubEvents";
import type { Feature } from "../feature";
import { grant, showAwards } from "../goods";
import { type Player, refuse } from "../player";
import { activityOf, mustRun, runningOf, sendLeftovers } from "./activities";

declare module "../player" {
  interface PlayerState {
    /** By event. */
    loginGifts: Record<number, LoginGift>;
  }
}

interface LoginGift {
  /** Days on which the player came. */
  day: number;
  /**
   * Opens the paid parts of all rows reached, including those whose free part is already taken.
   */
  isBought: boolean;
  /** By row: what is claimed of it. */
  awards: number[];
}

const { Free, Paid } = LoginGiftBit;

/**
 * Row ids count from 1 without gaps, as `awards` is filled by position but read at `id - 1`.
 */
const rowsOf = ({ game }: Player, id: number) => Object.values(game.tables.logActConfig[id]);

/** The parts of a row that can be claimed now. */
function open({ day, isBought, awards }: LoginGift, { id, count }: LoginGiftRow): number {
  // With the pack bought after the free part was claimed, `(Free | Paid) & ~Free` leaves `Paid`,
  // so the row can be claimed a second time. Before its day a row gives 0.
  return day < count ? 0 : (isBought ? Free | Paid : Free) & ~awards[id - 1];
}

/**
 * `freeAwards` is a list, `exAwards` a single award.
 */
const contents = ({ freeAwards, exAwards }: LoginGiftRow, parts: number) => [
  ...(parts & Free ? freeAwards : []),
  ...(parts & Paid ? [exAwards] : []),
];

/** Something for each day on which the player comes, and more for who has bought the pack. */
export const loginGifts: Feature = {
  start: () => ({ loginGifts: {} }),

  activities: {
    [ActType.LoginGift]: {
      view: MsgId.operActLoginWelfareInfo,
      // The first day counts once either way: the count starts at 1 if today's visit is already
      // recorded, otherwise at 0, and the visit still to come raises it.
      begin(player, id) {
        const { state } = player;
        // The day's visit was counted before an event that begins with a new level.
        const day = Number(state.visited === state.day);
        state.loginGifts[id] = { day, isBought: false, awards: rowsOf(player, id).map(() => 0) };
      },
      end(player, id) {
        const gift = player.state.loginGifts[id];
        // Must be reckoned before the entry is deleted below.
        const left = rowsOf(player, id).flatMap((row) => contents(row, open(gift, row)));
        sendLeftovers(player, id, left);
        delete player.state.loginGifts[id];
      },
    },
  },

  heard(player, deed) {
    if (deed !== Deed.Visit) return;
    // Ended events have no entry any more, so their count no longer grows.
    for (const gift of Object.values(player.state.loginGifts)) gift.day += 1;
    player.push(MsgId.operActLoginWelfareInfo);
  },

  requests: {
    [MsgId.operActLoginWelfareAward](player, { id, index }) {
      mustRun(player, id, ActType.LoginGift);
      const row = player.game.tables.logActConfig[id]?.[index] ?? refuse("奖励不存在");
      const gift = player.state.loginGifts[id];
      const parts = open(gift, row);
      // Covers both a row whose day has not come and one with nothing left to take.
      if (parts === 0) refuse("领取条件不足");
      gift.awards[index - 1] |= parts;
      showAwards(player, grant(player, contents(row, parts)));
      // `award` is all that has been claimed of the row so far, not only the parts of this
      // request.
      return { id, index, award: gift.awards[index - 1] };
    },
  },

  paid(player, recharge) {
    // The pack's charge id is read from row 1 of each event. `false` leaves the recharge to other
    // features.
    const events = Object.entries(player.game.tables.logActConfig).filter(
      ([, rows]) => rows[1].chargeId === recharge,
    );
    if (events.length === 0) return false;
    // Events may share a charge id, so the one that runs is meant; if none does, the purchase is
    // refused.
    const id = events.map(([key]) => Number(key)).find((event) => activityOf(player, event));
    const gift = player.state.loginGifts[id ?? refuse("活动已结束")];
    if (gift.isBought) refuse("已购买");
    // Nothing is granted here; the player claims the paid parts row by row.
    gift.isBought = true;
    player.push(MsgId.operActLoginWelfareInfo);
    return true;
  },

  views: {
    [MsgId.operActLoginWelfareInfo]: (player) =>
      runningOf(player, ActType.LoginGift).map((id) => {
        const { day, isBought, awards } = player.state.loginGifts[id];
        return { id, day, buy: Number(isBought), awards };
      }),
  },
};
