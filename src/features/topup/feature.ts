import type { Feature } from "../feature";
import { InitialTopupModel } from "./InitialTopupModel";
import { NewTopupModel } from "./NewTopupModel";
import { NewTopupOperativeModel } from "./NewTopupOperativeModel";
import { RedDot_InitialTopupView, Reddot_NewTopup, Reddot_NewTopupOperativeView } from "./redDots";

export default {
  models: { InitialTopupModel, NewTopupModel, NewTopupOperativeModel },
  redDots: { RedDot_InitialTopupView, Reddot_NewTopup, Reddot_NewTopupOperativeView },
} satisfies Feature;
