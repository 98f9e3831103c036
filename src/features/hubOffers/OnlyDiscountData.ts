import { CFG } from "../../base";
import type { DiscountRow } from "../../shared/tables/hubEvents";

/** Goods of an event, and how often the player had them. */
export class OnlyDiscountData {
  buyTimes = 0;

  constructor(
    readonly actId: number,
    readonly goodsId: number,
  ) {}

  get GetCons(): DiscountRow {
    return CFG.goodsActConfig[this.actId][this.goodsId];
  }

  get GetIsBuyOver(): boolean {
    return this.buyTimes >= this.GetCons.BuyCount;
  }

  /** 1 while an ad is all that they cost. */
  get GetRed(): number {
    const { chargeId, Comsume } = this.GetCons;
    return Number(!chargeId && !Comsume && !this.GetIsBuyOver);
  }
}
