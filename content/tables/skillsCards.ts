import { ID } from "../../src/shared/battle";
import type { TablePart } from "../../src/shared/tables";
import { heroSkill } from "../../src/shared/tables/skills";
import heroes from "./heroes";
import { AllBattle, Offers } from "./skills/ids";
import {
  add,
  card,
  changeBattle,
  list,
  pieces,
  raiseRandom,
  type Skill,
  set,
  skillRows,
} from "./skills/rows";

type Plan = [name: string, desc: string, color: 2 | 3 | 6, max: number, skill: Skill];

/** Cards that belong to no hero. */
const general: Record<number, Plan> = {
  12001: [
    "早起",
    "每天多走[3]步，今天也算。早起的豆子有饭吃。",
    2,
    2,
    changeBattle(add(ID.StepDaily, 1), add(ID.Step, 1)),
  ],
  12002: ["加厚围墙", "围墙生命加[3]。小盾亲手抹的泥。", 2, 2, changeBattle(add(ID.HPMax, 15))],
  12003: ["齐心", "全队伤害提高[3:P0]。喊口号的时候要大声。", 2, 3, changeBattle(add(ID.DamageRate, 1200))],
  12004: [
    "瞄准鼻子",
    "暴击率提高[3:P0]，暴击伤害提高[6:P0]。虫子鼻子都很大。",
    2,
    2,
    changeBattle(add(ID.CritChance, 800), add(ID.CritRate, 2000)),
  ],
  12005: ["竹篱笆", "围墙外多[3]点护盾。先过篱笆，再谈围墙。", 2, 2, changeBattle(add(ID.ShieldMax, 20))],
  12006: ["路边的花", "虫子走慢8%。花很好看，多看两眼。", 3, 2, changeBattle(add(ID.MonsterSpeed, -800))],
  12007: ["好学", "战斗经验增加[3:P0]。大家开始记笔记了。", 2, 1, changeBattle(add(ID.ExpRate, 2500))],
  12010: ["抽签升职", "随机3颗豆子升一阶。抽签，最公平。", 3, 0, raiseRandom(3)],
  12011: ["人多势众", "场上最多的一种豆子全部升一阶。人多嗓门大。", 6, 0, pieces({ places: -1, stages: 1 })],
  12012: [
    "金色的一排",
    "第六排全部变成金币。别弯腰，等它们自己碰头。",
    3,
    0,
    pieces({ stages: -1, become: 0, line: 15 }),
  ],
  12013: ["五连有赏", "五颗豆子连成一排时，多留下[3]枚金币。", 2, 1, changeBattle(add(ID.Mix5ExtCoin, 1))],
  12014: ["买大送小", "五枚金币连成一排时，多送一个宝箱。", 3, 1, changeBattle(add(ID.Mix5ExtBox, 1))],
  12015: [
    "站中间的",
    "五颗豆子连成一排时，中间那颗再升一阶。站对了位置。",
    3,
    1,
    changeBattle(set(ID.Mix5ExtNumStage, 101), add(ID.Mix5ExtNumStageRemain, 99)),
  ],
  12016: [
    "说走又不走",
    "每天头[3]次合并，各多留下1颗豆子，还升一阶。门口转一圈，又回来了。",
    3,
    1,
    changeBattle(add(ID.MixExtHero, 2)),
  ],
  12017: ["新开一垄", "菜园多出一排。地方大了，朋友也多。", 6, 1, changeBattle(add(ID.Row, 1))],
  12018: ["备用砖头", "围墙倒下时可以多修一次。有备无患。", 6, 1, changeBattle(add(ID.Revive, 1))],
};

/** Between two days; each is paid with an advert. */
const help: Record<number, Plan> = {
  17001: ["邻居来帮忙", "今天多走[3]步。隔壁萝卜说，顺路。", 6, -2, changeBattle(add(ID.Step, 5))],
  17002: ["加班砌墙", "围墙外多[3]点护盾。夜宵管够。", 6, -2, changeBattle(add(ID.ShieldMax, 40))],
  17003: ["全员集训", "随机6颗豆子升一阶。口号：豆芽菜，站起来！", 6, -2, raiseRandom(6)],
};

const rows = (plans: Record<number, Plan>) =>
  skillRows(
    Object.fromEntries(
      Object.entries(plans).map(([id, [name, desc, color, max, skill]]) => [
        id,
        card(skill, { name, desc, color, max, icon: Number(id) }),
      ]),
    ),
  );

const generalIds = Object.keys(general).map(Number);
const cardsOf = (...numbers: number[]) =>
  Object.keys(heroes.heroConfig).flatMap((hero) => numbers.map((n) => heroSkill(Number(hero), n)));

/** Cards that change pieces or rows, which must not happen in a fight. */
const notInFights = [12010, 12011, 12012, 12017];

export default {
  skillBaseCnf: {
    helpSkillId: Object.keys(help).map(Number),
    helpSkillCons: [{ id: 41 }, { id: 42 }, { id: 43 }],
    helpSkillCount: 1,
  },
  skillCnf: {
    ...rows(general),
    ...rows(help),
    ...skillRows({
      [AllBattle]: list(...generalIds),
      [Offers.box]: list(...generalIds, ...cardsOf(11, 12, 13, 14, 15, 16, 17)),
      [Offers.level]: list(
        ...generalIds.filter((id) => !notInFights.includes(id)),
        ...cardsOf(11, 12, 14, 15, 16, 17),
      ),
      [Offers.roulette]: list(...generalIds, ...cardsOf(11, 12, 13, 15, 16)),
    }),
  },
} satisfies TablePart;
