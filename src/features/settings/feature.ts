import type { Feature } from "../feature";
import { Reddot_SettingView } from "./Reddot_SettingView";

export default { redDots: { Reddot_SettingView } } satisfies Feature;
