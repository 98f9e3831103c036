import { CFG, GameEvent, RedDotEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { PeriodicPackRow } from "../../shared/tables/hubEvents";
import { PacksModel } from "./PacksModel";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_PeriodicGift_InfoUpdate: [actId: number];
    Reddot_PeriodicGift: [actId: number];
  }
}

/** Shelves of packs that fill up again each day, week or month. */
export class PeriodicGiftModel extends PacksModel<PeriodicPackRow> {
  protected readonly news = [
    GameEvent.Event_PeriodicGift_InfoUpdate,
    RedDotEvent.Reddot_PeriodicGift,
  ] as const;

  static get Ins(): PeriodicGiftModel {
    return Singleton(PeriodicGiftModel);
  }

  override OnInit(): void {
    super.OnInit();
    const socket = MainSocket.Ins;
    socket.listen(MsgId.operActGiftStoreActInfo, this.SGiftStoreActInfo, this);
    socket.listen(MsgId.operActGiftStoreActBuy, this.SGiftStoreActBuy, this);
  }

  protected TableRows(actId: number) {
    return CFG.cyclicgoodsActConfig?.[actId];
  }
}
