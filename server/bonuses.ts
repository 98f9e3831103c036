import type { Player } from "./player";

/** What all features give to all heroes, summed by `AttrID`. */
export function bonuses(player: Player): Record<number, number> {
  const sums: Record<number, number> = {};
  for (const { bonuses } of player.game.features)
    for (const [id, value] of bonuses?.(player) ?? []) sums[id] = (sums[id] ?? 0) + value;
  return sums;
}
