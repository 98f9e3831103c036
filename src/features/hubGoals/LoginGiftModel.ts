import { CFG, GameEvent, RedDotEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { operact } from "../../net/schema/schema.js";
import type { LoginGiftRow } from "../../shared/tables/hubEvents";
import { type ActivityRow, ActivityRowsModel } from "../activity/ActivityRowsModel";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_LoginGift_RefList: [actId: number];
    Reddot_LoginGiftRedDot: [actId: number];
  }
}

/** Where the player stands with a day. */
export enum DayState {
  Claimable = 0,
  /** Its free awards are claimed; the pack would bring more. */
  HalfClaimed = 1,
  Claimed = 2,
  Open = 3,
}

/** What is claimed of a day. */
const Free = 1;
const Paid = 2;

/** Something for each day on which the player comes, and more for who has the pack. */
export class LoginGiftModel extends ActivityRowsModel<LoginGiftRow, operact.SLoginWelfareInfo> {
  protected readonly news = [GameEvent.Event_LoginGift_RefList, RedDotEvent.Reddot_LoginGiftRedDot] as const;

  static get Ins(): LoginGiftModel {
    return Singleton(LoginGiftModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.operActLoginWelfareInfo, this.SLoginWelfareInfo, this);
    MainSocket.Ins.listen(MsgId.operActLoginWelfareAward, this.SLoginWelfareAward, this);
  }

  protected TableRows(actId: number) {
    return CFG.logActConfig?.[actId];
  }

  SLoginWelfareInfo(info: operact.SLoginWelfareInfo): void {
    this.SetEvent(info, info.awards);
  }

  CLoginWelfareAward(id: number, index: number): void {
    MainSocket.Ins.sendOnce(MsgId.operActLoginWelfareAward, { id, index });
  }

  SLoginWelfareAward({ id, index, award }: operact.SLoginWelfareAward): void {
    this.SetRow(id, index, award);
  }

  IsBought(actId: number): boolean {
    return this.GetInfo(actId)?.buy === 1;
  }

  GetAwardState(actId: number, { con, value }: ActivityRow<LoginGiftRow>): DayState {
    if ((this.GetInfo(actId)?.day ?? 0) < con.count) return DayState.Open;
    if (value & Paid) return DayState.Claimed;
    return value & Free ? DayState.HalfClaimed : DayState.Claimable;
  }

  GetRedDotNode(actId: number): number {
    const open = this.IsBought(actId) ? [DayState.Claimable, DayState.HalfClaimed] : [DayState.Claimable];
    return Math.min(
      1,
      this.Count(actId, (day) => open.includes(this.GetAwardState(actId, day))),
    );
  }

  /** Recharge id of the pack. */
  GetChargeId(actId: number): number | undefined {
    return this.GetActData(actId)[0]?.con.chargeId;
  }
}
