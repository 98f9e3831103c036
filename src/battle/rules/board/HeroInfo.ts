import type { HeroTables } from "../types";

/** A piece's key is its type x 100 + its stage. */
export const KeyBase = 100;

/** What stands in a cell: a hero's type and stage; or, of type 0, a coin (stage 1) or a box (2 to 4). */
export class HeroInfo {
  type = 0;
  /** Has left the board and waits for the refill. Type, stage and key stay readable. */
  removed = true;
  key = 0;
  /** Shown on a hero of this stage. */
  effect: string | undefined;
  #stage = 0;

  constructor(private readonly tables: HeroTables) {}

  /** The highest stage, which skills may raise. */
  get #max(): number {
    return this.tables.MaxStage[this.type] ?? 0;
  }

  /** Rises no further, so it never merges. Boxes count as such. */
  get isMax(): boolean {
    return this.#stage >= (this.type === 0 ? Math.min(this.#max, 2) : this.#max);
  }

  get stage(): number {
    return this.#stage;
  }

  set stage(value: number) {
    const { StageEffect } = this.tables;
    this.#stage = Math.min(value, this.#max);
    this.key = this.type * KeyBase + this.#stage;
    this.effect = this.#stage > 0 ? StageEffect[this.#stage] : undefined;
  }

  /** Back on the board as another piece. `stageLimit`: never below the stage at which its type is dealt. */
  reset(type: number, stage = 0, stageLimit = false): void {
    const first = this.tables.InitStage[type] ?? 1;
    this.removed = false;
    this.type = type;
    this.stage = stage === 0 || (stageLimit && stage < first) ? first : stage;
  }
}
