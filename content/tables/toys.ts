import { AttrID } from "../../src/shared/attributes";
import { MoneyType } from "../../src/shared/money";
import { SkillCond } from "../../src/shared/skillConditions";
import type { Rows, TablePart } from "../../src/shared/tables";
import type { ToyLevelRow, ToyRow, ToySkillStarRow } from "../../src/shared/tables/toys";
import skills from "./skillsToys";

/** Two for each job. */
const names = [
  "小火车",
  "鞭炮盒",
  "橡皮鸭",
  "喷水枪",
  "发条青蛙",
  "竹蜻蜓",
  "弹弓",
  "磁铁鱼",
  "积木",
  "陀螺",
  "手电筒",
  "万花筒",
];

/** What a level adds for the heroes of the toy's job. The two toys of a job differ from their second level on. */
const attack = { first: AttrID.AtkRate_Job_1, value: 200 };
const fromSecond = [
  { first: AttrID.CritChance_Job_1, value: 40 },
  { first: AttrID.CritRate_Job_1, value: 100 },
];
const topLevel = 20;

const fragments = (id: number, count: number) => ({ type: MoneyType.AWARD_TOY_FRAG, id, count });

const toyConfig: Rows<ToyRow> = Object.fromEntries(
  names.map((name, index): [number, ToyRow] => {
    const id = index + 1;
    return [
      id,
      {
        id,
        name,
        job: Math.ceil(id / 2),
        quality: id % 2 === 1 ? 2 : 3,
        actConsume: fragments(id, id % 2 === 1 ? 10 : 25),
      },
    ];
  }),
);

const levelsOf = ({ id, job }: ToyRow): Rows<ToyLevelRow> =>
  Object.fromEntries(
    Array.from({ length: topLevel }, (_, index): [number, ToyLevelRow] => {
      const level = index + 1;
      const bonuses = level > 1 ? [attack, fromSecond[(id - 1) % 2]] : [attack];
      const levelUpAttr = bonuses.map(({ first, value }): [AttrID, number] => [
        first + job - 1,
        value * level,
      ]);
      return [
        level,
        level < topLevel ? { levelUpAttr, comsume: fragments(id, 8 + 2 * level) } : { levelUpAttr },
      ];
    }),
  );

/** By star: the level that both toys of a pair need, and how far from the pair's skill its grown form stands. */
const stars: readonly (readonly [actLevel: number, step: number])[] = [
  [1, 0],
  [5, 5],
  [10, 6],
  [15, 7],
];

const starsOf = (skill: number): Rows<ToySkillStarRow> =>
  Object.fromEntries(
    stars.map(([actLevel, step], index) => [index + 1, { actLevel, starUpSkillId: skill + step }]),
  );

export default {
  toyConfig,
  toyUpConfig: Object.fromEntries(Object.values(toyConfig).map((toy) => [toy.id, levelsOf(toy)])),
  toySkillStarConfig: Object.fromEntries(
    Object.keys(skills.commanderSkillConfig[2]).map((id) => [id, starsOf(Number(id))]),
  ),
  skillDescConfig: {
    [SkillCond.Chapter]: { desc: "通关第{0}章" },
    [SkillCond.Level]: { desc: "达到{0}级" },
    [SkillCond.Commanders]: { desc: "拥有{0}位指挥官" },
    [SkillCond.CommandersOfQuality]: { desc: "拥有{0}位{1}指挥官" },
    [SkillCond.CommandersOfLevel]: { desc: "{0}位指挥官达到{1}级" },
    [SkillCond.Toy]: { desc: "拥有{0}" },
  },
} satisfies TablePart;
