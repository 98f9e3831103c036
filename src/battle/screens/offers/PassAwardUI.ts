import { registerScript, UiButton, UiList, UiObject } from "../../../engine";
import { PrivilegeModel } from "../../../features/vip/PrivilegeModel";
import { LoopList } from "../../../ui";
import { Unread } from "../../../ui/Unread";
import { GameCtrl } from "../../GameCtrl";
import { dayAward, grant } from "../../rules/progress/Awards";
import { ChoiceView } from "./ChoiceView";
import { PassAwardItem } from "./PassAwardItem";

/** Brings richer awards of a day. */
const PassAwardPrivilege = 21;

/** Of a row, and how many of them the window shows at most. */
const rowHeight = 116;
const rows = 5;

/** The skills that a won day brings. */
export class PassAwardUI extends ChoiceView {
  private readonly list = new LoopList<number>();
  private skills: number[] = [];
  /** It opens over the board, where the finger may still be busy. */
  private readonly unread = new Unread();

  override onAwake(): void {
    super.onAwake();
    this.list.SetList(this.part("list", UiList));
    this.list.SetClass(PassAwardItem);
    for (const name of ["btnOK", "CloseBtn"])
      this.part(name, UiButton).onClick(this, () => this.unread.isOver && this.take(this.give));
  }

  override onEnable(): void {
    super.onEnable();
    this.unread.begin();
    const isPrivileged = PrivilegeModel.Ins.GetActivatedPgWithType(PassAwardPrivilege) > 0;
    this.skills = dayAward(GameCtrl.battle, isPrivileged) ?? [];
    this.list.SetData(this.skills);
    this.list.RefreshVirtualList();
    const { list } = this.list;
    const page = this.part("page", UiObject);
    page.height +=
      Math.min(rows, this.skills.length) * (rowHeight + list.lineGap) - list.lineGap - list.height;
    if (this.skills.length === 0) this.take(this.give);
  }

  override onDestroy(): void {
    this.list.Dispose();
  }

  private readonly give = () => grant(GameCtrl.battle, this.skills);
}

registerScript("PassAwardUI", PassAwardUI);
