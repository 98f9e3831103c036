import type { Samples } from "../samples";

export default {
  HandbookInfoView: () => models.HeroModel!.Ins.GetHeroData(1),
} satisfies Samples;
