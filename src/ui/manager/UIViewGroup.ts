import { UiComponent } from "../../engine";
import type { BaseView } from "../view/BaseView";
import { type ViewCell, ViewCellName } from "./layers";

/** One layer: its windows in the order of opening, and the container in which they stand. */
export class UIViewGroup {
  readonly viewList: BaseView[] = [];
  /** Without a size: windows fill the screen by themselves. */
  readonly parentNode = new UiComponent();

  constructor(readonly viewCell: ViewCell) {
    this.parentNode.name = ViewCellName[viewCell];
  }

  HasWin(name: string): boolean {
    return this.GetWin(name) !== undefined;
  }

  GetWin(name: string): BaseView | undefined {
    return this.viewList.find((view) => view.winName === name);
  }

  AddWin(view: BaseView): void {
    if (!this.HasWin(view.winName)) this.viewList.push(view);
  }

  /** In front of the layer's other windows. */
  AddWinIns(component: UiComponent): void {
    this.parentNode.addChild(component);
  }

  RemoveWin(name: string): boolean {
    const index = this.viewList.findIndex((view) => view.winName === name);
    if (index < 0) return false;
    this.viewList.splice(index, 1);
    return true;
  }

  /** Loading, hidden and closing windows count. */
  IsOpenView(): boolean {
    return this.viewList.length > 0;
  }

  CloseAllView(): void {
    for (const view of [...this.viewList]) view.CloseWin();
  }

  SetParentShow(show: boolean): void {
    this.parentNode.visible = show;
  }

  SetParentSize(scale: number): void {
    this.parentNode.setScale(scale, scale);
  }
}
