import type { Result } from "../../../src/battle/rules/log/rests";
import type { AwardRecord } from "../../../src/shared/tables";
import type { Player } from "../../player";

/**
 * What is a play type's own in its battles. Its feature brings it under `modes`. The feature's request for a battle calls
 * `setOut`.
 */
export interface Mode {
  /** Who fights, by slot or cell; 0: nobody. Without it the main line-up does. */
  lineUp?(player: Player): readonly number[];
  /** What else holds from the start to the end of a battle, whatever changes meanwhile. */
  terms?(player: Player): Terms;
  /**
   * Notes how far the player has come, pushes that state, and tells what it brings: the battle grants it and shows it.
   * Runs once for each battle, also for one that was given up.
   */
  settle(player: Player, id: number, result: Result): Spoils;
}

/** Of the lost relic: HP of its bosses in ten-thousandths, and the blessings that are set. */
export interface Terms {
  factor: number;
  bless: boolean[];
}

export interface Spoils {
  awards: AwardRecord[];
  /** For what was never done before; shown first. */
  firstAwards?: AwardRecord[];
}

export const plainTerms: Terms = { factor: 10000, bless: [] };
