import { effectNumbers } from "../../src/shared/effectNumbers";
import { MoneyType } from "../../src/shared/money";
import type { AwardRecord, Condition, TablePart } from "../../src/shared/tables";
import type { TowerFloorRow } from "../../src/shared/tables/suspensionTower";
import { isBoss } from "./battle/bugs";
import { fields, floorsOfTower, towerFace, towerPower } from "./battle/fields";
import { bugEffect } from "./bugEffects";
import { effect } from "./effects";
import { goods, some } from "./goods/worth";
import { chapter } from "./rows/doors";
import { numbered } from "./rows/numbered";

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

const floors = fields.tower.length;

/** Twelve cells stand open. The others give room to choose. */
const open = 12;
const cells = 18;
const door = (cell: number): Condition[] => (cell <= open ? [] : [chapter(15 + 2 * (cell - open - 1))]);

export default {
  effectConfig: {
    [effectNumbers.torch]: effect("tower/fire"),
    [effectNumbers.towerSign]: effect("tower/sign"),
  },
  impendingTowerconfig: numbered(floors, floor),
  impendingTowerChestAwardsconfig: numbered(floors / floorsOfTower, () => ({
    awards: [some(goods.diamond, 60), some(goods.invitation, 1)],
  })),
  impendingTowerLineupconfig: Array.from({ length: cells }, (_, index) => ({
    id: index + 1,
    cond: door(index + 1),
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
