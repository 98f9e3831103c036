import { soundNumbers } from "./soundNumbers";
/** Phase of a battle day. */
export enum FightState {
  /** Heroes may be arranged before the next fight. */
  Free = 0,
  Ing = 1,
  End = 2,
  Prepare = 3,
  /** After the end, before the next day. */
  AfterEnd = 4,
  /** Heroes go back to their places. */
  Reset = 5,
  Settle = 6,
}

export enum PlayType {
  Mainline = 0,
  /** The golden temple. */
  SkyTower = 1,
  /** The floating tower. */
  SuspensionTower = 2,
  LostRelic = 3,
}

/** Animations of every commander, in their order. */
export enum CommanderAnim {
  Idle,
  Cheer,
  Cast,
  /** After it nobody rests any more. */
  Defeat,
  Hurt,
}

/** Reasons why heroes cannot be dragged, one bit each. */
export enum HeroToggle {
  None = 0,
  Reset = 1,
  /** A swap or merge is playing. */
  Mix = 2,
  Fight = 4,
  /** A commander skill is playing. */
  Commander = 8,
}

/** What the drag input tells the board. */
export enum HeroOperate {
  SELECT = -1,
  START = -2,
  /** The hero goes back to its cell. */
  INVALID = -3,
  REMOVE = -4,
  EXCHANGE = -5,
  END = -6,
}

/** Sound that begins a fight. */
export const SoundFightStart = soundNumbers.fightStarts;

/** Pixels from the board's middle down to the bars of wall and experience, which lie on the wall. */
export const UnderBoard = 318;

/** What the server hears after a login about the battle that it remembers. */
export enum Rebattle {
  None = 0,
  SentAgain = 1,
  Resumed = 2,
}

/** The server's answer to who wants to be revived. */
export enum ReviveAnswer {
  Refused = 0,
  Paid = 1,
  /** For a watched ad. */
  Free = 2,
}

/** The highest pace of a fight, of everybody and with the privilege. The lowest is 1. */
export const paces = { ordinary: 2, privileged: 3 };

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

/** Windows that a battle opens. Those with a bit of `FightPause` stop a running fight. */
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

/** Who meets whom in a fight. */
export enum CollisionGroup {
  Hero = 1,
  Monster = 2,
  Skill = 4,
  Wall = 8,
  Bound = 16,
}

/** Groups of the damage statistics, `DamageStatsGroup` keys each. */
export enum DamageStats {
  Total,
  /** On small monsters. */
  Elf,
  Boss,
  Max,
}

export const DamageStatsGroup = 100;

/** Sections of a saved battle; those below 0 never change. */
export enum BackupType {
  HeroPower = -3,
  HeroPos,
  Static,
  Base,
  HeroKey,
  HeroInitStage,
  HeroMaxStage,
  HeroDamage,
  ActionData,
  ActionPeriod,
  ActionCommander,
  MixSkill,
  ToySkill,
  TodayMix,
  HelpSkill,
  ComboMix,
}

/** Why skills are offered; from 0 on it is the cell of a box. */
export enum OfferKind {
  Roulette = -4,
  Start,
  DayEnd,
  /** A battle level was gained. */
  Level,
}
