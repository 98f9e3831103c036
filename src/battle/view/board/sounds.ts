import { soundNumbers as all } from "../../../shared/soundNumbers";

export const BoardSound = {
  Lift: all.pieceLifts,
  Swap: all.pieceSwaps,
  Miss: all.swapMisses,
  Refuse: all.pieceRefused,
  Leave: all.pieceLeaves,
  Land: all.piecesLand,
  Box: all.boxOpens,
  /** By how many merges have followed by themselves. */
  Combos: [all.combo1, all.combo2, all.combo3, all.combo4, all.combo5],
  /** By what a piece has become. */
  Stages: [0, 0, 0, all.stage3, all.stage4, all.stage5],
  TopStage: all.topStage,
  /** And the length of the run, 3 to 5. */
  Heroes: all.merge3 - 3,
  Coins: all.coins3 - 3,
} as const;
