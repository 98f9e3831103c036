import { MoneyType } from "../../shared/money";
import type { Feature } from "../feature";
import { Reddot_Toy, Reddot_ToySkill, Reddot_ToyView } from "./redDots";
import { ToyModel } from "./ToyModel";

export default {
  models: { ToyModel },
  stocks: { [MoneyType.AWARD_TOY_FRAG]: (id) => ToyModel.Ins.GetFrag(id) },
  redDots: { Reddot_Toy, Reddot_ToyView, Reddot_ToySkill },
} satisfies Feature;
