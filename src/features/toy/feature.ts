import { GameEvent, RedDotEvent } from "../../base";
import { MoneyType } from "../../shared/money";
import { SkillType } from "../../shared/tables/commanderSkills";
import { CommanderModel } from "../commander/CommanderModel";
import type { Feature } from "../feature";
import { badge } from "../reddot/badge";
import { Reddot_Toy } from "./Reddot_Toy";
import { ToyModel } from "./ToyModel";

const news = [
  GameEvent.Event_ToyInfo_Update,
  GameEvent.Event_ToyFrags_Update,
  GameEvent.Event_ToySkill_UpStar,
];

export default {
  models: { ToyModel },
  stocks: { [MoneyType.AWARD_TOY_FRAG]: (id) => ToyModel.Ins.GetFrag(id) },
  redDots: {
    Reddot_Toy,
    Reddot_ToyView: badge(
      "Reddot_ToyView",
      () => ToyModel.Ins.GetRedNums(),
      news,
      () => Reddot_Toy.GetTab(1),
    ),
    Reddot_ToySkill: badge(
      "Reddot_ToySkill",
      () =>
        ToyModel.Ins.IsTabOpen("ToySkillToyView") ? CommanderModel.Ins.GetSkillReds(SkillType.ToySkill) : 0,
      [...news, RedDotEvent.Reddot_Equip_Event, GameEvent.Event_CommanderAngrySkill],
      () => Reddot_Toy.GetTab(0),
    ),
  },
} satisfies Feature;
