import { CfgHelp, glog } from "../../../base";
import type { SkillRow } from "../../../shared/tables/skills";

/** A skill as an icon. */
export class HeroSkillItemData {
  /** Not reached yet. */
  isGrey = false;
  isSelect = false;
  /** Within its chain, from 1; 0 shows no number. */
  curLv = 0;
  /** The hero's level, or star, that brings the skill. */
  openLevel = 0;
  /** Under a grey icon. */
  bottomStr = "";

  constructor(public skillId: number) {}

  GetSkillConfig(): SkillRow | undefined {
    const row = CfgHelp.GetBuffConfig()[this.skillId];
    if (!row) glog.Error("skillCnf不存在SkillId", this.skillId);
    return row;
  }

  getIcon(): number {
    return this.GetSkillConfig()?.icon ?? 1;
  }

  getQuality(): number {
    return this.GetSkillConfig()?.color ?? 1;
  }

  getDec(): string {
    return this.GetSkillConfig()?.desc ?? "";
  }
}
