import { BroughtBy } from "../../shared/brought";
import type { Feature } from "../feature";
import { CommanderModel } from "./CommanderModel";
import { Reddot_Commander } from "./Reddot_Commander";

export default {
  models: { CommanderModel },
  redDots: { Reddot_Commander },
  battle: { [BroughtBy.Commanders]: () => CommanderModel.Ins.GetFightArray() },
} satisfies Feature;
