import { AttrID } from "../../src/shared/attributes";
import type { TablePart } from "../../src/shared/tables";
import type { TalentRow } from "../../src/shared/tables/talents";
import attributes from "./attributes";
import { goods, some } from "./goods/worth";
import { card, list, skillRows } from "./skills/rows";
import cards from "./skillsCards";

/** The plain nodes in turn: how a bean grows, and what that gives to all heroes. */
const steps: readonly (readonly [name: string, desc: string, attribute: AttrID, value: number])[] = [
  ["发芽", "顶开一点点土。", AttrID.AtkRate, 100],
  ["扎根", "站稳了再说。", AttrID.CommanderAtkRate, 200],
  ["抽枝", "伸个懒腰。", AttrID.AtkSpeedRate, 50],
  ["长叶", "多一片，多一点阳光。", AttrID.DmgRate, 50],
  ["开花", "蜜蜂马上就到。", AttrID.CritChance, 50],
];

/** Every fifth row also has one of these cards, which are in hand from the first day on. */
const inHand = [12007, 12001, 12002, 12013, 12003, 12005, 12004, 12006, 12014, 12016, 12015, 12018];

/** One for each step. Only a text: what it tells is done by the attributes. */
const growth = (step: number) => 16000 + step;

const rows = Array.from({ length: steps.length * inHand.length }, (_, index): [number, TalentRow] => {
  const number = index + 1;
  const step = index % steps.length;
  const [name, desc, attribute, value] = steps[step];
  const plain = {
    level: 11 + number,
    name,
    desc,
    effect: growth(step),
    attr: [[attribute, value]] as TalentRow["attr"],
    consume: some(goods.seedBook, 4 + number),
  };
  if (number % steps.length !== 0) return [number, plain];
  const place = number / steps.length;
  const exEffect = inHand[place - 1];
  return [
    number,
    {
      ...plain,
      exEffect,
      exName: cards.skillCnf[exEffect]?.name,
      exDesc: "开局就带着。",
      exConsume: some(goods.seedBook, 20 * place),
      exAttr: [],
    },
  ];
});

export default {
  talentConfig: Object.fromEntries(rows),
  skillCnf: skillRows(
    Object.fromEntries(
      steps.map(([name, , attribute], step) => {
        const desc = `${attributes.fightAttrConfig[attribute].name}提高{0}。`;
        return [growth(step), card(list(), { name, desc, icon: growth(step), color: 2, max: -2 })];
      }),
    ),
  ),
} satisfies TablePart;
