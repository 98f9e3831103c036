import { Node3D, type Point } from "../../../engine";
import { paint } from "./paint";

/** Its spout, as seen from the board's middle. */
const spout = { x: -215, y: -440 };
/** How high over the straight way the drops fly, and how much later each sets off than the one before. */
const arc = 190;
const apart = 12;

interface Drop extends Node3D {
  /** Milliseconds since it has set off. */
  time: number;
  goal: Point;
}

/** The commander's: a drop flies to each piece that his skill changes, and is there when it stands up anew. */
export class WateringCan {
  readonly #flying: Drop[] = [];
  readonly #resting: Drop[] = [];
  #flight = 0;

  constructor(
    private readonly layer: Node3D,
    private readonly z: number,
  ) {}

  /** All have arrived after so many milliseconds. */
  pour(goals: readonly Point[], ms: number): void {
    const pause = Math.min(apart, ms / 3 / goals.length);
    this.#flight = ms - pause * goals.length;
    for (const [index, goal] of goals.entries()) {
      const drop = this.#resting.pop() ?? this.#make();
      if (drop.graphics.callCount === 0) paint(drop, "Garden/board_water");
      drop.goal = goal;
      drop.time = -pause * index;
      drop.active = false;
      this.layer.addChild(drop);
      this.#flying.push(drop);
    }
  }

  #make(): Drop {
    const drop = Object.assign(new Node3D(), { time: 0, goal: spout });
    drop.z = this.z;
    drop.mouseEnabled = false;
    return drop;
  }

  update(ms: number): void {
    const flying = this.#flying;
    let kept = 0;
    for (let i = 0; i < flying.length; i++) {
      const drop = flying[i];
      drop.time += ms;
      if (drop.time < this.#flight) {
        flying[kept++] = drop;
        if (drop.time >= 0) this.#place(drop, drop.time / this.#flight);
        continue;
      }
      drop.removeSelf();
      this.#resting.push(drop);
    }
    flying.length = kept;
  }

  #place(drop: Drop, share: number): void {
    const [dx, dy] = [drop.goal.x - spout.x, drop.goal.y - spout.y];
    drop.active = true;
    drop.pos(spout.x + dx * share, spout.y + dy * share + 4 * arc * share * (1 - share));
    // Its tip trails behind.
    drop.rotation = (Math.atan2(-dx, dy + 4 * arc * (1 - 2 * share)) * 180) / Math.PI + 180;
  }

  destroy(): void {
    for (const drop of this.#resting) drop.destroy();
  }
}
