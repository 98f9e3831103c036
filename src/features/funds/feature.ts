import { RedDotEvent } from "../../base";
import type { Feature } from "../feature";
import { badge } from "../reddot/badge";
import { GrowthFundModel } from "./GrowthFundModel";
import { NewBeeHeroModel } from "./NewBeeHeroModel";
import { Reddot_GrowthFund } from "./Reddot_GrowthFund";

export default {
  models: { GrowthFundModel, NewBeeHeroModel },
  redDots: {
    Reddot_GrowthFund,
    Reddot_NewBeeHero: badge("NewBeeHeroView", () => NewBeeHeroModel.Ins.CheckRed(), [
      RedDotEvent.Reddot_NewBeeHero_Event,
    ]),
  },
} satisfies Feature;
