import { RedDotEvent } from "../../base";
import { ToyPool } from "../../shared/tables/lottery";
import type { Feature } from "../feature";
import { badge } from "../reddot/badge";
import { Reddot_Toy } from "../toy/Reddot_Toy";
import { ToyModel } from "../toy/ToyModel";
import { BlessingWishModel } from "./BlessingWishModel";
import { LotteryModel } from "./LotteryModel";

export default {
  models: { LotteryModel, BlessingWishModel },
  redDots: {
    /** Bags of toys to open. */
    Reddot_ToyLottery: badge(
      "Reddot_ToyLottery",
      () => (ToyModel.Ins.IsTabOpen("ToyLotteryView") ? LotteryModel.Ins.GetToyLotteryRed(ToyPool) : 0),
      [RedDotEvent.Reddot_Shop_Event],
      () => Reddot_Toy.GetTab(2),
    ),
  },
} satisfies Feature;
