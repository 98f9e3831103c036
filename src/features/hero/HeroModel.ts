import {
  CFG,
  CfgHelp,
  CLanguage,
  Dictionary,
  GameEvent,
  GameModelBase,
  glog,
  ports,
  Singleton,
} from "../../base";
import { MainSocket } from "../../net/MainSocket";
import { MsgId } from "../../net/schema/ProtoDict";
import type { hero } from "../../net/schema/schema.js";
import { AttrID } from "../../shared/attributes";
import { sumAwards } from "../../shared/award";
import { levelSkills, starSkills } from "../../shared/heroPower";
import { MoneyType } from "../../shared/money";
import { soundNumbers } from "../../shared/soundNumbers";
import type { AwardRecord } from "../../shared/tables";
import {
  type HeroLevelRow,
  HeroQuality,
  type HeroStarRow,
  HeroStatus,
  ResolvedQuality,
} from "../../shared/tables/heroes";
import { AddNotify_C, SoundMgr } from "../../ui";
import { HeroHallModel } from "../heroHall/HeroHallModel";
import { HeroData, HeroState } from "./HeroData";
import { HeroInfoModel, HeroShow } from "./HeroInfoModel";

declare module "../../base/EventSystem" {
  interface EventArgs {
    /** Heroes of that quality have changed; without one all may have. */
    Event_HandBookRef: [quality: number | undefined];
  }
}

const upgradeSound = soundNumbers.heroChanged;

/** The player's heroes, and the four who go into battle. */
export class HeroModel extends GameModelBase {
  /** By hero id, in rising order. */
  readonly allHeroMap = new Dictionary<number, HeroData>();
  /** Found ones that are not in the line-up. */
  readonly unLockHero: HeroData[] = [];
  readonly noUnLockHero: HeroData[] = [];
  /** The line-up by slot; 0 = empty. */
  heroBattles: number[] = [0, 0, 0, 0];
  /** Of today. */
  rebornTimes = 0;
  /** The hero that waits to take the place of another; -1 = none. */
  selectHero = -1;
  selectState = false;
  /** Price of a step down by quality, then star. */
  readonly demotionDic = new Map<number, Map<number, AwardRecord | undefined>>();
  /** By hero: levels asked for that the server has yet to deal with. */
  private readonly rising = new Map<number, number>();
  private readonly fragments = new Map<number, number>();
  private readonly maxStars = new Map<number, number>();
  private readonly maxLevels = new Map<number, number>();

  static get Ins(): HeroModel {
    return Singleton(HeroModel);
  }

  override OnInitCache(): void {
    for (const [quality, rows] of Object.entries(CFG.heroDemoteConfig ?? {})) {
      const prices = Object.entries(rows).map(([star, { consume }]) => [Number(star), consume] as const);
      this.demotionDic.set(Number(quality), new Map(prices));
    }
  }

  override OnInit(): void {
    super.OnInit();
    const socket = MainSocket.Ins;
    socket.listen(MsgId.heroList, this.SHeroListSort, this);
    socket.listen(MsgId.heroHeroUpdate, this.HeroUpdate, this);
    socket.listen(MsgId.heroFragList, this.SFragList, this);
    socket.listen(MsgId.heroFragUpdate, this.HeroFragUpdate, this);
    socket.listen(MsgId.heroHeroUnlock, this.HeroUnlock, this);
    socket.listen(MsgId.heroSRebornUpdate, this.SRebornUpdate, this);
    socket.listen(MsgId.heroStarUp, this.SStarUp, this);
  }

  override OnPlayerInit(): void {
    this.InitData();
  }

  InitData(): void {
    for (const row of Object.values(CfgHelp.GetHeroConfig() ?? {}))
      this.allHeroMap.Set(row.id, new HeroData(row));
  }

