import { GameEvent, Language } from "../../base";
import { UiButton, UiList, UiLoader, UiObject } from "../../engine";
import type { AwardRecord } from "../../shared/tables";
import { PassKind } from "../../shared/tables/gatePass";
import { TcBaseView, UIMgr } from "../../ui";
import { ItemIconLoop } from "../common/ItemIconLoop";
import { GetShangDianImgBx } from "../common/itemImages";
import { GetChestAwardItemData, GetItemData } from "../goods/awards";
import type { GatePassActivityData } from "./GatePassActivityData";
import { GatePassModel } from "./GatePassModel";
import { aboutPass, buyPass, ShowPassPrice } from "./passPrices";

interface ChestArg {
  /** A hero chest. */
  awards: AwardRecord;
}

declare module "../../ui/windows" {
  interface WindowArgs {
    /** A chest that can be claimed, or only be looked at. */
    GateBoxAwardView: ChestArg & { getClickHand?: () => void; isOkBtn?: boolean };
    /** A chest that waits for the pass of that event. */
    GateBoxAwardAndBuyView: ChestArg & { actId: number };
  }
}

/** What a hero chest of the pass holds. */
class ChestPreview<Arg extends ChestArg> extends TcBaseView {
  protected arg!: Arg;

  override OnInitData(): void {
    this.arg = this.GetViewData<Arg>()!;
  }

  override InitCell(): void {
    const { awards: chest } = this.arg;
    this.SetTitleTxt(GetItemData(chest).GetName() ?? "");
    this._animNode!.child("ChestImg", UiLoader).url = GetShangDianImgBx(chest.id) ?? "";
    const contents = GetChestAwardItemData(chest.id);
    const list = this.MakeList(this._animNode!.child("AwardsList", UiList), ItemIconLoop);
    list.SetData(contents);
    list.SetItemClick((index) => UIMgr.Instance.OpenWin("ChestCardListView", contents[index].childId));
    list.StartCreate(false);
  }

  override OnBtnClick(): void {
    this._animNode!.child("OkBtn", UiObject).onClick(this, this.CloseWin);
  }
}

export class GateBoxAwardView extends ChestPreview<
  ChestArg & { getClickHand?: () => void; isOkBtn?: boolean }
> {
  override OnBtnClick(): void {
    super.OnBtnClick();
    const { getClickHand, isOkBtn = false } = this.arg;
    const getBtn = this._animNode!.child("GetBtn", UiObject);
    getBtn.visible = !isOkBtn;
    this._animNode!.child("OkBtn", UiObject).visible = isOkBtn;
    getBtn.onClick(this, () => {
      getClickHand?.();
      this.CloseWin();
    });
  }
}

/** Sells the gold pass beside the chest. */
export class GateBoxAwardAndBuyView extends ChestPreview<ChestArg & { actId: number }> {
  override InitCell(): void {
    super.InitCell();
    this._animNode!.child("Name", UiObject).text = Language.GetStr("l61");
    this.Refresh();
  }

  override OnBtnClick(): void {
    super.OnBtnClick();
    this.buyBtn.onClick(this, () => {
      if (this.pass) buyPass(this.pass, PassKind.Gold);
    });
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_UpdateGatePassInfo, this, this.Refresh);
  }

  private get pass(): GatePassActivityData | undefined {
    return GatePassModel.Ins.GetGatePassData(this.arg.actId);
  }

  private get buyBtn(): UiButton {
    return this._animNode!.child("BuyBtn", UiButton);
  }

  private Refresh(): void {
    const { pass } = this;
    if (!pass) return;
    this._animNode!.child("Content", UiObject).text = aboutPass(pass, PassKind.Gold);
    ShowPassPrice(this.buyBtn, pass, PassKind.Gold);
  }
}
