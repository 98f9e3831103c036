import { engineTimer, registerScript, UiButton, UiList, UiObject } from "../../../engine";
import { PrivilegeModel } from "../../../features/vip/PrivilegeModel";
import { LoopList } from "../../../ui";
import { ViewBase } from "../../../ui/view/ViewBase";
import { GameCtrl } from "../../GameCtrl";
import { dayAward, grant } from "../../rules/progress/Awards";
import { PassAwardItem } from "./PassAwardItem";

/** Brings richer awards of a day. */
const PassAwardPrivilege = 21;

/** Of a row, and how many of them the window shows at most. */
const rowHeight = 116;
const rows = 5;

/** The skills that a won day brings. */
export class PassAwardUI extends ViewBase {
  private readonly list = new LoopList<number>();
  private skills: number[] = [];

  override onAwake(): void {
    super.onAwake();
    this.list.SetList(this.part("list", UiList));
    this.list.SetClass(PassAwardItem);
    for (const name of ["btnOK", "CloseBtn"])
      this.part(name, UiButton).onClick(this, () => engineTimer.callLater(this, this.take));
  }

  override onEnable(): void {
    super.onEnable();
    const isPrivileged = PrivilegeModel.Ins.GetActivatedPgWithType(PassAwardPrivilege) > 0;
    this.skills = dayAward(GameCtrl.battle, isPrivileged) ?? [];
    this.list.SetData(this.skills);
    this.list.RefreshVirtualList();
    const { list } = this.list;
    const page = this.part("page", UiObject);
    page.height +=
      Math.min(rows, this.skills.length) * (rowHeight + list.lineGap) - list.lineGap - list.height;
    if (this.skills.length === 0) engineTimer.callLater(this, this.take);
  }

  override onDestroy(): void {
    this.list.Dispose();
  }

  /** In one go: a step of the battle between the two would write a log that the server cannot repeat. */
  private take(): void {
    grant(GameCtrl.battle, this.skills);
    this.close();
  }
}

registerScript("PassAwardUI", PassAwardUI);
