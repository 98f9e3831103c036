import type { AwardRecord } from "../../shared/tables";

export enum BuyType {
  HeroBuy = 0,
  CommBuy = 1,
  /** A step and its price, without goods. */
  MinBuy = 2,
  CommItemBuy = 3,
  Voucher = 4,
  LotteryCheck = 5,
}

/** What the purchase dialog asks. */
export class BuyData {
  constructor(
    public buyType: Exclude<BuyType, BuyType.Voucher | BuyType.LotteryCheck>,
    public title: string,
    /** Absent where only a step is paid. */
    public awards: AwardRecord | null,
    public price: AwardRecord,
    /** The dialog stays open when it answers false. */
    public clickFun: () => unknown,
    /** What the step brings. */
    public desc = "",
  ) {}
}
