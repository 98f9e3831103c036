import { CondType } from "../../src/shared/conditions";
import { effectNumbers } from "../../src/shared/effectNumbers";
import { MoneyType } from "../../src/shared/money";
import type { AwardRecord, Condition, TablePart } from "../../src/shared/tables";
import type { TowerFloorRow } from "../../src/shared/tables/suspensionTower";
import { isBoss } from "./battle/bugs";
import { fields, floorsOfTower, towerFace, towerPower } from "./battle/fields";
import { bugEffect } from "./bugEffects";
import { effect } from "./effects";
import { goods, some } from "./goods/worth";

const coins = (count: number): AwardRecord => ({ type: MoneyType.AWARD_Syk, id: 0, count });

const floor = (id: number): TowerFloorRow => ({
  name: `天空塔 第${id}层`,
  selfId: id,
  towerId: Math.ceil(id / floorsOfTower),
  power: Math.round(towerPower(id) / 100) * 100,
  effectId: bugEffect(towerFace(id)),
  animationScale: isBoss(towerFace(id)) ? { x: 0.62, y: 0.62 } : { x: 1, y: 1 },
  fristReward: [coins(20), some(goods.toyBag, 1)],
  reward: [coins(40), some(goods.diamond, 20), some(goods.toyBag, 1 + Math.floor(id / 25))],
});

const byId = <Row>(count: number, row: (id: number) => Row): Record<number, Row> =>
  Object.fromEntries(Array.from({ length: count }, (_, index) => [index + 1, row(index + 1)]));

const floors = fields.tower.length;

/** Twelve cells stand open. The others give room to choose. */
const open = 12;
const cells = 18;
const chapter = (cell: number): Condition[] =>
  cell <= open ? [] : [[CondType.Chapter, 15 + 2 * (cell - open - 1), 0]];

export default {
  effectConfig: {
    [effectNumbers.torch]: effect("tower/fire"),
    [effectNumbers.towerSign]: effect("tower/sign"),
  },
  impendingTowerconfig: byId(floors, floor),
  impendingTowerChestAwardsconfig: byId(floors / floorsOfTower, () => ({
    awards: [some(goods.diamond, 60), some(goods.invitation, 1)],
  })),
  impendingTowerLineupconfig: Array.from({ length: cells }, (_, index) => ({
    id: index + 1,
    cond: chapter(index + 1),
  })),
  impendingTowerGlobalConfig: {
    allCount: 3,
    columns: 3,
    limitHeroCount: 12,
    dailyPastCount: 1,
    playConsume1: some(goods.towerTicket, 1),
    playConsume2: some(goods.diamond, 30),
    doubleSweepCons: { type: MoneyType.AWARD_AD, id: 45, count: 1 },
    ruletextId: 112,
  },
} satisfies TablePart;
