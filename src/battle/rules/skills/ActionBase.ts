import type { SkillRow } from "../../../shared/tables/skills";
import type { Battle, Context } from "../types";

/** One skill of a battle; its opcode chose the class. */
export class ActionBase {
  id = 0;
  heroType = 0;
  period = false;
  enable = false;

  constructor(readonly battle: Battle) {}

  init(_row: SkillRow): void {}

  execute(_data: Context | null): void {}

  executeFrom(_data: Context | null, _from?: number): void {}

  value(_index: number): number {
    return 0;
  }

  /** The new value is the old one x rate + add. */
  updateParam(_index: number, _rate: number, _add: number, _from?: number): void {}
}
