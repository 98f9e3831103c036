import { MsgId } from "../../src/net/schema/ProtoDict";
import { MoneyType } from "../../src/shared/money";
import type { AwardRecord } from "../../src/shared/tables";
import { StaminaOffer } from "../../src/shared/tables/player";
import { PrivilegeType } from "../../src/shared/tables/privileges";
import { serverTime } from "../clock";
import type { Feature } from "../feature";
import { grant, pay, showAwards } from "../goods";
import { type Player, refuse } from "../player";
import { privilege } from "../privileges";

declare module "../player" {
  interface PlayerState {
    /** When the next point comes back; 0 while there are enough. */
    staminaTime: number;
    /** Today's purchases by row of `hpGetConfig`: for diamonds, by ad. */
    staminaBuys: number[];
  }
}

const Stamina = MoneyType.AWARD_ENERGY;
const Interval = 300;

/** Recovery ends here; what is bought or won may go beyond. */
const limit = (player: Player) =>
  player.game.tables.hpReturnConfig.hpMaxNum + privilege(player, PrivilegeType.EnergyMax);

/** A day has as many purchases as there are prices; privileges add some for diamonds at the last one. */
function buy(player: Player, row: number, take: (price: AwardRecord) => void): void {
  const { consume, goods } = player.game.tables.hpGetConfig[row];
  const times = player.state.staminaBuys[row - 1] ?? 0;
  const more = row === StaminaOffer.Diamonds ? privilege(player, PrivilegeType.EnergyBuyTimes) : 0;
  if (times >= consume.length + more) refuse("今日购买次数已用完");
  take(consume[times] ?? consume.at(-1)!);
  grant(player, goods);
  player.state.staminaBuys[row - 1] = times + 1;
  player.push(MsgId.storeEnergyInfo);
  showAwards(player, goods);
}

/** Gives back what time has brought since the last look. */
function recover(player: Player): void {
  const { state } = player;
  const missing = limit(player) - (state.money[Stamina] ?? 0);
  const time = serverTime();
  let next = 0;
  if (missing > 0) {
    // Never further off than one interval, even if the clock was ahead once.
    const since = Math.min(state.staminaTime || Infinity, time + Interval);
    const points = Math.min(missing, Math.max(0, Math.floor((time - since) / Interval) + 1));
    if (points > 0) grant(player, [{ type: Stamina, id: 0, count: points }]);
    if (points < missing) next = since + points * Interval;
  }
  if (next === state.staminaTime) return;
  state.staminaTime = next;
  player.push(MsgId.actorEnergyTime);
}

export const stamina: Feature = {
  start: () => ({ staminaTime: 0, staminaBuys: [0, 0] }),

  requests: {
    [MsgId.storeEnergyBuy](player, { index }) {
      if (index !== StaminaOffer.Diamonds) refuse("无法购买");
      buy(player, index, (price) => pay(player, [price]));
    },
  },

  watched(player, ad) {
    if (player.game.tables.hpGetConfig[StaminaOffer.Ad]?.consume[0]?.id !== ad) return false;
    buy(player, StaminaOffer.Ad, () => {});
    return true;
  },

  views: {
    [MsgId.actorEnergyTime]: ({ state }) => ({ time: state.staminaTime }),
    [MsgId.storeEnergyInfo]: ({ state }) => ({ times: state.staminaBuys }),
  },

  settle: recover,
  due: ({ state }) => state.staminaTime,

  daily: {
    reset({ state }) {
      state.staminaBuys = [0, 0];
    },
    views: [MsgId.storeEnergyInfo],
  },
};
