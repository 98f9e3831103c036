import type { Feature } from "../feature";
import { ChallengeModel } from "./ChallengeModel";
import { Reddot_GoldenTemplate } from "./Reddot_GoldenTemplate";

export default { models: { ChallengeModel }, redDots: { Reddot_GoldenTemplate } } satisfies Feature;
