import { progress } from "../../../src/battle/rules/days/PlayTypeMainline";
import type { Owned } from "../../../src/battle/rules/loadout";
import { AttrID } from "../../../src/shared/attributes";
import { defaultCommanderSkills } from "../../../src/shared/commanderSkills";
import { levelSkills, starSkills } from "../../../src/shared/heroPower";
import { bonuses } from "../../bonuses";
import type { Player } from "../../player";
import { cleared } from "../chapters";
import { heroPower } from "../heroes";

/** What a player brings into a battle. The page comes to the same by its own models. */
export function owned(player: Player): Owned {
  const { state, game } = player;
  const rowOf = (hero: number) => game.tables.heroConfig[hero];
  const sums = bonuses(player);
  const last = Math.max(...Object.values(AttrID).filter((id) => typeof id === "number"));
  return {
    power: (hero) => heroPower(player, hero),
    privileges: [],
    starSkills: (hero) => starSkills(rowOf(hero), state.heroes[hero]?.star ?? 1),
    levelSkills(hero, display) {
      for (const [base, now] of levelSkills(rowOf(hero), state.heroes[hero]?.level ?? 1)) display[base] = now;
    },
    talents: [],
    equipment() {},
    commanders({ mixSkill }) {
      mixSkill.push(...defaultCommanderSkills(game.tables, cleared(player)));
    },
    lineUp: state.lineUp.filter(Boolean),
    sysAttr: Array.from({ length: last + 1 }, (_, id) => sums[id] ?? 0),
    record: progress(state.chapter, state.chapterDays),
    factor: 10000,
    bless: [],
  };
}
