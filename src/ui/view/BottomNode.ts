import type { WindowName } from "../../base";
import { UiButton, type UiComponent, UiList } from "../../engine";
import { UIMgr } from "../manager/UIMgr";
import { CellNode } from "./CellNode";

/** The bar along the lower edge of a full-screen window: its tabs and the way back. */
export class BottomNode extends CellNode {
  protected TabList!: UiList;
  protected CloseBtn!: UiButton;
  /** Window that the button closes. */
  protected viewName!: WindowName;

  override InitCell(cellRoot: UiComponent, viewRoot: UiComponent): void {
    super.InitCell(cellRoot, viewRoot);
    this.TabList = cellRoot.child("TabList", UiList);
    this.CloseBtn = cellRoot.child("CloseBtn", UiButton);
    this.CloseBtn.onClick(this, () => UIMgr.Instance.CloseWin(this.viewName));
  }

  override CellRefresh(viewName: WindowName): void {
    this.viewName = viewName;
  }

  GetTabList(): UiList {
    return this.TabList;
  }

  SetListVisible(show: boolean): void {
    this.TabList.visible = show;
  }
}
