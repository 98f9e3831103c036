import type { comm } from "../../net/schema/schema.js";

/** One result that the summon's window reveals. */
export interface LotteryShowData {
  /** The pool. */
  id: number;
  /** How many were drawn at once, 1 or 10. */
  lotteryType?: number;
  /** 1: the window offers another draw. */
  ad?: number;
  /** The hero chest out of which it comes. */
  chest?: number;
  lotteryAwardList: LotteryServerData;
}

export interface LotteryServerData {
  award: comm.Award;
  /** 1 ordinary, else a highlight. */
  awardType: number;
}

/** Stands in for a pool when what is revealed comes from a chest. */
export const BaoXiangId = 9998;

/** An ordinary result. */
export const PlainAward = 1;
