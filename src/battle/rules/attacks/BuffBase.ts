import type { BuffRow } from "../../../shared/tables/skills";
import type { Battle, Hero, Monster } from "../types";

/** What a skill leaves on a hero or a bug for a while. Pooled. */
export abstract class BuffBase {
  id = 0;
  type = 0;
  /** Cell of the hero who gave it. */
  owner: number | undefined;
  /** Uid of the bug that bears it; none on a hero. */
  target: number | undefined;
  attr = 0;
  rate = 0;
  count = 0;
  effect: string | undefined;
  effectFix = false;
  effectScale: number | undefined;
  #used = false;

  constructor(
    readonly battle: Battle,
    readonly pool: BuffBase[],
  ) {}

  /** Begins anew, with its full time. */
  abstract resetTime(): void;
  protected abstract stop(): void;

  protected fill(id: number, row: BuffRow, owner: Hero | null, target: Monster | null, scale: number): void {
    this.#used = true;
    this.id = id;
    this.type = row.type;
    this.attr = 0;
    this.effect = row.effect;
    this.effectFix = row.effectFix === 1;
    this.effectScale = scale || undefined;
    this.owner = owner?.uid;
    this.target = target?.uid;
    this.count = 1;
  }

  recycle(): void {
    if (!this.#used) return;
    this.#used = false;
    this.stop();
    this.pool.push(this);
  }

  /** Takes its picture off, unless another buff shows the same. */
  removeEffect(holder: Hero | Monster): void {
    const { effect, effectFix } = this;
    if (!effect || effectFix) return;
    for (const other of holder.buff.values())
      if (other !== this && other.effect === effect && !other.effectFix) return;
    holder.removeEffect(effect);
  }
}
