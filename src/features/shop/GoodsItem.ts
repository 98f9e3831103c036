import { CFG, Language } from "../../base";
import { UiButton, UiComponent, UiLoader, UiObject } from "../../engine";
import { giftFactor } from "../../shared/gifts";
import { IconName } from "../../shared/icons";
import { MoneyType } from "../../shared/money";
import type { GoodsRow } from "../../shared/tables/shop";
import { format } from "../../shared/text";
import { CommonBtn, GetImageUrl, LoopItemBase } from "../../ui";
import { GetItemIconUrl } from "../common/itemImages";
import { GetAwardConCount, NumTOKMA } from "../common/MoneyHelp";
import { GetItemData } from "../goods/awards";
import { HeroModel } from "../hero/HeroModel";
import { ChapterModel } from "../home/ChapterModel";
import type { GoodsData } from "./GoodsData";
import { HeroCardGoods } from "./HeroCardGoods";
import { PriceOf } from "./offers";
import { ShowPrice } from "./price";
import { ShopModel } from "./ShopModel";

/** How much a bag of gold holds for this player; nothing for other goods. */
function GoldIn({ goods: [{ type, id }] }: GoodsRow): string | undefined {
  if (type !== MoneyType.AWARD_GIFT) return undefined;
  const gold = GetAwardConCount(CFG.giftAwardConfig[id]?.awards ?? [], MoneyType.AWARD_GOLD);
  return `${gold * giftFactor(id, ChapterModel.Ins.GetCalChapt())}金币`;
}

/** Diamonds or gold: a picture that tells how much it is; or a hero. The whole cell is a button. */
export class GoodsItem extends LoopItemBase<GoodsData> {
  private goods!: GoodsData;
  private heroCard: HeroCardGoods | undefined;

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
    const { goodsName, oldPrice = -1 } = goods.goodConfig;
    this.com.child("Name", UiObject).text = GoldIn(goods.goodConfig) ?? goodsName;
    this.ShowPicture(goods.goodConfig);
    this.ShowBonus(goods);
    const old = this.com.child("LineNode", UiComponent);
    old.visible = oldPrice >= 0;
    old.child("OldPriceTxt", UiObject).text = NumTOKMA(oldPrice);
    this.com.child("DoneBg", UiObject).visible = goods.isSoldOut;
    const button = this.com.child("BuyBtn", UiButton);
    ShowPrice(button, PriceOf(goods), goods.isSoldOut);
    if (goods.isForAd && !goods.isSoldOut)
      CommonBtn.SetBtnTxt(button, `${Language.GetStr("l130")}(${goods.adsLeft})`);
  }

  private ShowPicture({ goods: [{ type, id, count }], goodsIcon }: GoodsRow): void {
    const hero = type === MoneyType.AWARD_HERO ? HeroModel.Ins.GetHeroData(id) : undefined;
    const picture = goodsIcon
      ? GetImageUrl(format(IconName.shangdian_icon_goodsIcon, goodsIcon))
      : GetItemIconUrl(GetItemData({ type, id, count }));
    this.com.child("GoodsIcon", UiLoader).url = hero ? "" : (picture ?? "");
    const holder = this.com.child("HeroCard", UiLoader);
    holder.visible = hero !== undefined;
    if (!hero) return;
    if (!this.heroCard) {
      holder.url = "ui://MainShop/HeroCardGoods";
      this.heroCard = new HeroCardGoods();
      this.heroCard.Init(holder.component!);
    }
    this.heroCard.RefreshDataInfo(0, { heroData: hero, Count: count });
  }

  /** The first buys bring more: how much in all, and how many of them are left. */
  private ShowBonus({ goodConfig, remExtNum }: GoodsData): void {
    const bonus = this.com.child("GiveNode", UiComponent);
    const { extAward, goods } = goodConfig;
    bonus.visible = extAward !== undefined && remExtNum > 0;
    if (!extAward) return;
    bonus.child("IconImg", UiLoader).url = GetItemIconUrl(GetItemData(extAward), true) ?? "";
    bonus.child("NumTxt", UiObject).text = NumTOKMA(extAward.count + goods[0].count);
    bonus.child("ExtAwardNumText", UiObject).text = format(Language.GetStr("l19"), remExtNum);
  }

  override OnReleaseUI(): void {
    this.heroCard?.dispose();
  }
}
