import { CLanguage, type EventArgs } from "../../base";
import { AddNotify_C, BaseView, UIMgr } from "../../ui";
import { ActivityModel } from "./ActivityModel";

/** Events of the bus that name an activity, and nothing else. */
export type ActivityEvent = {
  [Name in keyof EventArgs]: EventArgs[Name] extends [actId: number] ? Name : never;
}[keyof EventArgs];

/**
 * The base of the windows that fill the tray of a hub. Events of a kind share one: the hub shows it again with the id of
 * the next.
 */
export abstract class ActivityPage extends BaseView {
  protected actId = 0;

  /** Shows the present event anew: at the start, when the hub comes back to it, and after news of it. */
  protected abstract ShowActivity(): void;

  override OnInitData(): void {
    this.actId = Number(this.GetViewData());
  }

  /** Make the lists first, then call the base. */
  override InitCell(): void {
    this.ShowActivity();
  }

  override OnEnable(arg?: unknown): void {
    if (arg) this.actId = Number(arg);
    this.ShowActivity();
  }

  /** News of another event change nothing here. */
  protected FollowActivity(name: ActivityEvent): void {
    this.Follow(name as "Event_DailyDealUpdate", (actId) => {
      if (actId === this.actId) this.ShowActivity();
    });
  }

  /** Before anything is claimed or bought; tells that it is too late. */
  protected CheckOnGoing(): boolean {
    if (ActivityModel.Ins.GetCOpenActiveData(this.actId)) return true;
    AddNotify_C(CLanguage.GetText("c200"));
    // A button that waits for its answer takes taps again, to say the same.
    this.ShowActivity();
    return false;
  }

  /** Leads to where it is done, and away from the hub. */
  protected Go(jump: number): void {
    if (this.CheckOnGoing() && UIMgr.Instance.JumpView(jump)) UIMgr.Instance.CloseWin("OperationalActView");
  }
}
