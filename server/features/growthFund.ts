/*
 * Sells two extra columns of awards for each gear and hands out the awards that the player's level
 * has reached. A purchase arrives in paid, which sets a bit in bought; the gFAward request reads
 * that bit, the level and the claimed bits of the row before it grants anything. The gFInfo view
 * turns both records into plain lists.
 */
import { MsgId } from "../../src/net/schema/ProtoDict";
import type { GrowthFundRow } from "../../src/shared/tables/funds";
import type { Feature } from "../feature";
import { grant, showAwards } from "../goods";
import { refuse } from "../player";

declare module "../player" {
  interface PlayerState {
    growthFund: {
      /** By gear: a bit for each bought column. The free column has none. */
      bought: Record<number, number>;
      /** By row: a bit for each claimed column. */
      claimed: Record<number, number>;
    };
  }
}

/** By column: free, basic, advanced. */
const columns = ["freeAwards", "awards", "exAwards"] as const satisfies (keyof GrowthFundRow)[];

/** Awards for the player's levels; two columns of each gear are sold. */
export const growthFund: Feature = {
  start: () => ({ growthFund: { bought: {}, claimed: {} } }),

  paid(player, recharge) {
    const products = player.game.tables.growthFundGlobalConfig.chargeId;
    // An entry of chargeId belongs to one gear, and the position inside it tells the column. The
    // second product of the first entry gives gear 1 and chargeType 2, so bought[1] becomes 4, or
    // 6 if column 1 was bought before.
    const index = products.findIndex((pair) => pair.includes(recharge));
    if (index < 0) return false;
    const [gear, chargeType] = [index + 1, products[index].indexOf(recharge) + 1];
    const { bought } = player.state.growthFund;
    const before = bought[gear] ?? 0;
    if ((before >> chargeType) & 1) refuse("已购买");
    bought[gear] = before | (1 << chargeType);
    player.send(MsgId.gFCharge, { gear, chargeType });
    return true;
  },

  requests: {
    [MsgId.gFAward](player, { id, awardType }) {
      const row = player.game.tables.growthFundConfig[id];
      const awards = row?.[columns[awardType]] ?? refuse("奖励不存在");
      const { bought, claimed } = player.state.growthFund;
      // Column 0 passes without a purchase, which is why bit 0 of bought stays unused. With bought
      // at 4, awardType 2 gives 4 >> 2 = 1 and awardType 1 gives 0.
      const isBought = awardType === 0 || ((bought[row.gear] ?? 0) >> awardType) & 1;
      const before = claimed[id] ?? 0;
      if (player.state.level < row.level || !isBought || (before >> awardType) & 1) refuse("领取条件不足");
      claimed[id] = before | (1 << awardType);
      showAwards(player, grant(player, awards));
      return { id, awardType };
    },
  },

  views: {
    // Gears and rows without a record read as 0. Object.keys yields whole-number ids in ascending
    // order, so award follows the row ids.
    [MsgId.gFInfo]: ({ game: { tables }, state: { growthFund } }) => ({
      charge: tables.growthFundGlobalConfig.chargeId.map((_, index) => growthFund.bought[index + 1] ?? 0),
      award: Object.keys(tables.growthFundConfig).map((id) => growthFund.claimed[Number(id)] ?? 0),
    }),
  },
};
