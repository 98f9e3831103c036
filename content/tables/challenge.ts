import { effectNumbers } from "../../src/shared/effectNumbers";
import { MoneyType } from "../../src/shared/money";
import type { TablePart } from "../../src/shared/tables";
import type { TempleFloorRow } from "../../src/shared/tables/challenge";
import { bugs } from "./battle/bugs";
import { fields } from "./battle/fields";
import { effect } from "./effects";
import { goods, some } from "./goods/worth";
import heroes from "./heroes";
import monsters from "./monsters";
import { numbered } from "./rows/numbered";

const coins = (count: number) => ({ type: MoneyType.AWARD_TimeTower, id: 0, count });

const floors = fields.temple.length;
/** The boss leads the floor's only wave. */
const bossOf = (floor: number): number => fields.temple[floor - 1].waves[0][0][0];

/** Jobs that the boss minds most and least, with their share of the damage. */
function jobsAgainst(floor: number) {
  const { resistant = {} } = monsters.monsterCnf[fields.temple[floor - 1].base + bossOf(floor)];
  const jobs = Object.entries(resistant).sort(([, a], [, b]) => b - a);
  return { best: jobs[0], worst: jobs[jobs.length - 1] };
}

function floor(id: number): TempleFloorRow {
  const { best, worst } = jobsAgainst(id);
  const [job, share] = worst;
  return {
    name: `黄金殿 第${id}层`,
    selfId: id,
    animationScale: { x: 1, y: 1 },
    bossAttrRes: [Number(job), Math.round((1 - share) * 100) / 100],
    bossAttrDesc: `${bugs[bossOf(id)].desc}它怕${heroes.heroQualityConfig[Number(best[0])].name}系。`,
    fristReward: [coins(20), some(goods.seedBook, 2), ...(id % 5 === 0 ? [some(goods.silverKey, 1)] : [])],
    reward: [coins(40), some(goods.diamond, 20), some(goods.seedBook, 4 + Math.floor(id / 10))],
  };
}

export default {
  skyTowerconfig: numbered(floors, floor),
  skyTowerStageConfig: numbered(floors / 5, (id) => ({
    id,
    count: 5 * id,
    awards: [some(goods.diamond, 50), some(goods.invitation, 1)],
  })),
  skyTowerGlobalConfig: {
    dailyChallengeCount: 3,
    exCountConsume: [20, 40, 60].map((price) => some(goods.diamond, price)),
    dailyPastCount: 1,
    doubleSweepCons: { type: MoneyType.AWARD_AD, id: 44, count: 1 },
  },
  effectConfig: Object.fromEntries(
    fields.temple.map((_, index) => [
      effectNumbers.templeBoss + index + 1,
      effect(`monster/${bugs[bossOf(index + 1)].skel}`),
    ]),
  ),
} satisfies TablePart;
