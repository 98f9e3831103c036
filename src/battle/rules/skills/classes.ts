import { ActionBuffAttr } from "../attacks/ActionBuffAttr";
import { ActionBuffDamage } from "../attacks/ActionBuffDamage";
import { ActionBuffRefresh } from "../attacks/ActionBuffRefresh";
import { ActionCast } from "../attacks/ActionCast";
import { ActionMain } from "../attacks/ActionMain";
import { ActionMonsterAdd } from "../monsters/ActionMonsterAdd";
import { ActionMonsterAnim } from "../monsters/ActionMonsterAnim";
import { ActionMonsterTrigger } from "../monsters/ActionMonsterTrigger";
import type { Action, Battle } from "../types";
import { ActionArea } from "./ActionArea";
import { ActionValue } from "./ActionBase";
import { ActionDelay } from "./ActionDelay";
import { ActionGlobalAttr } from "./ActionGlobalAttr";
import { ActionHeroData } from "./ActionHeroData";
import { ActionHeroUpgrade } from "./ActionHeroUpgrade";
import { ActionJudge } from "./ActionJudge";
import { ActionModify } from "./ActionModify";
import { ActionToggle } from "./ActionToggle";
import { Kind, type Places } from "./kinds";

interface SkillClass {
  new (battle: Battle): Action;
  /** Saves of another version are refused. */
  Ver?: number;
  /** Parameters that name skills which it may run in turn; those that name others. */
  Runs?: Places;
  Reads?: Places;
}

/** What each opcode does. */
export const Class: Partial<Record<number, SkillClass>> = {
  [Kind.main]: ActionMain,
  [Kind.value]: ActionValue,
  [Kind.modify]: ActionModify,
  [Kind.judge]: ActionJudge,
  [Kind.buffDamage]: ActionBuffDamage,
  [Kind.buffAttr]: ActionBuffAttr,
  [Kind.delay]: ActionDelay,
  [Kind.cast]: ActionCast,
  [Kind.area]: ActionArea,
  [Kind.toggle]: ActionToggle,
  [Kind.buffRefresh]: ActionBuffRefresh,
  [Kind.trigger]: ActionMonsterTrigger,
  [Kind.summon]: ActionMonsterAdd,
  [Kind.anim]: ActionMonsterAnim,
  [Kind.heroData]: ActionHeroData,
  [Kind.heroUpgrade]: ActionHeroUpgrade,
  [Kind.globalAttr]: ActionGlobalAttr,
};

const none: readonly number[] = [];

/** Places of the parameters that name skills which a skill of this kind may run. */
export const runs = (kind: number, param: readonly number[] = none): readonly number[] =>
  Class[kind]?.Runs?.(param.length) ?? none;
