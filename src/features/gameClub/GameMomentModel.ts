import { CFG, GameEvent, GameModelBase, Singleton } from "../../base";
import { Events, stage } from "../../engine";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { other } from "../../net/schema/schema.js";
import { GameAwardType } from "../../shared/tables/gameClub";
import type { ClientText } from "../../shared/texts";
import { MainMenuOpenMgr } from "../home/MainMenuOpenMgr";
import { IsTestPlatform, Q7Platform } from "../platform/Q7Platform";

declare module "../../base/EventSystem" {
  interface EventArgs {
    GameMomentUpdate: [];
  }
}

/** How far the player is, by mission. */
export const gameAwardTipsTxt: Readonly<Record<number, ClientText>> = {
  [GameAwardType.VisitAward]: "c432",
  [GameAwardType.ZhanAward]: "c433",
};

/** What the host's club knows of the player; the counts are today's. */
export class GameMomentData {
  /** Unix seconds */
  join_time = 0;
  /** 1: muted */
  status = 0;
  like_num = 0;
  comment_num = 0;
  post_num = 0;
  video_num = 0;
  like_official_num = 0;
  comment_official_num = 0;
  topic_post_num = 0;

  Clear(): void {
    Object.assign(this, new GameMomentData());
  }
}

/** The game's club on the page of its host: a small award for a visit, and one for a like. */
export class GameMomentModel extends GameModelBase {
  gameMomentData = new GameMomentData();
  /** Claims of all days: they lead to the chests. */
  awardTimes = 0;
  /** 1: claimed today. */
  visitAward = 0;
  zhanAward = 0;
  visitNum = 0;

  static get Ins(): GameMomentModel {
    return Singleton(GameMomentModel);
  }

  override OnInit(): void {
    MainSocket.Ins.listen(MsgId.commWxClubInfo, this.SWxClubInfo, this);
    MainMenuOpenMgr.Register("GameMomentOpen", () => this.CheckGameMomentOpen());
  }

  override OnPlayerInit(): void {
    this.AddEvent(GameEvent.Event_NewDay, this, this.EventNewDayHandle);
    stage.on(Events.Focus, this, this.GetGameMomentData);
  }

  override Clear(): void {
    super.Clear();
    stage.off(Events.Focus, this);
    this.ClearData();
    this.awardTimes = this.visitAward = this.zhanAward = 0;
  }

  ClearData(): void {
    this.gameMomentData.Clear();
    this.visitNum = 0;
  }

  /** The server's flags of the new day follow. */
  EventNewDayHandle(): void {
    this.ClearData();
    this.DispatchEvent(GameEvent.GameMomentUpdate);
  }

  // The server

  SWxClubInfo({ awardTimes, visitAward, zhanAward, visitTimes }: other.SWxClubInfo): void {
    Object.assign(this, { awardTimes, visitAward, zhanAward, visitNum: visitTimes });
    this.DispatchEvent(GameEvent.GameMomentUpdate);
  }

  commWxClubVisit(): void {
    MainSocket.Ins.sendMsg(MsgId.commWxClubVisit, {});
  }

  CWxClubAward(flag: GameAwardType): void {
    MainSocket.Ins.sendOnce(MsgId.commWxClubAward, { flag }, (reply) => this.SWxClubAward(reply));
  }

  SWxClubAward({ flag }: other.WxClubAward): void {
    if (flag === GameAwardType.VisitAward) this.visitAward = 1;
    else this.zhanAward = 1;
    this.DispatchEvent(GameEvent.GameMomentUpdate);
  }

  // The host

  CheckGameMomentOpen(): boolean {
    return IsTestPlatform() || Q7Platform.IsOpenGameClubData();
  }

  GetGameMomentData(): void {
    Q7Platform.GetGameClubData((record) => this.GetGameHunDataBack(record));
  }

  GetGameHunDataBack(record: Partial<GameMomentData> | null | undefined): void {
    this.gameMomentData = Object.assign(new GameMomentData(), record);
    this.DispatchEvent(GameEvent.GameMomentUpdate);
  }

  // Questions

  /** How often the player has done it today, and how often it takes. */
  GetCount(kind: GameAwardType): [done: number, needed: number] {
    const { firstCount, secondCount } = CFG.gameCircleGlobalConfig;
    return kind === GameAwardType.VisitAward
      ? [this.visitNum, firstCount]
      : [this.gameMomentData.like_num, secondCount];
  }

  CheckMisGetAward(kind: GameAwardType): boolean {
    return (kind === GameAwardType.VisitAward ? this.visitAward : this.zhanAward) >= 1;
  }

  CheckCanGetAward(kind: GameAwardType): boolean {
    const [done, needed] = this.GetCount(kind);
    return !this.CheckMisGetAward(kind) && done >= needed;
  }

  /** For the red dot. */
  IsCanGetAward(): 0 | 1 {
    for (let kind = GameAwardType.VisitAward; kind < GameAwardType.Max; kind++)
      if (this.CheckCanGetAward(kind)) return 1;
    return 0;
  }

  CheckProgressIsGet(index: number): boolean {
    return this.awardTimes >= CFG.gameCircleGlobalConfig.point[index];
  }

  /** Of the way from the chest before; it may lie behind or before the player. */
  GetProgress(index: number): number {
    const { point } = CFG.gameCircleGlobalConfig;
    const start = point[index - 1] ?? 0;
    return (this.awardTimes - start) / (point[index] - start);
  }
}
