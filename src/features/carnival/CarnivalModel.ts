import { CFG, GameEvent, GameModelBase, RedDotEvent, Singleton, TimeUtil } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { other } from "../../net/schema/schema.js";
import { AwardState } from "../../shared/awardState";
import type { SettingKey } from "../../shared/settings";
import type { Rows } from "../../shared/tables";
import { type CarnivalDayRow, CarnivalDays, type CarnivalPointRow } from "../../shared/tables/carnival";
import { TabGroup } from "../../shared/tables/widgets";
import { GetTabList, TabLockType, type UITabCustomData } from "../../ui";
import { CommModel } from "../common/CommModel";
import { MainMenuCountDownMgr, MainMenuOpenMgr } from "../home/MainMenuOpenMgr";
import { RedDotMgr } from "../reddot/RedDotMgr";
import { CarnivalGiftData } from "./CarnivalGiftData";
import { CarnivalTaskData } from "./CarnivalTaskData";
import { Reddot_CarnivalView } from "./Reddot_CarnivalView";

declare module "../../base/EventSystem" {
  interface EventArgs {
    /** Tasks or goods have changed; with a day, from 0, one task of it. */
    Event_JNH_UpdataTask: [day: number | undefined];
  }
}

/** From 0. */
const days = Array.from({ length: CarnivalDays }, (_, day) => day);
export enum CarnivalPage {
  Tasks = 0,
  Gifts = 1,
}
const pages = [CarnivalPage.Tasks, CarnivalPage.Gifts];

/** Colours of the names of the two pages, by gear: while chosen, and with 100 more while not. */
export const CarnivalChildTabTitleColor: Readonly<Record<number, string>> = {
  1: "#fff7b0",
  2: "#fef14e",
  101: "#b39dea",
  102: "#ff9b96",
};

/** Place of a task in its list by its state. */
const ranks: Readonly<Partial<Record<AwardState, number>>> = {
  [AwardState.Claimable]: 0,
  [AwardState.Open]: 1,
  [AwardState.Claimed]: 2,
};

/** Seven days of tasks, points and baskets, for each player from a day of his own. */
export class CarnivalModel extends GameModelBase {
  /** As the server last sent it; nothing before. */
  STaskData: other.SJiaNianHuaInfo | null = null;
  private readonly gifts = new Map<number, CarnivalGiftData>();
  private readonly tasks = new Map<number, CarnivalTaskData>();
  /** Of each day, in the order in which they were shown last. */
  private readonly tasksOf = new Map<number, CarnivalTaskData[]>();

  static get Ins(): CarnivalModel {
    return Singleton(CarnivalModel);
  }

  override OnInit(): void {
    super.OnInit();
    const socket = MainSocket.Ins;
    socket.listen(MsgId.jNHInfo, this.SNHInfo, this);
    socket.listen(MsgId.jNHScore, this.SNHScore, this);
    socket.listen(MsgId.jNHTask, this.SNHTask, this);
    socket.listen(MsgId.jNHScoreAward, this.SNHPointAward, this);
    socket.listen(MsgId.jNHBuy, this.SjNHBuy, this);
    MainMenuCountDownMgr.Register("SevenDayCarnivalTime", () => this.GetRemainTime());
    MainMenuOpenMgr.Register("SevenDayCarnivalOpen", () => this.GetOpen());
  }

  override OnPlayerInit(): void {
    for (const id of Object.keys(CFG.carnivalGoodsConfig).map(Number))
      if (!this.gifts.has(id)) this.gifts.set(id, new CarnivalGiftData(id));
    for (const id of Object.keys(CFG.carnivalTaskConfig).map(Number))
      if (!this.tasks.has(id)) this.tasks.set(id, new CarnivalTaskData(id));
  }

  override Clear(): void {
    super.Clear();
    this.STaskData = null;
    this.gifts.clear();
    this.tasks.clear();
    this.tasksOf.clear();
  }

  // Its tables

  get Gear(): number {
    return this.STaskData?.gear || 1;
  }

  private get rows(): Rows<CarnivalDayRow> {
    return CFG.carnivalConfig[this.Gear] ?? {};
  }

  get CarnivalGearConfig(): CarnivalDayRow | undefined {
    return this.rows[1];
  }

  get points(): Rows<CarnivalPointRow> {
    return CFG.carnivalCodeAwardConfig[this.Gear] ?? {};
  }

  // The server's news

  SNHInfo(info: other.SJiaNianHuaInfo): void {
    this.STaskData = info;
    for (const { id, count } of info.buy) this.setBought(id, count);
    for (const [day, { list }] of info.dayTask.entries())
      for (const [place, { progress, status }] of list.entries())
        this.taskAt(day + 1, place + 1)?.Set(day + 1, place + 1, progress, status);
    this.tasksOf.clear();
    for (const day of days)
      this.tasksOf.set(
        day,
        (this.rows[day + 1]?.task ?? []).flatMap((id) => this.tasks.get(id) ?? []),
      );
    this.DispatchEvent(GameEvent.Event_JNH_UpdataTask);
    this.DispatchEvent(RedDotEvent.Reddot_Carnival_Event);
    this.DispatchEvent(GameEvent.Event_JNH_AllInfo);
  }

  SNHTask({ dayIndex, taskIndex, status, progress }: other.SJNHTaskUpdate): void {
    if (!this.GetOpen() || !this.STaskData?.dayTask[dayIndex - 1]?.list[taskIndex - 1]) return;
    this.taskAt(dayIndex, taskIndex)?.Set(dayIndex, taskIndex, progress, status);
    this.DispatchEvent(GameEvent.Event_JNH_UpdataTask, dayIndex - 1);
    this.DispatchEvent(RedDotEvent.Reddot_Carnival_Event);
  }

