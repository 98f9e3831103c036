import { AllSources } from "../src/shared/attributes";
import type { Player } from "./player";

/** What the sources whose bits are set give to all heroes, summed by `AttrID`. */
export function bonuses(player: Player, sources = AllSources): Record<number, number> {
  const sums: Record<number, number> = {};
  for (const feature of player.game.features)
    for (const [source, give] of Object.entries(feature.bonuses ?? {}))
      if (Number(source) & sources)
        for (const [id, value] of give(player)) sums[id] = (sums[id] ?? 0) + value;
  return sums;
}
