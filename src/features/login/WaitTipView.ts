import { CLanguage, GameEvent, lateAnswers, TimeMgr, type WaitSign } from "../../base";
import { UiComponent, UiText } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { BaseView, SpineAnimMgr } from "../../ui";
import { LoadingMask } from "../../ui/LoadingMask";

const waitEffect = effectNumbers.wait;
const skins = ["A", "B", "C"];
/** Seconds after which nobody has to wait for a load any longer. */
const Patience = 15;

/** Tells that the game is busy, over everything but questions. It stays open, and shows and hides by events. */
export class WaitTipView extends BaseView {
  private node!: UiComponent;
  private effect: number | undefined;
  /** What the player waits for. */
  private text = "";
  /** He has waited long, and the sign says instead that he can go back. */
  private canLeave = false;

  override OnInitUI(): void {
    super.OnInitUI();
    this.node = this._viewIns.child("ShowNode", UiComponent);
    this.node.onClick(this, this.Leave, 0);
    // Windows of its layer that open later would seem alive.
    this._viewIns.node.zOrder = 1;
    // The runner must be there when the line is lost.
    this.CreateEffect();
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_ShowWaitView, this, this.ShowNode);
    this.AddEvent(GameEvent.Event_HideWaitView, this, this.HideNode);
  }

  /** The sign of a lost line goes before all others. */
  ShowNode(...sign: WaitSign): void {
    const lost = [...lateAnswers.values()].find(([, , isLineLost]) => isLineLost);
    const [text, alpha = 1] = lost ?? sign;
    this.node.child("Mask1", UiComponent).alpha = alpha;
    // The same wait goes on.
    if (this.node.visible && text === this.text) return;
    if (!this.node.visible) this.node.getTransition("Appear")?.play();
    this.node.visible = true;
    this.text = text;
    this.node.child("Desc", UiText).text = text;
    this.canLeave = false;
    this.CreateEffect();
    if (lost) {
      TimeMgr.clear(this, this.LetOut);
      LoadingMask.GoBehind(this._viewIns.node.parent!);
    } else TimeMgr.onceSec(Patience, this, this.LetOut);
  }

  /** A window that has loaded ends no wait for an answer. */
  HideNode(): void {
    const [late] = lateAnswers.values();
    if (late) this.ShowNode(...late);
    else this.End();
  }

  private End(): void {
    this.node.visible = false;
    TimeMgr.clear(this, this.LetOut);
  }

  private LetOut(): void {
    this.node.child("Desc", UiText).text = CLanguage.GetText("c441");
    this.canLeave = true;
  }

  private Leave(): void {
    if (!this.canLeave) return;
    lateAnswers.clear();
    this.End();
    this.DispatchEvent("Event_WaitGivenUp");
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
