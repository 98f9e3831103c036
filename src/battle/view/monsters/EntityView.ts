import { Callback, loader, type Node2D, Node3D, type Prefab } from "../../../engine";
import { BattlePool } from "../../BattlePool";
import type { EntityPicture } from "../../rules/monsters/Entity";

/** How a hero or a bug is seen, with the effects that go along with it: one of each kind. */
export class EntityView implements EntityPicture {
  readonly node = new Node3D();
  /** Where effects stand. */
  protected effectRoot: Node3D = this.node;
  protected effectZ = 0;
  /** By address; a number while its prefab loads: the scale that it will have. */
  readonly #effects = new Map<string, Node2D | number>();

  playEffect(url: string, _fix?: boolean, scale = 1): void {
    if (!url || this.#effects.has(url)) return;
    this.#effects.set(url, scale);
    const prefab = loader.getRes<Prefab>(url);
    if (prefab) this.addEffect(prefab);
    else loader.load(url, Callback.make(this, this.addEffect, null, true));
  }

  addEffect(prefab: Prefab | null): void {
    const scale = prefab && this.#effects.get(prefab.url);
    if (typeof scale !== "number") return;
    const effect = BattlePool.PoolGet(prefab!);
    effect.scale(scale, scale);
    // A finger reaches what it stands on.
    effect.mouseEnabled = false;
    if (effect instanceof Node3D) effect.z = this.effectZ;
    this.effectRoot.addChild(effect);
    this.#effects.set(prefab!.url, effect);
  }

  /** True when it was there. */
  removeEffect(url: string): boolean {
    const effect = this.#effects.get(url);
    if (typeof effect === "object") BattlePool.PoolRecover(effect);
    return this.#effects.delete(url);
  }

  protected hasEffect(url: string): boolean {
    return this.#effects.has(url);
  }

  protected removeEffects(): void {
    for (const url of this.#effects.keys()) this.removeEffect(url);
  }
}
