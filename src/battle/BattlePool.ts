import { engineTimer, Node2D, Pool, type Prefab } from "../engine";

/** Nodes that a battle uses again and again, by the address of their prefab. */
export class BattlePool {
  static readonly UsingPool = new Set<string>();

  static PoolGet(prefab: Prefab): Node2D {
    return Pool.take(prefab.url, () => prefab.create());
  }

  static PoolRecover(node: Node2D): void {
    if (node.destroyed) return;
    node.removeSelf();
    this.UsingPool.add(node.prefabUrl);
    Pool.give(node.prefabUrl, node);
  }

  /** After a battle one node a frame, so that leaving is smooth. */
  static empty(): void {
    engineTimer.frameLoop(1, this, this.#destroyOne);
  }

  /** Before a battle all that is left: it plays by the last one's clock. */
  static emptyNow(): void {
    while (this.UsingPool.size > 0) this.#destroyOne();
    engineTimer.clear(this, this.#destroyOne);
  }

  static #destroyOne(): void {
    for (const sign of this.UsingPool) {
      if (Pool.list(sign).length > 0) {
        Pool.take(sign, () => new Node2D()).destroy();
        return;
      }
      this.UsingPool.delete(sign);
    }
    engineTimer.clear(this, this.#destroyOne);
  }
}
