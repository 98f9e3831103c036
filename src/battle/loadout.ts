import { FallenRelicModel } from "../features/fallenRelic/FallenRelicModel";
import { features } from "../features/feature";
import { AttrModel } from "../features/hero/AttrModel";
import { HeroModel } from "../features/hero/HeroModel";
import { ChapterModel } from "../features/home/ChapterModel";
import { AttrIDs } from "../shared/attributes";
import { PlayType } from "../shared/battle";
import { inOrder } from "../shared/brought";
import { progress } from "./rules/days/PlayTypeMainline";
import type { Owned } from "./rules/loadout";

/** What holds in the lost relic alone. */
function relicTerms(playType: PlayType): Pick<Owned, "factor" | "bless"> {
  if (playType !== PlayType.LostRelic) return { factor: 10000, bless: [] };
  const { factor, bless } = FallenRelicModel.Ins;
  return { factor, bless: bless.map(Boolean) };
}

/** What the player brings into a battle, as the models know it. */
export function owned(playType: PlayType): Owned {
  const { curChapterNum, curLevel } = ChapterModel.Ins;
  const heroes = HeroModel.Ins;
  const sums = AttrModel.Ins.GetAllSystemAttrDic();
  const sysAttr = [0];
  for (const id of AttrIDs) sysAttr[id] = sums.get(id) ?? 0;
  return {
    power: (id) => heroes.GetHeroFightPower(id),
    brought: (heroes) => inOrder(features.battle).map((bring) => bring(heroes)),
    lineUp: heroes.heroBattles.filter((id) => id > 0),
    sysAttr,
    record: progress(curChapterNum, curLevel),
    ...relicTerms(playType),
  };
}
