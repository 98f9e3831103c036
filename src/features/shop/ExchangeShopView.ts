import { CLanguage } from "../../base";
import { UiObject } from "../../engine";
import { MoneyType } from "../../shared/money";
import { ShopType } from "../../shared/shop";
import { AddNotify_C, UIMgr } from "../../ui";
import { HeroModel } from "../hero/HeroModel";
import { CommShop } from "./CommShop";
import { ShopModel } from "./ShopModel";

const help = 26;

/** Fragments of heroes for badges, which come from fragments that nobody needs any more. */
export class ExchangeShopView extends CommShop {
  protected override shopType = ShopType.ExchangeShop;
  protected override coin = MoneyType.AWARD_HeroExChange;

  override InitCell(): void {
    super.InitCell();
    ShopModel.Ins.SetFirstRed();
  }

  override OnBtnClick(): void {
    this._node!.child("ResolveBtn", UiObject).onClick(this, this.Resolve);
    this._node!.child("HelpBtn", UiObject).onClick(this, () => UIMgr.Instance.OpenWin("HelpTipView", help));
  }

  private Resolve(): void {
    if (HeroModel.Ins.GetResolveHeroList().length > 0) UIMgr.Instance.OpenWin("HeroDemotionView");
    else AddNotify_C(CLanguage.GetText("c105"));
  }

  /** Something may have been unlocked since. */
  override OnEnable(): void {
    this.UpdateView();
    ShopModel.Ins.SetFirstRed();
  }
}
