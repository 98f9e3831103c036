import { AwardState } from "../../shared/awardState";
import type { AwardRecord } from "../../shared/tables";

export enum FundColumn {
  Free = 0,
  Basic = 1,
  Advanced = 2,
}
const columns = [FundColumn.Free, FundColumn.Basic, FundColumn.Advanced];

export interface FundRow {
  /** What has to be reached. */
  value: number;
  /** By column. */
  awards: readonly (readonly AwardRecord[])[];
}

/** A ladder of awards with a free column and two that are sold. Rows count from 0. */
export abstract class Fund {
  abstract readonly rows: readonly FundRow[];
  abstract GetAwardUnlock(row: number): boolean;
  abstract GetGearsAwardsState(row: number, column: FundColumn): boolean;
  /** Whether the column gives its awards; the free one always does. */
  abstract GetGearsCharge(column: FundColumn): boolean;

  StateOf(row: number, column: FundColumn): AwardState {
    if (!this.GetAwardUnlock(row)) return AwardState.Open;
    if (!this.GetGearsCharge(column)) return AwardState.Locked;
    return this.GetGearsAwardsState(row, column) ? AwardState.Claimed : AwardState.Claimable;
  }

  /** The only row of a column that can be claimed now: the highest of those that wait. -1 without any. */
  GetCurMinAwardStateIndex(column: FundColumn): number {
    return this.rows.findIndex((_, row) => this.StateOf(row, column) === AwardState.Claimable);
  }

  IsWaiting(row: number): boolean {
    return columns.some((column) => this.StateOf(row, column) === AwardState.Claimable);
  }

  /** 1 while something can be claimed. */
  GetAwardState(): number {
    return Number(columns.some((column) => this.GetCurMinAwardStateIndex(column) >= 0));
  }
}
