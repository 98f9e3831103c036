/** Where the player stands with an award that waits for a day, a level or a goal. The server tells the same numbers. */
export enum AwardState {
  /** Still to be reached. */
  Open = 0,
  Claimed = 1,
  Claimable = 2,
  /** Has to be bought first. */
  Locked = 3,
}
