import { CFG, EventSystem, GameEvent, glog, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { AwardRecord } from "../../shared/tables";
import { BagModel } from "./BagModel";

/** One of the things that a package lets the player choose. */
export interface GiftItemData {
  con: AwardRecord;
  /** Its number in the package, from 1 on. */
  index: number;
  /** The stack of each package that is given for it, the last one at the end. */
  seriess: string[];
}

/** What the player is about to choose from packages of one kind. */
export class GiftSelModel {
  giftSelDatas: GiftItemData[] = [];
  /** Packages that are there. */
  giftSelMax = 0;
  /** Packages of each stack that nothing has been chosen for, in the order of the bag. */
  private readonly _seriesToCount = new Map<string, number>();

  static get Ins(): GiftSelModel {
    return Singleton(GiftSelModel);
  }

  /** Begins anew with the packages that the bag holds now. */
  Start(itemId: number): void {
    this._seriesToCount.clear();
    this.giftSelDatas = [];
    this.giftSelMax = 0;
    const row = CFG.pickawardsConfig[itemId];
    if (!row) {
      glog.Error("未配置礼包IDpickawardsConfig:", itemId);
      return;
    }
    this.giftSelDatas = row.list.map((con, place) => ({ con, index: place + 1, seriess: [] }));
    for (const series of BagModel.Ins.GetItemIdData(itemId) ?? []) {
      this._seriesToCount.set(series, BagModel.Ins.GetItemInfoData(series)?.count ?? 0);
    }
    this.giftSelMax = this.left;
  }

  get left(): number {
    return [...this._seriesToCount.values()].reduce((sum, count) => sum + count, 0);
  }

  /** Gives a package for the option, if there is one left. */
  Add(option: GiftItemData): void {
    for (const [series, count] of this._seriesToCount) {
      if (count === 0) continue;
      this._seriesToCount.set(series, count - 1);
      option.seriess.push(series);
      EventSystem.DispatchEvent(GameEvent.Event_GiftSel_UpdateView);
      return;
    }
  }

  /** Takes the last one back. */
  Sub(option: GiftItemData): void {
    const series = option.seriess.pop();
    if (series === undefined) return;
    this._seriesToCount.set(series, (this._seriesToCount.get(series) ?? 0) + 1);
    EventSystem.DispatchEvent(GameEvent.Event_GiftSel_UpdateView);
  }

  /** One entry for each package. */
  CSelectPackage(): void {
    const list = this.giftSelDatas.flatMap(({ index, seriess }) =>
      seriess.map((series) => ({ series, index })),
    );
    MainSocket.Ins.sendOnce(MsgId.bagSelectPackage, { list });
  }
}
