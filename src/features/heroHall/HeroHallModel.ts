/*
 * Keeps the client's picture of the spring: its places, its level, who stands in it and who may
 * step in. Server messages reach the handlers, which write the raw values, let each place work out
 * its state, then renew the candidates and red marks and dispatch events for the views. Requests
 * only send; the data changes when the answer arrives. InitData has to create the places before
 * the first message, since handlers pass over places that do not exist.
 */
import { CFG, Dictionary, GameEvent, GameModelBase, Singleton } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { hero } from "../../net/schema/schema.js";
import { soundNumbers } from "../../shared/soundNumbers";
import { HallClear } from "../../shared/tables/spring";
import { SoundMgr } from "../../ui";
import { type HeroData, HeroState } from "../hero/HeroData";
import { HeroModel } from "../hero/HeroModel";
import { GSdk } from "../platform/GSdk";
import { HallState, HeroHallGridData } from "./HeroHallGridData";

/** The resonance spring: who stands in it fights with its level. The server works out all that counts. */
export class HeroHallModel extends GameModelBase {
  /** The strongest, whom its screen shows. */
  readonly maxCount = 4;
  /** The places. */
  readonly hallHeroGridDatas: HeroHallGridData[] = [];
  /** The strongest, the best first: the spring is as high as the lowest of them. */
  readonly maxLevelHeros: HeroData[] = [];
  /**
   * Number of open places, counted from the first: at 2, places 1 and 2 are open and place 3 is
   * locked.
   */
  unLockIndex = 0;
  /** The spring's level; 0 before the server has told it. */
  minLevel = 0;
  /** Who stands in the spring, with the number of the place. */
  private readonly _heroToGridIndexDic = new Dictionary<number, number>();
  /** Who may step in. */
  private readonly _selHeroList: HeroHallGridData[] = [];
  /**
   * Ads already used, as the server last told.
   */
  private _adTimes = 0;

  static get Ins(): HeroHallModel {
    return Singleton(HeroHallModel);
  }

  override OnInit(): void {
    super.OnInit();
    const socket = MainSocket.Ins;
    socket.listen(MsgId.heroHallInfo, this.SHallInfo, this);
    socket.listen(MsgId.heroHallUpdate, this.heroHallUpdate, this);
    socket.listen(MsgId.heroHallUnlock, this.SHallUnlock, this);
    socket.listen(MsgId.heroHallHero, this.SHallHero, this);
    socket.listen(MsgId.heroHallCd, this.SheroHallCd, this);
    socket.listen(MsgId.heroHallAdUpdate, this.SHallAdUpdate, this);
  }

  override OnPlayerInit(): void {
    super.OnPlayerInit();
    this.InitData();
  }

  InitData(): void {
    // The length of the table decides how many places there are. Their numbers start at 1, so
    // lookups in the array use index - 1.
    const places = CFG.heroTrainingGlobalConfig.secondComsume.map((_, index) =>
      Object.assign(new HeroHallGridData(), { index: index + 1 }),
    );
    // The array is refilled and not replaced, so whoever holds it sees the new places.
    this.hallHeroGridDatas.splice(0, this.hallHeroGridDatas.length, ...places);
  }

  override Clear(): void {
    super.Clear();
    this.maxLevelHeros.length = 0;
    // Timers stop while the places can still be reached; one left running would dispatch an update
    // for a discarded place.
    for (const place of this.hallHeroGridDatas) place.StopTimers();
    this.hallHeroGridDatas.length = 0;
    this.minLevel = 0;
    this._heroToGridIndexDic.Clear();
    this.unLockIndex = 0;
  }

  // Questions

  CheckHeroBattleHall(heroId: number): boolean {
    return this._heroToGridIndexDic.ContainsKey(heroId);
  }

  /** Heroes in the spring. */
  GetCurNum(): number {
    return this._heroToGridIndexDic.Count();
  }

