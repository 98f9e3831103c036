import { CFG, CLanguage } from "../../base";
import { UiComponent, UiLoader, UiObject } from "../../engine";
import { IconName } from "../../shared/icons";
import { format } from "../../shared/text";
import { AddNotify_C, BottomNode, type UIActTabCustomData, UIMgr, UITabCustom } from "../../ui";
import { PagedView } from "../../ui/view/PagedView";
import { TimeNode } from "../common/TimeNode";
import { ActivityModel } from "./ActivityModel";
import { OperationalActModel } from "./OperationalActModel";

declare module "../../ui/windows" {
  interface WindowArgs {
    /** The menu whose events it shows, and the one to begin with. */
    OperationalActView: string | readonly [hub: string, actId: number | string];
  }
}

/** A hub of events: picture, name and time of the chosen one stand above, its own window fills the tray. */
export class OperationalActView extends PagedView {
  private tabs: UIActTabCustomData[] = [];
  private first = 0;
  private bar!: UITabCustom;
  private time!: TimeNode;
  private jump: number | undefined;

  override OnInitData(): void {
    const [hub, actId] = [this.GetViewData<string | [string, number]>()!].flat() as [string, number?];
    this.tabs = OperationalActModel.Ins.GetTableDataSort(hub);
    this.first = Math.max(
      0,
      this.tabs.findIndex((tab) => tab.actId === Number(actId)),
    );
  }

  override InitCell(): void {
    if (this.tabs.length === 0) {
      AddNotify_C(CLanguage.GetText("c200"));
      this.CloseWin();
      return;
    }
    const node = this._node!;
    this.time = this.MakeCell(TimeNode, node.child("TimeNode", UiComponent), node);
    const bottom = this.MakeCell(BottomNode, this._viewIns.child("CommTab", UiComponent), this._viewIns);
    bottom.CellRefresh(this.winName);
    this.AddPages(this.tabs.map(({ viewName }) => viewName!));
    this.bar = this.MakeCell(UITabCustom, bottom.GetTabList(), this._viewIns, this.tabs);
    this.bar.SetItemClickFun((index) => this.Select(index));
    this.bar.ItemSelect(this.first);
    if (this.first > 0) bottom.GetTabList().scrollToView(this.first);
  }

  override OnBtnClick(): void {
    this._node!.child("ActBtn", UiObject).onClick(this, () => {
      if (this.jump && UIMgr.Instance.JumpView(this.jump)) this.CloseWin();
    });
  }

  private Select(index: number): void {
    const { actId = 0 } = this.tabs[index];
    this.pages?.ShowChildIndex(index, actId);
    // One that is over meanwhile keeps its name.
    const { name, jump } = CFG.actOpenConfig[actId];
    const { title = name, backImg, ruleText, showTime, minTitle = "" } = CFG.actBottomConfig?.[actId] ?? {};
    const node = this._node!;
    node.child("Bg", UiLoader).url = backImg ? format(IconName.BigTexture, backImg) : "";
    node.child("WeekTxt", UiObject).text = title === name ? "" : name;
    node.child("ActName", UiObject).text = title;
    node.child("AboutTxt", UiObject).text = minTitle;
    node.child("TimeNode", UiObject).visible = showTime === 1;
    this.time.Show(ActivityModel.Ins.GetActiveData(actId)?.endTime);
    this.jump = jump;
    node.child("ActBtn", UiObject).visible = jump !== undefined;
    const help = node.child("HelpBtn", UiObject);
    help.visible = ruleText !== undefined;
    help.onClick(this, () => UIMgr.Instance.OpenWin("HelpTipView", Number(ruleText![1])));
  }

  override OnEnable(): void {
    this.pages?.ShowWin();
  }
}
