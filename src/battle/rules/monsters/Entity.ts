import type { Buff } from "../types";

/** What an entity tells its picture. */
export interface EntityPicture {
  /** `fix`: shown once at the place, not carried along. */
  playEffect(url: string, fix?: boolean, scale?: number): void;
  removeEffect(url: string): void;
}

/**
 * Whoever bears attributes and buffs: heroes and bugs. x to the right from the board's middle line, y up, the board's
 * bottom edge at `floorY`; masks in half cells.
 */
export class Entity<Picture extends EntityPicture = EntityPicture> {
  uid = 0;
  x = 0;
  y = 0;
  maskX = 0;
  maskY = 0;
  jobMask = 0;
  /** By slot from 1; see `BuffRow.attr`. */
  readonly attr: number[] = [];
  readonly buff = new Map<number, Buff>();
  /** Battles without a page have no picture. */
  view: Picture | null = null;
  /** Where slots start: from 0 the values of buffs add up, others are multiplied by them in ten-thousandths. */
  protected readonly attrDefault: readonly number[] = [];

  /** As it enters play. */
  protected resetAttr(): void {
    for (let slot = 0; slot < this.attrDefault.length; slot++) this.attr[slot] = this.attrDefault[slot];
  }

  /** `enable`: the buff is applied, or has grown; without it, taken off. */
  updateAttr(buff: Buff, enable: boolean): void {
    const slot = buff.attr;
    const base = this.attrDefault[slot] ?? 0;
    if (enable) this.buff.set(buff.id, buff);
    else this.buff.delete(buff.id);
    let value = base;
    for (const each of this.buff.values()) {
      if (each.attr !== slot) continue;
      const part = each.rate * each.count;
      value = base === 0 ? value + part : (value * part) / 10000;
    }
    this.attr[slot] = value;
  }

  playEffect(url: string, fix?: boolean, scale?: number): void {
    this.view?.playEffect(url, fix, scale);
  }

  removeEffect(url: string): void {
    this.view?.removeEffect(url);
  }
}
