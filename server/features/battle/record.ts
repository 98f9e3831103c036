import { createHash } from "node:crypto";
import type { Rest, Result } from "../../../src/battle/rules/log/rests";
import type { PlayType } from "../../../src/shared/battle";
import type { AwardRecord, Tables } from "../../../src/shared/tables";
import type { Game } from "../../game";
import { type Player, refuse } from "../../player";
import type { Terms } from "./mode";

declare module "../../player" {
  interface PlayerState {
    /** The battle that was started last. It stays when it is over: its result may be asked for again. */
    battle: BattleRecord | null;
  }
}

/** What is kept of a battle. Uploads after `step` are not lost with us: the client sends them again. */
export interface BattleRecord {
  /** Never used again for the player. */
  uid: number;
  /** Number of the battle whose luck it has: that of its first beginning. Missing: its own. */
  luck?: number;
  playType: PlayType;
  /** Chapter, floor or round. */
  id: number;
  /** Missing in battles from before it was kept. */
  terms?: Terms;
  /** When it was paid for, and when it last began, by `steadyTime`. */
  paid?: number;
  begun: number;
  /** See `digestOf`. */
  content: string;
  /** The player may fight at the highest pace, also when the card that allows it runs out meanwhile. */
  isFast?: boolean;
  /** The battle as it last rested, with all uploads up to `step`. */
  rest: Rest;
  step: number;
  /** The player has gone on from a save: maybe from a moment that we have not kept. */
  isResumed: boolean;
  /** In the order in which they were asked for; `rest` tells which are closed. */
  offers: OfferRecord[];
  /** Boards of promotion days by day. */
  boards: Record<number, number[]>;
  /** Shares of the wall that were granted. */
  revives: number[];
  /** An ad was watched for one of which the log has not told yet that it is needed. */
  isReviveWatched?: boolean;
  /** Help skills that were granted. */
  helps: number[];
  /** What was won, once it is over. */
  end: (Result & { isForged?: boolean }) | null;
  result: Settled | null;
}

export interface OfferRecord {
  pos: number;
  skill: number[];
  /** What the roulette brings. */
  selectSkill: number[];
  /** How often an ad has drawn it anew. */
  refreshed: number;
  /** Cards from before: the player may take one until the new ones have arrived. */
  earlier: number[];
}

export interface Settled {
  /** Day reached. */
  day: number;
  isWon: boolean;
  /** The wall fell. */
  isBeaten?: boolean;
  awards: AwardRecord[];
  firstAwards: AwardRecord[];
}

/** The battle that is not settled yet. */
export function running({ state: { battle } }: Player): BattleRecord {
  return battle && !battle.result ? battle : refuse("战斗已结束");
}

const digests = new WeakMap<Tables, string>();

/** Tells whether a battle's page can have other numbers or rules than this server. */
export function digestOf({ tables, numbers }: Game): string {
  let digest = digests.get(tables);
  if (!digest) {
    digest = createHash("sha1")
      .update(JSON.stringify([numbers.ver, tables]))
      .digest("base64");
    digests.set(tables, digest);
  }
  return digest;
}
