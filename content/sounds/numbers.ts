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
  homeMusic: 301,
  battleMusic: 303,
  /** For the opening film. */
  gardenMusic: 408,
} as const;

export type SoundNumber = keyof typeof soundNumbers;

export const fileName = (name: SoundNumber) => `${name}.mp3`;

export const address = (name: SoundNumber) => `resources/Music/${fileName(name)}`;
