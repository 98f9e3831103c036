import type { BuffRow } from "../../../shared/tables/skills";
import type { Hero, Monster } from "../types";
import { BuffBase } from "./BuffBase";
import { BuffHit } from "./damage";

interface Ticks {
  /** Of each tick in ten-thousandths; below 0: of the bug's own hit points. */
  rate: number;
  /** Seconds between them. */
  interval: number;
  times: number;
  verifyUid: number;
  /** The skill that gave it. */
  refAction: number;
}

/** Hurts a bug again and again, as strongly as its hero was when it gave it. */
export class BuffDamage extends BuffBase {
  power = 0;
  interval = 0;
  times = 0;
  verifyUid = 0;
  refAction = 0;
  #remaining = 0;

  set(id: number, row: BuffRow, owner: Hero, target: Monster, scale: number, ticks: Ticks): this {
    this.fill(id, row, owner, target, scale);
    this.power = owner.power;
    return Object.assign(this, ticks);
  }

  applyTo(monster: Monster): void {
    monster.buff.set(this.id, this);
    this.resetTime();
    this.battle.speed.loop(this.interval * 1000, this, this.#tick);
    if (this.id !== 0 && this.effect && !this.effectFix && monster.alive)
      monster.playEffect(this.effect, false, this.effectScale);
  }

  /** The running interval goes on. */
  resetTime(): void {
    this.#remaining = this.times;
  }

  readonly #tick = (): void => {
    const { battle, id } = this;
    const monster = battle.monsters.Get(this.target!);
    const hero = battle.board.List[this.owner!];
    if (!monster) {
      this.recycle();
      return;
    }
    this.#remaining--;
    if (this.#remaining >= 0 && hero) {
      const { rate, refAction, verifyUid, effect, effectFix, effectScale } = this;
      const power = this.power * this.count;
      BuffHit(battle, monster, hero, power, rate, refAction, verifyUid, effect, effectFix, effectScale);
    }
    // A bug that went home has dropped its buffs.
    if (this.#remaining > 0 || monster.buff.get(id) !== this) return;
    monster.buff.delete(id);
    this.removeEffect(monster);
    this.recycle();
  };

  protected stop(): void {
    this.battle.speed.clear(this, this.#tick);
  }
}
