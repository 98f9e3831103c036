import {
  Callback,
  loader,
  type Node2D,
  ParticleCtrl,
  type Prefab,
  UiComponent,
  UiProgressBar,
  UiText,
} from "../../../engine";
import { ID } from "../../../shared/battle";
import { partOf } from "../../../ui/view/ViewBase";
import { GameCtrl } from "../../GameCtrl";

const healEffect = "resources/prefab/effect/wall_heal.lh";

/** How the wall stands, and its shield. */
export class WallBar {
  readonly #area: UiComponent;
  readonly #shield: UiComponent;
  #healing: Node2D | null = null;

  constructor(root: Node2D) {
    this.#area = partOf(root, "areaHP", UiComponent);
    this.#shield = partOf(root, "barShield", UiComponent);
  }

  showHP(): void {
    const { HP, HPMax, lastValue } = GameCtrl.battle.attr;
    const before = lastValue[ID.HP] ?? HP;
    const bar = this.#area.child("progressHP", UiProgressBar);
    bar.tweenValue(HPMax > 0 ? HP / HPMax : 0, 0.2);
    this.#area.child("txtHP", UiText).text = `${HP}/${HPMax}`;
    if (HP < before) this.#area.getTransition("hit")?.play();
    else if (HP > before && before > 0 && !this.#healing)
      loader.load(healEffect, Callback.make(this, this.addHPEffect, null, true), null, "prefab");
  }

  /** Another one does not begin while one plays. */
  addHPEffect(prefab: Prefab | null): void {
    const wall = GameCtrl.Node?.mapLayer.wall;
    if (!prefab || !wall || this.#healing) return;
    const node = wall.addChild(prefab.create());
    this.#healing = node;
    node.addComponent(ParticleCtrl).stopHandler = () => {
      node.destroy();
      this.#healing = null;
    };
  }

  showShield(): void {
    const { Shield, ShieldMax } = GameCtrl.battle.attr;
    this.#shield.visible = ShieldMax > 0;
    if (ShieldMax <= 0) return;
    this.#shield.child("progressShield", UiProgressBar).value = Shield / ShieldMax;
    this.#shield.child("txtShield", UiText).text = `${Shield}`;
  }
}
