import type { Feature } from "../feature";
import { BlessingWishModel } from "./BlessingWishModel";
import { LotteryModel } from "./LotteryModel";
import { Reddot_ToyLottery } from "./Reddot_ToyLottery";

export default {
  models: { LotteryModel, BlessingWishModel },
  redDots: { Reddot_ToyLottery },
} satisfies Feature;
