/** The pack that replaces all ads. */
export const NoAdsPack = 200;

/** Comes after the first defeat at a boss, and stays for a day. */
export const ComebackPack = 18;

/** End of a pack that stays for good. */
export const Forever = -1;

/** Whether the player has seen a pack. Whoever buys it has. */
export enum PackStatus {
  New = 0,
  Seen = 1,
}

/** The parts of the packs' page: `arrange` of a pack. */
export enum PackGroup {
  /** One for every few chapters. */
  Chapters = 1,
  Others = 2,
}
