import { BroughtBy } from "../../shared/brought";
import { CondType } from "../../shared/conditions";
import { heroSkills } from "../../shared/heroPower";
import { IconName } from "../../shared/icons";
import { MoneyType } from "../../shared/money";
import { format } from "../../shared/text";
import type { Feature } from "../feature";
import { AttrModel } from "./AttrModel";
import { HeroState } from "./HeroData";
import { HeroInfoModel } from "./HeroInfoModel";
import { HeroModel } from "./HeroModel";

export default {
  models: { HeroModel, HeroInfoModel, AttrModel },
  stocks: { [MoneyType.AWARD_HERO]: (id) => HeroModel.Ins.GetHeroFragCount(id) },
  conditions: {
    [CondType.Hero]: (id) => (HeroModel.Ins.GetHeroData(id)?.state ?? 0) >= HeroState.Lock_4,
    [CondType.HeroStar]: (id, star) => (HeroModel.Ins.GetHeroData(id)?.star ?? 0) >= star,
  },
  pictures: { MainHeroView: () => [format(IconName.BigTexture, "hero_way")] },
  battle: {
    [BroughtBy.Heroes](heroes) {
      const display: Record<number, number> = {};
      for (const { id } of heroes) HeroModel.Ins.GetCurLvSkill(id, display);
      return heroSkills(
        display,
        heroes.flatMap(({ id }) => HeroModel.Ins.GetStarSkill(id)),
      );
    },
  },
} satisfies Feature;
