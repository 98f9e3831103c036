import { Period } from "../../../shared/battle";
import type { Battle, Hero, Monster, Numbers } from "../types";

/** For whom a skill runs; pooled. */
export class Context {
  hero: Hero | null = null;
  monster: Monster | null = null;
  /** Handed out and not yet back. */
  used = false;

  constructor(readonly pool: Context[]) {}

  recycle(): void {
    this.hero = this.monster = null;
    if (!this.used) return;
    this.used = false;
    this.pool.push(this);
  }
}

const Bit = 16;
const BitMask = 65535;
/** Marks what the commander plays. */
const CommanderPlay = 2 ** 30;

/** Runs skills at the moments that their rows name, in the order in which they were made. */
export class ActionPeriod {
  /**
   * period << 16 | n: its n-th skill; period << 16 | 65535: how many; CommanderPlay + skill: played by the commander.
   * Saves keep it whole.
   */
  readonly Map: Numbers = {};
  readonly Pool: Context[] = [];

  constructor(readonly battle: Battle) {
    this.Reset();
  }

  Reset(): void {
    for (const key in this.Map) delete this.Map[key];
    Object.assign(this.Map, { Bit, BitMask, Play: CommanderPlay });
  }

  Make(hero: Hero | null, monster: Monster | null): Context {
    const context = this.Pool.pop() ?? new Context(this.Pool);
    context.used = true;
    context.hero = hero;
    context.monster = monster;
    return context;
  }

  /** Something would run now. */
  has(period: number): boolean {
    for (let key = period << Bit; this.Map[key] !== undefined; key++)
      if (this.battle.actions.List[this.Map[key]]?.enable) return true;
    return false;
  }

  /** `periods` as in the skill's row: numbers joined by commas. */
  Add(periods: string, id: number): void {
    for (const period of periods.split(",").map(Number)) {
      if (period === Period.P_Commander) {
        this.Map[CommanderPlay + id] = 1;
        continue;
      }
      const key = period << Bit;
      const count = this.Map[key | BitMask] ?? 0;
      this.Map[key | count] = id;
      this.Map[key | BitMask] = count + 1;
    }
  }

  Remove(period: number): void {
    for (let key = period << Bit; this.Map[key] !== undefined; key++) delete this.Map[key];
    delete this.Map[(period << Bit) | BitMask];
  }

  Execute(data: Context | null, period: number, from?: number): void {
    const { actions, attacks, days } = this.battle;
    let own: Context | null = null;
    let key = period << Bit;
    let next = this.Map[key];
    while (next !== undefined) {
      const id = next;
      // Read before it runs: what the last one adds to this moment waits for the next.
      next = this.Map[++key];
      const action = actions.List[id];
      if (!action?.enable) continue;
      if (this.Map[CommanderPlay + id]) {
        actions.UseByCommander(id);
        continue;
      }
      if (data || !days.Fighting) {
        action.executeFrom(data, from);
        continue;
      }
      const hero = action.heroType ? attacks.MaxHero[action.heroType] : null;
      if (hero === undefined) continue;
      own ??= this.Make(null, null);
      own.hero = hero;
      own.monster = null;
      action.executeFrom(own, from);
    }
    own?.recycle();
  }
}
