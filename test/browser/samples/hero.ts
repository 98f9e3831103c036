import type { Samples } from "../samples";

const hero = () => models.HeroModel!.Ins.GetHeroData(1);
const page = () => [models.HeroModel!.Ins.GetHeroData(1), 0];

export default {
  HeroInfoView: hero,
  HeroUpStarView: hero,
  HeroUpLevelWin: hero,
  MainHeroTabView: page,
  ReMakeView: page,
  HeroSummonView: page,
  HeroSelectSkillWin: page,
  HeroSkillInfoView: () => {
    const [skill] = models.HeroInfoModel!.Ins.GetStarShowSkillList(1, []);
    return [models.HeroModel!.Ins.GetHeroData(1), skill, 0];
  },
  BuffTips: () => {
    const [skill] = models.HeroInfoModel!.Ins.GetStarShowSkillList(1, []);
    return [skill, { x: 300, y: 600 }];
  },
  HeroUnLockView: () => ({ list: [2] }),
} satisfies Samples;
