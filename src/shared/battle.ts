/** Phase of a battle day. */
export enum FightState {
  /** Heroes may be arranged before the next fight. */
  Free = 0,
  Ing = 1,
  End = 2,
  Prepare = 3,
  /** After the end, before the next day. */
  AfterEnd = 4,
  /** Heroes go back to their places. */
  Reset = 5,
  Settle = 6,
}

export enum PlayType {
  Mainline = 0,
  /** The golden temple. */
  SkyTower = 1,
  /** The floating tower. */
  SuspensionTower = 2,
  LostRelic = 3,
}

/** Reasons why heroes cannot be dragged, one bit each. */
export enum HeroToggle {
  None = 0,
  Reset = 1,
  /** A swap or merge is playing. */
  Mix = 2,
  Fight = 4,
  /** A commander skill is playing. */
  Commander = 8,
}

/** What the drag input tells the board. */
export enum HeroOperate {
  SELECT = -1,
  START = -2,
  /** The hero goes back to its cell. */
  INVALID = -3,
  REMOVE = -4,
  EXCHANGE = -5,
  END = -6,
}

/** Sound that begins a fight. */
export const SoundFightStart = 215;
