import { UiComponent, UiObject, UiText } from "../../engine";
import { BaseView } from "./BaseView";
import { findComponent } from "./children";

/** The base of pop-ups, which have a title bar. */
export class TcBaseView extends BaseView {
  protected _TcTitleNode!: UiComponent;
  protected _tcCloseBtn!: UiObject;
  protected _titleTxt!: UiText;

  /** The title bar stands in the given node, else in what springs open. */
  override OnInitUI(manualNode?: UiComponent): void {
    super.OnInitUI();
    this._TcTitleNode = (manualNode ?? this.#holder()).child("TcTitleNode", UiComponent);
    this._tcCloseBtn = this._TcTitleNode.child("CloseBtn", UiObject);
    this._tcCloseBtn.onClick(this, this.CloseWin);
    this._titleTxt = this._TcTitleNode.child("TitleTxt", UiText);
  }

  SetTitleTxt(title: string): void {
    this._titleTxt.text = title;
  }

  SetCloseBtnVisible(show: boolean): void {
    this._tcCloseBtn.visible = show;
  }

  #holder(): UiComponent {
    if (this._animNode) return findComponent(this._animNode, "BatchingAnim") ?? this._animNode;
    if (this._node) return findComponent(this._node, "BatchingNode") ?? this._node;
    return findComponent(this._viewIns, "BatchingAnim") ?? this._viewIns;
  }
}
