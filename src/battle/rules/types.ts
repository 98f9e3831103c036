import type { FightState, HeroToggle, PlayType } from "../../shared/battle";
import type { Tables } from "../../shared/tables";
import type { BattleTuning } from "../../shared/tables/challenge";
import type { SkillRow } from "../../shared/tables/skills";

/** Numbers by id, type or key. */
type Numbers = Record<number, number>;
/** Battle-wide attributes; rates in ten-thousandths. */
export enum ID {
  Action,
  Step,
  StepDaily,
  HP,
  HPMax,
  AtkSpeed,
  AtkRate,
  DamageRate,
  ExpRate,
  DragSlant,
  MixExtHero,
  Mix5ExtNumStage,
  Mix5ExtCoin,
  Column,
  Row,
  Elevate,
  Mix5ExtBox,
  Shield,
  ShieldMax,
  Revive,
  MonsterSpeed,
  MonsterPower,
  MixSkillExp,
  MixSkillExpMax,
  Mix5ExtNumStageRemain,
  ToySkillExp,
  ToySkillExpMax,
  CritChance,
  CritRate,
  MixSkillExpRate,
  ToySkillExpRate,
  FightSkillOptionRefresh,
  StartWithSkillOption,
}
/** When skills run by themselves; -i: attribute i changed. */
export enum Period {
  P_FightStart = 2,
  P_FightEnd,
  P_MonsterDieInBuff,
  P_Revive,
  P_Day,
  P_Start,
  P_Elevate,
  P_FightPrepare,
  P_BossDay,
  P_Mix5Coin,
  P_Mix5Hero,
  P_CreateElf = 21,
  P_CreateBoss,
  P_Commander = 99,
}
/** Those with a bit of `FightPause` stop a running fight. */
export enum View {
  PauseUI = 1,
  SkillOptionPanel = 2,
  ResultFail = 4,
  ResultSuccess = 8,
  PassAwardUI = 16,
  CelebrateAnim = 32,
  ReviveUI = 64,
  HelpSkillUI = 128,
  PassRouletteUI = 256,
  FightPause = 0xffffff,
  BubbleTip = 0x80000000,
  StartFightAnim = 0x81000000,
}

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
/** From message 85 and the player's loadout, or from a save. */
export interface BattleStart {
  data: Partial<BattleData>;
  heroMap: number[];
  globalAttr: number[];
  sysAttr: number[];
  hero: { id: number; power: number; level?: number; initStage?: number; maxStage?: number }[];
  actionExtra: ExtraMap;
  record: number;
  factor: number;
  bless: boolean[]; // for play types
  saved?: SavedBattle;
}
/** The save's text, parsed; its sections stand in log/Save. */
export interface SavedBattle {
  ver: number;
  uid: number;
  HeroKey: number[];
}
export interface ExtraMap {
  mixSkill: number[];
  toySkill: number[];
  toyPower: number;
  display: Numbers;
  refEquip: Numbers;
  initSkill?: Map<number, number>;
}

