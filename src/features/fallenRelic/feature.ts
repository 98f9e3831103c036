import type { Feature } from "../feature";
import { FallenRelicFightingModel } from "./FallenRelicFightingModel";
import { FallenRelicModel } from "./FallenRelicModel";
import { Reddot_FallenRelic } from "./Reddot_FallenRelic";

export default {
  models: { FallenRelicFightingModel, FallenRelicModel },
  redDots: { Reddot_FallenRelic },
} satisfies Feature;
