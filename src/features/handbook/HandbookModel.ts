/*
 * Keeps one page for each configured hero and one entry for each milestone, and answers what can
 * be registered or claimed. OnPlayerInit builds both maps from the tables; the server's messages
 * only fill in pages that exist, so it has to run before the first of them. The handlers write the
 * new state and then dispatch Event_HandBookRef or Event_HbPointRef, so that listeners find it
 * here. Requests change nothing in the model: stars, points and claims move when the answer
 * arrives.
 */
import { CFG, Dictionary, GameEvent, GameModelBase, glog, Singleton } from "../../base";
import type { UiObject } from "../../engine";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { hero } from "../../net/schema/schema.js";
import { UIMgr } from "../../ui";
import { GetMainMenuIsOpen } from "../common/unlocks";
import { HandbookHeroData } from "./HandbookHeroData";
import type { HandbookMainView } from "./HandbookMainView";
import { HandbookPointData } from "./HandbookPointData";
import type { HbPointAniItem } from "./HbPointAniItem";

const door = "HandbookMainView";
/** Qualities of heroes, in the order of the tabs. */
const tabs = [2, 3, 6];

/** All heroes, and what the player gets for knowing them: points for their stars, awards for their stages. */
export class HandbookModel extends GameModelBase {
  allPoint = 0;
  /** Number of the milestone that was claimed last. */
  awardIdx = 0;
  /** The main window was drawn again by news, not by the player. */
  isServerRef = false;
  /** Points that have flown and wait for the next flight. */
  readonly _itemList: HbPointAniItem[] = [];
  private readonly heroes = new Dictionary<number, HandbookHeroData>();
  private readonly points = new Dictionary<number, HandbookPointData>();

  static get Ins(): HandbookModel {
    return Singleton(HandbookModel);
  }

  override OnInit(): void {
    super.OnInit();
    const socket = MainSocket.Ins;
    socket.listen(MsgId.heroBookInfo, this.S_heroBookInfo, this);
    socket.listen(MsgId.heroBookUpdate, this.S_heroBookUpdate, this);
    socket.listen(MsgId.heroBookPoint, this.S_heroBookPoint, this);
    socket.listen(MsgId.heroBookAward, this.S_heroBookAward, this);
    socket.listen(MsgId.heroBookStageAward, this.S_heroBookStageAward, this);
  }

  override OnPlayerInit(): void {
    super.OnPlayerInit();
    this.heroes.Clear();
    this.points.Clear();
    for (const { id, quality } of Object.values(CFG.heroConfig)) {
      const page = new HandbookHeroData(id);
      // Makes one card for each entry of imgAwards, numbered from 1 like the stages in the
      // server's messages. A quality without a row in dexConfig adds none.
      for (const index of (CFG.dexConfig[quality]?.imgAwards ?? []).keys()) page.SetInfoCard(index + 1);
      this.heroes.Set(id, page);
    }
    // The key is the table's id, the entry's index is id - 1. HandbookPointData reads its row by
    // that index, so the ids have to run 1, 2, 3 ... in the order of the table.
    for (const { id } of CFG.pointsConfig) this.points.Set(id, new HandbookPointData(id - 1));
  }

  override Clear(): void {
    super.Clear();
    this.heroes.Clear();
    this.points.Clear();
  }

  // Questions

  GetHeroMapValue(): HandbookHeroData[] {
    return this.heroes.Values();
  }

  GetHeroMapData(heroId: number): HandbookHeroData | undefined {
    return this.heroes.Get(heroId);
  }

  GetPointMapValue(): HandbookPointData[] {
    return this.points.Values();
  }

  GetPointMap(id: number): HandbookPointData | undefined {
    return this.points.Get(id);
  }

  /**
   * Replaces the contents of the caller's array and returns that same array, so references to it
   * stay valid. What it held before is lost.
   */
  GetHeroMapByQua(quality: number, list: HandbookHeroData[]): HandbookHeroData[] {
    const pages = this.GetHeroMapValue().filter((page) => page.quality === quality);
    list.splice(0, list.length, ...pages);
    return list;
  }

  /** The highest milestone first. */
  SortPointList(list: HandbookPointData[]): HandbookPointData[] {
    // Sorts in place, so the array that was passed in changes its order too.
    return list.sort((a, b) => b.index - a.index);
  }

  GetActiveHeroNum(): number {
    return this.GetHeroMapValue().filter((page) => !page.CheckHeroLock()).length;
  }

  /** Number of the milestone that comes next; of the last one when all are claimed. */
  get nextMilestone(): number {
    // With three milestones, 0 claimed gives 1 and 2 claimed gives 3; 3 claimed would give 4,
    // which the minimum holds at 3.
    return Math.min(this.awardIdx + 1, CFG.pointsConfig.length);
  }

  /**
   * The next number counts from 1, so its row is next - 1, and a missing row counts as out of
   * reach. The test of awardIdx is needed because nextMilestone repeats the last one when all are
   * claimed: with 3 of 3 claimed, 75 points would reach the 60 of the third again.
   */
  CheckCanGetPoint(): number | undefined {
    const next = this.nextMilestone;
    const isReached = (CFG.pointsConfig[next - 1]?.count ?? Number.POSITIVE_INFINITY) <= this.allPoint;
    return this.awardIdx < CFG.pointsConfig.length && isReached ? next : undefined;
  }

