import { MsgId } from "../../src/net/schema/ProtoDict";
import { ConversionId, MoneyType } from "../../src/shared/money";
import type { Feature, Goods } from "../feature";

declare module "../player" {
  interface PlayerState {
    /** Balance by award type. */
    money: Record<number, number>;
  }
}

/** Award types that are kept as a balance: gold, diamonds, stamina and the coins of the modes and shops. */
const Types = [
  MoneyType.AWARD_GOLD,
  MoneyType.AWARD_DIAMOND,
  MoneyType.AWARD_ENERGY,
  MoneyType.AWARD_TimeTower,
  MoneyType.AWARD_FreeAD,
  MoneyType.AWARD_HeroExp,
  MoneyType.AWARD_HeroExChange,
  MoneyType.AWARD_Syk,
  MoneyType.AWARD_RelicPoint,
  MoneyType.AWARD_RelicCoin,
];

const balance = (type: number): Goods => ({
  count: ({ state }) => state.money[type] ?? 0,
  add(player, { count }) {
    const { money } = player.state;
    money[type] = (money[type] ?? 0) + count;
    player.send(MsgId.actorMoneyUpdate, { moneyType: type, count: money[type] });
  },
});

export const money: Feature = {
  start: ({ game }) => ({ money: { [MoneyType.AWARD_ENERGY]: game.tables.hpReturnConfig.hpMaxNum } }),
  views: {
    [MsgId.actorMoneyList]: ({ state }) => ({
      // The client takes a missing balance for unpayable, even at a price of 0.
      list: [...ConversionId].map((type) => ({ moneyType: type, count: state.money[type] ?? 0 })),
    }),
  },
  goods: Object.fromEntries(Types.map((type) => [type, balance(type)])),
};
