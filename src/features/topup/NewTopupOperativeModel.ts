import { CFG, CLanguage, GameEvent, Singleton, TimeUtil } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import { ActType } from "../../shared/tables/activities";
import type { TopupGears } from "../../shared/tables/topup";
import { AddNotify_C } from "../../ui";
import type { ActivityData } from "../activity/ActivityData";
import { ActivityModel } from "../activity/ActivityModel";
import { MainMenuCountDownMgr, MainMenuOpenMgr } from "../home/MainMenuOpenMgr";
import { TopupModel } from "./TopupModel";

const menu = "NewTopupOperativeView";

/** The first recharge as an event: it sells for some days, and then leaves time to claim. */
export class NewTopupOperativeModel extends TopupModel {
  private known: ActivityData | undefined;

  static get Ins(): NewTopupOperativeModel {
    return Singleton(NewTopupOperativeModel);
  }

  override OnInitCache(): void {
    MainSocket.Ins.listen(MsgId.operActFCInfo, this.SNewTopupInfo, this);
    MainMenuOpenMgr.Register("NewTopupOperativeCheck", () => this.CheckSystemOpen());
    MainMenuCountDownMgr.Register("NewTopupOperativeTime", () => this.GetDownTime() ?? 0);
  }

  /** An event that comes again begins anew. */
  override OnPlayerInit(): void {
    this.AddEvent(GameEvent.Event_ActiveOpen, this, (type) => {
      if (type === ActType.NewTopupOperative) this.Forget();
    });
  }

  protected override Forget(): void {
    super.Forget();
    this.known = undefined;
  }

  /** Once found it stays, also when it is over: its window then says so. */
  get activity(): ActivityData | undefined {
    this.known ??= ActivityModel.Ins.GetViewActivityOpenData(menu)?.[0];
    return this.known;
  }

  protected get rows(): TopupGears | undefined {
    return CFG.firstChargeActConfig[this.activity?.actId ?? 0];
  }

  /** What moves behind each gear. */
  GetSpineIds(): readonly number[] {
    return CFG.actBottomConfig[this.activity?.actId ?? 0]?.animationId ?? [];
  }

  /** Seconds in which it still sells. */
  GetLimitedDownTime(): number {
    const begin = this.activity?.begTime ?? 0;
    return begin + (this.rows?.[1][1].limitTime ?? 0) - TimeUtil.GetServerTime();
  }

  GetEndCountDownTime(): number {
    return (this.activity?.endTime ?? 0) - TimeUtil.GetServerTime();
  }

  /** Seconds that are left to the player: to buy, then to claim what he has bought. Nothing without an event. */
  GetDownTime(): number | undefined {
    if (!this.rows) return undefined;
    const open = this.gears.filter((gear) => !this.IsDone(gear));
    if (open.length === 0) return 0;
    const hasClaims = open.some((gear) => this.IsBought(gear));
    return hasClaims && this.GetLimitedDownTime() <= 0
      ? this.GetEndCountDownTime()
      : this.GetLimitedDownTime();
  }

  CheckSystemOpen(): boolean {
    return (this.GetDownTime() ?? 0) > 0;
  }

  protected override CheckSale(): boolean {
    const isRunning = ActivityModel.Ins.GetCOpenActiveData(this.activity?.actId ?? 0) !== undefined;
    const isOpen = isRunning && this.GetLimitedDownTime() > 0;
    if (!isOpen) AddNotify_C(CLanguage.GetText("c200"));
    return isOpen;
  }

  GetAward(gear: number, day: number): void {
    const id = this.activity?.actId ?? 0;
    MainSocket.Ins.sendOnce(MsgId.operActFCAward, { id, gear, day }, (reply) => this.SNewTopupAward(reply));
  }
}
