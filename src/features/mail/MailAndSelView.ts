import { RedDotEvent } from "../../base";
import { UiButton, UiLoader } from "../../engine";
import { BaseView, UIMgr } from "../../ui";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { Reddot_MailAndSelView } from "./Reddot_MailAndSelView";

/** The bag's first page. */
const BagTab = 1;

/** Drops down from the home screen's button: letters, settings and the bag. */
export class MailAndSelView extends BaseView {
  override OnInitUI(): void {
    super.OnInitUI();
    this.Adaptive(this._animNode!);
    this.RefreshRedDots();
  }

  override OnBtnClick(): void {
    const button = (name: string) => this._animNode!.child(name, UiButton);
    button("MailBtn").onClick(this, () => this.lead("MailView"));
    button("SettingBtn").onClick(this, () => this.lead("SettingView"));
    // The player comes back here from the bag.
    button("BagBtn").onClick(this, () => UIMgr.Instance.OpenWin("BagView", BagTab));
  }

  override OnEvent(): void {
    this.AddEvent(RedDotEvent.Reddot_REFRESH_REDDOT, this, this.RefreshRedDots);
  }

  private lead(window: "MailView" | "SettingView"): void {
    this.CloseWin();
    UIMgr.Instance.OpenWin(window);
  }

  private RefreshRedDots(): void {
    const show = (dot: string, node: string) => {
      this._animNode!.child(dot, UiLoader).visible = RedDotMgr.Ins.GetRedDotNum(node) > 0;
    };
    show("Reddot", Reddot_MailAndSelView.GetMailRedName());
    show("BagReddot", "Reddot_BagTab");
  }
}
