import { RedDotEvent } from "../../base";
import type { Feature } from "../feature";
import { badge } from "../reddot/badge";
import { MiningModel } from "./MiningModel";

export default {
  models: { MiningModel },
  redDots: {
    Reddot_Mining: badge("MiningView", () => MiningModel.Ins.CheckADRed(), [RedDotEvent.Reddot_MiningAD]),
  },
} satisfies Feature;
