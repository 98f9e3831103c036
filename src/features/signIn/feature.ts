import type { Feature } from "../feature";
import { DayilySignInModel } from "./DayilySignInModel";
import { RedDot_DailySignInView } from "./RedDot_DailySignInView";

export default { models: { DayilySignInModel }, redDots: { RedDot_DailySignInView } } satisfies Feature;
