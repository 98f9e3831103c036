import { CFG } from "../../base";
import { BroughtBy } from "../../shared/brought";
import { defaultCommanderSkills } from "../../shared/commanderSkills";
import type { Feature } from "../feature";
import { ChapterModel } from "../home/ChapterModel";
import { CommanderModel } from "./CommanderModel";

export default {
  models: { CommanderModel },
  battle: {
    [BroughtBy.Commanders]: () => ({
      mixSkill: defaultCommanderSkills(CFG, ChapterModel.Ins.GetCalChapt()),
    }),
  },
} satisfies Feature;
