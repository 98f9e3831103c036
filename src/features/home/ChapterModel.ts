import { CFG, CLanguage, GameEvent, GameModelBase, RedDotEvent, Singleton, TimeMgr } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { fuben } from "../../net/schema/schema.js";
import { soundNumbers } from "../../shared/soundNumbers";
import type { ChapterRow } from "../../shared/tables/chapters";
import { AddNotify_C, SoundMgr } from "../../ui";
import { CheckConsume } from "../common/MoneyHelp";
import { GSdk } from "../platform/GSdk";
import { GuideModel } from "../tutorial/GuideModel";
import { HomeNews } from "./HomeNews";

declare module "../../base/EventSystem" {
  interface EventArgs {
    /** With the chapter that has just opened, if one has. */
    Event_ChapterBoxAward_Update: [newChapter: number | undefined];
    /** The reply that settled a battle. */
    Event_Fuben_Pass: [reply: { win: number }];
  }
}

/** What the chapter panel shows. */
export interface ChapterData {
  chapterId: number;
  config: ChapterRow | undefined;
  /** Days won. */
  maxRecordCount: number;
  /** 0 to 1. */
  chapterExpBar: number;
}

export interface ChapBoxData {
  chapterId: number;
  config: ChapterRow;
}

const winSound = soundNumbers.won;
const loseSound = soundNumbers.lost;
/** Milliseconds after which a battle that has not come may be asked for again. */
const BattleTime = 10_000;

/** How far the player has come on the main line, and which of its chests are claimed. */
export class ChapterModel extends GameModelBase {
  /** As the server told them. */
  serverChapterNum = 1;
  serverLevel = 0;
  /** The chapter to play next; the last one stays when it is cleared. */
  curChapterNum = 1;
  curLevel = 0;
  chapterLength = 0;
  /** The last one that the player has seen as the present one, 0 before any. */
  seenChapter = 0;
  private isLastChapter = false;
  private readonly claimed = new Map<number, number[]>();
  private isAsking = false;

  static get Ins(): ChapterModel {
    return Singleton(ChapterModel);
  }

  override OnInit(): void {
    MainSocket.Ins.listen(MsgId.fubenInfo, this.SFubenInfo, this);
    this.AddEvent(GameEvent.Settle, this, this.SSettlement);
  }

  override OnPlayerInit(): void {
    this.chapterLength = Object.keys(CFG.mainlineconfig).length;
  }

  /** The listener of `Settle` serves the whole run. */
  override Clear(): void {
    this.onSendEnterGame = false;
    this.seenChapter = 0;
    this.claimed.clear();
  }

  /** A battle has been asked for and has not come yet. */
  get onSendEnterGame(): boolean {
    return this.isAsking;
  }

  set onSendEnterGame(isAsking: boolean) {
    this.isAsking = HomeNews.isLeaving = isAsking;
    TimeMgr.clear(this, this.giveUp);
    if (isAsking) TimeMgr.once(BattleTime, this, this.giveUp);
  }

  private giveUp(): void {
    this.onSendEnterGame = false;
  }

  SFubenInfo({ id, lvId, list }: fuben.SFubenInfo): void {
    this.claimed.clear();
    this.serverChapterNum = id;
    this.serverLevel = lvId;
    this.curChapterNum = id || 1;
    this.curLevel = lvId;
    this.isLastChapter = !CFG.mainlineconfig[this.curChapterNum + 1];
    const days = CFG.mainlineconfig[this.curChapterNum]?.chaptMaxNum ?? Number.POSITIVE_INFINITY;
    const hasMoved = !this.isLastChapter && this.curLevel >= days;
    if (hasMoved) {
      this.curChapterNum += 1;
      this.curLevel = 0;
    }
    this.seenChapter ||= this.curChapterNum;
    for (const { id, lvId } of list) this.claimed.set(id, [...lvId]);
    this.DispatchEvent(GameEvent.Event_ChapterBoxAward_Update, hasMoved ? this.curChapterNum : undefined);
    this.DispatchEvent(GameEvent.Event_Fuben_AllInfo);
    this.DispatchEvent(RedDotEvent.Reddot_Chapter_Event);
  }

