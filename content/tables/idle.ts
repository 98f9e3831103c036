import { MoneyType } from "../../src/shared/money";
import type { AwardRecord, Tables } from "../../src/shared/tables";
import { shapes } from "../art/draw/bean";
import { looks, standing } from "../art/draw/roster";
import { goods, some } from "./goods/worth";
import heroes from "./heroes";

const lastChapter = 30;
const byChapter = <Row>(row: (cleared: number) => Row): Record<number, Row> =>
  Object.fromEntries(Array.from({ length: lastChapter + 1 }, (_, chapter) => [chapter, row(chapter)]));
const chapter = (number: number): [number, number, number] => [1, number, 0];

const experience = (count: number): AwardRecord => ({ type: MoneyType.AWARD_EXP, id: 0, count });

// The mine

/** How much faster a hero digs with each level, in ten-thousandths, by quality. */
const diligence: Readonly<Record<number, number>> = { 2: 20, 3: 25, 6: 30 };

/** Pictures that a hero has from the second on. */
const pictures = [2, 3, 4];
/** Front of the hats, as they are drawn. */
const brow = { x: 136, y: 84 };

const miner = (id: number, quality: number) => {
  const [x, y, scale] = shapes[looks[id].shape].hat;
  return {
    miningSpeedUp: Object.keys(heroes.heroUpConfig[id]).map((level) => diligence[quality] * Number(level)),
    halmetPos: pictures.map((image) => standing(image, x + brow.x * scale, y + brow.y * scale)),
  };
};

/** Chapter that opens a pit, and its price in gold. Two stand on each floor. */
const pits = [
  [9, 0],
  [9, 5000],
  [11, 10_000],
  [13, 20_000],
  [16, 40_000],
  [20, 80_000],
];
const sides = [190, 560];
const floors = [430, 620, 810];

export default {
  hookGlobalConfig: { maxTime: 8, tipTime: 3600, adBtn: [{ id: 30 }], fastConsume: some(goods.diamond, 20) },
  hookChaptUpConfig: byChapter((cleared) => ({
    defaultItem: [
      experience(1 + Math.floor(cleared / 10)),
      some(goods.gold, Math.round(10 * 1.07 ** cleared)),
    ],
    timeLimit: 2 + Math.floor(cleared / 10),
  })),
  miningGlobalConfig: {
    defaultMiningSpeed: 5,
    maxMiningTime: 12,
    fastAwardAdBtn: [{ id: 32 }],
    fastAwardConsumeBtn: [10, 20, 20].map((price) => some(goods.diamond, price)),
    showMineCar: [100, 5000, 10_000],
  },
  miningPitConfig: Object.fromEntries(
    pits.map(([cleared, gold], index) => [
      index + 1,
      {
        unlockCond: [chapter(cleared)],
        unlockConsume: [some(goods.gold, gold)],
        heroPos: [sides[index % 2], floors[Math.floor(index / 2)]],
      },
    ]),
  ),
  heroMiningUpConfig: Object.fromEntries(
    Object.values(heroes.heroConfig).map(({ id, quality }) => [id, miner(id, quality)]),
  ),
  chaptMiningUpConfig: byChapter((cleared) => ({ goldMiningSpeedUp: 300 * cleared })),
} satisfies Partial<Tables>;
