import { GameEvent, RedDotEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { operact } from "../../net/schema/schema.js";
import { AwardState } from "../../shared/awardState";
import { ActivityRowsModel } from "../activity/ActivityRowsModel";
import { ContinuousRechargeData } from "./ContinuousRechargeData";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_ContinuousRecharge_List: [actId: number];
    Reddot_ContinuousRechargeRedDot: [actId: number];
  }
}

/** Awards for days with a recharge that is large enough. */
export class ContinuousRechargeModel extends ActivityRowsModel<ContinuousRechargeData> {
  protected readonly news = [
    GameEvent.Event_ContinuousRecharge_List,
    RedDotEvent.Reddot_ContinuousRechargeRedDot,
  ] as const;

  static get Ins(): ContinuousRechargeModel {
    return Singleton(ContinuousRechargeModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.operActRechargeGift, this.SRechargeGift, this);
    MainSocket.Ins.listen(MsgId.operActRechargeGiftAward, this.SRecShargeGiftAward, this);
  }

  override OnPlayerInit(): void {
    super.OnPlayerInit();
    this.AddEvent(GameEvent.Event_NewDay, this, this.UpdateState);
  }

  protected Make(actId: number): ContinuousRechargeData {
    return new ContinuousRechargeData(actId);
  }

  SRechargeGift({ id, index, recharge, award }: operact.SRechargeGift): void {
    const event = this.Take(id);
    event.recharegCompleteDay = index;
    event.rechargeNum = recharge;
    for (const [row, day] of event.rechargeDatas.entries()) day.serverState = award[row] ?? 0;
    this.Tell(id);
  }

  RechargeGiftAward(id: number, index: number): void {
    MainSocket.Ins.sendOnce(MsgId.operActRechargeGiftAward, { id, index });
  }

  SRecShargeGiftAward({ id, index }: operact.RechargeGiftAward): void {
    const day = this.GetActData(id)?.rechargeDatas[index - 1];
    if (day) day.serverState = 1;
    this.Tell(id);
  }

  /** At midnight the next day opens. */
  UpdateState(): void {
    for (const actId of this.running) this.Tell(actId);
  }

  GetReddotState(actId: number): number {
    return this.Red(actId, ({ rechargeDatas }) =>
      rechargeDatas.some(({ awardState }) => awardState === AwardState.Claimable),
    );
  }
}
