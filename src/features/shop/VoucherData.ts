import type { MoneyType } from "../../shared/money";
import type { BuyType } from "./BuyData";

/** The purchase dialog's question whether vouchers shall pay in place of money. */
export interface VoucherData {
  buyType: BuyType.Voucher;
  moneyType: MoneyType;
  VoucherId: number;
  /** The price. */
  num1: number;
  title1: string;
  title2: string;
  clickFun(): void;
  clickCancelFun(): void;
  /** What the other answer says when it does more than cancel. */
  cancelText?: string;
}
