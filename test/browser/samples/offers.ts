import type { Samples } from "../samples";

export default {
  GoldenPigView: () => null,
  NewTopupView: () => null,
  InitialTopupView: () => null,
  GrowthFundView: () => null,
  CommGatePassView: () => 1,
} satisfies Samples;
