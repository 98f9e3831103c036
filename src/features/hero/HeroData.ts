import { CFG, EventSystem, GameEvent, glog, Language } from "../../base";
import { AttrID } from "../../shared/attributes";
import { costsBelow } from "../../shared/award";
import { fightPower, heroAttack } from "../../shared/heroPower";
import type { AwardRecord } from "../../shared/tables";
import type { HeroLevelRow, HeroRow, HeroStarRow, HeroStatus } from "../../shared/tables/heroes";
import { format } from "../../shared/text";
import { CheckConsume, CheckOneConsume } from "../common/MoneyHelp";
import { HeroHallModel } from "../heroHall/HeroHallModel";
import { AttrModel } from "./AttrModel";
import { HeroModel } from "./HeroModel";

declare module "../../base/EventSystem" {
  interface EventArgs {
    /** A hero's star was written with another value. */
    Event_Hero_StarUp: [heroId: number];
  }
}

export enum HeroState {
  /** The hero's conditions are shown. */
  Lock_1 = 0,
  /** Fragments can be collected. */
  Lock_2 = 1,
  /** There are enough fragments to summon the hero. */
  Lock_3 = 2,
  /** Summoned. */
  Lock_4 = 3,
}

/** What the player has of one hero, or a record of its own that a screen shows. */
export class HeroData {
  /** Of a hero that has just been summoned. */
  static readonly initLevel = 1;

  private _level = 1;
  private _star = 1;
  private _maxStar = 1;
  state = HeroState.Lock_1;
  /** As the server last said. */
  serverState: HeroStatus | undefined;
  isBattle = false;
  /** Skills in the two slots; 0 = empty. */
  readonly battleSkills: [number, number] = [0, 0];
  /** Cards may show that the hero can rise a level. */
  showUpLvEff = true;
  /** The resonance spring lends its level. */
  isShowingHallLevel = true;

  constructor(public heroCon: HeroRow) {}

  // Level and star

  get level(): number {
    return this.state === HeroState.Lock_4 ? this.GetLevel : 1;
  }

  set level(level: number) {
    this._level = level;
  }

  get GetLevel(): number {
    if (!this.isShowingHallLevel || !this.CheckHasHall) return this._level;
    return Math.min(HeroHallModel.Ins.minLevel, HeroModel.Ins.GetHeroMaxLevel(this.heroCon.id));
  }

  /** The hero's own level, whatever the spring lends. */
  get realLevel(): number {
    return this._level;
  }

  get star(): number {
    return this.state === HeroState.Lock_4 ? this._star : this.heroCon.defaultLevel;
  }

  set star(star: number) {
    if (star === this._star) return;
    EventSystem.DispatchEvent(GameEvent.Event_Hero_StarUp, this.heroCon.id);
    this._star = star;
  }

  get maxStar(): number {
    return this.state === HeroState.Lock_4 ? this._maxStar : this.heroCon.defaultLevel;
  }

  set maxStar(star: number) {
    this._maxStar = star;
  }

  /** The hero stands in the resonance spring. */
  get CheckHasHall(): boolean {
    return HeroHallModel.Ins.CheckHeroBattleHall(this.heroCon.id);
  }

  GetCurFragCout(): number {
    return HeroModel.Ins.GetHeroFragCount(this.heroCon.id);
  }

  // Rows of the tables

  GetHeroupcon(): HeroLevelRow | undefined {
    return this.levelRow(0);
  }

  GetNextHeroupcon(): HeroLevelRow | undefined {
    return this.levelRow(1);
  }

  GetLastHeroupcon(): HeroLevelRow | undefined {
    return this.levelRow(-1);
  }

  GetCurStarConfig(): HeroStarRow | undefined {
    return this.starRow(this.star);
  }

  GetNextStarConfig(): HeroStarRow | undefined {
    return this.starRow(this.star + 1);
  }

  GetLastStarConfig(): HeroStarRow | undefined {
    return this.starRow(this.star - 1);
  }

  GetCurMaxStarConfig(): HeroStarRow | undefined {
    return this.starRow(this.maxStar);
  }

  GetAllStarConfig(): Record<number, HeroStarRow> | undefined {
    return CFG.heroStarConfig[this.heroCon.id];
  }

  private levelRow(step: number): HeroLevelRow | undefined {
    return HeroModel.Ins.GetLevelConfig(this.heroCon.id, this.level + step);
  }

  private starRow(star: number): HeroStarRow | undefined {
    return HeroModel.Ins.GetStarConfig(this.heroCon.id, star);
  }

  /** Image number of the hero as it is now. */
  GetIcon(): number | "" {
    return this.told(this.GetCurStarConfig(), "star")?.heroImg ?? "";
  }

  GetCanBreak(): 0 | 1 | undefined {
    return this.GetHeroupcon()?.evolution;
  }

