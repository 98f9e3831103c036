import { engineTimer, type Node2D, UiComponent, UiObject, UiProgressBar, UiText } from "../../../engine";
import { FightState } from "../../../shared/battle";
import { soundNumbers } from "../../../shared/soundNumbers";
import { SoundMgr } from "../../../ui";
import { partOf } from "../../../ui/view/ViewBase";
import type { Battle } from "../../rules/types";

/** Milliseconds in which the bar runs across its width, and for which its head stays when it stands. */
const fullRun = 5000;
const headStay = 500;
const levelGained = soundNumbers.battleLevel;

/** The battle's experience, which runs after what the kills have brought. */
export class ExpBar {
  readonly #area: UiComponent;
  readonly #bar: UiProgressBar;
  readonly #head: UiObject;
  readonly #level: UiText;
  #shown = 0;
  #shownLevel: number;
  #headUntil = 0;

  constructor(
    root: Node2D,
    private readonly battle: Battle,
  ) {
    this.#area = partOf(root, "expBar", UiComponent);
    this.#bar = partOf(root, "expProgress", UiProgressBar);
    this.#head = partOf(root, "expHead", UiObject);
    this.#level = partOf(root, "txtLevel", UiText);
    this.#shown = this.#target;
    this.#shownLevel = battle.data.level;
    this.#show();
    this.#head.visible = false;
  }

  get #target(): number {
    const { need } = this.battle.experience;
    return need > 0 ? Math.min(1, this.battle.data.exp / need) : 0;
  }

  showState(state: FightState): void {
    this.#area.visible = state === FightState.Ing && this.battle.experience.need > 0;
  }

  /** A monster was killed. */
  run(): void {
    this.#headUntil = engineTimer.currTimer + headStay;
    engineTimer.frameLoop(1, this, this.#step);
  }

  /** After a new level it runs on to the end and begins again. */
  #step(): void {
    const target = this.#target;
    if (this.#shown !== target) {
      let next = this.#shown + engineTimer.delta / fullRun;
      if (this.#shown < target && next > target) next = target;
      if (next > 1) next = Math.min(next % 1, target);
      this.#shown = next;
      this.#headUntil = engineTimer.currTimer + headStay;
    } else if (engineTimer.currTimer >= this.#headUntil) {
      this.destroy();
      this.#head.visible = false;
      return;
    }
    this.#head.visible = true;
    this.#show();
  }

  #show(): void {
    this.#bar.value = this.#shown;
    this.#head.x = this.#bar.x + this.#shown * this.#bar.width;
    const { level } = this.battle.data;
    this.#level.text = `Lv.${level}`;
    if (level > this.#shownLevel) SoundMgr.PlaySound(levelGained);
    this.#shownLevel = level;
  }

  destroy(): void {
    engineTimer.clear(this, this.#step);
  }
}
