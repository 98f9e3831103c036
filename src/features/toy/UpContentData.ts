import { CLanguage } from "../../base";
import { SkillCond } from "../../shared/skillConditions";
import { SkillType } from "../../shared/tables/commanderSkills";
import type { ToySkillStarRow } from "../../shared/tables/toys";
import { format } from "../../shared/text";
import { TextHelp } from "../../ui/effects/TextHelp";
import { CommanderModel } from "../commander/CommanderModel";
import type { CommonSkillItemData } from "../common/CommonSkillItemData";
import { ToyModel } from "./ToyModel";

const met = "#00CC33";

/** A star of a toys' skill. */
export class UpContentData {
  constructor(
    readonly skillId: number,
    readonly star: number,
  ) {}

  get skill(): CommonSkillItemData {
    return CommanderModel.Ins.GetSkillData(SkillType.ToySkill, this.skillId)!;
  }

  private get conditions(): readonly (readonly number[])[] {
    return this.skill.GetCurCnf()?.unlockCond ?? [];
  }

  GetUpCon(): ToySkillStarRow | undefined {
    return ToyModel.Ins.toySkillStarConsDic[this.skillId]?.[this.star];
  }

  /** Toys of the set that are far enough. */
  GetCanActionNums(): number {
    const needed = this.GetUpCon()?.actLevel ?? Number.POSITIVE_INFINITY;
    return this.conditions.filter(
      ([type, toy]) => type === SkillCond.Toy && (ToyModel.Ins.idToyDic.get(toy)?.level ?? 0) >= needed,
    ).length;
  }

  CanAct(): boolean {
    return this.GetCanActionNums() >= this.conditions.length;
  }

  CanUpStar(): boolean {
    return this.CanAct() && !this.IsAct();
  }

  IsAct(): boolean {
    return this.skill.stars >= this.star;
  }

  IsMax(): boolean {
    const stars = Object.keys(ToyModel.Ins.toySkillStarConsDic[this.skillId] ?? {}).length;
    return this.skill.stars >= stars;
  }

  /** What the star waits for, and how many toys of the set are there. */
  GetLine(isFirst: boolean, lacking: string): string {
    const count = `(${this.GetCanActionNums()}/${this.conditions.length})`;
    const text = TextHelp.GetRichTextStr(count, this.CanAct() ? met : lacking);
    return isFirst
      ? format(CLanguage.GetText("c317"), text)
      : format(CLanguage.GetText("c318"), this.GetUpCon()?.actLevel, text);
  }
}
