import { MoneyType } from "../../shared/money";
import type { Feature } from "../feature";
import { BagModel } from "./BagModel";

export default {
  models: { BagModel },
  stocks: { [MoneyType.AWARD_ITEM]: (id) => BagModel.Ins.GetItemIdDataCount(id) },
} satisfies Feature;
