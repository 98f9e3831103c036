import { CFG } from "../base";
import { AttrModel } from "../features/hero/AttrModel";
import { HeroModel } from "../features/hero/HeroModel";
import { ChapterModel } from "../features/home/ChapterModel";
import { AttrIDs } from "../shared/attributes";
import { defaultCommanderSkills } from "../shared/commanderSkills";
import { progress } from "./rules/days/PlayTypeMainline";
import type { Owned } from "./rules/loadout";

/** What the player brings into a battle, as the models know it. Features that are still to come bring nothing. */
export function owned(): Owned {
  const { curChapterNum, curLevel } = ChapterModel.Ins;
  const heroes = HeroModel.Ins;
  const sums = AttrModel.Ins.GetAllSystemAttrDic();
  const sysAttr = [0];
  for (const id of AttrIDs) sysAttr[id] = sums.get(id) ?? 0;
  return {
    power: (id) => heroes.GetHeroFightPower(id),
    privileges: [],
    starSkills: (id) => heroes.GetStarSkill(id),
    levelSkills: (id, display) => heroes.GetCurLvSkill(id, display),
    talents: [],
    equipment: () => {},
    commanders: ({ mixSkill }) => {
      mixSkill.push(...defaultCommanderSkills(CFG, ChapterModel.Ins.GetCalChapt()));
    },
    lineUp: heroes.heroBattles.filter((id) => id > 0),
    sysAttr,
    record: progress(curChapterNum, curLevel),
    factor: 10000,
    bless: [],
  };
}