  override Clear(): void {
    super.Clear();
    this.allHeroMap.Clear();
    this.unLockHero.length = 0;
    this.noUnLockHero.length = 0;
    this.fragments.clear();
    this.rising.clear();
    this.maxStars.clear();
    this.SetSelectState(false);
  }

  // Questions

  GetHeroData(heroId: number): HeroData | undefined {
    return this.allHeroMap.Get(heroId);
  }

  GetHeroFragCount(heroId: number): number {
    return this.fragments.get(heroId) ?? 0;
  }

  GetLevelConfig(heroId: number, level: number): HeroLevelRow | undefined {
    return CFG.heroUpConfig[heroId]?.[level];
  }

  GetStarConfig(heroId: number, star: number): HeroStarRow | undefined {
    return CFG.heroStarConfig[heroId]?.[star];
  }

  /** 0 for an empty slot. */
  GetHeroFightPower(heroId: number): number {
    return this.GetHeroData(heroId)?.GetCurFight() ?? 0;
  }

  GetHeroAttrDic(heroId: number): Map<AttrID, number> | undefined {
    return this.GetHeroData(heroId)?.GetHeroAttrDic();
  }

  GetHeroMaxLevel(heroId: number): number {
    return remembered(this.maxLevels, heroId, () => Object.keys(CFG.heroUpConfig[heroId] ?? {}).length);
  }

  GetHeroMaxStar(heroId: number): number {
    const top = () => Math.max(0, ...Object.keys(CFG.heroStarConfig[heroId] ?? {}).map(Number));
    return remembered(this.maxStars, heroId, top);
  }

  /** -1: heroes of that quality cannot go down; nothing: it is free. */
  GetCurDemotionCost(quality: number, star: number): AwardRecord | undefined | -1 {
    const prices = this.demotionDic.get(quality);
    return prices ? prices.get(star) : -1;
  }

  GetS_ClassUnlockedHeros(): HeroData[] {
    return this.allHeroMap
      .Values()
      .filter(({ heroCon, state }) => heroCon.quality >= HeroQuality.Epic && state >= HeroState.Lock_2);
  }

  /** Heroes in the spring stay as they are; the player is told. */
  CanSendMsg(heroId: number): boolean {
    const hero = this.GetHeroData(heroId);
    if (hero?.CheckHasHall) AddNotify_C(CLanguage.GetText("c252"));
    return hero !== undefined && !hero.CheckHasHall;
  }

  // States

  GetHeroUnlockState(heroId: number): HeroState {
    const hero = this.GetHeroData(heroId);
    if (hero?.state !== HeroState.Lock_2) return hero?.state ?? HeroState.Lock_1;
    const needed = hero.heroCon.actConsume?.count ?? Number.POSITIVE_INFINITY;
    return this.GetHeroFragCount(heroId) >= needed ? HeroState.Lock_3 : HeroState.Lock_2;
  }

  SetHeroState(heroId: number, serverStatus: number | undefined): void {
    const hero = this.GetHeroData(heroId);
    if (!hero) return;
    if (serverStatus === HeroStatus.Summoned) hero.state = HeroState.Lock_4;
    if (serverStatus !== HeroStatus.Unlocked) return;
    hero.state = HeroState.Lock_2;
    hero.state = this.GetHeroUnlockState(heroId);
  }

  // Lists

  /** By quality and level, or in the order of the table alone. */
  HeroSort(list: HeroData[], isUnlocked = false): void {
    list.sort(
      (a, b) =>
        (isUnlocked ? b.heroCon.quality - a.heroCon.quality || b.level - a.level : 0) ||
        a.heroCon.sort - b.heroCon.sort,
    );
  }

  UnlockHeroSort(): void {
    this.HeroSort(this.unLockHero, true);
  }

  /** What the roster shows beside the line-up: a hero without a fragment is listed nowhere. */
  SetShowViewHeroDatas(out: HeroData[]): void {
    const isShown = (hero: HeroData) => hero.state !== HeroState.Lock_2 || hero.GetCurFragCout() > 0;
    out.splice(0, out.length, ...this.unLockHero.filter(isShown));
  }

