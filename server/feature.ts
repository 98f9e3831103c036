import type { MsgId, Request, Response } from "../src/net/schema/ProtoDict";
import type { Fields } from "../src/net/schema/schema.js";
import type { SystemAttrType } from "../src/shared/attributes";
import type { PlayType } from "../src/shared/battle";
import type { Brought, BroughtBy, BroughtHero } from "../src/shared/brought";
import type { Deed } from "../src/shared/deeds";
import type { AwardRecord } from "../src/shared/tables";
import type { ActType } from "../src/shared/tables/activities";
import type { Mode } from "./features/battle/mode";
import type { Game } from "./game";
import type { Shown } from "./people";
import type { Player, PlayerState } from "./player";
import type { WorldState } from "./world";

/** What a module of `features` brings. Each is listed in `features/index.ts`. */
export interface Feature {
  /** Its part of a player's state at the beginning; players from before the feature get it too. */
  start?(player: Player): Partial<PlayerState>;
  /** Its part of what others see of a player. */
  shows?(player: Player): Partial<Shown>;
  /** Sees everybody once as the server starts: then whoever is away leaves its memory. */
  met?(player: Player): void;
  /** Answers requests. What is returned is the reply, sent after everything that was pushed. */
  requests?: { [Id in MsgId]?: (player: Player, message: Request<Id>) => Fields<Response<Id>> | undefined };
  /** Requests that come too often to keep the player after each one: they change the player in a `run` of their own. */
  streams?: { [Id in MsgId]?: (player: Player, message: Request<Id>) => void };
  /** Gives what a watched ad brings; false: the ad belongs to another feature. */
  watched?(player: Player, ad: number): boolean;
  /** Gives what was paid for, by an id of `zhigouRechargeConfig`; false: it belongs to another feature. */
  paid?(player: Player, recharge: number): boolean;
  /** Hears of everything that players do; see `did`. A count below 0 tells what came to nothing. */
  heard?(player: Player, deed: Deed, count: number): void;
  /** What quests look at as it stands, by its kind; see `standing`. */
  standings?: { [Kind in Deed]?: (player: Player, condition: number) => number };
  /**
   * The state that the client keeps a copy of, by the message that carries it: one message or several.
   * `push` sends it, and the login those that `loginPushes.ts` lists.
   */
  views?: { [Id in MsgId]?: (player: Player) => Fields<Response<Id>> | Fields<Response<Id>>[] };
  /** Who keeps the goods of an award type. */
  goods?: Record<number, Goods>;
  /** What each source gives to all heroes: values by `AttrID`. It may ask for the sum of other sources. */
  bonuses?: {
    [Source in SystemAttrType]?: (player: Player) => Iterable<readonly [attribute: number, value: number]>;
  };
  /** What it brings into a battle. The page's half of the feature has to come to the same. */
  battle?: { [By in BroughtBy]?: (player: Player, heroes: readonly BroughtHero[]) => Brought };
  /** Whose battles it keeps. */
  modes?: { [Type in PlayType]?: Mode };
  /** Rows of `privilegeConfig` that the player enjoys now. */
  privileges?(player: Player): readonly number[];
  /** Whether a condition of a type holds. */
  conditions?: Record<number, (player: Player, a: number, b: number) => boolean>;
  /** Events that it serves, by their type. One that nobody serves never begins; see `activities.ts`. */
  activities?: { [Type in ActType]?: ActivityKind };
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
  /** What belongs to no player. */
  world?: {
    /** Its part of the world at the beginning; older worlds get it too. */
    start?(): Partial<WorldState>;
    /** Runs about once a second. */
    tick?(game: Game): void;
  };
}

/** What events of a type do as they come and go. Each runs for every player on a calendar of his own. */
export interface ActivityKind {
  /** The message with the state of those that run; sent when one begins. */
  view?: MsgId;
  /** Makes its first state. The player may have yet to meet the condition under which he takes part. */
  begin?(player: Player, id: number): void;
  /** Gives what was earned and not claimed, by letter, and forgets its state. */
  end?(player: Player, id: number): void;
}

export interface Goods {
  /** What the player holds of them. Without it they cannot be a price. */
  count?(player: Player, id: number): number;
  /** Adds them and pushes the new state; a count below 0 takes them away. */
  add?(player: Player, award: AwardRecord): void;
  /** In place of `add`, for what is never kept: grants the contents and tells them. */
  open?(player: Player, award: AwardRecord): AwardRecord[];
}
