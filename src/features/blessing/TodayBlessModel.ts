import { AttrModelBase, GameEvent, LocalCache, Singleton, TimeUtil } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { other } from "../../net/schema/schema.js";
import { SystemAttrType } from "../../shared/attributes";
import { System } from "../../shared/systems";
import { GetHeroItemData } from "../goods/awards";
import type { ItemIconData } from "../goods/ItemIconData";
import { AttrModel } from "../hero/AttrModel";
import { HeroState } from "../hero/HeroData";
import { HeroModel } from "../hero/HeroModel";
import { HomeNews, News } from "../home/HomeNews";
import { SystemOpenModel } from "../home/SystemOpenModel";

/** A hero of the blessed job. */
export interface TodayHeroData {
  heroId: number;
  itemIconData: ItemIconData;
}

/** Of the device: server time until which the player has seen it. */
const seenKey = "TodayBless";
/** Seconds before the day's end. */
const early = 5;
const none = -1;

/** Each day the heroes of one job fight better. */
export class TodayBlessModel extends AttrModelBase {
  serverData: other.SDailyBlessInfo | null = null;
  job: number | null = null;
  protected override _systemAttrType = SystemAttrType.TodayBless;

  static get Ins(): TodayBlessModel {
    return Singleton(TodayBlessModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.dailyBlessInfo, this.SDailyBlessInfo, this);
    this.AddEvent(GameEvent.Event_System_NewOpen, this, this.ShowWin);
  }

  /** Does not call the base, which would drop the listeners of `OnInit`. */
  override Clear(): void {
    this.serverData = null;
    this.job = null;
    this.ClearAttr();
  }

  SDailyBlessInfo(blessing: other.SDailyBlessInfo): void {
    this.job = AttrModel.Ins.GetJob(blessing.attrType);
    this.serverData = blessing;
    HomeNews.Speak(this, News.Blessing, this.ShowOnceADay);
    this.tell();
  }

  /** The blessing counts from the moment at which its system opens: the next battle has it. */
  ShowWin(systemId: number): void {
    if (systemId !== System.Blessing) return;
    HomeNews.Speak(this, News.Blessing, this.ShowOnceADay);
    this.tell();
  }

  private tell(): void {
    this.DispatchEvent(GameEvent.Event_UpdateAttr);
    this.DispatchEvent(GameEvent.Event_TodayBless);
  }

  private ShowOnceADay(): void {
    const time = TimeUtil.GetServerTime();
    const seen = Number(LocalCache.GetCache(seenKey) ?? 0);
    if (!this.CheckTodayBlessOpen() || time <= seen) return;
    const left = TimeUtil.GetNextDayRemTime();
    // Just after midnight the clock still counts to the one that has passed.
    LocalCache.SetCache(seenKey, time + (left > 0 ? left : left + TimeUtil.DAYTIME) - early);
    HomeNews.Open("TodayBlessView");
  }

  // Questions

  CheckTodayBlessOpen(): boolean {
    return this.serverData !== null && SystemOpenModel.Ins.GetSystemOpenState(System.Blessing);
  }

  protected override CalAttr(): void {
    if (this.serverData && this.CheckTodayBlessOpen())
      this._attrDic.Set(this.serverData.attrType, this.serverData.attrValue);
  }

  GetAttrType(): number {
    return this.whileOpen(this.serverData?.attrType);
  }

  GetAttrValue(): number {
    return this.whileOpen(this.serverData?.attrValue);
  }

  GetJobType(): number {
    return this.whileOpen(this.job);
  }

  private whileOpen(value: number | null = null): number {
    return this.CheckTodayBlessOpen() ? (value ?? none) : none;
  }

  /** Fills the list anew with the player's heroes of the blessed job. */
  SetShowList(list: TodayHeroData[]): void {
    const heroes = HeroModel.Ins.allHeroMap.Values();
    const blessed = heroes.filter(
      ({ state, heroCon }) => state === HeroState.Lock_4 && heroCon.job === this.job,
    );
    list.splice(
      0,
      list.length,
      ...blessed.map(({ heroCon: { id } }) => ({ heroId: id, itemIconData: GetHeroItemData(id) })),
    );
  }
}
