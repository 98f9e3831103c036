import type { Walked } from "../../../shared/walk";
import type { Monster } from "./Monster";

/** When a trigger fires, as its skill's row says it. */
export enum TriggerKind {
  /** Every `condition` seconds in which the bug walks. */
  Frame = 1,
  /** The bug's lower edge reaches row `condition`. */
  Move,
  /** The bug's hit points fall to `condition` ten-thousandths; below 0: whenever they change. */
  HP,
}

/** Runs a skill of a bug when its condition is met. */
export class MonsterAI implements Walked {
  gone = false;
  skill = 0;
  kind = TriggerKind.Frame;
  /** Firings left. */
  count = Number.POSITIVE_INFINITY;
  condition = 0;
  /** From the firing to the skill, in milliseconds. */
  delay = 0;
  /** Number of the animation that goes with it. */
  anim = 0;
  /** Next time, last row, or last share of the hit points. */
  #last = 0;

  applyTo(monster: Monster): void {
    this.#last = this.#look(monster);
    monster.ai.add(this);
  }

  /** Time, row, or share of the hit points, as it is now. */
  #look(monster: Monster): number {
    const { speed, grid } = monster.battle;
    if (this.kind === TriggerKind.Frame) return speed.currTimer;
    if (this.kind === TriggerKind.HP) return (10000 * monster.hp) / monster.hpMax;
    return Math.trunc((monster.y - monster.halfSize.y - grid.floorY - (grid.size >> 1)) / grid.size);
  }

  #met(monster: Monster): boolean {
    const { condition } = this;
    const last = this.#last;
    const now = this.#look(monster);
    if (this.kind === TriggerKind.Frame) {
      if (now < last) return false;
      this.#last = now + condition * 1000;
      return true;
    }
    if (this.kind === TriggerKind.HP && condition < 0) return true;
    this.#last = now;
    const passed = now <= condition && condition < last;
    // Thrown back up into its row a bug fires again.
    return passed || (this.kind === TriggerKind.Move && now !== last && now === condition);
  }

  /** Fires when its time has come. */
  try(monster: Monster): void {
    if (!this.#met(monster)) return;
    const { battle, uid } = monster;
    if (this.anim > 0 && monster.alive) monster.playAnim(this.anim, 1);
    const { skill } = this;
    if (this.delay > 0) battle.monsters.executeLater(skill, uid, this.delay);
    else {
      const context = battle.periods.Make(null, monster);
      battle.actions.Execute(skill, context);
      context.recycle();
    }
    if (--this.count === 0) this.recycle(monster);
  }

  recycle(monster: Monster): void {
    monster.ai.remove(this);
  }
}

const visit = [TriggerKind.Frame, TriggerKind.Move, TriggerKind.HP].map(
  (kind) => (trigger: MonsterAI, monster: Monster) => {
    if (trigger.kind === kind) trigger.try(monster);
  },
);

/** Tries the bug's triggers of one kind, in the order in which it got them. */
export function Execute(monster: Monster, kind: TriggerKind): void {
  if (monster.ai.items.length > 0) monster.ai.walk(visit[kind - 1], monster);
}
