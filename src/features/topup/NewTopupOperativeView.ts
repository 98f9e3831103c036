import { CLanguage, GameEvent, TimeMgr, TimeUtil } from "../../base";
import { UiObject } from "../../engine";
import { ActType } from "../../shared/tables/activities";
import { format } from "../../shared/text";
import { GetItemData } from "../goods/awards";
import { NewTopupOperativeModel } from "./NewTopupOperativeModel";
import { TopupView } from "./TopupView";

/** The first recharge as an event, with the time that is left to buy and to claim. */
export class NewTopupOperativeView extends TopupView {
  protected readonly model = NewTopupOperativeModel.Ins;
  protected readonly tabGroup = 17;
  protected readonly picture = "topup_event_";
  /** It was for sale at the last look. */
  private isOnSale = true;

  override InitCell(): void {
    if (!this.model.activity) {
      this.CloseWin();
      return;
    }
    super.InitCell();
    TimeMgr.loop(1000, this, this.CountDown);
  }

  override OnEvent(): void {
    super.OnEvent();
    this.AddEvent(GameEvent.Event_Player_Init, this, this.RefreshView);
    this.AddEvent(GameEvent.Event_ActiveEnd, this, (type) => {
      if (type === ActType.NewTopupOperative) this.CloseWin();
    });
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
    if (!this.model.activity) return;
    super.RefreshView();
    this.ShowTime();
  }

  /** After the sale only bought gears keep their button. */
  protected override RefreshBtn(gear: number): void {
    super.RefreshBtn(gear);
    this.show("WarningTxt", true);
    this.isOnSale = this.model.GetLimitedDownTime() > 0;
    if (this.isOnSale) return;
    for (const name of ["DualBtn1", "DualBtn2", "OffNode"]) this.show(name, false);
    this.show("SingleBtn", this.model.IsBought(gear) && this.model.CheckSystemOpen());
  }

  private CountDown(): void {
    if (this.isOnSale && this.model.GetLimitedDownTime() <= 0) this.RefreshView();
    else this.ShowTime();
  }

  private ShowTime(): void {
    const left = this.model.GetDownTime() ?? 0;
    const text = this.model.IsOnSale() ? "c344" : "c345";
    this._animNode!.child("WarningTxt", UiObject).text =
      left > 0 ? format(CLanguage.GetText(text), TimeUtil.GetDownTime(left)) : CLanguage.GetText("c346");
  }
}
