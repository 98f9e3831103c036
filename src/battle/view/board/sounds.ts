/** Numbers in `soundsConfig`. */
export const BoardSound = {
  Lift: 221,
  Swap: 222,
  Refuse: 223,
  Leave: 224,
  Land: 225,
  Box: 226,
  /** The first merge that follows by itself; later ones sound higher. */
  Combo: 227,
  /** And the length of the run, 3 to 5. */
  Heroes: 198,
  Coins: 209,
} as const;
