import { CFG, GameEvent, GameModelBase, glog, RedDotEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { operact } from "../../net/schema/schema.js";
import type { PeriodicPackRow } from "../../shared/tables/hubEvents";
import { ActivityModel } from "../activity/ActivityModel";
import { GSdk } from "../platform/GSdk";

declare module "../../base/EventSystem" {
  interface EventArgs {
    Event_PeriodicGift_InfoUpdate: [actId: number];
    Reddot_PeriodicGift: [actId: number];
  }
}

export class PeriodicGiftData {
  /** In the present day, week or month. */
  buyTime = 0;

  constructor(readonly config: PeriodicPackRow) {}

  get isSoldOut(): boolean {
    return this.buyTime >= this.config.BuyCount;
  }
}

/** Shelves of packs that fill up again each day, week or month. */
export class PeriodicGiftModel extends GameModelBase {
  /** By event, then by row. */
  readonly typeGIdGiftDic = new Map<number, ReadonlyMap<number, PeriodicGiftData>>();

  static get Ins(): PeriodicGiftModel {
    return Singleton(PeriodicGiftModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.operActGiftStoreActInfo, this.SGiftStoreActInfo, this);
    MainSocket.Ins.listen(MsgId.operActGiftStoreActBuy, this.SGiftStoreActBuy, this);
  }

  /** All shelves are there from the start, with nothing bought. */
  override OnPlayerInit(): void {
    for (const [actId, packs] of Object.entries(CFG.cyclicgoodsActConfig)) {
      const shelf = Object.values(packs).map((pack) => [pack.id, new PeriodicGiftData(pack)] as const);
      this.typeGIdGiftDic.set(Number(actId), new Map(shelf));
    }
  }

  override Clear(): void {
    super.Clear();
    this.typeGIdGiftDic.clear();
  }

  /** Packs that it does not name keep their numbers. */
  SGiftStoreActInfo({ id, list }: operact.SGiftStoreActInfo): void {
    for (const [row, times] of list.entries()) this.setBought(id, row + 1, times);
    this.tell(id);
  }

  SGiftStoreActBuy({ id, index, buy }: operact.SGiftStoreActBuy): void {
    this.setBought(id, index, buy);
    this.tell(id);
  }

  private setBought(actId: number, id: number, times: number): void {
    const pack = this.typeGIdGiftDic.get(actId)?.get(id);
    if (pack) pack.buyTime = times;
    else glog.Error("循环礼包不存在活动不存在", actId, id);
  }

  private tell(actId: number): void {
    this.DispatchEvent(GameEvent.Event_PeriodicGift_InfoUpdate, actId);
    this.DispatchEvent(RedDotEvent.Reddot_PeriodicGift, actId);
  }

  /** Money and ads take the platform's road: the pack comes from the server. */
  BuyGift(_actId: number, { chargeId, adConsume }: PeriodicPackRow): void {
    if (chargeId) GSdk.GSDKPay(chargeId);
    else if (adConsume) GSdk.GSDKAd(adConsume.id);
  }

  /** Packs that cost nothing but an ad, as long as the shelf stands. */
  GetRedNums(actId: number): number {
    if (!ActivityModel.Ins.GetCOpenActiveData(actId)) return 0;
    const packs = [...(this.typeGIdGiftDic.get(actId)?.values() ?? [])];
    return packs.filter(({ config, isSoldOut }) => !config.chargeId && !isSoldOut).length;
  }
}
