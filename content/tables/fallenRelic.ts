import { effectNumbers } from "../../src/shared/effectNumbers";
import { MoneyType } from "../../src/shared/money";
import type { TablePart } from "../../src/shared/tables";
import type { RelicChestRow } from "../../src/shared/tables/fallenRelic";
import { fields } from "./battle/fields";
import { bugEffect } from "./bugEffects";
import { effect } from "./effects";
import { goods, some, worth } from "./goods/worth";
import { numbered } from "./rows/numbered";

const chests = 12;
/** They take turns. */
const contents = [goods.potion, goods.notes, goods.woodenKey, goods.seedBook, goods.silverKey, goods.toyBag];
/** Bosses who give their heroes more trouble ask for less. */
const hard: Readonly<Record<number, number>> = { 1: 0.7, 5: 0.7 };

const chest = (round: number, id: number): RelicChestRow => ({
  point: Math.round(15 * 1.55 ** (id - 1) * (hard[round] ?? 1) * 10) * 100_000,
  awards: [
    ...worth(15 * id, contents[(id - 1) % contents.length]),
    ...(id === chests ? [some(goods.legendGift, 1)] : []),
  ],
});

const rounds = fields.relic.length;

export default {
  effectConfig: {
    [effectNumbers.relic]: effect("modes/door"),
    [effectNumbers.relicTeamAbove]: effect("modes/team"),
    [effectNumbers.relicTeamBelow]: effect("modes/team"),
  },
  lostRelicconfig: numbered(rounds, (round) => ({
    name: `失落遗迹 第${round}轮`,
    effectId: bugEffect(20 + round),
    animationScale: { x: 1.5, y: 1.5 },
  })),
  lostRelicChestAwardsconfig: numbered(rounds, (round) => numbered(chests, (id) => chest(round, id))),
  lostRelicGlobalConfig: {
    fightTime: 90,
    playCount: 4,
    playConsume: [{}, {}, {}, { id: 47 }],
    helpSkill: [12003],
    helpSkillConsume: [{ type: MoneyType.AWARD_AD, id: 48, count: 1 }],
    continueTime: 6,
    ruletextId: 113,
  },
} satisfies TablePart;
