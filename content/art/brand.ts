/** What the game is called and what its world is. Names, texts and pictures of the content follow from here. */
export const brand = {
  name: "三豆成兵",
  /** For the page title and wherever Chinese does not fit. */
  shortName: "Beanguard",
  slogan: "三颗小豆，一位英雄",
} as const;

/*
 * Behind a low garden wall lies the town of the beans. Its heroes are beans with hats and tools:
 * three of a kind that stand together grow into a stronger one.
 * Their commanders are vegetables, their enemies the bugs and slugs that march along the garden paths at dusk.
 * The toys are things lost in the grass: a spinning top, a tin drum, a wind-up mouse.
 * The floating tower is a beanstalk, the golden temple a granary, the lost relic an old scarecrow.
 */
