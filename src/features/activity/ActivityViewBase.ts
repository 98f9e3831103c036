import { GameEvent, Language } from "../../base";
import { UiComponent } from "../../engine";
import type { ActType } from "../../shared/tables/activities";
import { AddNotify_C, BaseView } from "../../ui";
import { TimeNode } from "../common/TimeNode";
import type { ActivityData } from "./ActivityData";
import { ActivityModel } from "./ActivityModel";

/**
 * The base of the windows that show one event outside of the hubs: it finds the one that runs, tells how long it goes on,
 * and closes with it.
 */
export abstract class ActivityViewBase extends BaseView {
  protected abstract readonly actType: ActType;
  /** The menu that leads to the window. */
  protected abstract readonly enterSysName: string;
  /** None runs: the window has nothing to show. */
  protected activity: ActivityData | undefined;

  override OnInitData(): void {
    this.activity = ActivityModel.Ins.GetSomeTypeActivityOpenData(this.actType, this.enterSysName);
  }

  /** Make the lists first, then call the base. */
  override InitCell(): void {
    const node = this._node!;
    this.MakeCell(TimeNode, node.child("TimeNode", UiComponent), node).Show(this.activity?.endTime);
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_ActiveEnd, this, (_type, actId) => {
      if (actId !== this.activity?.actId) return;
      this.CloseWin();
      AddNotify_C(Language.GetStr("l58"));
    });
  }
}