  SNHScore({ score }: other.SJiaNianHuaScore): void {
    if (!this.STaskData) return;
    this.STaskData.score = score;
    this.tellPoints();
  }

  SNHPointAward({ index, status }: other.SJNHScoreAward): void {
    if (!this.STaskData) return;
    this.STaskData.scoreStatus[index - 1] = status;
    this.tellPoints();
  }

  SjNHBuy({ id, count }: other.SJiaNianHuaBuy): void {
    this.setBought(id, count);
    this.DispatchEvent(GameEvent.Event_JNH_UpdataTask);
  }

  private setBought(id: number, count: number): void {
    const gift = this.gifts.get(id);
    if (gift) gift.buyTimes = count;
  }

  /** Both from 1. */
  private taskAt(day: number, place: number): CarnivalTaskData | undefined {
    return this.tasks.get(this.rows[day]?.task[place - 1] ?? 0);
  }

  private tellPoints(): void {
    this.DispatchEvent(GameEvent.Event_JNH_UpdataScore);
    this.DispatchEvent(RedDotEvent.Reddot_Carnival_Event);
  }

  // Requests

  CjNHTaskAward(dayIndex: number, taskIndex: number): void {
    MainSocket.Ins.sendOnce(MsgId.jNHTaskAward, { dayIndex, taskIndex });
  }

  CjNHScoreAward(index: number): void {
    MainSocket.Ins.sendOnce(MsgId.jNHScoreAward, { index });
  }

  CJiaNianHuaBuy(id: number): void {
    MainSocket.Ins.sendOnce(MsgId.jNHBuy, { id });
  }

  // Its time

  /** Seconds; below 0 once it is over. */
  GetRemainTime(): number {
    return this.STaskData
      ? this.STaskData.time + CarnivalDays * TimeUtil.DAYTIME - TimeUtil.GetServerTime()
      : 0;
  }

  GetOpen(): boolean {
    return this.STaskData !== null && this.GetRemainTime() > 0;
  }

  get openDays(): number {
    return this.STaskData?.dayTask.length ?? 0;
  }

  // What waits. Days count from 0.

  GetTaskRed(day: number): number {
    if (!this.GetOpen() || day >= this.openDays) return 0;
    return Number(this.GetAllTaskData(day).some(({ taskStatus }) => taskStatus === AwardState.Claimable));
  }

  /** New baskets, until the player has looked at them. */
  GetGiftTabRed(day: number): number {
    return Number(day < this.openDays && !CommModel.Ins.GetSetting(this.giftSetting(day)));
  }

  giftSetting(day: number): SettingKey {
    return `CarnivalGiftTab${day}_${this.Gear}`;
  }

  GetDayTabRed(day: number, page: CarnivalPage): number {
    if (!this.GetOpen()) return 0;
    if (page === CarnivalPage.Tasks) return this.GetTaskRed(day);
    return page === CarnivalPage.Gifts ? this.GetGiftTabRed(day) : 0;
  }

  GetAllTabData(): number[] {
    return days.map((day) => this.GetTaskRed(day));
  }

  /** The gift at that place, from 0, is reached and waits. */
  GetPointRed(index: number): boolean {
    const { score = 0, scoreStatus = [] } = this.STaskData ?? {};
    return scoreStatus[index] === 0 && score >= (this.points[index + 1]?.code ?? Number.POSITIVE_INFINITY);
  }

  GetAllPointRed(): number {
    return Number(this.GetOpen() && this.GetGiftData().some((_, index) => this.GetPointRed(index)));
  }

  GetFirstRedDay(): number {
    const { Ins } = RedDotMgr;
    return days.find((day) => Ins.GetRedDotNum(Reddot_CarnivalView.DayTabRedName(day)) > 0) ?? 0;
  }

  GetFirstRedChildTab(day: number): CarnivalPage | undefined {
    const { Ins } = RedDotMgr;
    return pages.find((page) => Ins.GetRedDotNum(Reddot_CarnivalView.ChildTabName([day, page])) > 0);
  }

  // What the window shows

  GetAllTaskData(day: number): CarnivalTaskData[] {
    return this.tasksOf.get(day) ?? [];
  }

  /** States of the gifts for points. */
  GetGiftData(): readonly number[] {
    return this.STaskData?.scoreStatus ?? [];
  }

  GetStateIndex({ taskStatus }: CarnivalTaskData): number {
    return ranks[taskStatus] ?? 0;
  }

  /** Sorts the list itself: among equals the last order stays. */
  SetSort(tasks: CarnivalTaskData[]): void {
    tasks.sort((a, b) => this.GetStateIndex(a) - this.GetStateIndex(b));
  }

  /** Baskets of a day, from 1, those that are sold out last. */
  SetGiftSort(dayIndex: number): CarnivalGiftData[] {
    const shelf = (this.rows[dayIndex]?.goods ?? []).flatMap((id) => this.gifts.get(id) ?? []);
    return shelf.sort((a, b) => Number(a.GetIsBuyOver) - Number(b.GetIsBuyOver));
  }

  GetTabDataList(day: number): UITabCustomData[] {
    const tabs = GetTabList(TabGroup.Carnival);
    for (const [page, tab] of tabs.entries()) {
      Object.assign(tab, { lockType: TabLockType.tip, isULock: true, isShow: false });
      tab.tab1RedDotName = Reddot_CarnivalView.ChildTabName([day, page]);
      tab.titleBrightColor = CarnivalChildTabTitleColor[this.Gear];
      tab.titleDimtColor = CarnivalChildTabTitleColor[this.Gear + 100];
      tab.BgBrightName = `qtjnh_img_teb_h_0${this.Gear}`;
    }
    return tabs;
  }
}
