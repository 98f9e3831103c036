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
