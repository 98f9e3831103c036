import type { Feature } from "../feature";
import { Reddot_NewSky } from "./Reddot_NewSky";
import { SuspensionTowerLineUpModel } from "./SuspensionTowerLineUpModel";
import { SuspensionTowerModel } from "./SuspensionTowerModel";

export default {
  models: { SuspensionTowerModel, SuspensionTowerLineUpModel },
  redDots: { Reddot_NewSky },
} satisfies Feature;
