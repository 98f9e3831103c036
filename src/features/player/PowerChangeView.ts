import { GameEvent, TimeMgr } from "../../base";
import { UiComponent, UiText } from "../../engine";
import { effectNumbers } from "../../shared/effectNumbers";
import { AnimHelper, BaseView, SpineAnimMgr } from "../../ui";

enum State {
  Waiting = 0,
  Counting = 1,
  Final = 2,
}

const flare = effectNumbers.powerRises;
const countTime = 0.7;
/** Milliseconds for which the new power stays. */
const finalTime = 1000;

/** Counts the player's fight power up, over everything else. It waits for that through the whole run. */
export class PowerChangeView extends BaseView {
  private _powerState = State.Waiting;
  private _effId: number | undefined;
  private node!: UiComponent;

  override OnInitUI(): void {
    super.OnInitUI();
    this.node = this._viewIns.child("PowerNode", UiComponent);
    this.node.visible = false;
  }

  override OnEvent(): void {
    this.AddEvent(GameEvent.Event_ViewPlayerPower, this, this.Change);
  }

  /** A further rise goes on counting where the banner is. */
  private Change(old: number, power: number): void {
    this.node.visible = true;
    if (this._powerState === State.Waiting) {
      this._powerState = State.Counting;
      this._viewIns.getTransition("Anim")?.play();
      if (this._effId) SpineAnimMgr.Replay(this._effId);
      else this._effId = this.CreateSp(flare, this.node.child("EffectParent", UiComponent).node);
    }
    TimeMgr.clear(this, this.Hidden);
    this.ShowFinal(false);
    this.text("AddPower").text = `+${power - old}`;
    AnimHelper.PlayNum(this.text("OldPower"), old, power, countTime, () => this.Final(power));
  }

  private Final(power: number): void {
    this._powerState = State.Final;
    this.ShowFinal(true);
    this.node.child("FinalText", UiText).text = `${power}`;
    TimeMgr.once(finalTime, this, this.Hidden);
  }

  private Hidden(): void {
    this.node.visible = false;
    this._powerState = State.Waiting;
    SpineAnimMgr.StopAnim(this._effId);
  }

  private ShowFinal(isFinal: boolean): void {
    this.node.child("ChangeNode", UiComponent).visible = !isFinal;
    this.node.child("FinalText", UiText).visible = isFinal;
  }

  private text(name: string): UiText {
    return this.node.child("ChangeNode", UiComponent).child(name, UiText);
  }

  override OnReleaseUI(): void {
    this._powerState = State.Waiting;
    this._effId = undefined;
  }
}
