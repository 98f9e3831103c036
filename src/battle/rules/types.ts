// What the parts of a battle and everybody around it tell each other. Each part is the class of its own file; its name
// here keeps those who use it from depending on where it lives.
import type { FightState, PlayType, View } from "../../shared/battle";
import type { Tables } from "../../shared/tables";

export type { Timer } from "../../shared/timer";
export type { BuffBase as Buff } from "./attacks/BuffBase";
export type { Charges } from "./attacks/Charges";
export type { SkillCtrl } from "./attacks/SkillCtrl";
export type { Battle } from "./Battle";
export type { Hero } from "./board/Hero";
export type { HeroCtrl } from "./board/HeroCtrl";
export type { HeroInfo } from "./board/HeroInfo";
export type { Days } from "./days/Days";
export type { PlayTypeBase as Play } from "./days/PlayTypeBase";
export type { Grid } from "./Grid";
export type { Save } from "./log/Save";
export type { SavedBattle } from "./log/saved";
export type { VerifyData } from "./log/VerifyData";
export type { Entity } from "./monsters/Entity";
export type { Monster } from "./monsters/Monster";
export type { MonsterCtrl } from "./monsters/MonsterCtrl";
export type { SkillOption } from "./offers/SkillOption";
export type { Speed } from "./Speed";
export type { ActionBase as Action } from "./skills/ActionBase";
export type { ActionCtrl } from "./skills/ActionCtrl";
export type { ActionGlobalAttr as GlobalAttr } from "./skills/ActionGlobalAttr";
export type { ActionPeriod, Context } from "./skills/ActionPeriod";
export type { SkillDisplay } from "./skills/SkillDisplay";
export type { Stack } from "./skills/Stack";

/** Numbers by id, type or key. */
export type Numbers = Record<number, number>;

export interface BattleData {
  uid: number;
  playType: PlayType;
  chapter: number;
  day: number;
  state: FightState;
  level: number;
  exp: number;
  newPlay: number;
  randomIndex: number;
  wallDamage: number;
  remainTime: number | null;
}

/** A hero of the line-up, as the battle takes it. */
export interface BattleHero {
  id: number;
  power: number;
  level?: number;
  initStage?: number;
  maxStage?: number;
}

/** From message 85 and the player's loadout, or from a save. */
export interface BattleStart {
  data: Partial<BattleData>;
  heroMap: number[];
  globalAttr: number[];
  sysAttr: number[];
  hero: BattleHero[];
  actionExtra: ExtraMap;
  /** For play types. */
  record: number;
  factor: number;
  bless: boolean[];
  saved?: import("./log/saved").SavedBattle;
}

export interface ExtraMap {
  mixSkill: number[];
  toySkill: number[];
  toyPower: number;
  display: Numbers;
  refEquip: Numbers;
  /** The start skills, until the battle has used them. */
  initSkill?: import("./loadout").StartSkills;
}

/** Calls its listeners at once, in their order. */
export class Signal<A = void> {
  #all: ((value: A) => void)[] = [];
  on(listener: (value: A) => void): void {
    this.#all.push(listener);
  }
  send(value: A): void {
    for (const listener of this.#all)
      try {
        listener(value);
      } catch (error) {
        console.error(error);
      }
  }
}

/** By hero type, 0 the coin. Pos: [0, first hero, ...], Pos[-type] its place; MaxStage[-type]: the absolute cap. */
export interface HeroTables {
  Pos: Numbers & { size: number };
  Power: Numbers;
  InitStage: Numbers;
  MaxStage: Numbers;
  StageAtkRate: Numbers;
  StageEffect: Record<number, string>;
}

export interface Hit {
  hero: import("./board/Hero").Hero;
  monster: import("./monsters/Monster").Monster;
  damage: number;
  crit: boolean;
}

export interface Offer {
  pos: number;
  skill: number[];
  selectSkill: number[];
  curTimes: number;
  allTimes: number;
}

/** Uploads entries of the log with the number of their step. */
export type Send = (step: number, entries: number[][]) => void;

/**
 * What a battle is handed: page, bot and server each have their own. What calls back does so later, never at once.
 */
export interface Env {
  tables: Tables;
  /** The seeded numbers, 0 to 9999. */
  num: readonly number[];
  random(): number;
  /** A developers' page: faults of the tables are told. */
  preview?: boolean;
  /** A picture that the next fights will show. */
  preload(address: string): void;
  open(view: View, closed?: () => void): void;
  /** Calls when it has opened; with a new map it first closes and changes the ground. */
  curtain(opened: () => void, newMap?: number): void;
  nextFloor(): (() => void) | null;
  askOffer(pos: number): void;
  askBoard(): void;
  /** No moves are left, but somebody may still bring some. */
  holdsFight?(): boolean;
  notice(text: string): void;
  refused(ecode: number): void;
  store(text: string | null): void;
}
