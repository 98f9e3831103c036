import type { Deed } from "../src/shared/deeds";
import type { Player } from "./player";

/** To be called for everything that quests, events, passes or the carnival may count: each hears of it. */
export function did(player: Player, deed: Deed, count = 1): void {
  if (count <= 0) return;
  for (const feature of player.game.features) feature.heard?.(player, deed, count);
}

/** Something done came to nothing, as gold does that comes back: doing it again is nothing new. */
export function undid(player: Player, deed: Deed, count: number): void {
  for (const feature of player.game.features) feature.heard?.(player, deed, -count);
}

/** How far the player is in what no deed adds up: levels, chapters, heroes ... */
export function standing(player: Player, kind: Deed, condition = 0): number | undefined {
  for (const { standings } of player.game.features) {
    const look = standings?.[kind];
    if (look) return look(player, condition);
  }
  return undefined;
}
