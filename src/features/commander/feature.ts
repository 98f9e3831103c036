import { CFG } from "../../base";
import { BroughtBy } from "../../shared/brought";
import { SkillType } from "../../shared/tables/commanderSkills";
import { GetSkillIconImage } from "../../ui";
import type { CommonSkillItemData } from "../common/CommonSkillItemData";
import type { Feature } from "../feature";
import { CommanderModel } from "./CommanderModel";
import { Reddot_Commander } from "./Reddot_Commander";

/** All commanders, and the icons of the skills that go into battle. */
function shownPictures(): string[] {
  const skills: (CommonSkillItemData | undefined)[] = [];
  CommanderModel.Ins.GetBattleSkillDatas(SkillType.CommanderSkill, skills);
  return [
    ...CommanderModel.Ins.GetCommValue().map((one) => CFG.effectConfig[one.GetCommCons().effId].route),
    ...skills.flatMap((skill) => (skill ? GetSkillIconImage(skill.heroSkillData.getIcon()) : [])),
  ];
}

export default {
  models: { CommanderModel },
  redDots: { Reddot_Commander },
  pictures: { CommanderMainView: shownPictures },
  battle: { [BroughtBy.Commanders]: () => CommanderModel.Ins.GetFightArray() },
} satisfies Feature;
