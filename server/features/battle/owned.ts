import { progress } from "../../../src/battle/rules/days/PlayTypeMainline";
import type { Owned } from "../../../src/battle/rules/loadout";
import { AttrIDs } from "../../../src/shared/attributes";
import { inOrder } from "../../../src/shared/brought";
import { bonuses } from "../../bonuses";
import type { Player } from "../../player";
import { heroPower } from "../heroes";
import { plainTerms } from "./mode";

/** What a player brings into a battle. The page comes to the same by its own models. */
export function owned(player: Player): Owned {
  const { state, game } = player;
  const sums = bonuses(player);
  const sysAttr = [0];
  for (const id of AttrIDs) sysAttr[id] = sums[id] ?? 0;
  return {
    power: (hero) => heroPower(player, hero),
    brought: (heroes) => inOrder(game.brought).map((bring) => bring(player, heroes)),
    lineUp: state.lineUp.filter(Boolean),
    sysAttr,
    record: progress(state.chapter, state.chapterDays),
    ...plainTerms,
  };
}