  /** Asks the server for a battle; tells whether a request went out. */
  CBattle(chapterId: number): boolean {
    if (this.onSendEnterGame) return false;
    const { startConsume, newPlayerGuide } = CFG.mainlineGlobalConfig;
    if (!CheckConsume(startConsume)) {
      AddNotify_C(CLanguage.GetText("c226"));
      return false;
    }
    GSdk.FirstClickStartBtn();
    this.onSendEnterGame = true;
    const isNew = GuideModel.Instance.GetGuideOver(newPlayerGuide) ? 0 : 1;
    MainSocket.Ins.sendOnce(MsgId.fubenBattle, { isNew, id: isNew ? 1 : chapterId });
    // A refused battle brings no message of its own.
    MainSocket.Ins.whenDone(() => {
      this.onSendEnterGame = false;
    });
    return true;
  }

  CSettlement(id: number, lvId: number, win: number): void {
    MainSocket.Ins.sendMsg(MsgId.fubenSettlement, { id, lvId, win }, this.SSettlement, this);
  }

  /** Of any battle. The progress itself comes by message. */
  SSettlement(reply: { win: number }): void {
    SoundMgr.PlaySound(reply.win === 1 ? winSound : loseSound);
    this.DispatchEvent(GameEvent.Event_Fuben_Pass, reply);
    this.DispatchEvent(RedDotEvent.Reddot_Chapter_Event);
  }

  /** The last chapter that is cleared; 0 = none. */
  GetCalChapt(): number {
    const days = CFG.mainlineconfig[this.curChapterNum]?.chaptMaxNum ?? Number.POSITIVE_INFINITY;
    return this.isLastChapter && this.curLevel >= days ? this.curChapterNum : this.curChapterNum - 1;
  }

  // Chests

  /** Claims all that the chapter has reached. */
  LevelAward(chapter: number, _level?: number): void {
    MainSocket.Ins.sendOnce(MsgId.fubenLevelAward, { id: chapter }, (reply) => this.LevelAwardBack(reply));
  }

  LevelAwardBack({ id, lvId }: fuben.LevelAward): void {
    this.claimed.set(id, [...(this.claimed.get(id) ?? []), ...lvId]);
    this.DispatchEvent(GameEvent.Event_ChapterBoxAward_Update);
    this.DispatchEvent(RedDotEvent.Reddot_Chapter_Event);
  }

  IsGetLevelAward(chapter: number, level: number): boolean {
    return this.claimed.get(chapter)?.includes(level) ?? false;
  }

  CanGetLevelAwards(chapter: number, level: number): boolean {
    return chapter < this.curChapterNum || (chapter === this.curChapterNum && this.curLevel >= level);
  }

  /** Reached and not claimed. */
  IsLevelAwardWaiting(chapter: number, level: number): boolean {
    return this.CanGetLevelAwards(chapter, level) && !this.IsGetLevelAward(chapter, level);
  }

  CheckChapterAwardCanGet(chapter: number): 0 | 1 {
    const chests = CFG.mainlineconfig[chapter]?.chaptChestAward ?? [];
    return chests.some(([level]) => this.IsLevelAwardWaiting(chapter, level)) ? 1 : 0;
  }

  IsAllClaimed(chapter: number): boolean {
    const chests = CFG.mainlineconfig[chapter]?.chaptChestAward ?? [];
    return chests.every(([level]) => this.IsGetLevelAward(chapter, level));
  }

  /** The first chapter that still has a chest, else the last one. */
  GetSelChapter(): number {
    for (let chapter = 1; chapter < this.chapterLength; chapter++)
      if (!this.IsAllClaimed(chapter)) return chapter;
    return this.chapterLength;
  }

  // What views show

  SetChapertWinData(record: ChapterData, chapter = 0): void {
    record.chapterId = chapter || this.curChapterNum;
    record.config = CFG.mainlineconfig[record.chapterId];
    const days = record.config?.chaptMaxNum ?? 0;
    const isCleared = record.chapterId < this.curChapterNum;
    const won = record.chapterId === this.curChapterNum ? this.curLevel : 0;
    record.maxRecordCount = isCleared ? days : won;
    record.chapterExpBar = isCleared ? 1 : days && won / days;
  }

  SetChaperBoxData(chapter: number, list: ChapBoxData[]): void {
    const config = CFG.mainlineconfig[chapter];
    const boxes = config?.chaptChestAward.map(() => ({ chapterId: chapter, config })) ?? [];
    list.splice(0, list.length, ...boxes);
  }

  /** A slot for each chapter and one at either end, which stay as they are. */
  SetBoxList(list: number[]): void {
    if (list[0] !== undefined) return;
    for (let index = 0; index <= this.chapterLength + 1; index++) list[index] = index;
  }
}
