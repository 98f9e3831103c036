import { GameEvent, TimeMgr } from "../../base";
import { UiList } from "../../engine";
import { soundNumbers } from "../../shared/soundNumbers";
import { SoundMgr, UITabCustom } from "../../ui";
import { PagedView } from "../../ui/view/PagedView";
import { ShopModel } from "./ShopModel";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** The tab. */
    ShopView: number | undefined;
  }
}

const pages = ["LotteryView", "TeHuiShop", "MainShopView", "ExchangeShopView"];
const firstTab = 0;
/** Always open. */
const mainShop = 2;

/** The shop's tabs, on the home screen. */
export class ShopView extends PagedView {
  private bar!: UITabCustom;
  private shown = -1;

  override InitCell(): void {
    const tabs = this._node!.child("TabList", UiList);
    this.bar = this.MakeCell(UITabCustom, tabs, this._viewIns, ShopModel.Ins.GetTabDataList());
    this.bar.SetItemClickFun((index) => this.Select(index));
    this.AddPages(pages);
    if (this.Active) this.Open(this.GetViewData<number>());
    else this.pages?.ClossAll();
  }

  override OnEvent(): void {
    this.Follow(GameEvent.Event_Fuben_AllInfo, this.UpdateTab);
  }

  UpdateTab(): void {
    this.bar.RefShow(ShopModel.Ins.GetTabDataList());
  }

  /** A tab that is still locked tells so; the main shop is always there. */
  private Open(tab: number | null | undefined): void {
    // Once, also where a page is opened twice on its way.
    TimeMgr.frameOnce(1, this, this.Ring);
    this.shown = -1;
    this.bar.ItemSelect(tab || firstTab, null, true);
    if (this.shown < 0) this.bar.ItemSelect(mainShop, null, true);
  }

  private Ring(): void {
    SoundMgr.PlaySound(soundNumbers.shopOpens);
  }

  private Select(index: number): void {
    this.shown = index;
    this.pages?.ShowChildIndex(index);
  }

  /** Each return to the shop begins with the tab that was asked for. */
  override OnEnable(tab?: unknown): void {
    this.UpdateTab();
    this.Open(tab as number | undefined);
  }
}
