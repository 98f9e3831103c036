import type { TableText } from "../texts";
import type { Condition, Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    /** Menus of the home screen and unlocks of windows, in order; of equal names the last wins. */
    menuTableConfig: MenuRow[];
    /** The home screen's tabs: level screen, commander, heroes, challenge, shop. */
    bottomTabConfig: BottomTabRow[];
    /** Window jumps by id. */
    winJumpConfig: Rows<JumpRow>;
    /** Texts of unlock conditions, by their type. */
    sysFloatWordConfig: Rows<ConditionTextRow>;
  }
}

export interface ConditionTextRow {
  /** {0} is what has to be reached; for days the time until then. */
  floatword: string;
}

/** The home screen's tabs, in their order. */
export enum HomeTab {
  Fight = 0,
  Commander = 1,
  Hero = 2,
  Challenge = 3,
  Shop = 4,
}

export interface BottomTabRow {
  id: HomeTab;
  /** Image "common_btn_Hom_{0}". */
  icon: number;
  name: TableText;
  /** Menu that has to be open. */
  unlockCond: string;
}

export interface MenuRow {
  /** Key; in most rows a window's name. */
  uiname: string;
  name: string;
  /** Image "home_icon_{0}". */
  icon: number;
  /** Area of the home screen; without one its own screen places the button. */
  hl?: "left" | "right" | "mid";
  /** Order in the area. */
  index: number;
  /** Effect shown instead of the icon. */
  mainAnimationId?: number;
  /** Window to open instead of `uiname`. */
  openUIName?: string;
  /** The window's argument when the jump gives none; a first element of -1 passes `uiname`. */
  openUIArg?: unknown;
  unlockCond?: Condition[];
  /** Key of a further open check, and what it is handed. */
  customCheck?: string;
  customCheckArg?: unknown[];
  /** Key of the countdown. */
  isHaveRemainTime?: string;
  /** The countdown shows when fewer days remain. */
  timeLeft?: number;
  /** Closed in a review build without recharge. */
  shield: 0 | 1;
  soundId?: number;
}

export interface JumpRow {
  /** `uiname` of a menu. */
  winName: string;
  /** Argument of the window; without one the menu's. */
  jumpArg?: unknown;
}

export const references: References = {
  menuTableConfig: { icon: "image home_icon_{0}", soundId: "soundsConfig" },
  winJumpConfig: { winName: "menuTableConfig.uiname" },
  bottomTabConfig: { unlockCond: "menuTableConfig.uiname" },
};
