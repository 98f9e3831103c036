import { CLanguage, GameEvent, isAnswerLate, Language, TimeMgr } from "../../base";
import { UiComponent, UiText } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { BaseView, SpineAnimMgr } from "../../ui";
import { LoadingMask } from "../../ui/LoadingMask";
import { LoginModel } from "./LoginModel";

const waitEffect = effectNumbers.wait;
const skins = ["A", "B", "C"];
/** Seconds after which nobody has to wait for a load any longer. */
const Patience = 15;

/**
 * Tells that the game is busy, over everything. It stays open, and shows and hides by events. But while the line is lost
 * it says so, whatever else comes and goes: the game would answer no tap.
 */
export class WaitTipView extends BaseView {
  private node!: UiComponent;
  private effect: number | undefined;
  private canLeave = false;

  override OnInitUI(): void {
    super.OnInitUI();
    this.node = this._viewIns.child("ShowNode", UiComponent);
    this.node.onClick(this, this.Leave, 0);
    // The runner must be there when the line is lost.
    this.CreateEffect();
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_ShowWaitView, this, this.ShowNode);
    this.AddEvent(GameEvent.Event_HideWaitView, this, this.HideNode);
  }

  ShowNode(text: string, alpha = 1): void {
    const lost = LoginModel.Ins.isRestoring && Language.GetStr("l91");
    if (lost && text !== lost) return;
    this.node.child("Mask1", UiComponent).alpha = alpha;
    const desc = this.node.child("Desc", UiText);
    // The same wait goes on.
    if (this.node.visible && text === desc.text) return;
    if (!this.node.visible) this.node.getTransition("Appear")?.play();
    this.node.visible = true;
    desc.text = text;
    this.CreateEffect();
    this.canLeave = false;
    if (lost) {
      TimeMgr.clear(this, this.LetOut);
      LoadingMask.GoBehind(this._viewIns.node.parent!);
      // Windows of its layer that have opened since would seem alive.
      this._viewIns.parent!.addChild(this._viewIns);
    } else TimeMgr.onceSec(Patience, this, this.LetOut);
  }

  /** A window that has loaded ends no wait for an answer. */
  HideNode(): void {
    if (!LoginModel.Ins.isRestoring && !isAnswerLate()) this.End();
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
