import { loader, Node3D, type Prefab } from "../../../engine";
import type { SkillCollider } from "../../rules/attacks/SkillCollider";
import type { Battle } from "../../rules/types";
import { SkillColliderView } from "./SkillColliderView";
import "./LinkSkillColliderView";

/** All shots of a fight, as they are seen. */
export class ShotLayer extends Node3D {
  /** By address of the prefab. Those who wait stay here, inactive. */
  readonly #waiting = new Map<string, SkillColliderView[]>();

  constructor(battle: Battle) {
    super();
    SkillColliderView.EffectMax = battle.scene.skillEffectMax;
    battle.attacks.shots.Launch.on((shot) => this.#show(shot));
  }

  #show(shot: SkillCollider): void {
    if (this.destroyed || !this.displayed) return;
    let pool = this.#waiting.get(shot.address);
    if (!pool) {
      pool = [];
      this.#waiting.set(shot.address, pool);
    }
    const view = pool.pop() ?? this.#make(shot.address, pool);
    view?.show(shot);
  }

  #make(address: string, pool: SkillColliderView[]): SkillColliderView | null {
    const prefab = loader.getRes(address) as Prefab | null;
    const view = prefab && this.addChild(prefab.create()).getComponent(SkillColliderView);
    if (view) view.pool = pool;
    return view;
  }
}
