import { holds } from "./goods";
import { type Player, refuse } from "./player";

/** Whether the menu of that name is open to the player; what has no menu is. */
export const isDoorOpen = (player: Player, name: string | undefined): boolean =>
  holds(player, player.game.tables.menuTableConfig.find(({ uiname }) => uiname === name)?.unlockCond ?? []);

export function mustBeOpen(player: Player, name: string): void {
  if (!isDoorOpen(player, name)) refuse("尚未开放");
}
