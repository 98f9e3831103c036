/*
 * Checks the handbook's model by handing it server messages directly and reading back what it
 * offers: stars, awards of stages and milestones of points. Small tables replace the real ones, so
 * the expected numbers can be worked out by hand.
 */
import { beforeAll, beforeEach, expect, it } from "vitest";
import { CFG } from "../../base";
import { hero } from "../../net/schema/schema.js";
import { enterWithHeroes, entry, startHeroes } from "../hero/fixture";
import { HandbookModel } from "./HandbookModel";

const model = HandbookModel.Ins;
const award = (count: number, id = 1) => ({ type: 3, id, count });

beforeAll(() => {
  startHeroes();
  Object.assign(CFG, {
    dexConfig: {
      2: { count: [5, 6, 7], imgAwards: [award(0, 0), award(5), award(10)] },
      3: { count: [10, 10, 10], imgAwards: [award(0, 0)] },
    },
    pointsConfig: [10, 30, 60].map((count, index) => ({ id: index + 1, count, awards: [award(1)] })),
  });
});
// The model is one shared instance. Clear and OnPlayerInit renew its pages, and tell({}) sets
// points and claimed milestones to 0, so no test sees those of the one before.
beforeEach(() => {
  enterWithHeroes([entry(1, { star: 1, maxStar: 2 }), entry(2), entry(3, { star: 3, maxStar: 3 })]);
  model.Clear();
  model.OnPlayerInit();
  tell({});
});

/**
 * A listed hero has stage 1 unless the test gives another.
 */
const tell = ({ point = 0, awardIdx = 0, list = [] as Partial<hero.BookHero>[] }) =>
  model.S_heroBookInfo(
    new hero.BookInfo({
      point,
      awardIdx,
      list: list.map((page) => new hero.BookHero({ stage: 1, ...page })),
    }),
  );
const page = (id: number) => model.GetHeroMapData(id)!;

it("offers each star that a hero has ever reached once", () => {
  expect([page(1).CanRegister(), page(1).GetPoint(), page(4).CanRegister()]).toEqual([true, 5, false]);
  tell({ list: [{ id: 1, level: 2 }] });
  expect([page(1).CanRegister(), page(1).GetAndStarMax()]).toEqual([false, false]);
  tell({ list: [{ id: 3, level: 3 }] });
  expect([page(3).CanRegister(), page(3).GetAndStarMax(), page(3).GetStarNum()]).toEqual([false, true, 2]);
});

it("opens the award of a stage that was merged, once, and none where there is none", () => {
  const open = () =>
    page(1)
      .GetInfoValue()
      .map((info) => info.GetIsLock());
  expect([open(), model.CheckHeroInfoRed(1)]).toEqual([[false, false, false], 0]);
  // Stage 2 with all award states at 0 opens the second card alone.
  model.S_heroBookUpdate(new hero.BookHero({ id: 1, stage: 2, stageAward: [0, 0, 0] }));
  expect([open(), model.CheckHeroInfoRed(1)]).toEqual([[false, true, false], 1]);
  model.S_heroBookStageAward(new hero.BookStageAward({ id: 1, stage: 2 }));
  expect(open()).toEqual([false, false, false]);
});

it.each([
  // Points, milestones claimed; what can be claimed, the bars that carry the mark, and how full they are.
  [9, 0, undefined, [], [-1 / 20, -21 / 30]],
  [10, 0, 1, [], [0, -20 / 30]],
  [30, 1, 2, [1, 2], [1, 0]],
  [75, 2, 3, [2], [1, 1]],
  [75, 3, undefined, [2], [1, 1]],
])("with %i points and %i milestones claimed the next is %s", (point, awardIdx, next, marked, shares) => {
  // With 9 points the first bar holds (9 - 10) / (30 - 10) = -1/20. Exactly 30 points mark two
  // bars, as they end the first and begin the last.
  tell({ point, awardIdx });
  expect(model.CheckCanGetPoint()).toBe(next);
  // The third milestone is the highest and has no bar, so it is left out.
  const bars = model.GetPointMapValue().slice(0, 2);
  expect(bars.flatMap((bar) => (bar.ShowCurNode() ? bar.index + 1 : []))).toEqual(marked);
  const filled = bars.map((bar) => bar.GetTaskProgress());
  expect(filled.map(({ curProgress, targetProgress }) => curProgress / targetProgress)).toEqual(shares);
});