/** Calls its listeners at once, in their order. */
export class Signal<A = void> {
  #all: ((value: A) => void)[] = [];
  on(listener: (value: A) => void) {
    this.#all.push(listener);
  }
  send(value: A) {
    for (const listener of this.#all)
      try {
        listener(value);
      } catch (error) {
        console.error(error);
      }
  }
}
type Call = [owner: object, fn: (...args: never[]) => void, args?: unknown[] | null, coverBefore?: boolean];
/** Milliseconds or frames; a timer is known by owner and function. */
export interface Timer {
  scale: number;
  currTimer: number;
  currFrame: number;
  delta: number;
  once(ms: number, ...call: Call): void;
  loop(ms: number, ...call: Call): void;
  frameLoop(frames: number, ...call: Call): void;
  clear(owner: object, fn: Call[1]): void;
}
/** state: 0 no fight, 1 fight, 2 lost; `resume` sets the scale to 1, 1 + add, 0. */
export interface Speed extends Timer {
  state: 0 | 1 | 2;
  add: number;
  pause(): void;
  resume(): void;
}
/** The board's measures. */
export interface Grid {
  size: number;
  column: number;
  row: number;
  width: number;
  height: number;
  bottomY: number;
  offsetY: number;
  GridCount: Signal;
}

export interface HeroInfo {
  type: number;
  stage: number;
  removed: boolean;
  key: number;
  isMax: boolean;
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
export interface Buff {
  id: number;
  type: number;
  owner: number;
  attr: number;
  rate: number;
  count: number;
  recycle(): void;
}
/** x to the right from the board's middle line, y up, the board's bottom edge at `bottomY`; masks in half cells. */
export interface Entity {
  uid: number;
  x: number;
  y: number;
  maskX: number;
  maskY: number;
  jobMask: number;
  attr: number[];
  buff: Map<number, Buff>;
  updateAttr(buff: Buff, enable: boolean): void;
  playEffect(url: string, fix?: boolean, scale?: number): void;
  removeEffect(url: string): void;
}
/** A cell and its fighter; key, type and stage as shown, -1 when removed. uid: the cell; -1 casts toy skills. */
export interface Hero extends Entity {
  column: number;
  row: number;
  data: HeroInfo;
  key: number;
  type: number;
  stage: number;
  power: number;
  job: number;
  nextAtkTime: number;
  atkReverse: boolean;
  maskReverse: number;
  setFightState(state: 0 | 1 | 2): void;
  tempJobMask: number;
  playScale(): void;
}
export interface Monster extends Entity {
  config: MonsterRow;
  alive: boolean;
  hidden: boolean;
  hp: number;
  hpMax: number;
  halfSize: { x: number; y: number };
  addHP(rate: number): void;
  onceDamage(damage: number, fromSkill: number, effect?: string, fix?: boolean, scale?: number): void;
}
export interface MonsterRow {
  id: number;
  type: 1 | 2;
} // all columns: src/shared/tables/monsters.ts

/** For whom a skill runs; pooled. */
export interface Context {
  hero: Hero | null;
  monster: Monster | null;
  recycle(): void;
}
export interface Action {
  id: number;
  heroType: number;
  period: boolean;
  enable: boolean;
  init(row: SkillRow): void;
  execute(data: Context | null): void;
  executeFrom(data: Context | null, from?: number): void;
  value(index: number): number;
  updateParam(index: number, rate: number, add: number, from?: number): void;
} // old x rate + add
export interface ActionMain extends Action {
  atkInterval: number;
  sysDmg: number;
  sysCritChance: number;
  sysCritRate: number;
}
export type GlobalAttr = Action & { [Name in keyof typeof ID]: number } & {
  lastValue: number[];
  GlobalAttr: Signal<ID>;
};
/** [chain number, depth, source skills ...] of what runs now. */
export interface Stack extends Array<number> {
  uid: number;
  reset(): void;
  save(): void;
  restore(): void;
}
export interface ActionCtrl {
  List: Record<number, Action>;
  BackupMap: Set<number>;
  Stack: Stack;
  ExtraMap: ExtraMap;
  Using: Numbers;
  CommanderSkill: number[];
  MixSkillRemain: number[];
  ToySkillRemain: number[];
  HelpSkillUsed: number;
  HelpSkillEnable: number;
  Get(id: number): Action;
  Execute(id: number, data?: Context | null, from?: number): void;
  Use(id: number, verify?: boolean): void;
  UseByCommander(id: number): void;
  GetUsingList(): number[];
  InitRef(id: number): void;
  InitList(id: number): void;
  Reset(playType: PlayType): void;
  Clear(all?: boolean): void;
  CommanderTip: Signal<number>;
  CommanderAction: Signal<number | null>;
}
export interface ActionPeriod {
  Map: Numbers;
  Make(hero: Hero | null, monster: Monster | null): Context;
  has(period: number): boolean;
  Execute(data: Context | null, period: number, from?: number): void;
  Remove(period: number): void;
}
/** One record for all; null for an unknown skill. */
export interface SkillDisplay {
  HeroID: number;
  ColorID: number;
  Color: string;
  Icon: string;
  Desc: string;
  Get(id: number, onlyDesc?: boolean): SkillDisplay | null;
}

export interface HeroCtrl {
  List: Hero[];
  LayoutKey: number[];
  Get(column: number, row: number): Hero | undefined;
  swap(start: number, end: number): void;
  remove(cell: number): void;
  mouseEnabled: boolean; // for fingers and bots
  change(hero: Hero, stage: number, type: number, log: number[]): void;
  tweenLater(): void; // for skills
  toggle(disable: HeroToggle, enable?: HeroToggle): void;
  IdleCall(call: () => void): void;
  StartFight(): void;
  onMixSkill(id: number): void;
  canStartFight: boolean;
  ComboMixState: number;
  TodayMixState: number;
  Random0Param: number[] | null;
  MixCount: Signal<number>;
}
export interface MonsterCtrl {
  List: Monster[];
  Get(uid: number): Monster | undefined;
  start(): void;
  stop(): void;
  end(clear: boolean): void;
  Monster_Entrance: Signal<number>;
  MonsterKill: Signal<Monster>;
  MonsterDie: Signal<number>;
} // uids; the last one is pooled already
export interface Hit {
  hero: Hero;
  monster: Monster;
  damage: number;
  crit: boolean;
}
export interface SkillCtrl {
  FightHero: Hero[];
  MaxHero: Record<number, Hero>;
  OffsetX: number;
  OffsetY: number;
  setFightHero(): void;
  end(): void;
  Preload(key: number): void;
  flow: Signal<Hit>;
  StatsDamage: Signal<number>;
}
export interface Charges {
  addExp(bar: "mix" | "toy", exp: number): boolean;
  useSkill(bar: "mix" | "toy", slot: number): boolean;
}
export interface Days {
  Fighting: boolean;
  BossCD: number;
  guidePauseFight: boolean;
  UpdateDay(): void;
  DelayEndFight(): void;
  LackHP(checkRevive?: boolean): void;
  Revive(percent: number): void;
  RecvDay(board: number[]): void;
  FightState: Signal<FightState>;
  NextDay: Signal;
  HelpSkill: Signal;
}
export interface Play {
  PlayTypeCfg: BattleTuning;
  ChapterCfg: Record<number, { map?: number; monster: number[]; bossCD?: number }>;
  MapName: string;
  damageStatsBase: number;
  extraUI?: string;
  hintStep?: number;
  showResult(chapterEnd?: boolean): void;
  resultInfo: {
    chapterEnd?: boolean;
    passDay: number;
    selectTab: number;
    newRecord?: boolean;
    nextBtnCall?: () => void;
  } | null;
}
export interface Offer {
  pos: number;
  skill: number[];
  selectSkill: number[];
  curTimes: number;
  allTimes: number;
}
export interface SkillOption {
  ProtoEnable: boolean;
  ProtoDataS: Offer | null;
  Level: number;
  Require(): void;
  Receive(offer: Offer): void;
  Open(pos: number, closed: () => void): boolean;
  UseSkillHeros: number[];
  SetSkillUseHero(skill: number): void;
  SkillOption: Signal<Offer>;
  SelectSkill: Signal<number>;
}
type Send = (step: number, entries: number[][]) => void;
export interface VerifyData {
  Deal: number;
  ActionKey: Numbers;
  Cache(op: number, ...fields: number[]): void;
  CacheAction(...tail: number[]): void;
  Upload(): void;
  StopUpload(disable: boolean): void;
  SetSocket(socket: Send | null): void;
  ReUpload(step: number, socket: Send, endCall?: () => void): void;
  SetFighting(state: 0 | 1 | 2 | 3, delay: number): void;
  Receive(step: number, ecode: number): void;
  CacheMax: number;
  Clear(): void;
}
export interface Save {
  Init(): void;
  Serialize(section: number): void;
  Save(section?: number): void;
  Clear(del?: boolean): void;
  DeserializeActionData(data: SavedBattle): boolean;
}

/** What a battle is handed: page, bot and server each have their own. What calls back does so later, never at once.
 * `curtain` calls when it has opened; with a new map it first closes and changes the ground. */
export interface Env {
  tables: Tables;
  num: readonly number[];
  random(): number;
  file(address: string): unknown; // layouts, clips
  open(view: View, closed?: () => void): void;
  curtain(opened: () => void, newMap?: number): void;
  nextFloor(): (() => void) | null;
  askOffer(pos: number): void;
  askBoard(): void;
  notice(text: string): void;
  refused(ecode: number): void;
  store(text: string | null): void;
}
export interface Battle {
  env: Env;
  data: BattleData;
  info: HeroTables;
  real: Timer;
  speed: Speed;
  grid: Grid;
  play: Play;
  attr: GlobalAttr;
  actions: ActionCtrl;
  periods: ActionPeriod;
  charges: Charges;
  board: HeroCtrl;
  monsters: MonsterCtrl;
  attacks: SkillCtrl;
  days: Days;
  offers: SkillOption;
  log: VerifyData;
  save: Save;
  display: SkillDisplay;
  playCommander: Signal<number>;
  HeroDamage: Numbers; // 100 x (0 all, 1 small ones, 2 bosses) + hero type, 0 for all heroes
  Damage(
    monster: Monster,
    hero: Hero,
    power: number,
    rate: number,
    skillOrBuff: number,
    verifyUid: number,
    effect?: string,
    fix?: boolean,
    scale?: number,
  ): void;
  Random(): number; // the next of `num`, as 0 to 1
  later(owner: object, fn: () => void): void; // once, at the end of the step
  step(ms: number): void;
}
