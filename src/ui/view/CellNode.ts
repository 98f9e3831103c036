import { TimeMgr } from "../../base";
import type { UiComponent } from "../../engine";
import { ViewNode } from "./ViewNode";

/** A panel of a window. */
export class CellNode extends ViewNode {
  protected _cellRoot!: UiComponent;
  /** Component of the window that holds the panel. */
  protected _viewRoot!: UiComponent;
  protected _bShow = true;

  InitCell(cellRoot: UiComponent, viewRoot: UiComponent, _arg?: unknown): void {
    this._cellRoot = cellRoot;
    this._viewRoot = viewRoot;
    this.OnInitData();
    this.OnInitUI();
  }

  OnInitData(): void {}
  OnInitUI(): void {}
  /** New data. */
  CellRefresh(_data?: unknown): void {}
  /** Draws the present data again. */
  UpdateView(): void {}
  OnReleaseUI(): void {}

  SetActive(show: boolean): void {
    this._bShow = show;
    this._cellRoot.visible = show;
    if (show) this.Enable();
    else this.Hide();
  }

  override OnDispose(): void {
    super.OnDispose();
    TimeMgr.clearAll(this);
    this.OnReleaseUI();
    this._bShow = true;
  }
}
