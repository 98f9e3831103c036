import { CFG } from "../../base";
import { UiButton, UiComponent, UiLoader, UiObject } from "../../engine";
import { giftFactor } from "../../shared/gifts";
import { IconName } from "../../shared/icons";
import { MoneyType } from "../../shared/money";
import type { GoodsRow } from "../../shared/tables/shop";
import { format } from "../../shared/text";
import { GetImageUrl, LoopItemBase } from "../../ui";
import { GetAwardConCount, NumTOKMA } from "../common/MoneyHelp";
import { ChapterModel } from "../home/ChapterModel";
import type { GoodsData } from "./GoodsData";
import { PriceOf } from "./offers";
import { ShowPrice } from "./price";
import { ShopModel } from "./ShopModel";

/** How much a bag of gold holds for this player; nothing for other goods. */
function GoldIn({ goods: [{ type, id }] }: GoodsRow): string | undefined {
  if (type !== MoneyType.AWARD_GIFT) return undefined;
  const gold = GetAwardConCount(CFG.giftAwardConfig[id]?.awards ?? [], MoneyType.AWARD_GOLD);
  return `${gold * giftFactor(id, ChapterModel.Ins.GetCalChapt())}金币`;
}

/** Diamonds or gold: a picture that tells how much it is. The whole cell is a button. */
export class GoodsItem extends LoopItemBase<GoodsData> {
  private goods!: GoodsData;

  override Init(com: UiComponent): void {
    super.Init(com);
    com.onClick(this, this.Buy);
  }

  private Buy(): void {
    const { goodConfig, id, isSoldOut } = this.goods;
    if (!isSoldOut) ShopModel.Ins.CBuy(goodConfig.type, id, goodConfig);
  }

  override RefreshDataInfo(index: number, goods: GoodsData): void {
    super.RefreshDataInfo(index, goods);
    this.goods = goods;
    const { goodsName, goodsIcon = "", extAward } = goods.goodConfig;
    this.com.child("Name", UiObject).text = GoldIn(goods.goodConfig) ?? goodsName;
    this.com.child("GoodsIcon", UiLoader).url =
      GetImageUrl(format(IconName.shangdian_icon_goodsIcon, goodsIcon)) ?? "";
    const bonus = this.com.child("GiveNode", UiComponent);
    bonus.visible = goods.remExtNum > 0;
    bonus.child("NumTxt", UiObject).text = `送${NumTOKMA(extAward?.count ?? 0)}`;
    this.com.child("DoneBg", UiObject).visible = goods.isSoldOut;
    ShowPrice(this.com.child("BuyBtn", UiButton), PriceOf(goods), goods.isSoldOut);
  }
}
