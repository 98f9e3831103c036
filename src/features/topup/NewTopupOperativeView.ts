import { CFG, CLanguage, GameEvent, TimeMgr, TimeUtil } from "../../base";
import { UiObject } from "../../engine";
import { format } from "../../shared/text";
import { GetItemData } from "../goods/awards";
import { NewTopupOperativeModel } from "./NewTopupOperativeModel";
import { TopupView } from "./TopupView";

/** The first recharge as an event, with the time that is left to buy and to claim. */
export class NewTopupOperativeView extends TopupView {
  protected readonly model = NewTopupOperativeModel.Ins;
  protected readonly tabGroup = 17;
  protected readonly picture = "topup_event_";
  /** The buttons are those of the sale. */
  private isOnSale = true;

  override InitCell(): void {
    if (!this.model.activity) {
      this.CloseWin();
      return;
    }
    super.InitCell();
  }

  override OnEvent(): void {
    super.OnEvent();
    this.AddEvent(GameEvent.Event_Player_Init, this, this.RefreshView);
  }

  protected FirstOf(waiting: readonly number[]): number | undefined {
    return waiting[0];
  }

  /** What its later days bring. */
  protected About(gear: number): readonly [string, string] {
    const [good] = this.model.GetGearData(gear).at(-1)!.awards;
    return [this.model.activity?.config?.name ?? "", `三天领完，还有${GetItemData(good).GetName()}`];
  }

  protected override RefreshView(): void {
    const { activity } = this.model;
    if (!activity) return;
    this.SetTitleTxt(CFG.actBottomConfig[activity.actId]?.title ?? "首充豪礼");
    super.RefreshView();
    this.SetCountDownTimer();
  }

  /** After the sale only bought gears keep their button, and at the end none. */
  protected override RefreshBtn(gear: number): void {
    super.RefreshBtn(gear);
    this.show("WarningTxt", true);
    this.isOnSale = this.model.GetLimitedDownTime() > 0;
    const isOpen = this.model.CheckSystemOpen();
    if (this.isOnSale && isOpen) return;
    for (const name of ["DualBtn1", "DualBtn2", "OffNode"]) this.show(name, false);
    this.show("SingleBtn", isOpen && this.model.IsBought(gear));
  }

  private SetCountDownTimer(): void {
    TimeMgr.clear(this, this.CountDown);
    this.ShowTime();
    if (this.model.CheckSystemOpen()) TimeMgr.loop(100, this, this.CountDown);
  }

  /** The buttons change when the sale ends, and when all ends. */
  private CountDown(): void {
    const isOnSale = this.model.GetLimitedDownTime() > 0;
    if (isOnSale !== this.isOnSale || !this.model.CheckSystemOpen()) this.RefreshView();
    else this.ShowTime();
  }

  private ShowTime(): void {
    const left = this.model.GetDownTime() ?? 0;
    const text = this.model.GetLimitedDownTime() > 0 ? "c344" : "c345";
    this._animNode!.child("WarningTxt", UiObject).text =
      left > 0 ? format(CLanguage.GetText(text), TimeUtil.GetDownTime(left)) : CLanguage.GetText("c346");
  }
}
