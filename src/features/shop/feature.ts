import { IconName } from "../../shared/icons";
import { MoneyType } from "../../shared/money";
import { format } from "../../shared/text";
import type { Feature } from "../feature";
import { LotteryModel } from "../lottery/LotteryModel";
import { Reddot_Shop } from "./Reddot_Shop";
import { ShopModel } from "./ShopModel";
import { TeHuiShopModel } from "./TeHuiShopModel";

export default {
  models: { ShopModel, TeHuiShopModel },
  stocks: { [MoneyType.AWARD_BOXKEY]: (id) => ShopModel.Ins.GetBoxKeyCount(id) },
  redDots: { Reddot_Shop },
  pictures: {
    ShopView: () => [format(IconName.BigTexture, "banner_shop"), ...LotteryModel.Ins.GetBanners()],
  },
} satisfies Feature;