  get adTime(): number {
    return this._adTimes;
  }

  /** Rests that an ad can still shorten today. */
  GetAdTimes(): number {
    return CFG.heroTrainingGlobalConfig.adCount - this._adTimes;
  }

  /**
   * Hands out the model's own sorted array, which later updates refill, so callers must not alter
   * it.
   */
  GetSelHeroListSort(): HeroHallGridData[] {
    return this._selHeroList;
  }

  /** 1 while a hero could step into it. */
  CheckRed(): number {
    // Level 0 or 1 gives no dot, and neither does a spring that nobody can enter.
    if (this.minLevel <= 1 || this._selHeroList.length === 0) return 0;
    return this.hallHeroGridDatas.some(({ state }) => state === HallState.State_No) ? 1 : 0;
  }

  CanSel(heroId: number): boolean {
    // The strongest are left out, so maxLevelHeros has to be current before candidates are
    // filtered.
    return (
      HeroModel.Ins.GetHeroData(heroId)?.state === HeroState.Lock_4 &&
      !this.CheckHeroBattleHall(heroId) &&
      !this.maxLevelHeros.some(({ heroCon }) => heroCon.id === heroId)
    );
  }

  /**
   * Quality, stars and level count downwards, then the id upwards; a difference of 0 passes on to
   * the next. With equal quality and stars 6 and 5, the result is 5 - 6 = -1 and the six-star hero
   * comes first. A missing hero counts as equal.
   */
  readonly HeroSelComp = (a: HeroHallGridData, b: HeroHallGridData): number => {
    const [first, second] = [a.GetHeroData(), b.GetHeroData()];
    if (!first || !second) return 0;
    return (
      second.heroCon.quality - first.heroCon.quality ||
      second.star - first.star ||
      second.level - first.level ||
      first.heroCon.id - second.heroCon.id
    );
  };

  // Upkeep

  /** The heroes have changed. */
  UpdateHeroInfo(): void {
    // The list comes first, as the red marks depend on whether it is empty.
    this.SetSelHeroListSort();
    this.SetAllGridRed();
  }

  private SetSelHeroListSort(): HeroHallGridData[] {
    const { unLockHero, heroBattles } = HeroModel.Ins;
    const heroes = [...unLockHero.map(({ heroCon }) => heroCon.id), ...heroBattles];
    const entries = heroes.filter((id) => this.CanSel(id)).map(toChoose);
    this._selHeroList.splice(0, this._selHeroList.length, ...entries);
    return this._selHeroList.sort(this.HeroSelComp);
  }

  private SetAllGridRed(): void {
    for (const place of this.hallHeroGridDatas) this.SetHeroHallGridRed(place);
  }

  SetHeroHallGridRed(place: HeroHallGridData): void {
    place.bShowRed = this.minLevel > 1 && place.state === HallState.State_No && this._selHeroList.length > 0;
  }

  SetMaxHeroList(ids: readonly number[]): void {
    // An id without hero data is dropped, so the list can be shorter than what the server sent.
    const heroes = ids.flatMap((id) => HeroModel.Ins.GetHeroData(id) ?? []);
    this.maxLevelHeros.splice(0, this.maxLevelHeros.length, ...heroes);
  }

  private Renew(place: HeroHallGridData): void {
    // The state comes first, because the red mark is read from it.
    place.SetState(this.unLockIndex);
    this.SetHeroHallGridRed(place);
  }

  private Register({ state, battleHero, index }: HeroHallGridData): void {
    // A hero counts as standing only in State_Yes, so SetState must have run before.
    if (state === HallState.State_Yes) this._heroToGridIndexDic.Set(battleHero, index);
  }

  // The server's news

