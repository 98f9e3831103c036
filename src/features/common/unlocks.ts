import { CFG, CLanguage, session, TimeUtil } from "../../base";
import { allHold, CondType, Never } from "../../shared/conditions";
import type { Condition } from "../../shared/tables";
import { format } from "../../shared/text";
import { features } from "../feature";
import { MainMenuOpenMgr } from "../home/MainMenuOpenMgr";
import { Q7Platform } from "../platform/Q7Platform";
import { CommModel } from "./CommModel";

/** The moment from which a condition counts its days. */
const dayOne: Readonly<Record<number, (() => number | null) | undefined>> = {
  [CondType.OpenServerDay]: () => session.openServerTime,
  [CondType.CreateDay]: () => session.createTime,
};

/** Whether all conditions hold. */
export function IsUnlock(unlockCond: readonly Condition[] = []): boolean {
  return allHold(unlockCond, (type, a, b) => features.conditions.get(type)?.(a, b) ?? false);
}

/** Whether the menu of that name is open; what has no menu is. */
export function GetMainMenuIsOpen(uiName: string | undefined): boolean {
  const menu = uiName && CommModel.Ins.GetMenuCon(uiName);
  if (!menu) return true;
  if (!IsUnlock(menu.unlockCond) || IsShield(menu.shield)) return false;
  return !menu.customCheck || MainMenuOpenMgr.CheckCanOpen(menu.customCheck, menu.customCheckArg);
}

/** What the player has to reach; false when nobody can. Days that have come are left out. */
export function GetSystemConStr(unlockCond: readonly Condition[] | undefined): string | false {
  const conditions = ofSystem(unlockCond ?? []);
  if (conditions.some(([, a]) => a === Never)) return false;
  return conditions.map(describe).filter(Boolean).join(CLanguage.GetText("c149"));
}

/** Tells who taps something locked what unlocks it. */
export function GetTabTipStr(unlockCond: readonly Condition[] | undefined, sysName: string): string {
  const conditions = GetSystemConStr(unlockCond);
  return conditions ? conditions + format(CLanguage.GetText("c108"), sysName) : CLanguage.GetText("c138");
}

/** A system's own conditions tell more than its name. */
function ofSystem(unlockCond: readonly Condition[]): readonly Condition[] {
  const [first, ...others] = unlockCond;
  if (first?.[0] !== CondType.System) return unlockCond;
  return [...(CFG.sysUnlockConfig[first[1]]?.unlockCond ?? []), ...others];
}

function describe([type, a]: Condition): string {
  const text = CFG.sysFloatWordConfig[type]?.floatword ?? "";
  const since = dayOne[type];
  if (!since) return format(text, a);
  const left = TimeUtil.GetLastTime(a, since() ?? TimeUtil.GetServerTime());
  return left > 0 ? format(text, TimeUtil.GetDownTime(left)) : "";
}

// What the platform closes

/** Recharge, while the build is under review. */
export function IsShield(shield: number): boolean {
  const platform = Q7Platform?.platformData;
  return shield === 1 && platform?.is_audit === true && platform.GetAuditGfCloseRecharge();
}

export function IsShieldAdAndRecharge(shield: number): boolean {
  return shield === 1 && Q7Platform?.platformData.GetAdAndRechargeIsClose() === true;
}

export function IsShieldAd(): boolean {
  return Q7Platform?.platformData.GetAdIsClose() === true;
}

export function IsQuestionnaireNeedPlatform(): boolean {
  return Q7Platform?.platformData.GetQuestionnaireOpen() === true;
}

export function GetQuestionnaireUrl(): string {
  return Q7Platform?.platformData.GetQuestionnaireUrl() ?? "";
}
