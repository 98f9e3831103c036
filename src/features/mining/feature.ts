import type { Feature } from "../feature";
import { MiningModel } from "./MiningModel";
import { Reddot_Mining } from "./Reddot_Mining";

export default { models: { MiningModel }, redDots: { Reddot_Mining } } satisfies Feature;
