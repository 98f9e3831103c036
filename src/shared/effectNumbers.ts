/** Skeletal effects by the numbers under which code and tables play them. */
export const effectNumbers = {
  /** On a hero's card: it can rise, and there are enough fragments to summon it. On its own screen: it has risen. */
  heroCanRise: 7,
  heroCanJoin: 10,
  heroRises: 68,
  /** A chapter's chest that can be opened, and its opening. */
  chestReady: 11,
  chestOpens: 12,
  /** Where the player taps. */
  tap: 31,
  /** On the icons of items: something new, and a slot that wants attention. */
  itemFlash: 40,
  itemCircle: 41,
  slotCalls: 61,
  /** Behind a new player level, and behind what has just opened. */
  newLevel: 42,
  newSystem: 43,
  /** Behind the login window, and behind the loading window. */
  login: 82,
  loading: 83,
  /** Around what asks to be tapped: a quest that is done, and the introduction of a chapter. */
  questDone: 85,
  chapterIntro: 135,
  /** Behind the fight power when it rises. */
  powerRises: 91,
  /** While the game is busy: one of three heroes, by skin. */
  wait: 117,
  /** The sky over the garden. */
  day: 118,
  night: 119,
  /** Behind the awards that the player has just got, and behind their title. */
  awardBurst: 201,
  awardRibbon: 202,
  /** A light that passes over a large button. */
  buttonShine: 203,
  /** The air over the first chapter's island is one more, and so on. */
  chapterAir: 1000,
} as const;
