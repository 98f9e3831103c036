import { CfgHelp, CLanguage, glog, Language, ports } from "../../base";
import { ConversionId, MoneyType } from "../../shared/money";
import type { AwardRecord } from "../../shared/tables";
import type { CurrencyRow } from "../../shared/tables/items";
import type { TableText } from "../../shared/texts";
import { AddNotify_C } from "../../ui";
import { features } from "../feature";
import { GetHbConfig, GetHbConfigId } from "../goods/awards";
import { PlayerModel } from "../player/PlayerModel";
import { BuyData } from "../shop/BuyData";

export { NumTOKMA, NumTOMA } from "../../shared/shortNumbers";

/** How much the player has; nothing for what cannot be counted, and before the server has told it. */
export function GetHbCount(moneyType: MoneyType, child: number): number | undefined {
  const stock = features.stocks.get(moneyType);
  if (stock) return stock(child);
  if (ConversionId.has(moneyType)) return PlayerModel.Ins.GetMoney_Type(moneyType);
  glog.Error("未找到货币类型", moneyType, child);
  return undefined;
}

/** A currency that the server has not told yet pays nothing, not even 0. */
export function CheckOneConsume({ type, id, count }: AwardRecord): boolean {
  const held = GetHbCount(type, id);
  return held !== undefined && held >= count;
}

/** Whether one cost or all of a list can be paid; with `showTips` the first that cannot is told. */
export function CheckConsume(consumes: AwardRecord | readonly AwardRecord[], showTips = false): boolean {
  const lacking = [consumes].flat().find((consume) => !CheckOneConsume(consume));
  if (lacking && showTips) ShowNoBuyTips(lacking.type);
  return !lacking;
}

const shortages: Readonly<Record<number, TableText | undefined>> = {
  [MoneyType.AWARD_GOLD]: "l24",
  [MoneyType.AWARD_DIAMOND]: "l25",
  [MoneyType.AWARD_ENERGY]: "l45",
};

export function ShowNoBuyTips(type: MoneyType): void {
  const key = shortages[type];
  AddNotify_C(key ? Language.GetStr(key) : CLanguage.GetText("c100"));
}

const isAd = ({ type }: AwardRecord) => type === MoneyType.AWARD_AD;

/** How many entries of a price list are paid with an advert. */
export const GetFreeCount = (prices: readonly AwardRecord[]): number => prices.filter(isAd).length;

export function GetAwardConCount(awards: readonly AwardRecord[], moneyType: MoneyType): number {
  return awards.reduce((sum, { type, count }) => (type === moneyType ? sum + count : sum), 0);
}

/** By its exact key. */
export const GetItemConfig = (id: number): CurrencyRow | undefined => CfgHelp.GetItemConfig(id);

export const GetMoneyType = (type: MoneyType): number | undefined =>
  GetHbConfig(GetHbConfigId(type, 0))?.type;

// Real money

/** Stands for the price of what is not sold. */
const noPrice = 999999;

export const GetPriceStr = (price: number): string => `￥ ${price}`;

/** In yuan. */
export const GetPriceValue = (chargeId: number): number =>
  CfgHelp.GetZhiGouRechargeConfig_Id(chargeId)?.money ?? noPrice;

/** Tenths of what the goods usually cost. Rounded up: no offer looks better than it is. */
export const GetDiscount = (price: number, usual: number): number => Math.ceil((100 * price) / usual) / 10;

export const GetPriceTxt = (chargeId: number): string => GetPriceStr(GetPriceValue(chargeId));

/** Asks before something is bought; the dialog stays open when `clickFun` answers false. */
export function ShowBuyBox(
  buyType: BuyData["buyType"],
  title: string,
  awards: AwardRecord | null,
  price: AwardRecord,
  clickFun: () => unknown,
  desc?: string,
): void {
  ports.windows.OpenWin("BuyBoxView", new BuyData(buyType, title, awards, price, clickFun, desc));
}
