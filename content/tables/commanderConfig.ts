import { MoneyType } from "../../src/shared/money";
import type { TablePart } from "../../src/shared/tables";
import type { CommanderRow } from "../../src/shared/tables/commanders";
import { effect } from "./effects";

const list: [name: string, quality: number, commanderDesc: string][] = [
  ["老园丁", 2, "在这片菜园里种了一辈子豆。哪块土松，哪条路近，他闭着眼都知道。"],
  ["南瓜炮手", 3, "脾气和火药一样大。开打前先听他喊一嗓子。"],
  ["向日葵参谋", 3, "每天跟着太阳转，也把作战图转了个遍。"],
  ["稻草人", 4, "站岗三十年，从没眨过眼。虫子见了他都放慢脚步。"],
  ["豆荚老将", 6, "打过的仗比豆荚里的豆子还多，起得比鸡早。"],
];

/** The quality whose cards show an S. */
const legend = 6;
/** Rows of `effectConfig` in which they stand on the screens. */
const figure = 210;
/** A commander's first natural skill, without the commander's number. */
const natural = 13001;
const levels = [1, 10, 20, 30];
/** With a letter more for each, he moves in the next day. The first one has always lived here. */
const letter = { type: MoneyType.AWARD_ITEM, id: 40102 };

const rows = list.map(([name, quality, commanderDesc], index): CommanderRow => {
  const id = index + 1;
  return {
    id,
    name,
    commanderDesc,
    quality,
    ...(quality === legend && { cardLevel: 1 }),
    consume: index > 0 ? [{ ...letter, count: index }] : [],
    skel: `resources/animation/commander/${id}.skel`,
    size: 1,
    effId: figure + id,
    castEffect: "resources/prefab/effect/commander_cast.lh",
    screenEffect: "resources/prefab/effect/commander_screen.lh",
    naturalSkill: levels.map((level, step) => [level, natural + 10 * id + step]),
  };
});

export default {
  commanderConfig: Object.fromEntries(rows.map((row) => [row.id, row])),
  effectConfig: Object.fromEntries(rows.map(({ id, effId }) => [effId, effect(`commander/${id}`)])),
} satisfies TablePart;
