import { CFG, GameModelBase, Singleton, TimeUtil } from "../../base";
import { UIActTabCustomData } from "../../ui";
import { GetMainMenuIsOpen } from "../common/unlocks";
import { MainMenuCountDownMgr, MainMenuOpenMgr } from "../home/MainMenuOpenMgr";
import type { ActivityData } from "./ActivityData";
import { ActivityModel } from "./ActivityModel";
import { GetActRedName } from "./ActivityRedDots";

/** The hubs of events: a menu each, and behind it one window with a tab for each event that runs. */
export class OperationalActModel extends GameModelBase {
  static get Ins(): OperationalActModel {
    return Singleton(OperationalActModel);
  }

  override OnInit(): void {
    super.OnInit();
    // A check gets the arguments of its menu as one of its own.
    MainMenuOpenMgr.Register("OperationalActOpen", ([args]) => this.CheckSysemOpen(args as [string]));
    MainMenuCountDownMgr.Register("OperationalActTime", ([args]) => this.CheckSysemTime(args as [string]));
  }

  CheckSysemOpen([hub]: readonly [hub: string]): boolean {
    return (ActivityModel.Ins.GetViewActivityOpenData(hub) ?? []).length > 0;
  }

  /** Seconds until the first of its events ends. */
  CheckSysemTime([hub]: readonly [hub: string]): number {
    const ends = (ActivityModel.Ins.GetViewActivityOpenData(hub) ?? []).map(({ endTime }) => endTime);
    return ends.length > 0 ? Math.min(...ends) - TimeUtil.GetServerTime() : 0;
  }

  /** The tabs of a hub, in their order. */
  GetTableDataSort(hub: string): UIActTabCustomData[] {
    return (ActivityModel.Ins.GetViewActivityOpenData(hub) ?? [])
      .filter(isShown)
      .map(toTab)
      .sort((a, b) => a.order! - b.order!);
  }
}

/** What never ends has a menu of its own, which may be closed. */
const isShown = ({ actId, config }: ActivityData) =>
  config!.duration < TimeUtil.ForeverTime || GetMainMenuIsOpen(GetActRedName(actId));

function toTab({ actId, config }: ActivityData): UIActTabCustomData {
  const { name, icon, order = 0, viewName } = config!;
  const tab = new UIActTabCustomData();
  const { tab: word = name } = CFG.actBottomConfig?.[actId] ?? {};
  tab.config = { nameDimIcon: icon, nameBrightIcon: icon, nameText: [word] };
  tab.tab1RedDotName = GetActRedName(actId);
  return Object.assign(tab, { actId, order, viewName });
}
