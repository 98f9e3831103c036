import { Language } from "../../base";
import { UiList, UiObject } from "../../engine";
import { TcBaseView } from "../../ui";
import { ItemIconLoop } from "../common/ItemIconLoop";
import { ShopModel } from "./ShopModel";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** The gift that holds one of the heroes. */
    ChestCardListView: number;
  }
}

/** The heroes who may come out of a chest. */
export class ChestCardListView extends TcBaseView {
  override InitCell(): void {
    this.SetTitleTxt(Language.GetStr("l129"));
    const heroes = this.MakeList(this._animNode!.child("AwardList", UiList), ItemIconLoop);
    const met = ShopModel.Ins.GetChestCardList(this.GetViewData<number>()!);
    heroes.SetData(met);
    heroes.StartCreate();
    this._animNode!.child("EmptyNode", UiObject).visible = met.length === 0;
    this._animNode!.child("HintTxt", UiObject).visible = met.length > 0;
  }

  override OnBtnClick(): void {
    this._animNode!.child("OkBtn", UiObject).onClick(this, this.CloseWin);
  }
}
