import { CfgHelp, CLanguage } from "../../base";
import { UiComponent, UiObject } from "../../engine";
import type { MoneyType } from "../../shared/money";
import type { ShopType } from "../../shared/shop";
import { format } from "../../shared/text";
import { BottomNode, CommonBtn } from "../../ui";
import { CommAwardTips } from "../common/CommAwardTips";
import { GetItemData } from "../goods/awards";
import { CommShop } from "./CommShop";
import type { GoodsData } from "./GoodsData";
import { PriceOf } from "./offers";
import { Pay, ShowPrice } from "./price";

/** Which shop, and the coin that it takes. */
export interface ShopArgs {
  shopType: ShopType;
  moneyTyp: MoneyType;
}

declare module "../../ui/windows" {
  interface WindowArgs {
    SystemShopView: ShopArgs;
  }
}

/** The shop of a challenge mode. */
export class SystemShopView extends CommShop {
  protected override shopType!: ShopType;
  protected override coin!: MoneyType;
  private adAward!: CommAwardTips;

  override OnInitData(): void {
    const { shopType, moneyTyp } = this.GetViewData<ShopArgs>()!;
    this.shopType = shopType;
    this.coin = moneyTyp;
  }

  override InitCell(): void {
    const footer = this._node!.child("AdNode", UiComponent);
    this.adAward = this.MakeCell(CommAwardTips, footer.child("CommAwardTips", UiComponent), this._viewIns);
    this.MakeCell(BottomNode, this._viewIns.child("CommTab", UiComponent), this._viewIns).CellRefresh(
      this.winName,
    );
    super.InitCell();
  }

  /** Coins for an ad stand below the others. */
  private get adGoods(): GoodsData | undefined {
    return this.shop?.goodsList.find((goods) => goods.isForAd);
  }

  protected override get shownGoods(): readonly GoodsData[] {
    return super.shownGoods.filter((goods) => goods !== this.adGoods);
  }

  protected override UpdateView(): void {
    super.UpdateView();
    this._node!.child("TitleTxt", UiObject).text =
      CfgHelp.GetShopGoodsGlobalConfig()!.title[this.shopType - 1];
    const { adGoods } = this;
    const footer = this._node!.child("AdNode", UiComponent);
    footer.visible = adGoods !== undefined && !adGoods.isSoldOut;
    if (!adGoods) return;
    this.adAward.CellRefresh(GetItemData(adGoods.goodConfig.goods[0]));
    const price = PriceOf(adGoods);
    const button = footer.child("AdBtn", UiComponent);
    ShowPrice(button, price);
    if (!adGoods.IsInfinite())
      CommonBtn.SetBtnTxt(button, format(CLanguage.GetText("c16"), adGoods.GetRemNum()));
    button.onClick(this, () => Pay(price));
  }
}
