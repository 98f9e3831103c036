import { CFG, GameEvent, Language } from "../../base";
import { UiComponent, UiList, UiLoader, UiObject } from "../../engine";
import { MoneyType } from "../../shared/money";
import { ShopType } from "../../shared/shop";
import type { TableText } from "../../shared/texts";
import { type LoopList, TcBaseView, UIMgr } from "../../ui";
import { ItemIconLoop } from "../common/ItemIconLoop";
import { GetShangDianImgBx } from "../common/itemImages";
import { GetItemDatas } from "../goods/awards";
import { ItemClickType, type ItemIconData } from "../goods/ItemIconData";
import { DrawChest } from "../lottery/DrawChest";
import { LotteryModel } from "../lottery/LotteryModel";
import { ShowChestPrice } from "./BoxShop";
import { ShopModel } from "./ShopModel";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** The chest. */
    ChestBuyView: number;
  }
}

/** Each chest has four texts: its name, and what is in it in three parts. */
const firstText = 28;
const texts = 4;

/** What a hero chest holds, and the button that opens one. */
export class ChestBuyView extends TcBaseView {
  private chest = 0;
  /** Of the chests, when the window was opened. */
  private level = 0;
  private awards!: LoopList<ItemIconData>;

  override InitCell(): void {
    const node = this._animNode!;
    this.awards = this.MakeList(node.child("AwardsList", UiList), ItemIconLoop);
    this.awards.SetItemClick((index) => this.ShowHeroes(index));
    this.Open();
  }

  override OnBtnClick(): void {
    const button = this._animNode!.child("BuyBtn", UiObject);
    button.onClick(this, () => {
      if (LotteryModel.Ins.CanDraw()) ShopModel.Ins.CBuyBox(ShopType.BoxShop, this.chest);
    });
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_Shop_Update, this, this.UpdateView);
    this.AddEvent(GameEvent.Event_ShopBox_Update, this, this.UpdateView);
  }

  private Open(): void {
    this.chest = this.GetViewData<number>()!;
    DrawChest.Load(this.chest);
    this.level = ShopModel.Ins.boxLevel ?? 1;
    const [name, ...holds] = Array.from({ length: texts }, (_, index) =>
      Language.GetStr(`l${firstText + (this.chest - 1) * texts + index}` as TableText),
    );
    this.SetTitleTxt(name);
    const node = this._animNode!;
    node.child("Holds", UiObject).text = holds.join("");
    node.child("ChestImg", UiLoader).url = GetShangDianImgBx(this.chest) ?? "";
    this.UpdateView();
  }

  /** The next chest may cost something else. A new level is celebrated below this window, which makes way. */
  private UpdateView(): void {
    // After a lost line the level comes again, a moment later.
    if (this.level !== (ShopModel.Ins.boxLevel ?? this.level)) {
      this.CloseWin();
      return;
    }
    const { chestAward, chestExtAward } = CFG.chestConfig[this.chest];
    const awards = [...(chestAward[this.level - 1] ?? []), ...(chestExtAward[this.level - 1] ?? [])];
    this.awards.SetData(GetItemDatas(awards, undefined, true, ItemClickType.NoClick));
    this.awards.RefreshVirtualList();
    const goods = ShopModel.Ins.GetGoodData(ShopType.BoxShop, this.chest);
    if (goods) ShowChestPrice(this._animNode!.child("BuyBtn", UiComponent), goods);
  }

  private ShowHeroes(index: number): void {
    const { chestAward } = CFG.chestConfig[this.chest];
    const award = chestAward[this.level - 1]?.[index];
    if (award?.type === MoneyType.AWARD_GIFT) UIMgr.Instance.OpenWin("ChestCardListView", award.id);
  }

  /** Opened for another chest while it is open. */
  override OnEnable(): void {
    this.Open();
  }
}
