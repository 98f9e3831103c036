import { GameEvent, Language, TimeMgr, TimeUtil } from "../../base";
import { UiButton, UiObject } from "../../engine";
import { PassKind } from "../../shared/tables/gatePass";
import { format } from "../../shared/text";
import { TcBaseView, UIMgr } from "../../ui";
import type { ActivityData } from "../activity/ActivityData";
import type { GatePassActivityData } from "./GatePassActivityData";
import { GatePassModel } from "./GatePassModel";
import { aboutPass, buyPass, ShowPassPrice } from "./passPrices";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** The event of the pass. */
    GatePassBuyView: ActivityData;
  }
}

const kinds = [PassKind.Ordinary, PassKind.Gold];

/** Both passes side by side: what they bring, and what they cost. */
export class GatePassBuyView extends TcBaseView {
  private activity!: ActivityData;

  override OnInitData(): void {
    this.activity = this.GetViewData<ActivityData>()!;
  }

  override InitCell(): void {
    TimeMgr.loop(1000, this, this.ShowTime);
    this.ShowTime();
    this.Refresh();
  }

  override OnBtnClick(): void {
    for (const kind of kinds)
      this.button(kind).onClick(this, () => {
        if (this.pass) buyPass(this.pass, kind);
      });
    this._animNode!.child("HelpBtn", UiObject).onClick(this, () =>
      UIMgr.Instance.OpenWin("GatePassDesView", this.activity.actId),
    );
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_UpdateGatePassInfo, this, this.Refresh);
  }

  private get pass(): GatePassActivityData | undefined {
    return GatePassModel.Ins.GetGatePassData(this.activity.actId);
  }

  private button(kind: PassKind): UiButton {
    return this._animNode!.child(`BuyBtn${kind}`, UiButton);
  }

  private Refresh(): void {
    const { pass } = this;
    if (!pass) return;
    for (const kind of kinds) {
      this._animNode!.child(`Name${kind}`, UiObject).text = Language.GetStr("l61");
      this._animNode!.child(`Content${kind}`, UiObject).text = aboutPass(pass, kind);
      ShowPassPrice(this.button(kind), pass, kind);
    }
  }

  private ShowTime(): void {
    const text = this._animNode!.child("TimeTxt", UiObject);
    text.visible = this.activity.isOnGoing;
    if (!text.visible) TimeMgr.clear(this, this.ShowTime);
    const left = this.activity.endTime - TimeUtil.GetServerTime();
    text.text = format(Language.GetStr("l64"), TimeUtil.GetDownTime(left));
  }
}