  /**
   * Gives 1 if one of the hero's cards can be claimed, else 0, also for an id without a page.
   */
  CheckHeroInfoRed(heroId: number): number {
    return this.GetHeroMapData(heroId)
      ?.GetInfoValue()
      .some((info) => info.GetRed())
      ? 1
      : 0;
  }

  /** A star or a stage of that hero waits for the player. */
  private HasNews(page: HandbookHeroData): boolean {
    return page.CanRegister() || this.CheckHeroInfoRed(page.heroId) > 0;
  }

  CheckQualityRed(quality: number): boolean {
    return this.GetHeroMapValue().some((page) => page.quality === quality && this.HasNews(page));
  }

  CheckAllRed(): number {
    // While the menu does not count as open nothing is marked, whatever waits inside.
    if (!GetMainMenuIsOpen(door)) return 0;
    const hasNews = this.GetHeroMapValue().some((page) => this.HasNews(page));
    return hasNews || this.CheckCanGetPoint() !== undefined ? 1 : 0;
  }

  /** Direction 1: the tab of a quality; 2: the quality of a tab. */
  ChangeTo012(value: number | undefined, direction: 1 | 2): number | undefined {
    // A missing value becomes -1, which is neither a place in the tabs nor a quality, and so gives
    // undefined. Quality 6 is tab 2 and back. Tab 0 is a real answer, so callers have to compare
    // with undefined.
    if (direction === 2) return tabs[value ?? -1];
    const tab = tabs.indexOf(value ?? -1);
    return tab < 0 ? undefined : tab;
  }

  // The server's news

  S_heroBookInfo({ point, awardIdx, list }: hero.BookInfo): void {
    glog.Log("图鉴信息", list);
    // Heroes that the list leaves out keep what their pages held.
    for (const entry of list) this.ReadHero(entry);
    this.allPoint = point;
    this.awardIdx = awardIdx;
    this.DispatchEvent(GameEvent.Event_HbPointRef);
    // Sent without a quality, unlike in Changed, because this news may touch several tabs.
    this.DispatchEvent(GameEvent.Event_HandBookRef);
  }

  private ReadHero({ id, level, stage, stageAward }: hero.BookHero): HandbookHeroData | undefined {
    const page = this.GetHeroMapData(id);
    if (!page) {
      glog.Error("不存在英雄Id", id);
      return undefined;
    }
    page.progress = level;
    page.mixStage = stage;
    // The first state belongs to card 1. A short list leaves the later cards as they are.
    for (const [index, state] of stageAward.entries()) page.SetInfoCard(index + 1, state);
    return page;
  }

  S_heroBookUpdate(entry: hero.BookHero): void {
    glog.Log("图鉴更新", entry);
    this.Changed(this.ReadHero(entry));
  }

  S_heroBookPoint({ hero, point }: hero.SBookPoint): void {
    glog.Log("图鉴积分", hero, point);
    const page = this.GetHeroMapData(hero?.id ?? 0);
    if (page) page.progress = hero!.level;
    // The message carries the total, not a gain, so it replaces the old one, even when no page was
    // found.
    this.allPoint = point;
    this.Changed(page);
  }

  S_heroBookAward({ index }: hero.BookAward): void {
    glog.Log("图鉴积分奖励", index);
    this.awardIdx = index;
    this.DispatchEvent(GameEvent.Event_HbPointRef);
  }

  S_heroBookStageAward({ id, stage }: hero.BookStageAward): void {
    glog.Log("图鉴阶段奖励", id, stage);
    const page = this.GetHeroMapData(id);
    // State 1 marks the award as taken, after which the card no longer counts as open.
    page?.SetInfoCard(stage, 1);
    this.Changed(page);
  }

  /**
   * An unknown hero sends no event. For a known one the quality goes along, so a listener can tell
   * which tab is meant.
   */
  private Changed(page: HandbookHeroData | undefined): void {
    if (page) this.DispatchEvent(GameEvent.Event_HandBookRef, page.quality);
  }

  // Requests

  C_heroBookPoint(id: number): void {
    glog.Log("登记图鉴星级", id);
    MainSocket.Ins.sendOnce(MsgId.heroBookPoint, { id });
  }

  C_heroBookAward(index: number): void {
    glog.Log("领取图鉴积分奖励", index);
    MainSocket.Ins.sendOnce(MsgId.heroBookAward, { index });
  }

  C_heroBookStageAward(id: number, stage: number): void {
    glog.Log("领取图鉴阶段奖励", id, stage);
    MainSocket.Ins.sendOnce(MsgId.heroBookStageAward, { id, stage });
  }

  /** Points fly from a card, if the handbook is still open. */
  SetAniFunc(start: UiObject, isFirst: boolean): void {
    const window = UIMgr.Instance.GetWin("HandbookMainView") as HandbookMainView | undefined;
    window?.SetAnimeData(start, isFirst);
  }
}
