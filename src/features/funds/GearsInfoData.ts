import { CFG } from "../../base";
import { MoneyType } from "../../shared/money";
import { GetAwardConCount } from "../common/MoneyHelp";
import { GetMainMenuIsOpen } from "../common/unlocks";
import { PlayerModel } from "../player/PlayerModel";
import { Fund, FundColumn, type FundRow } from "./Fund";

interface GearRow extends FundRow {
  id: number;
}

const isReached = (level: number) => (PlayerModel.Ins.GetPlayerLevel() ?? 0) >= level;

const rowsOf = (gear: number): GearRow[] =>
  Object.entries(CFG.growthFundConfig).flatMap(([id, { gear: own, level, freeAwards, awards, exAwards }]) =>
    own === gear ? [{ id: Number(id), value: level, awards: [freeAwards, awards, exAwards] }] : [],
  );

/** A gear of the growth fund: its awards wait for levels of the player. */
export class GearsInfoData extends Fund {
  readonly rows: readonly GearRow[];
  /** A bit for each bought column. The free column has none. */
  chargeState = 0;
  /** The last level of the gear before. */
  private readonly opensAt: number;

  constructor(
    readonly gears: number,
    /** Of all gears, by row: a bit for each claimed column. */
    private readonly claimed: readonly number[],
  ) {
    super();
    this.rows = rowsOf(gears);
    this.opensAt = Math.max(0, ...rowsOf(gears - 1).map(({ value }) => value));
  }

  GetAwardUnlock(row: number): boolean {
    return isReached(this.rows[row].value);
  }

  GetGearsAwardsState(row: number, column: FundColumn): boolean {
    return (((this.claimed[this.rows[row].id - 1] ?? 0) >> column) & 1) === 1;
  }

  GetGearsCharge(column: FundColumn): boolean {
    return column === FundColumn.Free || ((this.chargeState >> column) & 1) === 1;
  }

  GetGearsUnlock(): boolean {
    return isReached(this.opensAt);
  }

  /** All diamonds that it holds. */
  GetGreasDia(): number {
    return GetAwardConCount(
      this.rows.flatMap(({ awards }) => awards.flat()),
      MoneyType.AWARD_DIAMOND,
    );
  }

  override GetAwardState(): number {
    return GetMainMenuIsOpen("GrowthFundView") ? super.GetAwardState() : 0;
  }

  /** The row to look at: the one behind the first that waits, else the next to be reached. */
  GetScrollIndex(): number {
    const last = this.rows.length - 1;
    const stop = this.rows.findIndex((_, row) => !this.GetAwardUnlock(row) || this.IsWaiting(row));
    if (stop < 0) return Math.max(0, last);
    return this.GetAwardUnlock(stop) && stop < last ? stop + 1 : stop;
  }
}
