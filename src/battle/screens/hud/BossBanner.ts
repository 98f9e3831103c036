import { Callback, UiComponent, UiText } from "../../../engine";
import type { MonsterRow } from "../../../shared/tables/monsters";
import { BossFigure } from "./BossFigure";
import { nameOf } from "./bossColumns";

/** Pixels of its figure. */
const height = 170;

/** Presents a boss for a second, while it comes down: face and name on a band across the screen. */
export class BossBanner {
  readonly #figure = new BossFigure();

  constructor(private readonly band: UiComponent) {
    band.child("face", UiComponent).node.addChild(this.#figure);
  }

  show(boss: MonsterRow): void {
    this.#figure.show(boss, height);
    this.band.child("txtBoss", UiText).text = nameOf(boss);
    this.band.visible = true;
    this.band.getTransition("show")?.play(Callback.make(this, this.#hide, null, true));
  }

  #hide(): void {
    this.band.visible = false;
  }
}
