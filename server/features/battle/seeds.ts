import { sign } from "../../passwords";
import type { Player } from "../../player";

/**
 * A seed for each part of a battle's luck. Who finds one out knows no other: no board tells which cards will come. A
 * battle that begins again has the same.
 */
export const secretSeed = ({ state, game }: Player, uid: number, part: string): number =>
  Number.parseInt(sign(game.settings, `battle ${state.actorId} ${uid} ${part}`).slice(0, 8), 16);
