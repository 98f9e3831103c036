/** The sounds by the numbers under which code and tables play them. */
export const soundNumbers = {
  click: 102,
  award: 103,
  levelUp: 104,
  heroChanged: 105,
  chestOpens: 106,
  cardFlies: 107,
  cardTurns: 108,
  prize: 109,
  rarePrize: 110,
  /** For menus and screens that name a sound of their own. */
  windowOpens: 111,
  windowCloses: 112,
  notice: 113,
  refusal: 114,
  merge3: 201,
  merge4: 202,
  merge5: 203,
  wallHit: 206,
  wallFalls: 207,
  won: 208,
  lost: 209,
  coins3: 212,
  coins4: 213,
  coins5: 214,
  fightStarts: 215,
  /** What a finger does on the board. */
  pieceLifts: 221,
  pieceSwaps: 222,
  pieceRefused: 223,
  pieceLeaves: 224,
  piecesLand: 225,
  boxOpens: 226,
  /** Merges that follow by themselves: the first, and those after it. */
  combo1: 227,
  combo2: 228,
  /** The screens over a battle. */
  bossComes: 231,
  wheelTicks: 232,
  fewMoves: 233,
  battleLevel: 234,
  /** A skill of the bars has a new charge, and is used. */
  chargeLands: 235,
  chargeUsed: 236,
  /** Bugs: beaten ones, and bosses that drop in and tumble off. */
  bugGoesHome: 241,
  bossLands: 242,
  bossGoesHome: 243,
  /** The heroes' attacks. */
  steel: 251,
  sizzle: 252,
  roar: 253,
  splash: 254,
  creak: 255,
  chime: 256,
  twang: 257,
  leavesOpen: 258,
  plops: 259,
  swish: 260,
  boom: 261,
  thunderclap: 262,
  thud: 263,
  axe: 264,
  rumble: 265,
  bells: 266,
  lute: 267,
  pageTurns: 268,
  homeMusic: 301,
  battleMusic: 303,
  /** For the opening film. */
  gardenMusic: 408,
} as const;

export type SoundNumber = keyof typeof soundNumbers;

export const fileName = (name: SoundNumber) => `${name}.mp3`;

export const address = (name: SoundNumber) => `resources/Music/${fileName(name)}`;