  /** Heroes whose fragments serve for nothing else any more. */
  GetResolveHeroList(): HeroData[] {
    return this.allHeroMap
      .Values()
      .filter(
        (hero) => hero.heroCon.quality === ResolvedQuality && hero.GetCurFragCout() > 0 && hero.IsMaxStar(),
      );
  }

  GetResolveFragList(): AwardRecord[] {
    return this.GetResolveHeroList().map((hero) => ({
      type: MoneyType.AWARD_HERO,
      id: hero.heroCon.id,
      count: hero.GetCurFragCout(),
    }));
  }

  GetResolveAwardList(): AwardRecord[] {
    const goods = this.GetResolveFragList().flatMap(({ id, count }) =>
      (CFG.heroDisassemblyConfig[id]?.count ?? []).map((award) => ({ ...award, count: award.count * count })),
    );
    return sumAwards(goods);
  }

  // What a battle begins with

  GetStarSkill(heroId: number, list: number[] = []): number[] {
    const hero = this.GetHeroData(heroId);
    if (hero?.state === HeroState.Lock_4) list.push(...starSkills(hero.heroCon, hero.star));
    return list;
  }

  /** Enters the skill in force for the first one of each chain. */
  GetCurLvSkill(heroId: number, map: Record<number, number>): void {
    const hero = this.GetHeroData(heroId);
    for (const [base, now] of hero ? levelSkills(hero.heroCon, hero.level) : []) map[base] = now;
  }

  // The server's news

  SHeroListSort({ battle, list, reborn }: hero.SHeroList): void {
    this.heroBattles = [0, 0, 0, 0];
    this.InitBattle(battle);
    for (const entry of list) this.SetActiveHero(entry);
    for (const hero of this.allHeroMap.Values()) {
      if (hero.state === HeroState.Lock_1) this.noUnLockHero.push(hero);
      else if (!hero.isBattle) this.unLockHero.push(hero);
    }
    this.rebornTimes = reborn;
    this.UnlockHeroSort();
    this.HeroSort(this.noUnLockHero);
    HeroHallModel.Ins.UpdateHeroInfo();
    this.DispatchEvent(GameEvent.Event_Hero_AllHeroRef);
    this.DispatchEvent(GameEvent.Event_Hero_Date);
  }

  private SetActiveHero({ id, star, maxStar, level, status, buff }: hero.Hero): void {
    const hero = this.GetHeroData(id);
    if (!hero) return;
    Object.assign(hero, { star, maxStar, level, isBattle: this.GetIsBattle(id), serverState: status });
    this.SetBattleSkills(hero, buff);
    this.SetHeroState(id, status);
  }

  private SetBattleSkills({ battleSkills }: HeroData, buff: readonly number[]): void {
    for (const [slot, skill] of buff.slice(0, battleSkills.length).entries()) battleSkills[slot] = skill;
  }

  HeroUpdate({ id, level, status, buff, star, maxStar }: hero.Hero): void {
    const hero = this.GetHeroData(id);
    if (!hero) return;
    const isNew = status === HeroStatus.Summoned && hero.serverState !== HeroStatus.Summoned;
    // The spring's level is only lent, and a rebirth wins none.
    const hasRisen = level > hero.realLevel;
    hero.serverState = status;
    if (status !== 0 && hero.state === HeroState.Lock_1) {
      remove(this.noUnLockHero, hero);
      this.unLockHero.push(hero);
    }
    this.SetBattleSkills(hero, buff);
    hero.level = level;
    if (star > 0) hero.star = star;
    if (maxStar > 0) hero.maxStar = maxStar;
    this.SetHeroState(id, status);
    if (isNew) {
      this.DispatchEvent(GameEvent.Event_Hero_NewActive);
      ports.windows.OpenWin("HeroSummonView", [hero, HeroShow.Summon]);
    }
    if (hero.state === HeroState.Lock_4 && hasRisen) this.showLevel(hero);
    HeroHallModel.Ins.UpdateHeroInfo();
    SoundMgr.PlaySound(upgradeSound);
    this.changed(hero);
  }

