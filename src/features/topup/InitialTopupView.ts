/*
 * Shows the awards of a first recharge above one button that follows the status in
 * InitialTopupModel. A refresh event changes the label, and a close event shuts the window. The
 * button claims the award or leads to where a recharge can be made.
 */
import { CFG, CLanguage, Language } from "../../base";
import { UiButton, UiList, UiObject } from "../../engine";
import { AwardState } from "../../shared/awardState";
import { effectNumbers } from "../../shared/effectNumbers";
import { CommonBtn, TcBaseView, UIMgr } from "../../ui";
import { ItemIconLoop } from "../common/ItemIconLoop";
import { GetItemDatas } from "../goods/awards";
import { InitialTopupModel } from "./InitialTopupModel";

/** The single award of a first recharge. */
export class InitialTopupView extends TcBaseView {
  override InitCell(): void {
    const awards = this.MakeList(this._animNode!.child("RewardList", UiList), ItemIconLoop);
    awards.SetData(GetItemDatas(CFG.firstChargeConfig[1][1].awards, undefined, false));
    awards.StartCreate(false);
    this._animNode!.child("ContentText", UiObject).text = Language.GetStr("l54");
    // Sets the label at opening, as the refresh event comes only with news from the server.
    this.RefreshView();
    this.CreateSp(effectNumbers.firstRecharge, this._animNode!.child("EffectNode", UiObject).node);
  }

  override OnBtnClick(): void {
    this.buyBtn.onClick(this, this.BuyBtnClick);
  }

  override OnEvent(): void {
    this.AddEvent("InitialTopupRefresh", this, this.RefreshView);
    this.AddEvent("InitialTopupViewClose", this, this.CloseWin);
  }

  private get buyBtn(): UiButton {
    return this._animNode!.child("BuyBtn", UiButton);
  }

  private RefreshView(): void {
    // An unknown status matches no case, and the button keeps the label it has.
    const status = InitialTopupModel.Ins.GetStatus();
    if (status === AwardState.Claimed) CommonBtn.SetBtnTxt(this.buyBtn, CLanguage.GetText("c208"));
    else if (status === AwardState.Claimable) CommonBtn.SetBtnTxt(this.buyBtn, CLanguage.GetText("c203"));
    else if (status === AwardState.Open) CommonBtn.SetBtnTxt(this.buyBtn, "商店");
  }

  private BuyBtnClick(): void {
    const status = InitialTopupModel.Ins.GetStatus();
    // Claiming leaves the window open; it closes with InitialTopupViewClose, once the model hears
    // that the award is claimed.
    if (status === AwardState.Claimable) InitialTopupModel.Ins.GetReward();
    // A claimed or unknown status ends here without any effect.
    if (status !== AwardState.Open) return;
    UIMgr.Instance.JumpView(CFG.firstChargeConfig[1][1].jump!);
    this.CloseWin();
  }
}
