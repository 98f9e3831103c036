import { CFG, GameEvent, Language, TimeMgr, TimeUtil } from "../../base";
import { UiComponent, UiList, UiObject } from "../../engine";
import { Forever } from "../../shared/packs";
import type { PackRow } from "../../shared/tables/packs";
import { format } from "../../shared/text";
import { TcBaseView } from "../../ui";
import { ShowAwards } from "../common/awardList";
import { ItemIconLoop } from "../common/ItemIconLoop";
import { ShowPackPrice } from "./price";
import { TeHuiShopModel } from "./TeHuiShopModel";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** The pack. */
    LimitGiftView: number;
    FreeADGiftView: number;
  }
}

/** One pack for real money, as long as it is there. */
export class LimitGiftView extends TcBaseView {
  private row!: PackRow;
  private isBought = false;

  override OnInitData(): void {
    // Menus hand over a list.
    const [id] = [this.GetViewData<number | [number]>()!].flat();
    this.row = CFG.directGoodsConfig[id];
  }

  override InitCell(): void {
    const { goodsName, label, awards } = this.row;
    this.SetTitleTxt(goodsName);
    this.part("DisNode").child("DisTxt", UiObject).text = label?.[1] ?? "";
    const rewards = this.MakeList(this._animNode!.child("RewardList", UiList), ItemIconLoop);
    ShowAwards(rewards, awards);
    const button = this.part("notBuyNode").child("chargeBtn", UiComponent);
    ShowPackPrice(button, this.row);
    button.onClick(this, () => TeHuiShopModel.Ins.CBuy(this.row));
    this.part("timeNode").visible = this.left !== Forever;
    TimeMgr.loop(1000, this, this.Tick);
    this.Tick();
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_TeHuiShop_Update, this, (_group, packId, isBought) => {
      if (packId === this.row.id && isBought) this.ShowBought();
      // It may have gone, also while the line was away.
      else if (!this.isBought) this.Tick();
    });
  }

  private part(name: string): UiComponent {
    return this._animNode!.child(name, UiComponent);
  }

  private get left(): number {
    return TeHuiShopModel.Ins.GetRemainTime(this.row.EnterName);
  }

  private Tick(): void {
    const { left } = this;
    if (left === Forever) TimeMgr.clear(this, this.Tick);
    else if (left <= 0) this.CloseWin();
    const text = format(Language.GetStr("l64"), TimeUtil.GetDownTime(Math.max(0, left)));
    this.part("timeNode").child("endTimeTxt", UiObject).text = text;
  }

  /** The window stays to be looked at. */
  private ShowBought(): void {
    this.isBought = true;
    TimeMgr.clear(this, this.Tick);
    this.part("notBuyNode").visible = false;
    this.part("timeNode").visible = false;
    this._animNode!.child("buyOverTxt", UiObject).visible = true;
  }
}
