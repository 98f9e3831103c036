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

  IsReached(row: number): boolean {
    return this.progress >= this.rows[row].value;
  }

  IsClaimed(row: number, column: FundColumn): boolean {
    return (((this.claimed[row] ?? 0) >> column) & 1) === 1;
  }

  GetGearsCharge(column: FundColumn): boolean {
    return column === FundColumn.Free || ((this.chargeState >> (column - 1)) & 1) === 1;
  }

  /** The row to look at: the first that waits, else the last that is reached. */
  GetScrollIndex(): number {
    const waiting = this.rows.findIndex((_, row) => this.IsWaiting(row));
    if (waiting >= 0) return waiting;
    const next = this.rows.findIndex((_, row) => !this.IsReached(row));
    return next < 0 ? this.rows.length - 1 : Math.max(0, next - 1);
  }
}
