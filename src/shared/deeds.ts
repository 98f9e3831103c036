/**
 * What players do, as quests, events and passes count it. Their tables name the numbers.
 * Those marked with "stands" are no deeds: one looks how far the player is.
 */
export enum Deed {
  /** A day on which the player came. */
  Visit = 1,
  BattleBegun = 2,
  DayWon = 3,
  /** Stands: cleared chapters. */
  Chapter = 4,
  Merge = 5,
  HeroLevel = 6,
  HeroStar = 7,
  /** Stands: heroes from a level on. */
  HeroesOfLevel = 8,
  Summon = 9,
  Chest = 10,
  GoldSpent = 11,
  DiamondsSpent = 12,
  EquipLevel = 13,
  CommanderLevel = 15,
  Talent = 16,
  /** Setting a toy going counts too. */
  ToyLevel = 17,
  Temple = 18,
  Tower = 19,
  Relic = 20,
  IdleClaim = 21,
  Alchemy = 22,
  MineClaim = 23,
  Purchase = 24,
  StaminaSpent = 25,
  BossFelled = 26,
  /** Stands: the player's level. */
  Level = 27,
  /** Stands: power of the line-up. */
  Power = 28,
  /** Stands: floors of the golden temple. */
  TempleFloor = 29,
  /** Stands: heroes in the spring. */
  SpringHeroes = 30,
  /** Stands: summoned heroes. */
  Heroes = 31,
  /** Money, in yuan. */
  Yuan = 101,
}
