/*
 * Keeps how many of each pack the player has bought today. The list message fills every count, and
 * the answer to a purchase replaces one with the number it brings, after which both report the
 * change. The red dot looks at these counts for packs without a charge.
 */
import { GameEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { operact } from "../../net/schema/schema.js";
import { AwardState } from "../../shared/awardState";
import { ActivityRowsModel } from "../activity/ActivityRowsModel";
import { DailyDealActData } from "./DailyDealActData";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_DailyDealUpdate: [actId: number];
  }
}

/** Packs with a limit a day. */
export class DailyDealModel extends ActivityRowsModel<DailyDealActData> {
  protected readonly news = [GameEvent.Event_DailyDealUpdate] as const;

  static get Ins(): DailyDealModel {
    return Singleton(DailyDealModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.operActDailyBuyInfo, this.SGiftStoreActInfo, this);
    MainSocket.Ins.listen(MsgId.operActDailyBuy, this.SGiftStoreActBuy, this);
  }

  protected Make(actId: number): DailyDealActData {
    return new DailyDealActData(actId);
  }

  /** Packs that it does not name were not bought. */
  SGiftStoreActInfo({ id, list }: operact.SGiftStoreActInfo): void {
    // With three packs, a list of [2] gives 2, 0 and 0.
    for (const [row, deal] of this.Take(id).itemDatas.entries()) deal.buyCount = list[row] ?? 0;
    this.Tell(id);
  }

  SGiftStoreActBuy({ id, index, buy }: operact.SGiftStoreActBuy): void {
    const deal = this.GetActData(id)?.itemDatas[index - 1];
    // A total, not an increase; a pack that is not there is passed over, and Tell still runs.
    if (deal) deal.buyCount = buy;
    this.Tell(id);
  }

  CheckRed(actId: number): number {
    return this.Red(actId, ({ itemDatas }) =>
      itemDatas.some((deal) => deal.IsFree() && deal.GetState() === AwardState.Open),
    );
  }
}
