import { RedDotEvent } from "../../base";
import type { Feature } from "../feature";
import { badge } from "../reddot/badge";
import { InitialTopupModel } from "./InitialTopupModel";
import { NewTopupModel } from "./NewTopupModel";
import { NewTopupOperativeModel } from "./NewTopupOperativeModel";

export default {
  models: { InitialTopupModel, NewTopupModel, NewTopupOperativeModel },
  redDots: {
    RedDot_InitialTopupView: badge("InitialTopupView", () => InitialTopupModel.Ins.GetRedNum(), [
      RedDotEvent.Reddot_InitialTopup_Event,
    ]),
    Reddot_NewTopup: badge("NewTopupView", () => NewTopupModel.Ins.GetRedNums(), [
      RedDotEvent.Reddot_NewTopup,
    ]),
    Reddot_NewTopupOperativeView: badge(
      "NewTopupOperativeView",
      () => NewTopupOperativeModel.Ins.GetRedNums(),
      [RedDotEvent.Reddot_NewTopup],
    ),
  },
} satisfies Feature;
