/*
 * Registers the talent model and supplies battle with the activated talents as its skills.
 */
import { BroughtBy } from "../../shared/brought";
import type { Feature } from "../feature";
import { TalentModel } from "./TalentModel";

export default {
  models: { TalentModel },
  battle: { [BroughtBy.Talents]: () => ({ skills: TalentModel.Ins.activedDic }) },
} satisfies Feature;