  /** Of the next level; the second entry is fragments of the hero. */
  GetUpLevelConsume(): readonly AwardRecord[] {
    return this.told(this.GetHeroupcon(), "level")?.comsume ?? [];
  }

  GetLastLevelConsume(): readonly AwardRecord[] | undefined {
    return this.told(this.GetLastHeroupcon(), "last level")?.comsume;
  }

  private told<Row>(row: Row | undefined, what: string): Row | undefined {
    if (!row) glog.Log(`英雄${this.heroCon.id}没有配置`, what);
    return row;
  }

  // What can be raised

  IsMax(): boolean {
    return CFG.heroUpConfig[this.heroCon.id] !== undefined && !this.GetNextHeroupcon();
  }

  /** The star lets it rise no further. */
  IsLevelLimit(): boolean {
    return this.level >= (this.GetCurStarConfig()?.lvlimit ?? Number.POSITIVE_INFINITY);
  }

  IsMaxStar(): boolean {
    return !this.GetNextStarConfig();
  }

  /** The hero once had the top star. */
  IsHitoryMaxStar(): boolean {
    return !this.starRow(this.maxStar + 1);
  }

  CanUpLevel(): boolean {
    if (this.CheckHasHall || this.state !== HeroState.Lock_4 || this.IsMax() || this.IsLevelLimit())
      return false;
    const cost = this.GetUpLevelConsume();
    return cost.length >= 2 && CheckConsume(cost);
  }

  CheckBattCanUpLevel(): boolean {
    return this.isBattle && this.CanUpLevel();
  }

  CanUpStar(): boolean {
    if (this.state !== HeroState.Lock_4 || this.IsMaxStar()) return false;
    return CheckConsume(this.GetCurStarConfig()?.comsume ?? []);
  }

  CheckUpLvConsume(): boolean {
    return this.GetUpLevelConsume().every(CheckOneConsume);
  }

  CheckRed(): number {
    return this.CheckUpLvConsume() ? 1 : 0;
  }

  // Power

  CalHeroAtk(level = this.GetHeroupcon(), star = this.GetCurStarConfig()): number {
    return heroAttack(level, star);
  }

  /** What the hero itself brings, by attribute. */
  GetHeroAttrDic(level = this.GetHeroupcon(), star = this.GetCurStarConfig()): Map<AttrID, number> {
    const sums = new Map<AttrID, number>([[AttrID.HeroAtk, this.CalHeroAtk(level, star)]]);
    for (const [id, value] of level?.attr ?? [])
      if (id !== AttrID.HeroAtk) sums.set(id, (sums.get(id) ?? 0) + value);
    return sums;
  }

  GetFight(level = this.GetHeroupcon(), star = this.GetCurStarConfig()): number {
    const sums = Object.fromEntries(AttrModel.Ins.GetAllSystemAttrDic());
    return fightPower(this.CalHeroAtk(level, star), this.heroCon.job, sums);
  }

  GetCurFight(): number {
    return this.GetFight();
  }

  /** With the next level, or the next star. At the top it is the present one. */
  GetNextFight(isLevel = true): number {
    return isLevel
      ? this.GetFight(this.GetNextHeroupcon())
      : this.GetFight(undefined, this.GetNextStarConfig());
  }

  GetLastFight(isStar = true): number {
    return isStar
      ? this.GetFight(undefined, this.GetLastStarConfig())
      : this.GetFight(this.GetLastHeroupcon());
  }

  // Texts, refunds and skills

  /** What opens a locked hero. */
  GetOpenSystemStr(): string {
    if (this.state !== HeroState.Lock_1) return "";
    if (this.heroCon.isOpen !== 1) return Language.GetStr("l5");
    const texts = (this.heroCon.sysOpenCond ?? []).map(([kind, value]) =>
      kind === 1 ? format(Language.GetStr("l3"), value) : kind === 2 ? Language.GetStr("l4") : "",
    );
    return texts.filter(Boolean).join(",");
  }

  /** What a rebirth gives back; nothing for a hero without levels. */
  GetReMakeAward(): AwardRecord[] | null {
    const rows = CFG.heroUpConfig[this.heroCon.id];
    if (!rows) {
      glog.Error("不存在当前heroUpConfig", this.heroCon.id);
      return null;
    }
    return costsBelow(rows, this.level);
  }

  GetDemoteAward(): AwardRecord[] {
    return costsBelow(this.GetAllStarConfig(), this.star);
  }

  /** The last entry that each chain of skills has reached. */
  GetLvSkills(level: number): [level: number, skill: number][] {
    return this.heroCon.skillId.flatMap((chain) => {
      const reached = chain.findLast(([from]) => from <= level);
      return reached ? [reached] : [];
    });
  }
}

/** A hero as it joins, in colour and at the first level, however many fragments are still missing. */
export function newcomer(row: HeroRow): HeroData {
  const hero = new HeroData(row);
  hero.state = HeroState.Lock_4;
  hero.level = HeroData.initLevel;
  return hero;
}
