import { GameEvent } from "../../base";
import { UiComponent, UiText } from "../../engine";
import { BaseView } from "../../ui";

export class WaitTipView extends BaseView {
  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_ShowWaitView, this, this.ShowNode);
    this.AddEvent(GameEvent.Event_HideWaitView, this, this.HideNode);
  }

  ShowNode(text: string, alpha = 1): void {
    const node = this._viewIns.child("ShowNode", UiComponent);
    node.visible = true;
    node.child("Desc", UiText).text = text;
    node.child("Mask1", UiComponent).alpha = alpha;
  }

  HideNode(): void {
    this._viewIns.child("ShowNode", UiComponent).visible = false;
  }
}
