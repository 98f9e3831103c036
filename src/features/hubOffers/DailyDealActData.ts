import { AwardState } from "../../shared/awardState";
import type { DailyDealRow } from "../../shared/tables/hubEvents";
import { ActivityModel } from "../activity/ActivityModel";
import { rowsOf } from "../activity/ActivityRowsModel";
import { GetPriceValue } from "../common/MoneyHelp";

export class DailyDealItemData {
  /** Of today. */
  buyCount = 0;

  constructor(readonly con: DailyDealRow) {}

  GetState(): AwardState {
    return this.buyCount < this.con.BuyCount ? AwardState.Open : AwardState.Claimed;
  }

  /** It costs nothing but an ad. */
  IsFree(): boolean {
    return !this.con.chargeId;
  }
}

/** The packs of a day, and all paid ones together for less. */
export class DailyDealActData {
  readonly itemDatas: readonly DailyDealItemData[];

  constructor(readonly actId: number) {
    this.itemDatas = rowsOf("daydiscountActConfig", actId).map((con) => new DailyDealItemData(con));
  }

  private get paid(): DailyDealItemData[] {
    return this.itemDatas.filter((deal) => !deal.IsFree());
  }

  /** Recharge id of all paid packs together. */
  GetChangeId(): number | undefined {
    return this.itemDatas[0]?.con.allInID;
  }

  /** Tenths of their separate prices, cut to a whole number. */
  GetDiscount(): number {
    const sum = this.paid.reduce((total, { con }) => total + GetPriceValue(con.chargeId!), 0);
    return Math.floor((10 * GetPriceValue(this.GetChangeId() ?? 0)) / sum);
  }

  /** Claimed: one has been bought today, and they are no longer sold together. */
  GetBtnState(): AwardState {
    return this.paid.some(({ buyCount }) => buyCount > 0) ? AwardState.Claimed : AwardState.Open;
  }

  GetIsAllBuy(): boolean {
    return this.paid.every((deal) => deal.GetState() === AwardState.Claimed);
  }

  ActIsOver(): boolean {
    return !ActivityModel.Ins.GetCOpenActiveData(this.actId);
  }
}
