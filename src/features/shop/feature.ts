import { MoneyType } from "../../shared/money";
import type { Feature } from "../feature";
import { Reddot_Shop } from "./Reddot_Shop";
import { ShopModel } from "./ShopModel";
import { TeHuiShopModel } from "./TeHuiShopModel";

export default {
  models: { ShopModel, TeHuiShopModel },
  stocks: { [MoneyType.AWARD_BOXKEY]: (id) => ShopModel.Ins.GetBoxKeyCount(id) },
  redDots: { Reddot_Shop },
} satisfies Feature;
