import { MsgId } from "../../src/net/schema/ProtoDict";
import type { Feature, Goods } from "../feature";

declare module "../player" {
  interface PlayerState {
    /** Balance by award type. */
    money: Record<number, number>;
  }
}

/** Award types that are kept as a balance: gold, diamonds, stamina and the coins of the modes and shops. */
const Types = [2, 3, 4, 14, 15, 16, 17, 21, 23, 24];
const Stamina = 4;
/** Types that the client asks a balance of. It takes a missing one for unpayable, even at a price of 0. */
const Listed = [1, 2, 3, 4, 5, 10, 14, 15, 16, 17, 18, 19, 21, 22, 23, 24];

const balance = (type: number): Goods => ({
  count: ({ state }) => state.money[type] ?? 0,
  add(player, { count }) {
    const { money } = player.state;
    money[type] = (money[type] ?? 0) + count;
    player.send(MsgId.actorMoneyUpdate, { moneyType: type, count: money[type] });
  },
});

export const money: Feature = {
  start: ({ game }) => ({ money: { [Stamina]: game.tables.hpReturnConfig?.hpMaxNum ?? 0 } }),
  views: {
    [MsgId.actorMoneyList]: ({ state }) => ({
      list: Listed.map((type) => ({ moneyType: type, count: state.money[type] ?? 0 })),
    }),
  },
  goods: Object.fromEntries(Types.map((type) => [type, balance(type)])),
};
