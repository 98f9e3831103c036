import { CFG, CLanguage, glog } from "../../base";
import { AwardState } from "../../shared/awardState";
import type { AwardRecord } from "../../shared/tables";
import { ChestAfterLast, PassColumn, type PassKind, type PassRow } from "../../shared/tables/gatePass";
import { AddNotify_C } from "../../ui";
import { GatePassModel } from "./GatePassModel";

const columns = [PassColumn.Free, PassColumn.Pass];

/** Of an event that the tables do not know: no levels, no awards. */
const noPass: PassRow = {
  levelUpExp: [],
  awards: [],
  exAwards: [],
  unlockConsume: [],
  jumpLevel: [],
  cycleAwardCode: Number.POSITIVE_INFINITY,
  chargeId: 0,
  goldChargeId: 0,
  priceGap: 0,
  goldGotoLevel: 0,
  passDetailIcon: [],
  passDetailLanguageid: [],
};

/** One battle pass: how far the player is, and what has been claimed. */
export class GatePassActivityData {
  readonly passCheckCon: PassRow;
  /** Rows up to this one are reached. */
  level = 0;
  /** Gathered in the level; after the last one towards chests. */
  exp = 0;
  buyState = 0;
  /** By level, a bit for each column. */
  awardStates: readonly number[] = [];

  constructor(readonly actId: number) {
    const row = CFG.passCheckConfig[actId];
    if (!row) glog.Error("passCheckConfig 未找到活动id", actId);
    this.passCheckCon = row ?? noPass;
  }

  GetBuyState(kind: PassKind): boolean {
    return ((this.buyState >> kind) & 1) === 1;
  }

  // Awards

  GetAwards(column: PassColumn): readonly AwardRecord[][] {
    return column === PassColumn.Free ? this.passCheckCon.awards : this.passCheckCon.exAwards;
  }

  /** Either pass opens the second column. */
  GetAllAwardState(column: PassColumn): boolean {
    return column === PassColumn.Free || this.buyState !== 0;
  }

  GetAwardIsGet(level: number, column: PassColumn): boolean {
    return (((this.awardStates[level] ?? 0) >> column) & 1) === 1;
  }

  GetAwardState(level: number, column: PassColumn): AwardState {
    if (this.level < level) return AwardState.Open;
    if (!this.GetAllAwardState(column)) return AwardState.Locked;
    return this.GetAwardIsGet(level, column) ? AwardState.Claimed : AwardState.Claimable;
  }

  /** The lowest level with something to claim; -1 without any. */
  GetFirstAwardState(column: PassColumn): number {
    return this.passCheckCon.awards.findIndex(
      (_, level) => this.GetAwardState(level, column) === AwardState.Claimable,
    );
  }

  /** The next level of great awards after this one; -1 behind the last. */
  GetNextBigAward(level: number): number {
    return this.passCheckCon.jumpLevel.find((big) => big > level) ?? -1;
  }

  IsCanGetAward(): boolean {
    return (
      this.GetCycleState() === AwardState.Claimable ||
      columns.some((column) => this.GetFirstAwardState(column) >= 0)
    );
  }

  // Levels, and the chests after the last one

  GetMaxLevel(): boolean {
    return this.level + 1 >= this.passCheckCon.levelUpExp.length;
  }

  /** Experience from this level to the next. */
  GetUpLevelExp(): number {
    return this.passCheckCon.levelUpExp[this.level];
  }

  /** What the bar counts to: the next level, then one chest after the other. */
  get target(): number {
    return this.GetMaxLevel() ? this.passCheckCon.cycleAwardCode : this.GetUpLevelExp();
  }

  /** The next level can be bought, on the row of the present one. */
  GetCanLockNextLevel(level: number): boolean {
    return !this.GetMaxLevel() && level === this.level;
  }

  /** Chests that are ready. */
  get chests(): number {
    return this.GetMaxLevel() ? Math.floor(this.exp / this.passCheckCon.cycleAwardCode) : 0;
  }

  GetCycleState(): AwardState {
    if (!this.GetMaxLevel()) return AwardState.Locked;
    return this.chests > 0 ? AwardState.Claimable : AwardState.Open;
  }

  GetCycleAward(): void {
    if (this.GetCycleState() === AwardState.Claimable)
      GatePassModel.Ins.CPassportAward(this.actId, ChestAfterLast, PassColumn.Free);
    else AddNotify_C(CLanguage.GetText("c274"));
  }
}
