import { Callback, SkeletonNode, UiComponent, UiText } from "../../../engine";
import type { MonsterRow } from "../../../shared/tables/monsters";
import { skeletonOf } from "../../view/monsters/MonsterBody";
import { nameOf } from "./bossColumns";

/** Pixels of its figure. */
const height = 170;

/** Presents a boss for a second, while it comes down: face and name on a band across the screen. */
export class BossBanner {
  readonly #figure = new SkeletonNode();

  constructor(private readonly band: UiComponent) {
    this.#figure.animationName = "walk";
    this.#figure.mouseEnabled = false;
    band.child("face", UiComponent).node.addChild(this.#figure);
  }

  show(boss: MonsterRow): void {
    const { skin, height: size } = boss;
    this.#figure.skinName = skin ?? "default";
    this.#figure.source = skeletonOf(boss);
    this.#figure.scale(height / size, height / size);
    this.band.child("txtBoss", UiText).text = nameOf(boss);
    this.band.visible = true;
    this.band.getTransition("show")?.play(Callback.make(this, this.#hide, null, true));
  }

  #hide(): void {
    this.band.visible = false;
  }
}
