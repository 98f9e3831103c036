import { CFG } from "../../base";
import type { HeroFundRow } from "../../shared/tables/funds";
import { Fund, FundColumn, type FundRow } from "./Fund";

/** A hero fund: its awards wait for days that are won while it runs. */
export class NewBeeHeroInfoData extends Fund {
  readonly config: HeroFundRow;
  readonly rows: readonly FundRow[];
  /** A bit for each bought column. The free column has none. */
  chargeState = 0;
  progress = 0;
  /** By row: a bit for each claimed column. */
  readonly claimed: number[] = [];

  constructor(readonly actId: number) {
    super();
    this.config = CFG.heroActConfig[actId];
    const { unlockValue, freeAwards, awards, exAwards } = this.config;
    this.rows = unlockValue.map((value, row) => ({
      value,
      awards: [[freeAwards[row]], [awards[row]], [exAwards[row]]],
    }));
  }

  GetAwardUnlock(row: number): boolean {
    const { value } = this.rows[row];
    return value > 0 && this.progress >= value;
  }

  GetGearsAwardsState(row: number, column: FundColumn): boolean {
    return (((this.claimed[row] ?? 0) >> column) & 1) === 1;
  }

  GetGearsCharge(column: FundColumn): boolean {
    return column === FundColumn.Free || ((this.chargeState >> (column - 1)) & 1) === 1;
  }

  /** The row to look at: the first that waits, but for the topmost, else the last that is reached. */
  GetScrollIndex(): number {
    const stop = this.rows.findIndex(
      (_, row) => !this.GetAwardUnlock(row) || (row > 0 && this.IsWaiting(row)),
    );
    if (stop < 0) return this.rows.length - 1;
    return this.GetAwardUnlock(stop) ? stop : Math.max(0, stop - 1);
  }
}
