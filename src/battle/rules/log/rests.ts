/** A battle at rest, to go on from. */
export interface Rest {
  /** As a player's device would save it. */
  text: string;
  /** Offers that are closed; revives and help skills that were used. */
  offers: number;
  revives: number;
  helps: number;
  /** See `Course.time`. */
  time: number;
  /** Days won. */
  days: number;
  /** What quests count. */
  merges: number;
  bosses: number;
  /** See `Result`; missing in battles from before it was counted. */
  stages?: Record<number, number>;
}

/** How a battle stands, be it over or given up. */
export interface Result {
  days: number;
  isWon: boolean;
  /** The wall is down for good. Who goes home before that is not beaten. */
  isBeaten?: boolean;
  merges: number;
  /** Bosses that were felled. */
  bosses: number;
  /** What bosses have taken. */
  damage: number;
  /** The highest stage that each hero was merged to. */
  stages: Readonly<Record<number, number>>;
}
