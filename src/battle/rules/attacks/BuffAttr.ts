import type { BuffRow } from "../../../shared/tables/skills";
import type { Hero, Monster } from "../types";
import { BuffBase } from "./BuffBase";

/** Changes one attribute of its holder while it lasts. */
export class BuffAttr extends BuffBase {
  /** Seconds; up to 0: until the holder leaves the fight. */
  time = 0;

  set(
    id: number,
    row: BuffRow,
    owner: Hero | null,
    target: Monster | null,
    { rate, time, scale }: { rate: number; time: number; scale: number },
  ): this {
    this.fill(id, row, owner, target, scale);
    this.attr = row.attr;
    this.rate = rate;
    this.time = time;
    return this;
  }

  applyTo(holder: Hero | Monster): void {
    holder.updateAttr(this, true);
    this.resetTime();
    if (this.effect) holder.playEffect(this.effect, this.effectFix, this.effectScale);
  }

  resetTime(): void {
    const { speed } = this.battle;
    if (this.time > 0) speed.once(this.time * 1000, this, this.remove);
    else speed.clear(this, this.remove);
  }

  remove(): void {
    const { monsters, board } = this.battle;
    const holder = this.target === undefined ? board.List[this.owner!] : monsters.Get(this.target);
    if (holder) {
      holder.updateAttr(this, false);
      this.removeEffect(holder);
    }
    this.recycle();
  }

  protected stop(): void {
    this.battle.speed.clear(this, this.remove);
  }
}
