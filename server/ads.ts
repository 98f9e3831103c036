import { type Player, refuse } from "./player";

/** An ad has been watched, or need not be. Its feature gives what it promised, as often as a day allows. */
export function watched(player: Player, ad: number): void {
  if (!player.game.features.some((feature) => feature.watched?.(player, ad))) refuse("广告不存在");
}
