import type { MsgId, Request, Response } from "../src/net/schema/ProtoDict";
import type { Fields } from "../src/net/schema/schema.js";
import type { AwardRecord } from "../src/shared/tables";
import type { Player, PlayerState } from "./player";

/** What a module of `features` brings. Each is listed in `features/index.ts`. */
export interface Feature {
  /** Its part of a player's state at the beginning; players from before the feature get it too. */
  start?(player: Player): Partial<PlayerState>;
  /** Answers requests. What is returned is the reply, sent after everything that was pushed. */
  requests?: { [Id in MsgId]?: (player: Player, message: Request<Id>) => Fields<Response<Id>> | undefined };
  /** Requests that come too often to keep the player after each one: they change the player in a `run` of their own. */
  streams?: { [Id in MsgId]?: (player: Player, message: Request<Id>) => void };
  /** Gives what a watched ad brings; false: the ad belongs to another feature. */
  watched?(player: Player, ad: number): boolean;
  /**
   * The state that the client keeps a copy of, by the message that carries it: one message or several.
   * `push` sends it, and the login sends all of them in the order of `login.ts`.
   */
  views?: { [Id in MsgId]?: (player: Player) => Fields<Response<Id>> | Fields<Response<Id>>[] };
  /** Who keeps the goods of an award type. */
  goods?: Record<number, Goods>;
  /** What it gives to all heroes: values by `AttrID`. */
  bonuses?(player: Player): Iterable<readonly [attribute: number, value: number]>;
  /** Whether a condition of a type holds. */
  conditions?: Record<number, (player: Player, a: number, b: number) => boolean>;
  /** Runs after every change of the player: moves on what waits for levels, chapters, heroes ... */
  settle?(player: Player): void;
  /** Server time from which on `settle` has something to do though nothing happens; 0 for never. */
  due?(player: Player): number;
  /** What starts over with each day. */
  daily?: {
    /** Runs before anything else happens to the player on that day. */
    reset(player: Player): void;
    /** The views that tell the client. */
    views: readonly MsgId[];
  };
}

export interface Goods {
  /** What the player holds of them. Without it they cannot be a price. */
  count?(player: Player, id: number): number;
  /** Adds them and pushes the new state; a count below 0 takes them away. */
  add(player: Player, award: AwardRecord): void;
}
