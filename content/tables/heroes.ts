import { AttrID } from "../../src/shared/attributes";
import { MoneyType } from "../../src/shared/money";
import { QualityName } from "../../src/shared/quality";
import type { TablePart } from "../../src/shared/tables";
import type { HeroLevelRow, HeroRow, HeroStarRow } from "../../src/shared/tables/heroes";
import { jobColors } from "../art/draw/roster";
import { tones } from "../art/palette";
import { levelSkills, starSkills } from "./skills/chains";
import texts from "./texts";

/** Cards call a hero by the pet name: the story introduces it. */
type Who = [name: string, petname: string, quality: 2 | 3 | 6, story: string];

/** Three heroes of each job, in the order of the jobs 1 to 6. Their pictures go by the same numbers. */
const who: Who[] = [
  // Fire
  ["红豆骑士", "阿红", 2, "阿红每天清晨第一个站上围墙，擦亮头盔，再给自己鼓鼓劲。"],
  ["辣豆大厨", "锅铲", 3, "锅铲相信世上没有一锅热汤解决不了的问题，虫子也不例外。"],
  ["火把战士", "噼啪", 6, "噼啪夜里替大家守着火堆，谁敢靠近菜园，就送谁一把火。"],
  // Water
  ["浇花小豆", "滴答", 2, "滴答总是提着水壶，花要浇，朋友要浇，虫子也要浇。"],
  ["独眼船长", "老舵", 3, "老舵的船是一片荷叶，他的海是门口的水塘。"],
  ["霜糖法师", "小雪", 6, "小雪打个哈欠就能让整条小路结冰，所以大家总劝他早点睡。"],
  // Wood
  ["绿帽弓手", "阿青", 3, "阿青百步之外能射中一只蚜虫，条件是别让他笑出声。"],
  ["嫩芽守卫", "小盾", 2, "小盾头顶的小芽一晃，就说明有敌人来了。"],
  ["蘑菇长老", "菇爷爷", 6, "菇爷爷记得菜园里每一场雨，也记得每一个欠他蘑菇汤的人。"],
  // Thunder
  ["影子忍豆", "小影", 2, "没有人见过小影吃饭，但厨房的点心总会少一块。"],
  ["轰轰飞豆", "飞飞", 6, "飞飞的飞行执照考了七次，第八次他决定直接起飞。"],
  ["雷枪武豆", "阿震", 3, "阿震出枪之前先行礼，礼毕，雷到。"],
  // Earth
  ["花生矿工", "咚咚", 2, "咚咚敲开过一千块石头，最大的发现是自己的午饭盒。"],
  ["巨斧豆王", "大角", 6, "大角的号角一响，整片菜地都会跟着跺脚。"],
  ["橡果卫士", "阿壳", 3, "阿壳的帽子是奶奶留下的橡果壳，挡过风雨，也挡过甲虫。"],
  // Light
  ["奶豆女王", "殿下", 3, "殿下的王冠有点大，她的勇气刚刚好。"],
  ["花冠歌手", "朵朵", 2, "朵朵唱到第二段的时候，连蜗牛都会停下来打拍子。"],
  ["夜灯博士", "呼呼", 6, "呼呼白天睡觉，夜里读书，读到精彩处，灯会自己亮起来。"],
];

/** Seconds between two attacks, in the same order. */
const pace = [1.6, 3, 2.4, 2, 2.6, 4, 1, 2, 3.6, 0.8, 3.6, 2.2, 2.4, 3, 2.6, 1.6, 3, 4];

/** Fragments that summon a hero, by quality. */
const price = { 2: 10, 3: 30, 6: 60 };
const topStar = { 2: 5, 3: 10, 6: 15 };

/** The cloak comes with the fourth star, the wings with the ninth. */
const imageAt = (star: number) => (star < 4 ? 2 : star < 9 ? 3 : 4);

const heroes = who.map(([name, petname, quality, heroDec], index): HeroRow => {
  const id = index + 1;
  return {
    id,
    name,
    petname,
    heroDec,
    job: Math.ceil(id / 3),
    quality,
    cardLevel: quality === 6 ? 1 : 0,
    sort: id,
    defaultImg: 2,
    defaultLevel: 1,
    isOpen: 1,
    actConsume: { type: 8, id, count: price[quality] },
    access: quality === 2 ? "英雄宝箱里藏着它的碎片" : "英雄召唤能找到它的碎片",
    accessJump: quality === 2 ? 3 : 6,
    skillId: levelSkills(id),
    startSkillCond: [20, 40],
    starUpskillId: starSkills(id, topStar[quality]),
  };
});

