/*
 * Keeps the goals of each event in step with the server and answers what the page, the red dot and
 * the menu ask about them. Messages with a new value run through setValue, the answer to a claim
 * marks one goal, and both end in Tell. A claim changes nothing here until that answer arrives.
 * GetShowList sorts a copy, so the stored goals keep their table order, on which the row numbers
 * of the messages rest.
 */
import { GameEvent, RedDotEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { operact } from "../../net/schema/schema.js";
import { AwardState } from "../../shared/awardState";
import { ActivityModel } from "../activity/ActivityModel";
import { ActivityRowsModel } from "../activity/ActivityRowsModel";
import { MainMenuOpenMgr } from "../home/MainMenuOpenMgr";
import { RechargeGiftData, type RechargeGiftItemData } from "./RechargeGiftData";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_RechargeGift_List: [actId: number];
    Reddot_RechargeGiftRedDot: [actId: number];
  }
}

/** What waits stands above, what is done below. */
const ranks: Readonly<Partial<Record<AwardState, number>>> = {
  [AwardState.Claimable]: 0,
  [AwardState.Open]: 1,
  [AwardState.Claimed]: 2,
};

/** Awards on the way to ever higher goals: draws, chapters, days won, diamonds spent. */
export class RechargeGiftModel extends ActivityRowsModel<RechargeGiftData> {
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
    // The request and its answer share one message id.
    MainSocket.Ins.listen(MsgId.operActGoalAward, this.SRecShargeGiftAward, this);
    // A check gets the arguments of its menu as one of its own.
    MainMenuOpenMgr.Register("ChapterRechargeGift", ([args]) => this.CheckChapterOpen(args as [number]));
  }

  protected Make(actId: number): RechargeGiftData {
    return new RechargeGiftData(actId);
  }

  SRechargeGift({ id, val, awards }: operact.SGoalInfoList): void {
    this.setValue(id, val, awards);
  }

  SRechargeGiftUpdate({ id, val }: operact.SGoalInfo): void {
    this.setValue(id, val);
  }

  private setValue(actId: number, value: number, states: readonly AwardState[] = []): void {
    const event = this.Take(actId);
    // The value has to be set first, as SetAwardState compares it with each count. Rows go from 0
    // here and from 1 there. A row without a state falls back to Open, so at value 30 a goal of 30
    // turns Claimable, while a claimed one stays claimed.
    event.rechargeNum = value;
    for (const row of event.rechargeDatas.keys()) event.SetAwardState(row + 1, states[row]);
    this.Tell(actId);
  }

  RechargeGiftAward(id: number, index: number): void {
    MainSocket.Ins.sendOnce(MsgId.operActGoalAward, { id, index });
  }

  SRecShargeGiftAward({ id, index }: operact.GoalAward): void {
    this.GetActData(id)?.SetAwardState(index, AwardState.Claimed);
    this.Tell(id);
  }

  GetStateIndex({ awardState }: RechargeGiftItemData): number {
    // A state without a rank shares 0 with Claimable and comes out on top.
    return ranks[awardState] ?? 0;
  }

  /** What waits first; nothing before the server has told of the event. */
  GetShowList(actId: number): RechargeGiftItemData[] {
    const goals = this.GetActData(actId)?.rechargeDatas ?? [];
    return goals.toSorted((a, b) => this.GetStateIndex(a) - this.GetStateIndex(b));
  }

  GetReddotState(actId: number): number {
    return this.Red(actId, ({ rechargeDatas }) =>
      rechargeDatas.some(({ awardState }) => awardState === AwardState.Claimable),
    );
  }

  /** An event with a menu of its own: that one goes with the last award. */
  CheckChapterOpen([actId]: readonly [actId: number]): boolean {
    // Without goals nothing is left, so the menu stays away until the server has told of them.
    const goals = this.GetActData(actId)?.rechargeDatas ?? [];
    const isLeft = goals.some(({ awardState }) => awardState !== AwardState.Claimed);
    return isLeft && ActivityModel.Ins.GetCOpenActiveData(actId) !== undefined;
  }
}
