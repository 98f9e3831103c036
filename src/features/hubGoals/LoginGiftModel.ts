import { GameEvent, RedDotEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { operact } from "../../net/schema/schema.js";
import { ActivityRowsModel } from "../activity/ActivityRowsModel";
import { LoginGiftData } from "./LoginGiftData";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_LoginGift_RefList: [actId: number];
    Reddot_LoginGiftRedDot: [actId: number];
  }
}

/** Something for each day on which the player comes, and more for who has the pack. */
export class LoginGiftModel extends ActivityRowsModel<LoginGiftData> {
  protected readonly news = [GameEvent.Event_LoginGift_RefList, RedDotEvent.Reddot_LoginGiftRedDot] as const;

  static get Ins(): LoginGiftModel {
    return Singleton(LoginGiftModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.operActLoginWelfareInfo, this.SLoginWelfareInfo, this);
    MainSocket.Ins.listen(MsgId.operActLoginWelfareAward, this.SLoginWelfareAward, this);
  }

  protected Make(actId: number): LoginGiftData {
    return new LoginGiftData(actId);
  }

  /** Days that it does not name stay as they were. */
  SLoginWelfareInfo({ id, buy, day, awards }: operact.SLoginWelfareInfo): void {
    const event = this.Take(id);
    event.rechargeState = buy === 1;
    event.day = day;
    for (const [row, state] of awards.entries()) event.SetAwardState(row + 1, state);
    this.Tell(id);
  }

  CLoginWelfareAward(id: number, index: number): void {
    MainSocket.Ins.sendOnce(MsgId.operActLoginWelfareAward, { id, index });
  }

  SLoginWelfareAward({ id, index, award }: operact.SLoginWelfareAward): void {
    this.GetActData(id)?.SetAwardState(index, award);
    this.Tell(id);
  }

  GetRedDotNode(actId: number): number {
    return this.Red(actId, ({ isWaiting }) => isWaiting);
  }

  /** Recharge id of the pack; 0 before the server has told of the event. */
  GetChargeId(actId: number): number {
    return this.GetActData(actId)?.awardDatas[0]?.con.chargeId ?? 0;
  }
}
