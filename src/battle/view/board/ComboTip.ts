import { Node3D } from "../../../engine";
import { GameCtrl } from "../../GameCtrl";
import { paint } from "./paint";

const lifetime = 1400;
const rise = 90;
/** Larger numbers have no picture: a merge wins at most two moves. */
const largest = 3;

interface Tip {
  node: Node3D;
  x: number;
  y: number;
  time: number;
}

/** Moves that a merge has won rise from it. */
export class ComboTip {
  readonly #shown: Tip[] = [];
  readonly #resting: Node3D[] = [];

  constructor(
    private readonly layer: Node3D,
    private readonly z: number,
  ) {}

  show(x: number, y: number, moves: number): void {
    const node = this.#resting.pop() ?? new Node3D();
    node.z = this.z;
    node.mouseEnabled = false;
    node.graphics.clear();
    const width = paint(node, `Battle/combo_${Math.min(moves, largest)}`);
    this.layer.addChild(node);
    // Not over the edge of the screen.
    const most = (GameCtrl.battle.grid.width - width) / 2;
    this.#shown.push({ node, x: Math.max(-most, Math.min(most, x)), y, time: 0 });
    this.update(0);
  }

  update(ms: number): void {
    for (let index = this.#shown.length - 1; index >= 0; index--) {
      const tip = this.#shown[index];
      tip.time += ms;
      const share = Math.min(1, tip.time / lifetime);
      const arrival = Math.min(1, share * 7);
      // Past its size and back, then up and away.
      const size = 1 + 2.9 * (arrival - 1) ** 3 + 1.9 * (arrival - 1) ** 2;
      tip.node.pos(tip.x, tip.y + 30 + rise * share ** 2);
      tip.node.scale(size, size);
      tip.node.alpha = Math.min(1, (1 - share) * 5);
      if (share < 1) continue;
      tip.node.removeSelf();
      this.#resting.push(tip.node);
      this.#shown.splice(index, 1);
    }
  }

  destroy(): void {
    for (const node of this.#resting) node.destroy();
  }
}
