import { CFG, GameModelBase, Singleton } from "../../base";
import type { Rows } from "../../shared/tables";
import type { CommanderSkillRow } from "../../shared/tables/commanderSkills";
import type { ToyLevelRow, ToySkillStarRow } from "../../shared/tables/toys";

const toySkills = 2;

/** The player's toys. */
export class ToyModel extends GameModelBase {
  static get Ins(): ToyModel {
    return Singleton(ToyModel);
  }

  /** By toy, then level. */
  get toyUpConsDic(): Rows<Rows<ToyLevelRow>> {
    return CFG.toyUpConfig ?? {};
  }

  get toySkillConsDic(): Rows<CommanderSkillRow> {
    return CFG.commanderSkillConfig?.[toySkills] ?? {};
  }

  /** By skill, then star. */
  get toySkillStarConsDic(): Rows<Rows<ToySkillStarRow>> {
    return CFG.toySkillStarConfig ?? {};
  }

  /** Fragments of a toy. */
  GetFrag(_id: number): number {
    return 0;
  }

  /** 1 while all toys of the skill's set are ready for its next star. */
  GetToySkillState(_skillId: number): number {
    return 0;
  }
}