/** Costs fragments of the hero, more with each star; every star opens ten further levels. */
const star = (id: number, number: number, isTop: boolean): HeroStarRow => ({
  heroImg: imageAt(number),
  lvlimit: 20 + 10 * number,
  atkGrowthCoef: 1000 * (number - 1),
  attr: [AttrID.HeroAtk, 60 * (number - 1)],
  comsume: isTop ? undefined : [{ type: MoneyType.AWARD_HERO, id, count: 10 * number }],
});

const stars = ({ id, quality }: HeroRow) => {
  const top = topStar[quality as keyof typeof topStar];
  return Object.fromEntries(
    Array.from({ length: top }, (_, index) => [index + 1, star(id, index + 1, index + 1 === top)]),
  );
};

const attack = { 2: 800, 3: 1000, 6: 1250 };

/** Gold and a fragment lead to the next level; every tenth is a breakthrough that takes potions too. */
function level(id: number, quality: keyof typeof attack, number: number): HeroLevelRow {
  const cost = (type: MoneyType, count: number, item = 0) => ({ type, id: item, count: Math.round(count) });
  const isBreak = number % 10 === 0;
  return {
    attr: [
      [AttrID.HeroAtk, Math.round(attack[quality] * 1.04 ** (number - 1))],
      // In hundredths, as the player reads it.
      [AttrID.HeroAtkSpeed, 100 * Math.round(200 / pace[id - 1])],
    ],
    comsume: [
      cost(MoneyType.AWARD_GOLD, 160 * 1.1 ** number),
      cost(MoneyType.AWARD_HERO, 1, id),
      ...(isBreak ? [cost(MoneyType.AWARD_HeroExp, 20 * (number / 10) ** 2.3)] : []),
    ],
    evolution: isBreak ? 1 : 0,
  };
}

/** As many as the top star allows. */
const levels = ({ id, quality }: HeroRow) => {
  const rare = quality as keyof typeof attack;
  const count = 20 + 10 * topStar[rare];
  return Object.fromEntries(
    Array.from({ length: count }, (_, index) => [index + 1, level(id, rare, index + 1)]),
  );
};

/** The first step down is free. */
const demotions = (top: number, price: number) =>
  Object.fromEntries(
    Array.from({ length: top - 1 }, (_, index) => [
      index + 2,
      index === 0 ? {} : { consume: { type: MoneyType.AWARD_DIAMOND, id: 0, count: price } },
    ]),
  );

export default {
  heroConfig: Object.fromEntries(heroes.map((hero) => [hero.id, hero])),
  heroStarConfig: Object.fromEntries(heroes.map((hero) => [hero.id, stars(hero)])),
  heroUpConfig: Object.fromEntries(heroes.map((hero) => [hero.id, levels(hero)])),
  heroDemoteConfig: {
    3: demotions(topStar[3], 50),
    6: demotions(topStar[6], 100),
  },
  // A badge each.
  heroDisassemblyConfig: Object.fromEntries(
    heroes.map(({ id }) => [id, { count: [{ type: MoneyType.AWARD_HeroExChange, id: 0, count: 1 }] }]),
  ),
  heroQualityConfig: Object.fromEntries(
    ["火", "水", "木", "雷", "土", "光"].map((name, index) => [
      index + 1,
      { name, color: tones(jobColors[index]).deep },
    ]),
  ),
  heroGlobalConfig: {
    dailyFreeCount: 1,
    rebornConsume: [{ type: MoneyType.AWARD_DIAMOND, id: 0, count: 100 }],
    ruleTextId: 1,
    jump: 6,
    maxWarNum: 4,
    strongRoad: ["MainViewHero", "MainViewCommander", "LotteryView", "EquipMainView"],
    color: [0, 1, 2, 3, 3, 3, 4, 4, 4, 4, 5, 5, 5, 5, 5],
    heroColor: QualityName.map((key) => texts.languageConfig[key]),
  },
} satisfies TablePart;
