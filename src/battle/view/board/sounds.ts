import { soundNumbers } from "../../../shared/soundNumbers";
export const BoardSound = {
  Lift: soundNumbers.pieceLifts,
  Swap: soundNumbers.pieceSwaps,
  Miss: soundNumbers.swapMisses,
  Refuse: soundNumbers.pieceRefused,
  Leave: soundNumbers.pieceLeaves,
  Land: soundNumbers.piecesLand,
  Box: soundNumbers.boxOpens,
  /** The first merge that follows by itself; later ones sound higher. */
  Combo: soundNumbers.combo1,
  /** And the length of the run, 3 to 5. */
  Heroes: soundNumbers.merge3 - 3,
  Coins: soundNumbers.coins3 - 3,
} as const;
