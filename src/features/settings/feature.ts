import type { Feature } from "../feature";
import { Reddot_SettingView } from "./Reddot_SettingView";
import { TermOfPlayerModel } from "./TermOfPlayerModel";

export default {
  models: { TermOfPlayerModel },
  redDots: { Reddot_SettingView },
} satisfies Feature;
