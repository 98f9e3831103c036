import { KitTween, type Node2D, UiComponent, UiText } from "../../../engine";
import { soundNumbers } from "../../../shared/soundNumbers";
import { SoundMgr } from "../../../ui";
import { partOf } from "../../../ui/view/ViewBase";
import { GameCtrl } from "../../GameCtrl";

/** Moves left from which the screen warns, unless the play type says otherwise. */
const fewMoves = 3;
const warning = soundNumbers.fewMoves;

/** The moves that are left. During a fight it makes room for the bugs, but shows moves that are won meanwhile. */
export class StepBadge {
  readonly #area: UiComponent;
  readonly #hint: UiComponent;
  #isFighting = false;

  constructor(root: Node2D) {
    this.#area = partOf(root, "areaStep", UiComponent);
    this.#hint = partOf(root, "hintStep0", UiComponent);
  }

  showDaily(): void {
    this.#area.visible = GameCtrl.battle.attr.StepDaily > 0;
  }

  showStep(): void {
    const { attr, play } = GameCtrl.battle;
    partOf(this.#area.node, "txtStep", UiText).text = `${attr.Step}`;
    this.#area.getTransition("tick")?.play();
    this.#fit();
    this.#hint.visible = attr.Step > 0 && attr.Step <= (play.hintStep ?? fewMoves);
    if (!this.#hint.visible) return;
    this.#hint.child("hintStep1", UiText).text = `${attr.Step}`;
    this.#hint.getTransition("show")?.play();
    SoundMgr.PlaySound(warning);
  }

  /** A move that brought nothing falls off the badge. */
  showWaste(): void {
    this.#area.getTransition("waste")?.play();
  }

  showFight(isFighting: boolean): void {
    this.#isFighting = isFighting;
    this.#fit();
  }

  #fit(): void {
    const area = this.#area;
    const inFight = GameCtrl.battle.attr.Step > 0 ? 0.6 : 0;
    KitTween.kill(area);
    KitTween.to(area.scaleX, this.#isFighting ? inFight : 1, 0.2)
      .setTarget(area)
      .onUpdate(null, ({ x }) => area.setScale(x, x));
  }
}