  private showLevel(hero: HeroData): void {
    const opened = HeroInfoModel.Ins.GetCurLevelBuff(hero.level, hero.heroCon.skillId);
    if (opened !== -1 && hero.level !== 1) {
      ports.windows.OpenWin("HeroSummonView", [hero, HeroShow.LevelSkill]);
    } else {
      this.DispatchEvent(GameEvent.Event_Hero_PlayEff);
    }
  }

  private changed(hero: HeroData): void {
    this.DispatchEvent(GameEvent.Event_Hero_Date);
    this.DispatchEvent(GameEvent.Event_Hero_AllHeroRef);
    this.DispatchEvent(GameEvent.Event_HandBookRef, hero.heroCon.quality);
  }

  SStarUp({ id, star, maxStar }: hero.SStarUp): void {
    const hero = this.GetHeroData(id);
    if (!hero) return;
    Object.assign(hero, { star, maxStar });
    ports.windows.OpenWin("HeroSummonView", [hero, HeroShow.Star]);
    this.changed(hero);
  }

  SHeroDemote({ id, star, level }: hero.SStarDown): void {
    const hero = this.GetHeroData(id);
    if (!hero) {
      glog.Log("不存在英雄，id：", id);
      return;
    }
    Object.assign(hero, { star, level });
    this.DispatchEvent(GameEvent.Event_Hero_Date);
    this.DispatchEvent(GameEvent.Event_Hero_AllHeroRef);
  }

  SFragList({ list }: hero.SFragList): void {
    for (const { id, count } of list) {
      this.fragments.set(id, count);
      const hero = this.GetHeroData(id);
      if (hero?.state === HeroState.Lock_2) hero.state = this.GetHeroUnlockState(id);
    }
    this.DispatchEvent(GameEvent.Event_Hero_AllHeroRef);
  }

  HeroFragUpdate({ id, count }: hero.Fragment): void {
    this.fragments.set(id, count);
    this.SetHeroState(id, this.GetHeroData(id)?.serverState);
    this.DispatchEvent(GameEvent.Event_Hero_Money);
    this.DispatchEvent(GameEvent.Event_Hero_AllHeroRef);
  }

  /** Each of them comes with an update of its own. */
  HeroUnlock({ list }: hero.Unlock): void {
    glog.Log("解锁英雄", list);
  }

  SRebornUpdate({ reborn }: hero.SRebornUpdate): void {
    this.rebornTimes = reborn;
  }

  // Requests

  /**
   * With `flag` 1 as many levels as can be paid, up to the next breakthrough. Quick taps on single levels need not wait
   * for the server, but none of them pays a breakthrough that the player has not seen, or a level behind one.
   */
  CLevelUp(id: number, flag = 0): void {
    if (!this.CanSendMsg(id)) return;
    const underWay = this.rising.get(id) ?? 0;
    const step = this.GetLevelConfig(id, this.GetHeroData(id)!.level + underWay);
    if (underWay > 0 && step?.evolution !== 0) return;
    const socket = MainSocket.Ins;
    socket.sendMsg(MsgId.heroLevelUp, { id, flag });
    if (!socket.isConnected) return;
    const levels = flag === 1 || step?.evolution === 1 ? this.GetHeroMaxLevel(id) : 1;
    this.rising.set(id, underWay + levels);
    socket.whenDone(() => this.rising.set(id, Math.max(0, (this.rising.get(id) ?? 0) - levels)));
  }

  CSummon(id: number): void {
    MainSocket.Ins.sendOnce(MsgId.heroSummon, { id });
  }

  CStarUp(id: number): void {
    MainSocket.Ins.sendOnce(MsgId.heroStarUp, { id });
  }

