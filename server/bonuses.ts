import type { Player } from "./player";

/** The bits of all sources. */
const All = -1;

/** What the sources whose bits are set give to all heroes, summed by `AttrID`. */
export function bonuses(player: Player, sources = All): Record<number, number> {
  const sums: Record<number, number> = {};
  for (const feature of player.game.features)
    for (const [source, give] of Object.entries(feature.bonuses ?? {}))
      if (Number(source) & sources)
        for (const [id, value] of give(player)) sums[id] = (sums[id] ?? 0) + value;
  return sums;
}
