import { AwardState } from "../../shared/awardState";
import type { Step, StepAwards } from "../common/LadderItem";
import type { Fund, FundColumn } from "./Fund";

interface Taps {
  claim(row: number, column: FundColumn): void;
  /** What a tap does on an award that can't be claimed; without it, it shows what the award is. */
  rest?(row: number, column: FundColumn): Partial<StepAwards>;
}

/** The rows of a fund. Columns that are not bought have a lock on every row. */
export function fundSteps(fund: Fund, { claim, rest }: Taps): Step[] {
  const reached = fund.rows.filter((_, row) => fund.GetAwardUnlock(row)).length;
  return fund.rows.map(({ value, awards }, row) => ({
    name: `${value}`,
    isReached: row < reached,
    isCurrent: row === reached - 1,
    columns: awards.map((own, column) => ({
      awards: own,
      state: fund.GetGearsCharge(column) ? fund.StateOf(row, column) : AwardState.Locked,
      ...(fund.GetCurMinAwardStateIndex(column) === row
        ? { claim: () => claim(row, column) }
        : rest?.(row, column)),
    })),
  }));
}
