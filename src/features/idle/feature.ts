import type { Feature } from "../feature";
import { HangModel } from "./HangModel";
import { Reddot_Hang } from "./Reddot_Hang";

export default { models: { HangModel }, redDots: { Reddot_Hang } } satisfies Feature;
