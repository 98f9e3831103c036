import { CFG, GameEvent, GameModelBase, Singleton, TimeUtil } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { actor, store } from "../../net/schema/schema.js";
import type { AwardRecord, Rows } from "../../shared/tables";
import { StaminaOffer, type StaminaOfferRow } from "../../shared/tables/player";
import { GSdk } from "../platform/GSdk";

/** How stamina comes back, and how often the player has bought some today. */
export class PhysicalSupplementModel extends GameModelBase {
  private times: readonly number[] = [];
  /** Server time of the next point; 0 when there are enough. */
  private nextTime = 0;

  static get Ins(): PhysicalSupplementModel {
    return Singleton(PhysicalSupplementModel);
  }

  override OnInit(): void {
    MainSocket.Ins.listen(MsgId.storeEnergyInfo, this.SEnergyInfo, this);
    MainSocket.Ins.listen(MsgId.actorEnergyTime, this.SEnergyTime, this);
  }

  override OnPlayerInit(): void {
    this.nextTime = 0;
  }

  SEnergyInfo({ times }: store.SEnergyBuy): void {
    this.times = [...times];
    this.DispatchEvent(GameEvent.Event_PhysicalSupplementRefresh);
  }

  SEnergyTime({ time }: actor.SEneryTime): void {
    this.nextTime = time;
    this.DispatchEvent(GameEvent.Event_PhysicalSupplementStartRecovery);
  }

  GetPurchaseConfigs(): Rows<StaminaOfferRow> {
    return CFG.hpGetConfig;
  }

  // Places count from 0, offers from 1.

  GetTimes(place: number): number {
    return this.times[place] ?? 0;
  }

  /** Privileges add to the first offer; they do not count here. */
  GetLeftTimes(place: number): number {
    return (this.GetPurchaseConfigs()[place + 1]?.consume.length ?? 0) - this.GetTimes(place);
  }

  /** The server has the last word on price and number. */
  BuyEnergy(offer: StaminaOffer, price: AwardRecord): void {
    if (offer === StaminaOffer.Diamonds) MainSocket.Ins.sendOnce(MsgId.storeEnergyBuy, { index: offer });
    else GSdk.GSDKAd(price.id);
  }

  /** Seconds; below 0 while the server is late with the next point. */
  GetCountDownTime(): number {
    return this.nextTime && this.nextTime - TimeUtil.GetServerTime();
  }
}
