import { EventSystem, GameEvent, TimeMgr, TimeUtil } from "../../base";
import type { HeroStarRow } from "../../shared/tables/heroes";
import type { HeroData } from "../hero/HeroData";
import { HeroModel } from "../hero/HeroModel";
import { HeroHallModel } from "./HeroHallModel";

/** How a place stands. The numbers are those of awards where they mean alike. */
export enum HallState {
  /** Free. */
  State_No = 0,
  /** Somebody stands there. */
  State_Yes = 2,
  State_Lock = 3,
  /** It rests until `cdEndTime`. */
  State_CD = 4,
}

/** A place of the spring, or a hero to choose for one. */
export class HeroHallGridData {
  /** From 1. */
  index = 0;
  state = HallState.State_Lock;
  /** 0: nobody. */
  battleHero = 0;
  /** Server time; 0 for none. */
  cdEndTime = 0;
  /** How many places were open when the state was last worked out. */
  unlockIndex = 0;
  isSel = false;
  /** Shows the hero's own level, not what the spring lends. */
  isRealLevel = false;
  bShowRed = false;

  IsBattle(): boolean {
    return this.battleHero !== 0;
  }

  SetBattleHero(heroId: number): void {
    this.battleHero = heroId;
  }

  GetHeroData(): HeroData | undefined {
    return HeroModel.Ins.GetHeroData(this.battleHero);
  }

  GetLevel(): number {
    const hero = this.GetHeroData();
    if (!hero) return 0;
    return this.isRealLevel ? hero.realLevel : hero.level;
  }

  GetStarCon(): HeroStarRow | null {
    return this.GetHeroData()?.GetCurStarConfig() ?? null;
  }

  IsUnlock(): boolean {
    return this.state !== HallState.State_Lock;
  }

  /** Lists of heroes give the state; for the spring's own places it follows from the places that are open. */
  SetState(unlockIndex: number, state?: HallState): void {
    if (state !== undefined) {
      this.state = state;
      return;
    }
    this.unlockIndex = unlockIndex;
    this.StopTimers();
    const rest = this.cdEndTime > 0 ? this.cdEndTime - TimeUtil.GetServerTime() : 0;
    if (unlockIndex < this.index) this.state = HallState.State_Lock;
    else if (rest > 0) {
      this.state = HallState.State_CD;
      TimeMgr.onceSec(rest, this, this.UpdaTime);
    } else this.state = this.IsBattle() ? HallState.State_Yes : HallState.State_No;
  }

  StopTimers(): void {
    TimeMgr.clearAll(this);
  }

  /** Its rest is over: the server says nothing of it. */
  UpdaTime(): void {
    this.SetState(this.unlockIndex);
    HeroHallModel.Ins.SetHeroHallGridRed(this);
    EventSystem.DispatchEvent(GameEvent.Event_HeroHall_UpdateView);
  }
}
