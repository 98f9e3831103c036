import { GameEvent, GameModelBase, ports, RedDotEvent, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { other } from "../../net/schema/schema.js";
import type { AwardShow } from "../common/AwardsModel";
import { SetSToCItemDatas } from "../goods/awards";
import { MoneyDrawingData } from "./MoneyDrawingData";

const kinds = [1, 2];
const plainWay = 1;

/** Fortune and alchemy: a few draws a day whose award may come several times over. */
export class MoneyDrawingModel extends GameModelBase {
  private readonly records = new Map<number, MoneyDrawingData>();

  static get Ins(): MoneyDrawingModel {
    return Singleton(MoneyDrawingModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.alchemyInfo, this.SAlchemyInfo, this);
    MainSocket.Ins.listen(MsgId.alchemyAlchemy, this.S_CAlchemy, this);
  }

  override Clear(): void {
    super.Clear();
    this.records.clear();
  }

  SAlchemyInfo({ times, adTimes }: other.SAlchemyInfo): void {
    for (const kind of kinds) {
      const record = this.recordOf(kind);
      record.getTimes = times[kind - 1] ?? 0;
      record.adTimes = adTimes[kind - 1] ?? 0;
      record.SetCons();
    }
    this.tell();
  }

  /** The awards are the player's already. */
  S_CAlchemy({ id, times, list, isAd }: other.SAlchemy): void {
    const record = this.recordOf(id);
    if (isAd === 1) record.adTimes = times;
    else record.getTimes = times;
    record.SetCons();
    const drawn = list.flatMap(({ award, critical }) => (award ? [{ award, critical }] : []));
    const awards = SetSToCItemDatas(drawn.map(({ award }) => award));
    for (const [index, { critical }] of drawn.entries()) awards[index].critical = critical || undefined;
    const show: AwardShow = [awards, plainWay];
    if (ports.windows.CheckViewIsOpen("CommGetAwardsView"))
      this.DispatchEvent(GameEvent.Event_AwardsUpdate, show);
    else ports.windows.OpenWin("CommGetAwardsView", show);
    this.tell();
  }

  private recordOf(kind: number): MoneyDrawingData {
    const known = this.records.get(kind) ?? new MoneyDrawingData(kind);
    this.records.set(kind, known);
    return known;
  }

  private tell(): void {
    this.DispatchEvent(GameEvent.Event_MoneyDrawing_Ref);
    this.DispatchEvent(RedDotEvent.Reddot_MoneyDrawing);
  }

  /** The server takes what the draws cost. */
  C_CAlchemy(kind: number, count: number): void {
    MainSocket.Ins.sendOnce(MsgId.alchemyAlchemy, { id: kind, ts: count });
  }

  GetCurData(kind: number): MoneyDrawingData | undefined {
    return this.records.get(kind);
  }

  private get firstFree(): number {
    return [...this.records.values()].findIndex((record) => record.HadFreeTimes() || record.HadADTimes());
  }

  GetRedNum(): number {
    return this.firstFree < 0 ? 0 : 1;
  }

  /** The kind with something for nothing, else the first. */
  GetFirstRed(): number {
    return Math.max(0, this.firstFree) + 1;
  }
}
