import type { Feature } from "../feature";
import { GrowthFundModel } from "./GrowthFundModel";
import { NewBeeHeroModel } from "./NewBeeHeroModel";
import { Reddot_GrowthFund } from "./Reddot_GrowthFund";
import { Reddot_NewBeeHero } from "./Reddot_NewBeeHero";

export default {
  models: { GrowthFundModel, NewBeeHeroModel },
  redDots: { Reddot_GrowthFund, Reddot_NewBeeHero },
} satisfies Feature;
