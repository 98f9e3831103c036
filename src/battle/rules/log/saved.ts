import type { FightState, PlayType } from "../../../shared/battle";
import type { Tables } from "../../../shared/tables";
import { Class } from "../skills/classes";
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
    data: { uid, playType, chapter, day, exp, level, newPlay, state, wallDamage, remainTime, randomIndex },
    heroMap: saved.HeroKey,
    globalAttr: [],
    sysAttr: saved.sysAttr ?? [0],
    hero: saved.HeroPos.slice(1).map((id, index) => ({
      id,
      power: saved.HeroPower[index + 1],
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

/** Whether it is the battle that the server remembers, and no older than its log. */
export function belongsTo(saved: SavedBattle, uid: number): boolean {
  return saved.uid === uid && saved.ver === SaveVersion && saved.HeroKey?.length > 0;
}

/** Throws when the save has skills that are no longer the same. */
export function checkSkills({ skillCnf, skillBaseCnf }: Tables, saved: SavedBattle): void {
  const { ActionData, actionOffset, actionVersion: versions = {}, actionExtra } = saved;
  for (const row of [...ActionData].reverse()) {
    const id = row[actionOffset.id];
    if (!skillCnf[id]) throw new Error(`${id} 找不到技能配置`);
    const opcode = skillBaseCnf.typeMap[id];
    const version = Class[opcode]?.Ver;
    if (version !== versions[opcode])
      throw new Error(`技能版本变更 ${opcode}:${version},${versions[opcode] ?? 0}`);
  }
  for (const id of [...actionExtra.toySkill, ...actionExtra.mixSkill])
    if (!skillCnf[id]) throw new Error(`${id} 找不到技能配置`);
}
