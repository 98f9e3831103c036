import { MsgId } from "../../src/net/schema/ProtoDict";
import { Day } from "../../src/shared/time";
import { serverTime } from "../clock";
import type { Feature } from "../feature";
import { grant, showAwards } from "../goods";
import { type Player, refuse } from "../player";

declare module "../player" {
  interface PlayerState {
    /** The privilege cards that were bought, by id. */
    cards: Record<number, Card>;
  }
}

interface Card {
  /** When the present period began. */
  time: number;
  /** Today's award is claimed. */
  isClaimed: boolean;
}

const lengthOf = ({ game }: Player, id: number) => (game.tables.cardConfig[id]?.day ?? 0) * Day;

const isValid = (player: Player, id: number) =>
  serverTime() < (player.state.cards[id]?.time ?? 0) + lengthOf(player, id);

const toMessage = (player: Player, id: number) => {
  const { time, isClaimed } = player.state.cards[id];
  return { id, time, daily: Number(isClaimed) };
};

const owned = ({ state }: Player) => Object.keys(state.cards).map(Number);

export const cards: Feature = {
  start: () => ({ cards: {} }),

  paid(player, recharge) {
    const rows = Object.entries(player.game.tables.cardConfig);
    const [key, row] = rows.find(([, { chargeId }]) => chargeId === recharge) ?? [];
    if (!row) return false;
    const id = Number(key);
    const { cards } = player.state;
    // Whoever pays while a card still runs gets the new days on top.
    const time = isValid(player, id) ? cards[id].time + lengthOf(player, id) : serverTime();
    cards[id] = { time, isClaimed: cards[id]?.isClaimed ?? false };
    const awards = grant(player, row.awards);
    player.send(MsgId.monthCardUpdate, toMessage(player, id));
    showAwards(player, awards);
    return true;
  },

  requests: {
    [MsgId.monthCardDaily](player, { id }) {
      const card = player.state.cards[id];
      if (!card || !isValid(player, id)) refuse("特权卡未激活");
      if (card.isClaimed) refuse("今天已经领取过了");
      card.isClaimed = true;
      const awards = grant(player, player.game.tables.cardConfig[id].dailyAwards);
      player.send(MsgId.monthCardUpdate, toMessage(player, id));
      showAwards(player, awards);
      return undefined;
    },
  },

  views: {
    [MsgId.monthCardInfo]: (player) => ({ list: owned(player).map((id) => toMessage(player, id)) }),
  },

  privileges: (player) =>
    owned(player).flatMap((id) => (isValid(player, id) ? player.game.tables.cardConfig[id].privilege : [])),

  daily: {
    reset({ state }) {
      for (const card of Object.values(state.cards)) card.isClaimed = false;
    },
    views: [MsgId.monthCardInfo],
  },
};
