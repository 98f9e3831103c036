import { BroughtBy } from "../../shared/brought";
import type { Feature } from "../feature";
import { EquipModel } from "./EquipModel";

export default {
  models: { EquipModel },
  battle: { [BroughtBy.Equipment]: () => EquipModel.Ins.GetSkillList() },
} satisfies Feature;
