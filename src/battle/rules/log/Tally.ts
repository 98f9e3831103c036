import { DamageStats } from "../../../shared/battle";
import { KeyBase } from "../board/HeroInfo";
import type { Monster } from "../types";
import { MergedPieces } from "./entries";
import type { Rest } from "./rests";

/** What quests count in a battle. */
export class Tally {
  merges: number;
  bosses: number;
  readonly stages: Record<number, number>;

  constructor(before?: Rest) {
    this.merges = before?.merges ?? 0;
    this.bosses = before?.bosses ?? 0;
    this.stages = { ...before?.stages };
  }

  merged(entry: readonly number[]): void {
    this.merges++;
    // Cell and key by turns.
    for (let i = MergedPieces + 1; i < entry.length; i += 2) {
      const [type, stage] = [Math.floor(entry[i] / KeyBase), entry[i] % KeyBase];
      if (type > 0) this.stages[type] = Math.max(stage, this.stages[type] ?? 0);
    }
  }

  readonly felled = ({ config }: Monster): void => {
    if (config.type === DamageStats.Boss) this.bosses++;
  };
}
