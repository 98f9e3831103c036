import { CondType } from "../../../src/shared/conditions";
import { VoucherId } from "../../../src/shared/items";
import { MoneyType } from "../../../src/shared/money";
import type { AwardRecord, Condition } from "../../../src/shared/tables";
import { dayNumber } from "../../clock";
import { holds } from "../../goods";
import type { Letter } from "../../letters";
import type { Player } from "../../player";

const award = (type: MoneyType, id: number, count = 1): AwardRecord => ({ type, id, count });

/** One piece for each part of the body. */
const knightEquipment = [20207, 20208, 20209, 20210, 20211, 20212];

/** What the garden writes to everybody, and when. The names stand in the players' files. */
const letters: Record<string, Letter & { when: Condition[] }> = {
  welcome: {
    when: [],
    title: "欢迎来菜园",
    text: "钥匙在花盆底下。悄悄说：在设置里输入“三豆成兵”，还有礼物。",
    awards: [award(MoneyType.AWARD_GIFT, 4)],
  },
  equipment: {
    when: [[CondType.Level, 5, 0]],
    title: "装备擦亮了",
    text: "第五章的蜂王很难缠，我们知道。六件骑士装备放在附件里，穿上再去，围墙等你回来。",
    awards: knightEquipment.map((id) => award(MoneyType.AWARD_ITEM, id)),
  },
  breakfast: {
    when: [[CondType.CreateDay, 3, 0]],
    title: "第三天的早饭",
    text: "大家给你留了位子。",
    awards: [award(MoneyType.AWARD_GIFT, 5)],
  },
  packs: {
    when: [
      [CondType.Level, 13, 0],
      // The day on which its tab opens.
      [CondType.CreateDay, 8, 0],
    ],
    title: "礼包铺开张",
    text: "看看不要钱。拿着这张代金券，今天的早点也不要钱。",
    awards: [award(MoneyType.AWARD_BOXKEY, 2), award(MoneyType.AWARD_ITEM, VoucherId)],
  },
  pig: {
    when: [[CondType.Level, 15, 0]],
    title: "存钱罐睡着了",
    text: "它还饿着，你先吃。",
    awards: [award(MoneyType.AWARD_DIAMOND, 0, 60)],
  },
};

/** Days from one letter of a hero to the next. */
const HeroLetterDays = 30;
/** What a hero puts in: fragments of his own, by his quality. */
const fragments: Record<number, number> = { 2: 10, 3: 4, 6: 1 };

/** The heroes write in turn. */
function heroLetter({ game }: Player, number: number): Letter {
  const heroes = Object.values(game.tables.heroConfig);
  const { id, petname, heroDec, quality } = heroes[(number - 1) % heroes.length];
  return {
    title: `${petname}的来信`,
    text: `${heroDec}\n随信一点心意。`,
    awards: [
      award(MoneyType.AWARD_DIAMOND, 0, 100),
      award(MoneyType.AWARD_HERO, id, fragments[quality] ?? 1),
    ],
  };
}

/** Letters whose time has come and which the player has not had yet. */
export function dueLetters(player: Player): Letter[] {
  const { namedLetters, created } = player.state;
  const due: Letter[] = Object.entries(letters)
    .filter(([name, { when }]) => !namedLetters.includes(name) && holds(player, when))
    .map(([name, letter]) => ({ ...letter, name }));
  const heroLetters = Math.floor(dayNumber(created) / HeroLetterDays);
  for (let number = 1; number <= heroLetters; number++) {
    const name = `hero ${number}`;
    if (!namedLetters.includes(name)) due.push({ ...heroLetter(player, number), name });
  }
  return due;
}
