import type { Battle } from "../types";

/** How a skill is shown. One record for all. */
export class SkillDisplay {
  HeroID = 0;
  ColorID = 0;
  Color = "";
  Icon = "";
  Desc = "";

  constructor(readonly battle: Battle) {}

  /** Null for an unknown skill. */
  Get(_id: number, _onlyDesc?: boolean): SkillDisplay | null {
    return null;
  }
}
