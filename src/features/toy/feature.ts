import { MoneyType } from "../../shared/money";
import type { Feature } from "../feature";
import { ToyModel } from "./ToyModel";

export default {
  models: { ToyModel },
  stocks: { [MoneyType.AWARD_TOY_FRAG]: (id) => ToyModel.Ins.GetFrag(id) },
} satisfies Feature;
