/** What opens as the player goes on: those rows of `sysUnlockConfig` that the game asks for by number. */
export enum System {
  Equipment = 11,
  SuspensionTower = 12,
  FallenRelic = 13,
  Blessing = 14,
  /** The golden temple; with it opens the hub of all three modes. */
  Challenge = 15,
  Talent = 16,
  Vip = 17,
  Wish = 18,
  /** The resonance spring. */
  HeroHall = 20,
}
