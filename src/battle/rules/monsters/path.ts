import type { Clip } from "../../../shared/clip";
import type { MonsterSettings } from "../../../shared/tables/monsters";

/** A stretch of a path clip. `end` 0: to the clip's end; `flip` -1: mirrored left to right. */
export interface Stretch {
  start: number;
  end: number;
  flip: 1 | -1;
}

const whole: Stretch = { start: 0, end: 0, flip: 1 };

/** Entry of `monsterPathCnf` for those who appear at this place. */
export function pathKey(
  { pathKeyX, pathKeyY }: MonsterSettings,
  path: number,
  column: number,
  row: number,
): number {
  return path * 4 * pathKeyX * pathKeyY + (column + pathKeyX) * 2 * pathKeyY + pathKeyY + row;
}

/** One of the entry's stretches; without an entry the whole clip. */
export function drawStretch(entry: readonly number[] | undefined, random: () => number): Stretch {
  if (!entry) return whole;
  const count = Math.trunc(entry.length / 3);
  const at = count < 2 ? 0 : 3 * Math.trunc(random() * count);
  return { start: entry[at] ?? 0, end: entry[at + 1] ?? 0, flip: entry[at + 2] ? -1 : 1 };
}

/** A walk along a stretch, laid so that it begins where the bug stands. */
export class Walk {
  x = 0;
  y = 0;
  z = 0;
  /** Path time walked, in milliseconds. Thrown back far enough it lies before the start. */
  passed = 0;
  /** Without one nobody moves. */
  clip: Clip | null = null;
  #stretch = whole;
  #length = 0;
  #offsetX = 0;
  #offsetY = 0;
  readonly #cursors: number[] = [];
  readonly #values: number[] = [];

  begin(clip: Clip, stretch: Stretch, x: number, y: number): void {
    const duration = clip.duration * 1000;
    this.clip = clip;
    this.passed = 0;
    this.#stretch = stretch;
    this.#length = (stretch.end > 0 && stretch.end <= duration ? stretch.end : duration) - stretch.start;
    this.#cursors.length = 0;
    for (const _ of clip.curves) this.#cursors.push(-1);
    this.#offsetX = this.#offsetY = 0;
    this.#look(0);
    this.#offsetX = x - this.x;
    this.#offsetY = y - this.y;
  }

  stop(): void {
    this.clip = null;
  }

  /** Sets x, y and z; true when the end is reached. */
  go(milliseconds: number): boolean {
    this.passed += milliseconds;
    const ended = this.passed >= this.#length;
    this.#look(ended ? this.#length : this.passed);
    return ended;
  }

  #look(passed: number): void {
    const { curves } = this.clip!;
    const { start, flip } = this.#stretch;
    this.clip!.evaluate((start + passed) / 1000, this.#cursors, this.#values);
    for (let i = 0; i < curves.length; i++) {
      const value = this.#values[i];
      const { property } = curves[i];
      if (property === "x") this.x = this.#offsetX + flip * value;
      else if (property === "y") this.y = this.#offsetY + value;
      else if (property === "z") this.z = value;
    }
  }
}
