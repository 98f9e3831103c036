import { PlayType } from "../../../src/shared/battle";
import type { Player } from "../../player";
import { cleared } from "../chapters";
import type { BattleRecord } from "./record";

declare module "../../player" {
  interface PlayerState {
    /** The chapter that he last failed to win, and how often the wall has fallen there. */
    beaten: { chapter: number; times: number };
  }
}

/**
 * Whoever has been in a chapter knows its ways: what that adds to the damage of his heroes, in ten-thousandths. The luck
 * of a board decides many battles: so nobody stands before a chapter for long, and who goes back wins again.
 */
const learnt = { defeat: 1500, most: 10_000 };

export function practice(player: Player, chapter: number): number {
  const { beaten } = player.state;
  if (chapter <= cleared(player)) return learnt.most;
  return beaten.chapter === chapter ? Math.min(learnt.most, beaten.times * learnt.defeat) : 0;
}

/** The wall has fallen. */
export function learn(player: Player, { playType, id }: BattleRecord): void {
  if (playType !== PlayType.Mainline || id <= cleared(player)) return;
  const { chapter, times } = player.state.beaten;
  player.state.beaten = { chapter: id, times: chapter === id ? times + 1 : 1 };
}
