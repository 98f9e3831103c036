import { BroughtBy } from "../../shared/brought";
import type { Feature } from "../feature";
import { HeroUpCardModel } from "./HeroUpCardModel";
import { PrivilegeModel } from "./PrivilegeModel";
import { Reddot_HeroUpCardMainView } from "./Reddot_HeroUpCardMainView";
import { Reddot_VipTab } from "./Reddot_VipTab";
import { VipModel } from "./VipModel";

export default {
  models: { HeroUpCardModel, PrivilegeModel, VipModel },
  redDots: { Reddot_HeroUpCardMainView, Reddot_VipTab },
  battle: { [BroughtBy.Privileges]: () => PrivilegeModel.Ins.GetActivatedSkill() },
} satisfies Feature;
