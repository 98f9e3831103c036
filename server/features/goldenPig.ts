import { MsgId } from "../../src/net/schema/ProtoDict";
import { AwardState } from "../../src/shared/awardState";
import { Deed } from "../../src/shared/deeds";
import { MoneyType } from "../../src/shared/money";
import type { Feature } from "../feature";
import { grant, showAwards } from "../goods";
import { type Player, refuse } from "../player";

declare module "../player" {
  interface PlayerState {
    pig: Pig;
  }
}

interface Pig {
  gear: number;
  /** All that the player has spent, as far as there was room for it. */
  spent: number;
  /** Diamonds at which the gear before ended. */
  last: number;
  /** Open: for sale; claimable: paid; claimed: the last gear is done. */
  state: AwardState;
}

/** Of the diamonds that a player spends one in so many lands in the bank. */
const Share = 10;

const rowOf = ({ game, state }: Player) => game.tables.goldPigConfig[state.pig.gear];
const saved = ({ spent }: Pig) => Math.floor(spent / Share);

/** Fills up with diamonds as the player spends some; whoever pays for it takes them out. */
export const goldenPig: Feature = {
  start: () => ({ pig: { gear: 1, spent: 0, last: 0, state: AwardState.Open } }),

  heard(player, deed, count) {
    const { pig } = player.state;
    if (deed !== Deed.DiamondsSpent || pig.state === AwardState.Claimed) return;
    const before = saved(pig);
    pig.spent = Math.min(pig.spent + count, Share * rowOf(player).gear[1]);
    if (saved(pig) > before) player.push(MsgId.goldPigInfo);
  },

  paid(player, recharge) {
    if (!Object.values(player.game.tables.goldPigConfig).some(({ chargeId }) => chargeId === recharge))
      return false;
    const { pig } = player.state;
    const { chargeId, gear } = rowOf(player);
    if (chargeId !== recharge || pig.state !== AwardState.Open) refuse("已购买");
    if (saved(pig) < gear[0]) refuse("存钱罐还没有存够");
    pig.state = AwardState.Claimable;
    player.push(MsgId.goldPigInfo);
    return true;
  },

  requests: {
    [MsgId.goldPigAward](player) {
      const { pig } = player.state;
      if (pig.state !== AwardState.Claimable) refuse("领取条件不足");
      const count = saved(pig) - pig.last;
      if (rowOf(player).isEnd) pig.state = AwardState.Claimed;
      else
        player.state.pig = {
          ...pig,
          gear: pig.gear + 1,
          last: saved(pig),
          state: AwardState.Open,
        };
      const awards = grant(player, [{ type: MoneyType.AWARD_DIAMOND, id: 0, count }]);
      player.push(MsgId.goldPigInfo);
      showAwards(player, awards);
      return undefined;
    },
  },

  views: {
    [MsgId.goldPigInfo]: ({ state: { pig } }) => ({
      id: pig.gear,
      count: saved(pig),
      status: pig.state,
      lastCnt: pig.last,
    }),
  },
};