  SHallInfo({ index, level, list, heros, adTimes }: hero.SHallInfo): void {
    this.minLevel = level;
    this.unLockIndex = index;
    this._heroToGridIndexDic.Clear();
    // Level and count are set by now, since Renew reads both. Places beyond the count are not
    // touched.
    for (const place of this.hallHeroGridDatas.slice(0, index)) {
      // Entries match places by position: the first belongs to place 1. Without an entry the place
      // keeps its hero and end time.
      const entry = list[place.index - 1];
      if (entry) Object.assign(place, { battleHero: entry.id, cdEndTime: entry.tm });
      this.Renew(place);
      if (entry) this.Register(place);
    }
    this._adTimes = adTimes;
    // Has to precede HeroesChanged, whose filter leaves these heroes out.
    this.SetMaxHeroList(heros);
    this.HeroesChanged();
  }

  /** Who stands in the spring has another level now. */
  private HeroesChanged(): void {
    // Lists and marks are renewed before the events, so listeners read finished data.
    this.UpdateHeroInfo();
    this.DispatchEvent(GameEvent.Event_HeroHall_UpdateView);
    this.DispatchEvent(GameEvent.Event_Hero_AllHeroRef);
  }

  heroHallUpdate({ level, heros }: hero.SHallUpdate): void {
    this.minLevel = level;
    this.SetMaxHeroList(heros);
    this.DispatchEvent(GameEvent.Event_HeroHall_UpdateView);
  }

  SHallUnlock({ index }: hero.HallUnlock): void {
    // Raised before Renew: with the count still at 2, place 3 would come out locked again.
    this.unLockIndex = index;
    const place = this.hallHeroGridDatas[index - 1];
    if (place) this.Renew(place);
    this.DispatchEvent(GameEvent.Event_HeroHall_UpdateView);
  }

  SHallHero({ index, id, tm }: hero.SHallHero): void {
    const place = this.hallHeroGridDatas[index - 1];
    if (!place) return;
    // Kept before the next line overwrites it, as the dictionary is keyed by hero.
    const before = place.battleHero;
    Object.assign(place, { battleHero: id, cdEndTime: tm });
    // The red mark can wait: HeroesChanged sets it for all places once the candidates are new.
    place.SetState(this.unLockIndex);
    // Removing comes before registering, or a hero put back into the same place would lose the new
    // entry.
    if (before > 0) this._heroToGridIndexDic.Remove(before);
    this.Register(place);
    if (id > 0) SoundMgr.PlaySound(soundNumbers.splash);
    this.HeroesChanged();
  }

  SheroHallCd({ index, flag }: hero.HallCd): void {
    const place = this.hallHeroGridDatas[index - 1];
    if (flag !== HallClear.Diamonds) GSdk.GSDKAd(CFG.heroTrainingGlobalConfig.adComsume.id);
    else if (place) {
      // With no end time SetState finds no rest, drops the timer and frees the place.
      place.cdEndTime = 0;
      this.Renew(place);
    }
    this.DispatchEvent(GameEvent.Event_HeroHall_UpdateView);
  }

  SHallAdUpdate({ adTimes }: hero.SHallAdUpdate): void {
    this._adTimes = adTimes;
    this.DispatchEvent(GameEvent.Event_HeroHall_UpdateView);
  }

  // Requests

  CHallUnlock(index: number): void {
    MainSocket.Ins.sendOnce(MsgId.heroHallUnlock, { index });
  }

  /** Hero 0 takes out whoever stands there. */
  CHallHero(index: number, heroId: number): void {
    MainSocket.Ins.sendMsg(MsgId.heroHallHero, { index, id: heroId });
  }

  CheroHallCd(index: number, isAd = HallClear.Diamonds): void {
    MainSocket.Ins.sendOnce(MsgId.heroHallCd, { index, flag: isAd });
  }
}

function toChoose(heroId: number): HeroHallGridData {
  const entry = new HeroHallGridData();
  entry.SetBattleHero(heroId);
  // A given state makes SetState return early, so a candidate never starts a timer.
  entry.SetState(0, HallState.State_Yes);
  return entry;
}
