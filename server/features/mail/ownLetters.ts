import { award } from "../../../src/shared/award";
import { CondType } from "../../../src/shared/conditions";
import { VoucherId } from "../../../src/shared/items";
import { MoneyType } from "../../../src/shared/money";
import type { Condition } from "../../../src/shared/tables";
import { dayNumber } from "../../clock";
import { isDoorOpen } from "../../doors";
import { holds } from "../../goods";
import type { Letter } from "../../letters";
import type { Player } from "../../player";

/** One piece for each part of the body. */
const knightEquipment = [20207, 20208, 20209, 20210, 20211, 20212];

/**
 * What the garden writes to everybody, as soon as the menu `door` is open and `when` holds. The names stand in the players'
 * files.
 */
const letters: Record<string, Letter & { door?: string; when?: Condition[] }> = {
  welcome: {
    title: "欢迎来菜园",
    text: "钥匙在花盆底下。悄悄说：在设置里输入“三豆成兵”，还有礼物。",
    awards: [award(MoneyType.AWARD_GIFT, 1, 4)],
  },
  equipment: {
    door: "EquipMainView",
    title: "装备擦亮了",
    text: "第五章的蜂王很难缠，我们知道。六件骑士装备放在附件里，穿上再去，围墙等你回来。",
    awards: knightEquipment.map((id) => award(MoneyType.AWARD_ITEM, 1, id)),
  },
  breakfast: {
    when: [[CondType.CreateDay, 3, 0]],
    title: "第三天的早饭",
    text: "大家给你留了位子。",
    awards: [award(MoneyType.AWARD_GIFT, 1, 5)],
  },
  packs: {
    door: "TeHuiShop",
    // The level of the pack that the voucher pays.
    when: [[CondType.Level, 13, 0]],
    title: "礼包铺开张",
    text: "看看不要钱。拿着这张代金券，今天的早点也不要钱。",
    awards: [award(MoneyType.AWARD_BOXKEY, 1, 2), award(MoneyType.AWARD_ITEM, 1, VoucherId)],
  },
  pig: {
    door: "GoldenPigView",
    title: "存钱罐睡着了",
    text: "它还饿着，你先吃。",
    awards: [award(MoneyType.AWARD_DIAMOND, 60)],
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
    awards: [award(MoneyType.AWARD_DIAMOND, 100), award(MoneyType.AWARD_HERO, fragments[quality] ?? 1, id)],
  };
}

/** Letters whose time has come and which the player has not had yet. */
export function dueLetters(player: Player): Letter[] {
  const { namedLetters, created } = player.state;
  const due: Letter[] = Object.entries(letters)
    .filter(([name]) => !namedLetters.includes(name))
    .filter(([, { door, when = [] }]) => isDoorOpen(player, door) && holds(player, when))
    .map(([name, letter]) => ({ ...letter, name }));
  const heroLetters = Math.floor(dayNumber(created) / HeroLetterDays);
  for (let number = 1; number <= heroLetters; number++) {
    const name = `hero ${number}`;
    if (!namedLetters.includes(name)) due.push({ ...heroLetter(player, number), name });
  }
  return due;
}
