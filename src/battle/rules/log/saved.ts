import { BackupType, type FightState, type PlayType } from "../../../shared/battle";
import type { BattleStart, ExtraMap, Numbers } from "../types";
import type { SavedLog } from "./VerifyData";

/** Of the save's format. */
export const SaveVersion = 1;

/** Where the columns of a saved skill stand; `param` and all that follows are its parameters. */
export const actionOffset = { id: 0, num: 1, enable: 2, period: 3, param: 4 };

/** A battle as text, parsed. */
export interface SavedBattle {
  ver: number;
  uid: number;
  playType: PlayType;
  chapter: number;
  sysAttr?: number[];
  actionOffset: typeof actionOffset;
  actionExtra: ExtraMap;
  /** By opcode: versions of the classes that have one. */
  actionVersion?: Numbers;
  VerifyKey?: Numbers;
  /** Lists by place in the line-up, 0 the coin. */
  HeroPos: number[];
  HeroPower: number[];
  day: number;
  exp: number;
  level: number;
  newPlay: number;
  state: FightState;
  wallDamage: number;
  remainTime: number | null;
  /** By cell. */
  HeroKey: number[];
  HeroInitStage?: number[];
  HeroMaxStage?: number[];
  HeroDamage: Numbers;
  ActionData: number[][];
  ActionPeriod?: Numbers;
  ActionCommander?: number[];
  MixSkill?: number[];
  ToySkill?: number[];
  TodayMix?: number;
  HelpSkill?: number;
  ComboMix?: number;
  randomIndex: number;
  verify: SavedLog;
}

/** What a battle that goes on begins with. The rest of the save is read by `DeserializeActionData`. */
export function resume(saved: SavedBattle): BattleStart {
  const { day, exp, level, newPlay, state, wallDamage, remainTime, randomIndex } = saved;
  const { uid, playType, chapter, HeroInitStage, HeroMaxStage } = saved;
  return {
    data: {
      ...{ uid, playType, chapter, day, exp, level, newPlay, state },
      ...{ wallDamage, remainTime, randomIndex },
    },
    heroMap: saved.HeroKey,
    globalAttr: [],
    sysAttr: saved.sysAttr ?? [0],
    hero: saved.HeroPos.slice(1).map((id, index) => ({
      id,
      power: saved.HeroPower[index + 1]!,
      initStage: HeroInitStage?.[index + 1],
      maxStage: HeroMaxStage?.[index + 1],
    })),
    actionExtra: saved.actionExtra,
    record: 0,
    factor: 10000,
    bless: [],
    saved,
  };
}

export const isSection = (type: BackupType) => type >= BackupType.Base;
