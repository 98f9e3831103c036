import { CFG, GameEvent, GameModelBase, ports, RedDotEvent, Singleton, TimeMgr, TimeUtil } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { other } from "../../net/schema/schema.js";
import type { IdleRow } from "../../shared/tables/idle";
import { PrivilegeType } from "../../shared/tables/privileges";
import { GetImageUrl } from "../../ui";
import { IsShieldAd, IsShieldAdAndRecharge } from "../common/unlocks";
import { SetSToCItemDatas } from "../goods/awards";
import type { ItemIconData } from "../goods/ItemIconData";
import { ChapterModel } from "../home/ChapterModel";
import { PrivilegeModel } from "../vip/PrivilegeModel";
import { QuickGainType } from "./QuickGainType";

declare module "../../base/EventSystem" {
  interface EventArgs {
    /** What has gathered so far. */
    Event_Hang_CommAwardUpdate: ItemIconData[];
  }
}

const Hour = 3600;
/** Seconds after which the server's clock has surely reached the cap too. */
const CapPause = 3;

/** A line of what idle time yields. */
export interface HangWrItemData {
  value: number;
  iconUrl: string;
}

/** Experience and gold that gather while the player does other things. The server counts, and gives them. */
export class HangModel extends GameModelBase {
  /** Server time from which the present yield counts. */
  private time = 0;
  /** Quick claims of today: for ads, and paid ones. */
  adTimes = 0;
  quickTimes = 0;
  private baseTime = 0;

  static get Ins(): HangModel {
    return Singleton(HangModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.hangupInfo, this.SHangupInfo, this);
    MainSocket.Ins.listen(MsgId.hangupTimeAwardInfo, this.SHangupAwardInfo, this);
    MainSocket.Ins.listen(MsgId.hangupQuickAwardInfo, this.SQuickHangupAwardInfo, this);
    // Privileges move the cap.
    this.AddEvent(GameEvent.Event_Vip_UpdateView, this, this.SetRedTime);
    this.AddEvent(RedDotEvent.Reddot_HeroUpCard_Event, this, this.SetRedTime);
  }

  override OnPlayerInit(): void {
    this.time = 0;
    this.adTimes = 0;
    this.quickTimes = 0;
    this.baseTime = CFG.hookGlobalConfig.maxTime * Hour;
  }

  /** Does not call the base, which would drop the listeners of `OnInit`. */
  override Clear(): void {}

  // The server's news

  SHangupInfo({ time, adTimes, quickTimes }: other.SHangupInfo): void {
    Object.assign(this, { time, adTimes, quickTimes });
    this.DispatchEvent(GameEvent.Event_Hang_BaseInfoUpdate);
    this.DispatchEvent(RedDotEvent.Reddot_Hang_QuickBtn);
    this.DispatchEvent(RedDotEvent.Reddot_Hang_Event);
    this.SetRedTime();
  }

  SHangupAwardInfo({ list }: other.SHangupAwardInfo): void {
    this.DispatchEvent(GameEvent.Event_Hang_CommAwardUpdate, SetSToCItemDatas(list));
  }

  /** What a quick claim brings; the player comes back here from its window. */
  SQuickHangupAwardInfo({ list }: other.SHangupAwardInfo): void {
    const awards = SetSToCItemDatas(list);
    if (ports.windows.CheckViewIsOpen("MiningFastGetView")) {
      this.DispatchEvent(GameEvent.Event_Mining_UpAwardList, awards);
      return;
    }
    const back = () => ports.windows.OpenWin("HangView");
    ports.windows.OpenWin("MiningFastGetView", [awards, QuickGainType.Hang], null, back);
  }

  // Requests

  CHangupAwardInfo(): void {
    MainSocket.Ins.sendMsg(MsgId.hangupTimeAwardInfo);
  }

  CQuickHangupAwardInfo(): void {
    MainSocket.Ins.sendMsg(MsgId.hangupQuickAwardInfo);
  }

  GetCommAward(): void {
    MainSocket.Ins.sendOnce(MsgId.hangupTimeAward, {});
  }

  GetQuickAward(): void {
    MainSocket.Ins.sendOnce(MsgId.hangupQuickAward, {});
  }

  // Its time

  private get moreHours(): number {
    return PrivilegeModel.Ins.GetActivatedPgWithType(PrivilegeType.HangMaxTime);
  }

  /** Seconds that add up at most. */
  get maxHangTime(): number {
    return this.baseTime + this.moreHours * Hour;
  }

  get maxHours(): number {
    return CFG.hookGlobalConfig.maxTime + this.moreHours;
  }

  /** Seconds, as far as they count. Below 0 while the server's clock is ahead of ours. */
  GetHangTime(): number {
    return Math.min(TimeUtil.GetServerTime() - this.time, this.maxHangTime);
  }

  /** Has the red dot looked at again once no more adds up. */
  SetRedTime(): void {
    const left = this.maxHangTime - (TimeUtil.GetServerTime() - this.time) + CapPause;
    TimeMgr.clearAll(this);
    TimeMgr.onceSec(Math.max(0, left), this, this.WaitUpdateRed);
  }

  WaitUpdateRed(): void {
    this.DispatchEvent(RedDotEvent.Reddot_Hang_Event);
  }

  // What it yields

  GetCurChapterWrCon(): IdleRow | undefined {
    return CFG.hookChaptUpConfig[ChapterModel.Ins.GetCalChapt()];
  }

  GetExpWrValue(): number {
    return this.rate(0, [PrivilegeType.Hang]);
  }

  GetGoldWrValue(): number {
    return this.rate(1, [PrivilegeType.Hang, PrivilegeType.HangGold]);
  }

  private rate(entry: 0 | 1, privileges: PrivilegeType[]): number {
    const { count = 0 } = this.GetCurChapterWrCon()?.defaultItem[entry] ?? {};
    const more = privileges.reduce((sum, type) => sum + PrivilegeModel.Ins.GetActivatedPgWithType(type), 0);
    // Shares such as 0.1 + 0.05 are a little off, and a half has to round up.
    return Math.round(Number((count * (1 + more)).toFixed(6)));
  }

  GetHangWrItemDatas(): HangWrItemData[] {
    const icon = (name: string) => GetImageUrl(name) ?? "";
    return [
      { value: this.GetExpWrValue(), iconUrl: icon("common_icon_level") },
      { value: this.GetGoldWrValue(), iconUrl: icon("common_daoju_jinbi") },
    ];
  }

  /** Quick claims that are left for ads. */
  CheckRed(): number {
    return IsShieldAdAndRecharge(1) || IsShieldAd() ? 0 : CFG.hookGlobalConfig.adBtn.length - this.adTimes;
  }
}
