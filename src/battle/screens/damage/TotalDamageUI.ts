import { Component, Events, KitTween, registerScript, stage, UiObject, UiText } from "../../../engine";
import { NumTOKMA } from "../../../features/common/MoneyHelp";
import { FightState } from "../../../shared/battle";
import { format } from "../../../shared/text";
import { Adaptive } from "../../../ui";
import { partOf } from "../../../ui/view/ViewBase";
import { GameCtrl } from "../../GameCtrl";

/** In a fight it stands where the moves were: the boss comes in below. */
const riseBy = 147;

const twoDigits = (value: number) => `${Math.floor(value)}`.padStart(2, "0");

/** A boss that nobody can beat: what it has taken so far, and the time left. */
export class TotalDamageUI extends Component {
  /** Set by the file: minutes and seconds. */
  formatTime = "{0}:{1}";
  private txtDamage!: UiText;
  private txtTime!: UiText;
  private panel!: UiObject;
  /** Where the panel stands between fights, on a screen without a notch. */
  private place = 0;

  override onAwake(): void {
    this.txtDamage = partOf(this.owner, "txtDamage", UiText);
    this.txtTime = partOf(this.owner, "txtTime", UiText);
    this.panel = partOf(this.owner, "panel", UiObject);
    this.place = this.panel.y;
    this.panel.y += Adaptive.GetAdaptOff(true);
    GameCtrl.battle.days.FightState.on(() => this.adapt());
    stage.on(Events.Resize, this, this.adapt);
    GameCtrl.battle.play.countdown?.Tick.on(() => this.update());
    this.update();
  }

  override onDestroy(): void {
    stage.offOwner(this);
  }

  private adapt(): void {
    if (this.destroyed) return;
    const { panel } = this;
    const rise = GameCtrl.battle.data.state === FightState.Ing ? riseBy : 0;
    KitTween.kill(panel);
    KitTween.to(panel.y, this.place + Adaptive.GetAdaptOff(true) - rise, 0.2).setTarget(panel, "y");
  }

  private update(): void {
    if (this.destroyed) return;
    const { HeroDamage, play, data } = GameCtrl.battle;
    const left = data.remainTime ?? 0;
    this.txtDamage.text = NumTOKMA(HeroDamage[play.damageStatsBase] ?? 0);
    this.txtTime.text = format(this.formatTime, twoDigits(left / 60), twoDigits(left % 60));
  }
}

registerScript("TotalDamageUI", TotalDamageUI);
