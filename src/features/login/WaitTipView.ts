import { GameEvent } from "../../base";
import { UiComponent, UiText } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { BaseView, SpineAnimMgr } from "../../ui";

const waitEffect = effectNumbers.wait;
const skins = ["A", "B", "C"];

/** Tells that the game is busy, over everything. It stays open, and shows and hides by events. */
export class WaitTipView extends BaseView {
  private node!: UiComponent;
  private effect: number | undefined;

  override OnInitUI(): void {
    super.OnInitUI();
    this.node = this._viewIns.child("ShowNode", UiComponent);
    // The runner must be there when the line is lost.
    this.CreateEffect();
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_ShowWaitView, this, this.ShowNode);
    this.AddEvent(GameEvent.Event_HideWaitView, this, this.HideNode);
  }

  ShowNode(text: string, alpha = 1): void {
    if (!this.node.visible) this.node.getTransition("Appear")?.play();
    this.node.visible = true;
    this.node.child("Desc", UiText).text = text;
    this.node.child("Mask1", UiComponent).alpha = alpha;
    this.CreateEffect();
  }

  HideNode(): void {
    this.node.visible = false;
  }

  /** The hero who runs while the player waits is another one each time. */
  private CreateEffect(): void {
    const skin = skins[Math.floor(Math.random() * skins.length)];
    if (this.effect !== undefined) {
      SpineAnimMgr.SetSkin(this.effect, skin);
      SpineAnimMgr.Replay(this.effect);
      return;
    }
    const parent = this.node.child("EffectParent", UiComponent).node;
    this.effect = this.CreateSp(waitEffect, parent, () => SpineAnimMgr.SetSkin(this.effect, skin));
  }
}
