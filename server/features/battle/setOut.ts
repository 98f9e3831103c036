import type { MsgId } from "../../../src/net/schema/ProtoDict";
import type { PlayType } from "../../../src/shared/battle";
import { mustBeOpen } from "../../doors";
import type { Player } from "../../player";
import { begin, finish, isBeginning, isPaid } from "./begin";

/** What is a challenge mode's own when the player sets out. */
interface Way {
  /** The menu behind which the mode lies. */
  door: string;
  /** The view that tells how far the player is. */
  info: MsgId;
  /** Whether this battle is the one to be fought now, and what the player is told if not. */
  isNext(): boolean;
  otherwise: string;
  /** Refuses a line-up that lacks somebody. */
  checkTeam(): void;
  /** Takes the price; a battle that was paid for and not played asks for none. */
  takeTry(): void;
}

/** The one way into a battle of a challenge mode. */
export function setOut(player: Player, playType: PlayType, id: number, way: Way): void {
  mustBeOpen(player, way.door);
  if (isBeginning(player, playType, id)) return;
  const isAgain = isPaid(player, playType, id);
  if (!isAgain) finish(player);
  if (!way.isNext()) {
    // The last battle may have been won only now. Refusing would take that back.
    player.push(way.info);
    player.tell(way.otherwise);
    return;
  }
  way.checkTeam();
  if (!isAgain) way.takeTry();
  player.push(way.info);
  begin(player, playType, id);
}
