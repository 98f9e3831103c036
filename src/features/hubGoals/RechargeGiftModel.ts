import { CFG, GameEvent, RedDotEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { operact } from "../../net/schema/schema.js";
import { AwardState } from "../../shared/awardState";
import type { GoalGiftRow } from "../../shared/tables/hubEvents";
import { ActivityModel } from "../activity/ActivityModel";
import { type ActivityRow, ActivityRowsModel } from "../activity/ActivityRowsModel";
import { MainMenuOpenMgr } from "../home/MainMenuOpenMgr";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_RechargeGift_List: [actId: number];
    Reddot_RechargeGiftRedDot: [actId: number];
  }
}

export type GoalGift = ActivityRow<GoalGiftRow>;

const Claimed = 1;

/** What waits stands above, what is done below. */
export const stateRanks: Readonly<Record<AwardState, number>> = {
  [AwardState.Claimable]: 0,
  [AwardState.Open]: 1,
  [AwardState.Locked]: 1,
  [AwardState.Claimed]: 2,
};

/** Awards on the way to ever higher goals: draws, chapters, days won, diamonds spent. */
export class RechargeGiftModel extends ActivityRowsModel<GoalGiftRow, operact.SGoalInfoList> {
  protected readonly news = [
    GameEvent.Event_RechargeGift_List,
    RedDotEvent.Reddot_RechargeGiftRedDot,
  ] as const;

  static get Ins(): RechargeGiftModel {
    return Singleton(RechargeGiftModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.operActGoalInfo, this.SRechargeGift, this);
    MainSocket.Ins.listen(MsgId.operActGoalUpdate, this.SRechargeGiftUpdate, this);
    MainSocket.Ins.listen(MsgId.operActGoalAward, this.SRecShargeGiftAward, this);
    // A check gets the arguments of its menu as one of its own.
    MainMenuOpenMgr.Register("ChapterRechargeGift", ([args]) => this.CheckChapterOpen(args as [number]));
  }

  protected TableRows(actId: number) {
    return CFG.contentActConfig?.[actId];
  }

  SRechargeGift(info: operact.SGoalInfoList): void {
    this.SetEvent(info, info.awards);
  }

  SRechargeGiftUpdate({ id, val }: operact.SGoalInfo): void {
    this.SRechargeGift({ id, val, awards: this.GetActData(id).map(({ value }) => value) });
  }

  RechargeGiftAward(id: number, index: number): void {
    MainSocket.Ins.sendOnce(MsgId.operActGoalAward, { id, index });
  }

  SRecShargeGiftAward({ id, index }: operact.GoalAward): void {
    this.SetRow(id, index, Claimed);
  }

  /** How far the player is. */
  GetValue(actId: number): number {
    return this.GetInfo(actId)?.val ?? 0;
  }

  GetAwardState(actId: number, { con, value }: GoalGift): AwardState {
    if (value === Claimed) return AwardState.Claimed;
    return this.GetValue(actId) >= con.count ? AwardState.Claimable : AwardState.Open;
  }

  /** What waits first. */
  GetShowList(actId: number): GoalGift[] {
    const rank = (gift: GoalGift) => stateRanks[this.GetAwardState(actId, gift)];
    return [...this.GetActData(actId)].sort((a, b) => rank(a) - rank(b));
  }

  GetReddotState(actId: number): number {
    const isClaimable = (gift: GoalGift) => this.GetAwardState(actId, gift) === AwardState.Claimable;
    return Math.min(1, this.Count(actId, isClaimable));
  }

  /** An event with a menu of its own: that one goes with the last award. */
  CheckChapterOpen([actId]: readonly [actId: number]): boolean {
    const isRunning = ActivityModel.Ins.GetCOpenActiveData(actId) !== undefined;
    return isRunning && this.GetActData(actId).some(({ value }) => value !== Claimed);
  }
}
