import type { Samples } from "../samples";

export default {
  HeroSelView: () => [models.HeroHallModel!.Ins.GetSelHeroListSort(), 1],
  HallHeroUnloadView: () => [1, 1],
  // Beside the spring's own places, which are free.
  HeroHallRefCheckView: () => ({ index: 0, state: 4, cdEndTime: 4e9 }),
} satisfies Samples;
