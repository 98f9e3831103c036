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

/** What each opcode does. A class with a `Ver` refuses saves of another version. */
export const Class: Partial<Record<number, (new (battle: Battle) => Action) & { Ver?: number }>> = {
  0: ActionMain,
  1: ActionValue,
  2: ActionModify,
  3: ActionJudge,
  4: ActionBuffDamage,
  5: ActionBuffAttr,
  6: ActionDelay,
  7: ActionCast,
  8: ActionArea,
  9: ActionToggle,
  10: ActionBuffRefresh,
  20: ActionMonsterTrigger,
  21: ActionMonsterAdd,
  22: ActionMonsterAnim,
  97: ActionHeroData,
  98: ActionHeroUpgrade,
  99: ActionGlobalAttr,
};
