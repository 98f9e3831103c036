import { MoneyType } from "../../src/shared/money";
import type { TablePart } from "../../src/shared/tables";

/** Awards need an id here: one without it is none. */
const diamonds = (count: number) => ({ type: MoneyType.AWARD_DIAMOND, id: count > 0 ? 1 : 0, count });
const row = (steps: number, points: number, ...stages: number[]) => ({
  count: Array<number>(steps).fill(points),
  imgAwards: stages.map(diamonds),
});

/** All stars of all heroes come to 2,550 points. */
const milestones = 51;
const apart = 50;

export default {
  dexConfig: {
    2: row(5, 5, 0, 5, 10, 20),
    3: row(10, 10, 0, 5, 10, 20, 30),
    6: row(15, 20, 0, 5, 10, 20, 30, 50),
  },
  pointsConfig: Array.from({ length: milestones }, (_, index) => ({
    id: index + 1,
    count: apart * (index + 1),
    awards: [diamonds(25)],
  })),
  dextabsConfig: [
    { count: 2, name: "精良" },
    { count: 3, name: "史诗" },
    { count: 6, name: "传说" },
  ],
} satisfies TablePart;
