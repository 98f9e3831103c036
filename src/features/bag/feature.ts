import { MoneyType } from "../../shared/money";
import type { Feature } from "../feature";
import { BagModel } from "./BagModel";
import { Reddot_BagTab } from "./Reddot_BagTab";

export default {
  models: { BagModel },
  redDots: { Reddot_BagTab },
  stocks: { [MoneyType.AWARD_ITEM]: (id) => BagModel.Ins.GetItemIdDataCount(id) },
} satisfies Feature;
