import { CFG, GameEvent, RedDotEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { operact } from "../../net/schema/schema.js";
import { CondType } from "../../shared/conditions";
import type { StarGoalRow } from "../../shared/tables/hubEvents";
import { type ActivityRow, ActivityRowsModel } from "../activity/ActivityRowsModel";
import { IsUnlock } from "../common/unlocks";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_OperationStarUp_List: [actId: number];
    Reddot_OperationStarRedDot: [actId: number];
  }
}

export type StarGoal = ActivityRow<StarGoalRow>;

/** What the server tells of a goal. */
const Bought = 1;
const Claimed = 2;
const PackTaken = 4;

/** The player has the hero, with so many stars. */
export const isReached = ({ con: { condition, count } }: StarGoal): boolean =>
  IsUnlock([
    [CondType.Hero, condition, 0],
    [CondType.HeroStar, condition, count],
  ]);
export const isBought = ({ value }: StarGoal): boolean => (value & (Bought | PackTaken)) !== 0;
export const isClaimed = ({ value }: StarGoal): boolean => (value & Claimed) !== 0;
export const isClaimable = (goal: StarGoal): boolean =>
  goal.con.freeAwards !== undefined && !isClaimed(goal) && isReached(goal);

/** Stars of the week's guests: each brings an award, and offers a pack. */
export class OperationStarUpModel extends ActivityRowsModel<StarGoalRow> {
  protected readonly news = [
    GameEvent.Event_OperationStarUp_List,
    RedDotEvent.Reddot_OperationStarRedDot,
  ] as const;

  static get Ins(): OperationStarUpModel {
    return Singleton(OperationStarUpModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.operActHeroStarInfo, this.SHeroStarInfo, this);
    MainSocket.Ins.listen(MsgId.operActHeroStarAward, this.SHeroStarAward, this);
  }

  protected TableRows(actId: number) {
    return CFG.starActConfig?.[actId];
  }

  SHeroStarInfo(info: operact.SHeroStarInfo): void {
    this.SetEvent(info, info.status);
  }

  CHeroStarAward(id: number, index: number): void {
    MainSocket.Ins.sendOnce(MsgId.operActHeroStarAward, { id, index });
  }

  SHeroStarAward({ id, index, status }: operact.SHeroStarAward): void {
    this.SetRow(id, index, status);
  }

  GetReddotState(actId: number): number {
    return Math.min(1, this.Count(actId, isClaimable));
  }
}
