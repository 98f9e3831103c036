import { CFG } from "../../base";
import { AwardState } from "../../shared/awardState";
import type { PassRow } from "../../shared/tables/gatePass";

export enum PassColumn {
  Free = 0,
  /** Of either pass. */
  Pass = 1,
}

/** One battle pass: how far the player is, and what has been claimed. */
export class GatePassData {
  readonly con: PassRow;
  /** Rows up to this one are reached. */
  level = 0;
  exp = 0;
  /** Bit 0 the pass, bit 1 the gold pass. */
  buyState = 0;
  /** By level, a bit for each column. */
  awardStates: readonly number[] = [];

  constructor(readonly actId: number) {
    this.con = CFG.passCheckConfig[actId];
  }

  GetAwardState(level: number, column: PassColumn): AwardState {
    if (this.level < level) return AwardState.Open;
    if (column === PassColumn.Pass && this.buyState === 0) return AwardState.Locked;
    const isClaimed = ((this.awardStates[level] ?? 0) >> column) & 1;
    return isClaimed ? AwardState.Claimed : AwardState.Claimable;
  }

  /** The lowest level with something to claim; -1 without any. */
  GetFirstAwardState(column: PassColumn): number {
    return this.con.awards.findIndex(
      (_, level) => this.GetAwardState(level, column) === AwardState.Claimable,
    );
  }

  GetMaxLevel(): boolean {
    return this.level + 1 >= this.con.levelUpExp.length;
  }

  /** What the bar counts to: the next level, then one chest after the other. */
  get target(): number {
    return this.GetMaxLevel() ? this.con.cycleAwardCode : this.con.levelUpExp[this.level];
  }

  /** The next level of great awards after this one. */
  GetNextBigAward(level: number): number {
    return this.con.jumpLevel.find((big) => big > level) ?? -1;
  }
}
