import { CondType } from "../../shared/conditions";
import { MoneyType } from "../../shared/money";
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
} satisfies Feature;
