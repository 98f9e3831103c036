import { MsgId } from "../../src/net/schema/ProtoDict";
import { serverTime } from "../clock";
import type { Feature } from "../feature";
import type { Player } from "../player";
import { fightLevel } from "../spring";

interface Clear {
  /** Server time. */
  time: number;
  /** Who fought, as they were that day. */
  heroes: [id: number, level: number, star: number, maxStar: number][];
}

declare module "../player" {
  interface PlayerState {
    /** The last time that each chapter was cleared. */
    clears: Record<number, Clear>;
  }
}

/** To be called when a chapter's battle is won. */
export function noteClear(player: Player, chapter: number): void {
  const { state } = player;
  state.clears[chapter] = {
    time: serverTime(),
    heroes: state.lineUp.filter(Boolean).map((id) => {
      const { star, maxStar } = state.heroes[id];
      return [id, fightLevel(player, id), star, maxStar];
    }),
  };
}

/** Shows who has come through a chapter lately, and with whom. */
export const recentClears: Feature = {
  start: () => ({ clears: {} }),

  requests: {
    [MsgId.fubenRecent]({ game }, { id }) {
      const recent = game.players
        .flatMap(({ state }) => (Object.hasOwn(state.clears, id) ? [{ state, ...state.clears[id] }] : []))
        .sort((a, b) => b.time - a.time)
        .slice(0, game.tables.mainlineGlobalConfig.playerCount);
      return {
        id,
        list: recent.map(({ state: { actorId, name, avatar, frame }, heroes }) => ({
          ...{ actorId, name, head: avatar, frame },
          hero: heroes.map(([id, level, star, maxStar]) => ({ id, level, star, maxStar, status: 1 })),
        })),
      };
    },
  },
};
