/*
 * Runs an event in which won days unlock steps of awards, in one free and two sold columns. begin
 * makes the fund of an event, heard counts the days, paid opens a column, and the heroRecAward
 * request claims one award at a time. When the event ends, whatever could still be claimed is sent
 * to the player and the fund is deleted. canClaim decides in both places, so the leftovers follow
 * the same rules as a claim by hand.
 */
import { MsgId } from "../../src/net/schema/ProtoDict";
import { Deed } from "../../src/shared/deeds";
import { ActType } from "../../src/shared/tables/activities";
import type { HeroFundRow } from "../../src/shared/tables/funds";
import type { Feature } from "../feature";
import { grant, showAwards } from "../goods";
import { type Player, refuse } from "../player";
import { mustRun, runningOf, sendLeftovers } from "./activities";

declare module "../player" {
  interface PlayerState {
    /** By event. */
    heroFunds: Record<number, HeroFund>;
  }
}

interface HeroFund {
  /** A bit for each bought column. The free column has none. */
  buy: number;
  /** Days won since it began. */
  progress: number;
  /** By step: a bit for each claimed column. */
  awards: number[];
}

const rowOf = ({ game }: Player, id: number) => game.tables.heroActConfig[id];

/** By column: free, basic, advanced. */
const columns = ["freeAwards", "awards", "exAwards"] as const satisfies (keyof HeroFundRow)[];

/**
 * The two bit sets are shifted differently: buy leaves out the free column, awards doesn't. For
 * column 2, buy = 2 gives (2 >> 1) & 1 = 1, so it is bought; awards[step] = 3 gives (3 >> 2) & 1 =
 * 0, so it is still open. progress is compared with the step's unlockValue and isn't used up.
 */
const canClaim = ({ unlockValue }: HeroFundRow, fund: HeroFund, step: number, column: number): boolean =>
  fund.progress >= unlockValue[step] &&
  (column === 0 || ((fund.buy >> (column - 1)) & 1) === 1) &&
  ((fund.awards[step] >> column) & 1) === 0;

const pushUpdate = (player: Player, id: number) => {
  const { buy, progress } = player.state.heroFunds[id];
  player.send(MsgId.heroRecUpdate, { id, buy, progress });
};

/** Fragments of a guest for the days that are won while he is here; two columns are sold. */
export const heroFund: Feature = {
  start: () => ({ heroFunds: {} }),

  activities: {
    [ActType.NewBeeHero]: {
      view: MsgId.heroRecInfo,
      begin(player, id) {
        // One entry for each step, all unclaimed. canClaim and the claim itself shift these
        // numbers, so they have to exist from the start.
        const awards = rowOf(player, id).unlockValue.map(() => 0);
        player.state.heroFunds[id] = { buy: 0, progress: 0, awards };
      },
      end(player, id) {
        const row = rowOf(player, id);
        const fund = player.state.heroFunds[id];
        // The fund has to be read before it is deleted below. The list goes column by column, and
        // within a column step by step.
        const left = columns.flatMap((key, column) =>
          row[key].filter((_, step) => canClaim(row, fund, step, column)),
        );
        sendLeftovers(player, id, left);
        delete player.state.heroFunds[id];
      },
    },
  },

  heard(player, deed, count) {
    if (deed !== Deed.DayWon) return;
    // A won day counts for each event of this type that is running, not just for the first.
    for (const id of runningOf(player, ActType.NewBeeHero)) {
      player.state.heroFunds[id].progress += count;
      pushUpdate(player, id);
    }
  },

  paid(player, recharge) {
    const products = ({ chargeId, goldChargeId }: HeroFundRow) => [chargeId, goldChargeId];
    const rows = Object.values(player.game.tables.heroActConfig);
    // A product that no event sells is left to others by returning false. One that is sold here is
    // claimed even if no event is running, and is then refused with a reason of its own.
    if (!rows.some((row) => products(row).includes(recharge))) return false;
    // The default is evaluated only when the list of running events is empty. Otherwise the first
    // one gets the purchase.
    const [id = refuse("活动已结束")] = runningOf(player, ActType.NewBeeHero);
    const fund = player.state.heroFunds[id];
    // chargeId is at position 0 and sets bit value 1, goldChargeId is at 1 and sets 2. With both
    // bought, buy is 3.
    const bit = 1 << products(rowOf(player, id)).indexOf(recharge);
    if (fund.buy & bit) refuse("已购买");
    fund.buy |= bit;
    pushUpdate(player, id);
    return true;
  },

  requests: {
    [MsgId.heroRecAward](player, { id, index, awardType }) {
      mustRun(player, id, ActType.NewBeeHero);
      const fund = player.state.heroFunds[id];
      const step = index - 1;
      const row = rowOf(player, id);
      // index counts from 1, the award lists from 0. A wrong column or step is refused here,
      // before canClaim shifts anything by it.
      const award = row[columns[awardType]]?.[step] ?? refuse("奖励不存在");
      if (!canClaim(row, fund, step, awardType)) refuse("领取条件不足");
      fund.awards[step] |= 1 << awardType;
      showAwards(player, grant(player, [award]));
      // Tells the whole bit set of the step, not just the new bit: after the free and the advanced
      // award it is 1 | 4 = 5. pushUpdate doesn't carry these bits, so the client learns them from
      // this answer.
      return { id, index, award: fund.awards[step] };
    },
  },

  views: {
    [MsgId.heroRecInfo]: (player) =>
      runningOf(player, ActType.NewBeeHero).map((id) => {
        const { buy, progress, awards } = player.state.heroFunds[id];
        return { id, buy, progress, award: awards };
      }),
  },
};
