import type { Samples } from "../samples";

export default {
  MiningBattleView: () => models.MiningModel!.Ins.posDatas[0],
  MiningFastGetView: () => [[], 0],
} satisfies Samples;
