import { GameEvent, RedDotEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { operact } from "../../net/schema/schema.js";
import { ActivityRowsModel } from "../activity/ActivityRowsModel";
import { OperationStarUpData } from "./OperationStarUpData";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_OperationStarUp_List: [actId: number];
    Reddot_OperationStarRedDot: [actId: number];
  }
}

/** Stars of the week's guests: each brings an award, and offers a pack. */
export class OperationStarUpModel extends ActivityRowsModel<OperationStarUpData> {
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

  protected Make(actId: number): OperationStarUpData {
    return new OperationStarUpData(actId);
  }

  SHeroStarInfo({ id, status }: operact.SHeroStarInfo): void {
    const event = this.Take(id);
    for (const [row, state] of status.entries()) event.SetAwardState(row + 1, state);
    this.Tell(id);
  }

  CHeroStarAward(id: number, index: number): void {
    MainSocket.Ins.sendOnce(MsgId.operActHeroStarAward, { id, index });
  }

  SHeroStarAward({ id, index, status }: operact.SHeroStarAward): void {
    this.GetActData(id)?.SetAwardState(index, status);
    this.Tell(id);
  }

  GetReddotState(actId: number): number {
    return this.Red(actId, ({ isWaiting }) => isWaiting);
  }
}
