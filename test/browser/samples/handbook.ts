import type { Samples } from "../samples";

export default {
  HandbookInfoView: () => {
    const hero = models.HeroModel!.Ins.GetHeroData(1);
    return Object.assign(Object.create(Object.getPrototypeOf(hero)), hero, { level: 9, star: 3 });
  },
} satisfies Samples;
