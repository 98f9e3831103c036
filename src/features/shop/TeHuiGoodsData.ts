import type { PackRow } from "../../shared/tables/packs";

/** A pack for real money. */
export class TeHuiGoodsData {
  /** Server time at which it goes; -1 = it stays. */
  timeEnd = 0;

  constructor(readonly goodConfig: PackRow) {}

  /** Buys that it allows at once. The server takes it away with the last one. */
  GetRemNum(): number {
    return this.goodConfig.dailyBuyCount || this.goodConfig.lifeBuyCount || 0;
  }

  IsInfinite(): boolean {
    return this.GetRemNum() === 0;
  }
}
