import { BossDay } from "../../../shared/tables/chapters";
import type { Monster } from "../types";
import { direction } from "./angles";
import { LinearSkillCollider } from "./LinearSkillCollider";

const square = (length: number) => length * length;

/** Flies straight at the nearest bug within its hero's reach. */
export class EmitSkillCollider extends LinearSkillCollider {
  /** The first shot of a cast aims; the others keep their angle to it. */
  protected override calcSpeed(extra: number[] | null): void {
    if (!extra || !this.enableRotate) this.findTarget();
    else if (extra.length > 0) this.rotation += extra[0];
    else {
      this.findTarget();
      extra.push(this.rotation);
    }
    super.calcSpeed(extra);
  }

  protected findTarget(): void {
    const { battle, hero } = this;
    const { List } = battle.monsters;
    let bossOnly = false;
    let nearest: Monster | null = null;
    let least = Number.POSITIVE_INFINITY;
    const bossFirst = battle.days.BossCD === BossDay && this.fields.bossPrior === true;
    for (let i = hero ? List.length - 1 : -1; i >= 0; i--) {
      const monster = List[i];
      if (!(monster.maskX & hero!.maskX) || !(monster.maskY & hero!.maskY)) continue;
      if (bossFirst && monster.isBoss && !bossOnly) {
        bossOnly = true;
        least = Number.POSITIVE_INFINITY;
      }
      if (bossOnly && !monster.isBoss) continue;
      const distance = square(monster.x - this.startX) + square(monster.y - this.startY);
      if (distance >= least) continue;
      least = distance;
      nearest = monster;
    }
    this.aimAt(nearest);
  }

  /** Straight up without anybody to aim at. */
  protected aimAt(monster: Monster | null): void {
    this.rotation = monster
      ? (direction(this.startX - monster.x, monster.y - this.startY) * 180) / Math.PI
      : 0;
  }
}