  CHeroDemote(id: number): void {
    MainSocket.Ins.sendOnce(MsgId.heroStarDown, { id }, (reply) => this.SHeroDemote(reply));
  }

  CReBorn(id: number): void {
    if (this.CanSendMsg(id)) MainSocket.Ins.sendOnce(MsgId.heroReborn, { id });
  }

  CResolve(): void {
    MainSocket.Ins.sendOnce(MsgId.heroDisassembly, {});
  }

  CSetBuff(id: number, slotIndex: number, buffId: number): void {
    MainSocket.Ins.sendMsg(MsgId.heroSetBuff, { id, pos: slotIndex + 1, buffId });
  }

  // The line-up

  /**
   * The strongest of those who stay at home, and the weakest fighter, if the change makes the team stronger. While
   * somebody better could still be called, nobody.
   */
  GetBetterTeam(): readonly HeroData[] {
    const pace = (hero: HeroData) => hero.GetHeroAttrDic().get(AttrID.HeroAtkSpeed) ?? 0;
    const byPower = (heroes: HeroData[]) =>
      heroes.sort((a, b) => b.GetCurFight() - a.GetCurFight() || b.state - a.state || pace(b) - pace(a));
    const isHere = ({ state }: HeroData) => state === HeroState.Lock_4 || state === HeroState.Lock_3;
    const [best] = byPower(this.unLockHero.filter(isHere));
    const weakest = byPower(this.heroBattles.flatMap((id) => this.GetHeroData(id) ?? [])).at(-1);
    const isBetter = best && weakest && best.GetCurFight() > weakest.GetCurFight();
    return isBetter && this.BattleIsMax() && best.state === HeroState.Lock_4 ? [best, weakest] : [];
  }

  BattleIsMax(): boolean {
    return !this.heroBattles.includes(0);
  }

  GetIsBattle(heroId: number): boolean {
    return this.heroBattles.includes(heroId);
  }

  /** Positions count from 1. */
  setHeroBattle(position: number, heroId: number): void {
    if (position > this.heroBattles.length) glog.Error("设置上阵失败，越界pos =", position);
    else if (position > 0) this.heroBattles[position - 1] = heroId;
  }

  InitBattle(list: readonly number[]): void {
    for (const [index, heroId] of list.entries()) this.setHeroBattle(index + 1, heroId);
  }

  SetSelectState(on: boolean): void {
    this.selectState = on;
    if (!on) this.selectHero = -1;
  }

  /** Without a slot the first free one serves. When there is none, the player picks who leaves. */
  CBattle(heroId: number, _cardIndex?: number, slot?: number): void {
    const index = slot ?? this.heroBattles.indexOf(0);
    if (index < 0) {
      this.SetSelectState(true);
      this.selectHero = heroId;
      this.DispatchEvent(GameEvent.Event_Hero_SelectHero);
      return;
    }
    const id = this.selectState ? this.selectHero : heroId;
    MainSocket.Ins.sendMsg(MsgId.heroBattle, { pos: index + 1, id }, this.SBattle, this);
  }

  SBattle({ pos, id, offId }: hero.SBattle): void {
    const off = this.GetHeroData(offId);
    if (off) {
      off.isBattle = false;
      this.unLockHero.push(off);
    }
    const on = this.GetHeroData(id);
    if (on) {
      on.isBattle = true;
      remove(this.unLockHero, on);
    }
    this.setHeroBattle(pos, id);
    this.DispatchEvent(GameEvent.Event_Hero_SelectFinsh);
  }
}

function remove(list: HeroData[], hero: HeroData): void {
  const index = list.indexOf(hero);
  if (index >= 0) list.splice(index, 1);
}

function remembered(known: Map<number, number>, heroId: number, count: () => number): number {
  const value = known.get(heroId) ?? count();
  known.set(heroId, value);
  return value;
}
