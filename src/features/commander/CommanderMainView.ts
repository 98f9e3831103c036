import { UiList } from "../../engine";
import { System } from "../../shared/systems";
import { UITabCustom } from "../../ui";
import { PagedView } from "../../ui/view/PagedView";
import { SystemOpenModel } from "../home/SystemOpenModel";
import { CommanderModel } from "./CommanderModel";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** 0 the commanders, 1 the equipment. */
    CommanderMainView: number | undefined;
  }
}

const pages = ["CommanderView", "EquipMainView"];
const [none, commanders, equipment] = [-1, 0, 1];

/** The tabs of the home screen's page for commanders and equipment. Its pages lie under it. */
export class CommanderMainView extends PagedView {
  private bar!: UITabCustom;
  private shown = none;

  override InitCell(): void {
    const tabs = this._viewIns.child("TabList", UiList);
    this.bar = this.MakeCell(UITabCustom, tabs, this._viewIns, CommanderModel.Ins.GetTabDataList());
    this.AddPages(pages);
    this.bar.SetItemClickFun((index) => this.Select(index));
    if (!this.Active) {
      this.pages?.ClossAll();
      return;
    }
    this.Open(this.GetViewData<number>());
  }

  /** Whoever has equipment looks at that first. A tab that is still locked tells so; the commanders are always there. */
  private Open(tab: number | null | undefined): void {
    const first = SystemOpenModel.Ins.GetSystemOpenState(System.Equipment) ? equipment : commanders;
    this.shown = none;
    this.bar.ItemSelect(tab ?? first, null, true);
    if (this.shown === none) this.bar.ItemSelect(commanders, null, true);
  }

  private Select(index: number): void {
    this.shown = index;
    this.pages?.ShowChildIndex(index);
  }

  /** Meanwhile a tab may have opened. */
  override OnEnable(tab?: unknown): void {
    this.bar.RefShow(CommanderModel.Ins.GetTabDataList());
    this.Open(tab as number | undefined);
  }
}
