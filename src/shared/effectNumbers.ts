/** Skeletal effects by the numbers under which code and tables play them. */
export const effectNumbers = {
  /** On a hero's card: it can rise, and there are enough fragments to summon it. On its own screen: it has risen. */
  heroCanRise: 7,
  heroCanJoin: 10,
  heroRises: 68,
  /** A star falls on a hero's card. */
  heroStarWon: 69,
  /** A chapter's chest that can be opened, and its opening. */
  chestReady: 11,
  chestOpens: 12,
  /** Pieces of equipment that are joined: under all, on each that goes, and the moment itself, by hand or for all. */
  forge: 15,
  forgeGathers: 16,
  forgeStrikes: 17,
  forgeStrikesAll: 18,
  /** The piggy bank, into which a coin falls now and then. */
  goldenPig: 30,
  /** Where the player taps. */
  tap: 31,
  /** The glove that shows a new player where to tap. */
  finger: 49,
  /** One drawn hero: a bean that bursts. Epic heroes and legends have five effects each. */
  draw: 50,
  epicDraw: 51,
  legendDraw: 75,
  /** A rare hero among ten: the bean that bursts for him alone. */
  drawHighlight: 53,
  /** Around a pool with a guest. */
  guestPool: 84,
  /** A bag of toys bursts open, and waits to be opened. */
  toyBagOpens: 95,
  toyBag: 97,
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
  /** A new chapter's island lands: behind it, and before it. */
  chapterGlory: 136,
  chapterLands: 137,
  /** Behind the fight power when it rises. */
  powerRises: 91,
  /** While the game is busy: one of three heroes, by skin. */
  wait: 117,
  /** A talent's node that has just been lit: on the plain branch, and on the extra one. */
  talentLit: 86,
  extraTalentLit: 87,
  /** Around a commander who has joined or broken through. */
  commanderGlory: 96,
  /** Before a skill on the commanders' page; before and behind one in a slot, and as it gets there. */
  skillShines: 99,
  skillPlaced: 105,
  skillGlints: 106,
  skillHalo: 107,
  /** Over and behind the panel of a skill that has changed. */
  skillPanel: 102,
  /** On the card of a toy that goes, or has risen, and around the set of a skill. */
  toyRises: 103,
  toySkillStar: 104,
  /** A slot that a skill may take. */
  slotOffered: 109,
  /** The water of the resonance spring. */
  spring: 108,
  /** The handbook: around its chest, one that is ready, and its opening. */
  handbookIdle: 98,
  milestoneReady: 59,
  milestoneOpens: 60,
  /** A star that can be registered; the first one of a hero, and its lock. */
  starReady: 74,
  firstStar: 70,
  firstLock: 71,
  /** A point that springs up, and arrives. */
  pointLeaps: 72,
  pointLands: 73,
  /** The award of a hero's stage: it waits, and bursts before and behind the hero. */
  stageReady: 112,
  stageBursts: 110,
  stageGlows: 111,
  /** The sky over the garden. */
  day: 118,
  night: 119,
  /** Behind the awards that the player has just got, and behind their title. */
  awardBurst: 201,
  awardRibbon: 202,
  /** A light that passes over a large button. */
  buttonShine: 203,
  /** The two draws for goods. */
  fortune: 2211,
  alchemy: 2212,
  /** Gold that springs from the mine at once. */
  quickGain: 21,
  /** Beside what a hero adds to the mine. */
  digsFaster: 22,
  /** Around the title of the daily sign-in, and the opening of its chests. */
  signInTitle: 38,
  signInChestOpens: 29,
  /** The floating tower: a torch, and the sign with its name, which is written on the bone "ban4". */
  torch: 81,
  towerSign: 90,
  /** Behind the first three of a ranking; the second and the third have the next numbers. */
  podium: 120,
  /** The lost relic: what moves behind its boss, in its door and before him, one animation each. */
  relic: 130,
  /** Over and under the four who fight there. */
  relicTeamAbove: 132,
  relicTeamBelow: 133,
  /** The single award of a first recharge. */
  firstRecharge: 19,
  /** Its gears: around a day that waits, and two steps further on behind the heroes of the first two, by skin. */
  topupGear: 100,
  /** Behind the last gear's hero, and by skin behind the first goods of the event; the other two have the next numbers. */
  topupShow: 138,
  /** Lanterns on the home screen's button: of the first carnival, and of the later ones. */
  carnival: 2221,
  harvestCarnival: 2222,
  /** The first hero chest, large: it waits, it opens, it drops in and opens. The others have the next numbers. */
  heroChest: 2231,
  heroChestOpens: 2234,
  heroChestDrops: 2237,
  /** The air over the first chapter's island is one more, and so on. */
  chapterAir: 1000,
  /** The boss of the temple's first floor is one more, and so on. */
  templeBoss: 3000,
} as const;
