/*
 * Holds how often each exchange of an event was made and tells whether one more is possible, with
 * items in table order so that SetBuyTimes can find them by number.
 */
import type { ExchangeRow } from "../../shared/tables/hubEvents";
import { rowsOf } from "../activity/ActivityRowsModel";
import { CheckConsume } from "../common/MoneyHelp";

export class ActExchangeShopItemData {
  buyTimes = 0;

  constructor(readonly con: ExchangeRow) {}

  IsBuyOver(): boolean {
    return this.buyTimes >= this.con.BuyCount;
  }

  /**
   * The limit comes first, so the cost is not looked at once it is used up.
   */
  CanExchange(): boolean {
    return !this.IsBuyOver() && CheckConsume(this.con.compose);
  }
}

export class ActExchangeShopData {
  readonly rechargeDatas: readonly ActExchangeShopItemData[];

  constructor(readonly actId: number) {
    this.rechargeDatas = rowsOf("redeemActConfig", actId).map((con) => new ActExchangeShopItemData(con));
  }

  /** Rows count from 1. Without a number it is once more. */
  SetBuyTimes(index: number, times?: number): void {
    const exchange = this.rechargeDatas[index - 1];
    if (exchange) exchange.buyTimes = times ?? exchange.buyTimes + 1;
  }
}
