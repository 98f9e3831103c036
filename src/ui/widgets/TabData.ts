import { CFG } from "../../base";
import type { TabGroup, UiTabRow } from "../../shared/tables/widgets";
import { uiPorts } from "../ports";

export enum TabLockType {
  /** Always there. */
  tip = 0,
  /** Away while it is locked. */
  hide = 1,
}

/** One tab of a bar. */
export class UITabCustomData {
  /** The window's own condition. */
  isShow = true;
  isULock = true;
  /** false: a tap is only reported to the window. */
  CanClick = true;
  lockType = TabLockType.hide;
  config: Partial<UiTabRow> = {};
  /** Red dot that lights the tab's. */
  tab1RedDotName?: string;
  /** Ground while selected, in place of the package's. */
  BgBrightName?: string;
  /** Name colours in place of the row's. */
  titleBrightColor?: string;
  titleDimtColor?: string;
  /** Hides or shows the tab whatever else holds. */
  btnHide?: boolean;
}

/** A tab of an activity. */
export class UIActTabCustomData extends UITabCustomData {
  order?: number;
  actId?: number;
  viewName?: string;
}

/** A tab with a text of its own and a lock. */
export class UIOtherTabCustomData extends UITabCustomData {
  iconName = "";
}

/** The tabs of a group of the tab table. */
export function GetTabList(configId: TabGroup): UITabCustomData[] {
  return Object.values(CFG.uiTabConfig[configId] ?? {}).map((config) => {
    const data = new UITabCustomData();
    data.config = config;
    data.isULock = uiPorts.GetMainMenuIsOpen(config.tabULock);
    return data;
  });
}
