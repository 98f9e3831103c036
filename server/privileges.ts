import type { PrivilegeType } from "../src/shared/tables/privileges";
import type { Player } from "./player";

/** Rows of `privilegeConfig` that the player enjoys now; one may come from several sources. */
export const activePrivileges = (player: Player): number[] =>
  player.game.features.flatMap((feature) => feature.privileges?.(player) ?? []);

/** Sum of what the player's level and cards allow of a kind; rates in ten-thousandths. */
export function privilege(player: Player, type: PrivilegeType): number {
  const { privilegeConfig } = player.game.tables;
  return activePrivileges(player).reduce(
    (sum, id) => sum + (privilegeConfig[id]?.priType === type ? (privilegeConfig[id].priParams ?? 0) : 0),
    0,
  );
}
