import { RedDotEvent } from "../../base";
import type { Feature } from "../feature";
import { badge } from "../reddot/badge";
import { DayilySignInModel } from "./DayilySignInModel";

export default {
  models: { DayilySignInModel },
  redDots: {
    RedDot_DailySignInView: badge("DailySignInView", () => DayilySignInModel.Ins.GetRedDotNums(), [
      RedDotEvent.Reddot_DailySign_Event,
    ]),
  },
} satisfies Feature;
