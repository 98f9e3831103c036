import { CFG } from "../../base";
import type { Feature } from "../feature";
import { ChallengeModel } from "./ChallengeModel";
import { Reddot_GoldenTemplate } from "./Reddot_GoldenTemplate";

export default {
  models: { ChallengeModel },
  redDots: { Reddot_GoldenTemplate },
  pictures: {
    ChallengeMainView: () =>
      ChallengeModel.Ins.GetChallengeMainEntries().map(({ EffectId }) => CFG.effectConfig[EffectId].route),
  },
} satisfies Feature;
