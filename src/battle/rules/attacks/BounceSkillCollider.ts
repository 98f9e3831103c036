import type { Monster } from "../types";
import { EmitSkillCollider } from "./EmitSkillCollider";
import { run } from "./masks";
import type { SkillCollider } from "./SkillCollider";

const nextBugs: Monster[] = [];

/** After each hit it flies on to a random bug near the one that it hit. */
export class BounceSkillCollider extends EmitSkillCollider {
  /** Length of each stretch. */
  #end = 0;
  #target = 0;
  #targetX = 0;
  #targetY = 0;

  override setData(...data: Parameters<SkillCollider["setData"]>): void {
    this.#target = 0;
    this.#end = data[4];
    super.setData(...data);
  }

  override onTriggerEnter(monster: Monster, now: number): void {
    const { uid, x, y } = monster;
    super.onTriggerEnter(monster, now);
    if (this.gone || this.hitCount >= this.hitMax) return;
    this.#target = uid;
    this.#targetX = x;
    this.#targetY = y;
    this.startX = this.x;
    this.startY = this.y;
    this.tickStart = now;
    this.tickEnd = now + this.#end / this.speed;
    this.moved = 0;
    this.calcSpeed(null);
  }

  protected override findTarget(): void {
    if (this.#target === 0) {
      super.findTarget();
      return;
    }
    this.#findNear();
    const chance = this.battle.random();
    const next = nextBugs[Math.floor(chance * nextBugs.length)];
    nextBugs.length = 0;
    if (next) {
      this.aimAt(next);
      return;
    }
    this.rotation = Math.floor(chance * 360);
    this.leaving = true;
  }

  /** Bugs in the half cells around the last one; at the edge of that window only those whose middle lies within. */
  #findNear(): void {
    const { monsters, attacks, grid } = this.battle;
    const half = grid.size / 2;
    const reach = Math.trunc(2 * (this.fields.range ?? 1));
    const column = Math.trunc((attacks.OffsetX + this.#targetX) / half) - reach;
    const row = Math.trunc((attacks.OffsetY - this.#targetY) / half) - reach;
    const outerX = run(column, 2 * reach + 2);
    const outerY = run(row, 2 * reach + 2);
    const innerX = run(column + 1, 2 * reach);
    const innerY = run(row + 1, 2 * reach);
    const distance = (reach + 0.5) * half;
    for (const monster of monsters.List) {
      const { uid, maskX, maskY } = monster;
      if (uid === this.#target || !monster.alive) continue;
      const inner = maskX & innerX && maskY & innerY;
      const outer =
        maskX & outerX &&
        maskY & outerY &&
        Math.abs(monster.x - this.#targetX) <= distance &&
        Math.abs(monster.y - this.#targetY) <= distance;
      if (inner || outer) nextBugs.push(monster);
    }
  }
}
