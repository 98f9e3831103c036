import { CFG, GameEvent, GameModelBase, ports, RedDotEvent, Singleton, TimeUtil } from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { other } from "../../net/schema/schema.js";
import { IsShieldAd, IsShieldAdAndRecharge } from "../common/unlocks";
import { GetHeroItemData, SetSToCItemDatas } from "../goods/awards";
import type { ItemIconData } from "../goods/ItemIconData";
import { HeroState } from "../hero/HeroData";
import { HeroModel } from "../hero/HeroModel";
import { ChapterModel } from "../home/ChapterModel";
import { QuickGainType } from "../idle/QuickGainType";
import { MinMingPosData } from "./MinMingPosData";

/** A hero who could dig in a pit. */
export interface MingSelectHeroItemData {
  itemIconData: ItemIconData;
  heroId: number;
  /** What the pit's present hero adds, and what this one would. */
  oldWr: number;
  curWr: number;
}

const Hour = 3600;
const none = -1;

/** The mine: heroes in its pits add to the gold that gathers there. Rates are in ten-thousandths. */
export class MiningModel extends GameModelBase {
  /** Server time from which the present gold counts. */
  private time = 0;
  /** Quick gains of today: for ads, and paid ones. */
  adTimes = 0;
  quickTimes = 0;
  /** In the order of their numbers. */
  posDatas: MinMingPosData[] = [];
  /** Seconds that add up at most. */
  maxHangTime = 0;
  private readonly miners = new Set<number>();

  static get Ins(): MiningModel {
    return Singleton(MiningModel);
  }

  override OnInit(): void {
    super.OnInit();
    MainSocket.Ins.listen(MsgId.miningInfo, this.SMiningInfo, this);
    MainSocket.Ins.listen(MsgId.miningQuick, this.SMiningQuick, this);
  }

  override OnPlayerInit(): void {
    this.forget();
    this.posDatas = Object.entries(CFG.miningPitConfig).map(
      ([pos, row]) => new MinMingPosData(Number(pos), row),
    );
    this.maxHangTime = CFG.miningGlobalConfig.maxMiningTime * Hour;
  }

  override Clear(): void {
    super.Clear();
    this.forget();
  }

  private forget(): void {
    this.time = 0;
    this.adTimes = 0;
    this.quickTimes = 0;
    this.posDatas = [];
    this.miners.clear();
  }

  // The server's news

  SMiningInfo({ time, adTimes, quickTimes, pos }: other.SMiningInfo): void {
    Object.assign(this, { time, adTimes, quickTimes });
    this.miners.clear();
    for (const [index, hero] of pos.entries()) {
      const pit = this.posDatas[index];
      if (!pit) break;
      pit.isActive = hero !== 0;
      if (hero !== 0) pit.heroId = hero;
      if (hero > 0) this.miners.add(hero);
    }
    this.DispatchEvent(GameEvent.Event_Mining_UpdatePos);
    this.DispatchEvent(RedDotEvent.Reddot_MiningAD);
  }

  /** What a quick gain brings. */
  SMiningQuick({ list }: other.SMiningQuick): void {
    const awards = SetSToCItemDatas(list);
    if (ports.windows.CheckViewIsOpen("MiningFastGetView"))
      this.DispatchEvent(GameEvent.Event_Mining_UpAwardList, awards);
    else ports.windows.OpenWin("MiningFastGetView", [awards, QuickGainType.Minimg]);
    this.DispatchEvent(RedDotEvent.Reddot_MiningAD);
  }

  // Requests

  CMiningAward(): void {
    MainSocket.Ins.sendOnce(MsgId.miningTimeAward, {});
  }

  CMiningQuickAward(): void {
    MainSocket.Ins.sendOnce(MsgId.miningQuickAward, {});
  }

  CMiningQuick(): void {
    MainSocket.Ins.sendMsg(MsgId.miningQuick);
  }

  CMiningActHero(pos: number): void {
    MainSocket.Ins.sendOnce(MsgId.miningActHero, { pos });
  }

  CMiningHero(pos: number, heroId: number): void {
    MainSocket.Ins.sendMsg(MsgId.miningHero, { pos, id: heroId });
  }

  // Time and rates

  /** Seconds, as far as they count. Below 0 while the server's clock is ahead of ours. */
  GetHangTime(): number {
    return Math.min(TimeUtil.GetServerTime() - this.time, this.maxHangTime);
  }

  GetHeroWr(heroId: number): number {
    const hero = HeroModel.Ins.GetHeroData(heroId);
    return (hero && CFG.heroMiningUpConfig[heroId]?.miningSpeedUp[hero.level - 1]) ?? 0;
  }

  /** The output of all who dig, and of the chapters. */
  GetAllWr(): number {
    const ofChapters = CFG.chaptMiningUpConfig[ChapterModel.Ins.GetCalChapt()]?.goldMiningSpeedUp ?? 0;
    const pits = this.posDatas.filter(({ isActive }) => isActive);
    return pits.reduce((sum, { heroId }) => sum + this.GetHeroWr(heroId), ofChapters);
  }

  private get idleHeroes() {
    const summoned = HeroModel.Ins.allHeroMap.Values().filter(({ state }) => state >= HeroState.Lock_4);
    return summoned.filter(({ heroCon }) => !this.miners.has(heroCon.id));
  }

  GetNoBattleMaxWr(): number {
    return Math.max(0, ...this.idleHeroes.map(({ heroCon }) => this.GetHeroWr(heroCon.id)));
  }

  /** Place of the first pit for which somebody better is free; -1 when there is none, or an empty pit to fill first. */
  GetWrTipPos(): number {
    if (this.posDatas.some(({ isActive, heroId }) => isActive && heroId <= 0)) return none;
    const best = this.GetNoBattleMaxWr();
    return this.posDatas.findIndex(({ heroId }) => heroId > 0 && this.GetHeroWr(heroId) < best);
  }

  /** Somebody is free to dig. */
  CanShowBatttleWin(): boolean {
    return this.idleHeroes.length > 0;
  }

  /** Fills the list anew with who is free, the best first. */
  SetShowHeroListSort(list: MingSelectHeroItemData[], oldHeroId: number): void {
    const oldWr = this.GetHeroWr(oldHeroId);
    const heroes = this.idleHeroes.map(({ heroCon: { id } }) => ({
      itemIconData: GetHeroItemData(id),
      heroId: id,
      oldWr,
      curWr: this.GetHeroWr(id),
    }));
    list.splice(0, list.length, ...heroes.sort((a, b) => b.curWr - a.curWr));
  }

  /** 1 while an ad brings a quick gain. */
  CheckADRed(): number {
    if (IsShieldAdAndRecharge(1) || IsShieldAd()) return 0;
    return Number(CFG.miningGlobalConfig.fastAwardAdBtn.length > this.adTimes);
  }
}
