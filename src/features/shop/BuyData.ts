import type { AwardRecord } from "../../shared/tables";

export enum BuyType {
  HeroBuy = 0,
  CommBuy = 1,
  CommItemBuy = 3,
  Voucher = 4,
  LotteryCheck = 5,
}

/** What the purchase dialog asks. */
export class BuyData {
  constructor(
    public buyType: BuyType,
    public title: string,
    public awards: AwardRecord,
    public price: AwardRecord,
    /** The dialog stays open when it answers false. */
    public clickFun: () => unknown,
  ) {}
}
