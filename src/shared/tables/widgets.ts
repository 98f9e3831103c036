import type { Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    /** Help texts by id. */
    ruleTextConfig: Rows<RuleTextRow>;
    /** The tabs of windows: by group, then from 1 on in their order. */
    uiTabConfig: Rows<Rows<UiTabRow>>;
  }
}

/** Whose tabs they are. */
export enum TabGroup {
  Shop = 1,
  Rankings = 2,
  Commanders = 3,
  /** Taking equipment back. */
  Demotion = 4,
  Hero = 5,
  Profile = 6,
  Privileges = 7,
  FirstRecharge = 8,
  Bag = 9,
  Servers = 10,
  Toys = 11,
  GrowthFund = 12,
  ChapterIntro = 13,
  Carnival = 14,
  ModePasses = 15,
  ModeRankings = 16,
  /** The first recharge as an event. */
  RechargeEvent = 17,
}

export interface RuleTextRow {
  title: string;
  /** Rich text. */
  content: string;
}

export interface UiTabRow {
  /** The system's name in the notice of a locked tab. */
  name: string;
  /** `uiname` of the menu whose being open unlocks the tab; without one it is open. */
  tabULock?: string;
  /** Without it a locked tab is hidden. 0: a tap tells what unlocks it. Others can be selected all the same. */
  hideType?: number;
  /** What the tab shows, where the window asks for it. */
  arg?: number;
  /** 1 mirrors the ground, while the tab is selected or not. */
  bgDimRot: 0 | 1;
  bgBrightRot: 0 | 1;
  /** Pictures in place of the name. */
  nameDimIcon?: string;
  nameBrightIcon?: string;
  /** Colours as "rrggbb"; outlines may be missing, or all colours. */
  nameText?: [
    name: string,
    selected?: string,
    notSelected?: string,
    selectedOutline?: string,
    notSelectedOutline?: string,
  ];
}

export const references: References = {
  uiTabConfig: { tabULock: "menuTableConfig.uiname", nameDimIcon: "image {0}", nameBrightIcon: "image {0}" },
};
