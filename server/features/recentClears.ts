import { MsgId } from "../../src/net/schema/ProtoDict";
import { serverTime } from "../clock";
import type { Feature } from "../feature";
import type { Game } from "../game";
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

interface Recent extends Clear {
  account: string;
}

/** The last players who came through each chapter, the newest first. */
const recents = new WeakMap<Game, Map<number, Recent[]>>();

function recentOf(game: Game): Map<number, Recent[]> {
  const known = recents.get(game) ?? new Map<number, Recent[]>();
  recents.set(game, known);
  return known;
}

function remember({ game, state: { account } }: Player, chapter: number, clear: Clear): void {
  const others = (recentOf(game).get(chapter) ?? []).filter((one) => one.account !== account);
  const all = [...others, { ...clear, account }].sort((a, b) => b.time - a.time);
  recentOf(game).set(chapter, all.slice(0, game.tables.mainlineGlobalConfig.playerCount));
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
  remember(player, chapter, state.clears[chapter]);
}

/** Shows who has come through a chapter lately, and with whom. */
export const recentClears: Feature = {
  start: () => ({ clears: {} }),

  met(player) {
    for (const [chapter, clear] of Object.entries(player.state.clears))
      remember(player, Number(chapter), clear);
  },

  requests: {
    [MsgId.fubenRecent]({ game }, { id }) {
      const list = (recentOf(game).get(id) ?? []).flatMap(({ account, heroes }) => {
        const one = game.people.shown(account);
        if (!one) return [];
        return {
          actorId: one.actorId,
          name: one.name,
          head: one.avatar,
          frame: one.frame,
          hero: heroes.map(([id, level, star, maxStar]) => ({ id, level, star, maxStar, status: 1 })),
        };
      });
      return { id, list };
    },
  },
};
