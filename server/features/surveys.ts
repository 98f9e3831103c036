import { MsgId } from "../../src/net/schema/ProtoDict";
import type { Feature } from "../feature";
import { grant, showAwards } from "../goods";
import { type Player, refuse } from "../player";

declare module "../player" {
  interface PlayerState {
    /** By survey: 1 while there is nothing to answer, as the page was told last. */
    surveys: number[];
    answered: number[];
  }
}

/** Level from which on each survey is asked. */
const levels = [22, 30, 40];

/** The page asks the first survey without a flag, so those to come have one until they are due. */
const flags = ({ game, state }: Player): number[] =>
  game.tables.questionConfig.map(({ id }, index) =>
    Number(state.answered.includes(id) || state.level < levels[index]),
  );

export const surveys: Feature = {
  start: () => ({ surveys: [], answered: [] }),

  requests: {
    [MsgId.commQuestion](player, { id }) {
      const rows = player.game.tables.questionConfig;
      const place = rows.findIndex((row) => row.id === id);
      if (flags(player)[place] !== 0) refuse("没有待回答的问卷");
      player.state.answered.push(id);
      player.state.surveys = flags(player);
      showAwards(player, grant(player, rows[place].awards));
      return { status: player.state.surveys };
    },
  },

  views: { [MsgId.commQuestion]: (player) => ({ status: flags(player) }) },

  /** A level may bring the next one. */
  settle(player) {
    const now = flags(player);
    if (`${now}` === `${player.state.surveys}`) return;
    player.state.surveys = now;
    player.push(MsgId.commQuestion);
  },
};
