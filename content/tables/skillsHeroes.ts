import { ID, Period } from "../../src/shared/battle";
import type { TablePart } from "../../src/shared/tables";
import { heroSkill } from "../../src/shared/tables/skills";
import heroes from "./heroes";
import { AttackSteps, MarkSteps } from "./skills/chains";
import { Buff, Stops } from "./skills/ids";
import {
  add,
  area,
  at,
  attacks,
  BuffPart,
  bears,
  type Cast,
  CastPart,
  card,
  cast,
  change,
  changeBattle,
  give,
  hurt,
  isBoss,
  isFelled,
  isHero,
  judge,
  list,
  MainPart,
  main,
  off,
  pieces,
  raise,
  run,
  type Skill,
  set,
  shots,
  skillRows,
  switchOn,
  timed,
} from "./skills/rows";

type Text = [name: string, desc: string];

/** What a job does to bugs: three leave a mark with every hit, three make use of one once their card is picked. */
type Mark = { text: Text } & (
  | { leaves: Skill; effect: number }
  | { on: Buff; burst: Pick<Cast, "hits" | "end" | "rate"> }
);

const marks: Record<number, Mark> = {
  1: {
    text: ["燃爆", "打中带孢子的虫子时，火花炸开1格，造成[7@6:P0]伤害。点火前先数到三。"],
    on: Buff.Spores,
    burst: { hits: 20, end: 200, rate: 70 },
  },
  2: {
    text: ["湿透", "淋湿的虫子速度降低35%。鞋子里全是水，谁也跑不快。"],
    leaves: give(Buff.Wet, 7500, 3),
    effect: -1000,
  },
  3: {
    text: ["浓孢", "孢子的伤害翻倍，每秒30%。打喷嚏请转过头去。"],
    leaves: hurt(Buff.Spores, 15, 4, 1),
    effect: 1500,
  },
  4: {
    text: ["导电", "打中湿漉漉的虫子时，闪电再跳向[3@6]只，造成[7@6:P0]伤害。湿着脚别碰雷，妈妈说过的。"],
    on: Buff.Wet,
    burst: { hits: 3, end: 300, rate: 60 },
  },
  5: {
    text: ["深裂", "壳裂开的虫子多受40%伤害。补壳的师傅今天休息。"],
    leaves: give(Buff.Cracked, 2000, 4),
    effect: 2000,
  },
  6: {
    text: ["破绽", "打中壳裂开的虫子时再补一击，造成[7@6:P0]伤害。灯下看得最清楚。"],
    on: Buff.Cracked,
    burst: { hits: 1, end: 200, rate: 150 },
  },
};

interface Hero {
  /** Where it sees bugs, see `ActionMain`. */
  reach: number;
  attack: [...Text, Omit<Cast, "shot">];
  /** Skills 4 to 10, each under its number. */
  skills?: Record<number, Skill>;
  /** Skills that must be there before they are first needed. */
  early?: number[];
  shape: [...Text, Skill];
  master: [...Text, Skill];
}

/** `own` numbers the hero's skills: 1 main attack, 2 its cast, 3 its list, 5 what its job does to bugs. */
type Own = (skill: number) => number;

/** Every so many attacks `skill` runs once `counter` is on. */
const everyFew = (own: Own, count: number, skill: number): Record<number, Skill> => ({
  7: off(judge(own(9), attacks(own(1), count))),
  9: run(own(10), skill),
  10: change(own(1), set(MainPart.count, 0)),
});

const Morning = [Period.P_Day, Period.P_Commander];

const plans: Record<number, (own: Own) => Hero> = {
  1: (own) => ({
    reach: 100010,
    attack: [
      "转身斩",
      "一剑扫过[3@2]只虫，造成[7@2:P0]伤害。剑比他还高。",
      { hits: 4, end: 360, rate: 105, beforeHit: own(5), after: own(7) },
    ],
    skills: {
      ...everyFew(own, 5, own(8)),
      8: cast({ shot: -108, hits: 20, end: 360, rate: 250 }),
    },
    early: [8],
    shape: [
      "加长剑",
      "剑够到2格远，一剑扫过[6@15]只虫。够得着的，都算邻居。",
      change(own(2), set(CastPart.shot, 101), set(CastPart.hits, 6)),
    ],
    master: ["大风车", "每第[5@7]剑抡满一整圈，造成[7@8:P0]伤害。抡完请扶他一把。", switchOn(own(7))],
  }),
  2: (own) => ({
    reach: 100030,
    attack: [
      "飞锅",
      "热锅造成[7@2:P0]伤害，再留下一摊辣汤烫3秒。辣汤免费。",
      { hits: 1, end: 500, rate: 60, beforeHit: own(5), afterHit: own(7) },
    ],
    skills: {
      7: cast({ shot: -207, from: "bug", hits: 60, end: 3000, rate: 12 }),
      9: shots([0], [0, -120, 60], [0, 120, 60]),
    },
    early: [7],
    shape: ["加大份", "辣汤铺开1.6格。锅铲说了，管饱。", change(own(7), set(CastPart.shot, -215))],
    master: ["三菜一汤", "一锅砸出三摊辣汤。客人别走，还有。", change(own(7), set(CastPart.places, own(9)))],
  }),
  3: (own) => ({
    reach: 200060,
    attack: [
      "火龙道",
      "火焰顺着这一列穿过[3@2]只虫，造成[7@2:P0]伤害。借过，烫。",
      { hits: 6, end: 700, rate: 175, beforeHit: own(5), afterHit: own(8) },
    ],
    skills: {
      7: cast({ shot: -307, from: "bug", hits: 3, end: 300, rate: 320 }),
      8: off(judge(own(7), isFelled)),
      9: shots([0], [0, 100]),
    },
    early: [7],
    shape: ["双火把", "旁边一列也烧起来。噼啪有两只手。", change(own(2), set(CastPart.places, own(9)))],
    master: ["火星四溅", "虫子回家时踢翻火堆，火星溅向[3@7]只同伴，造成[7@7:P0]伤害。", switchOn(own(8))],
  }),
  4: (own) => ({
    reach: 300000,
    attack: [
      "左右开喷",
      "水柱向左右各穿过[3@2]只虫，造成[7@2:P0]伤害，还淋湿它们。花浇了，虫也浇了。",
      { places: own(4), hits: 6, end: 700, rate: 115, afterHit: own(5) },
    ],
    skills: {
      4: shots([90], [-90]),
      7: at(off(give(Buff.Wet, 7500, 8)), Period.P_CreateElf, Period.P_CreateBoss),
      8: shots([90], [-90], [0]),
    },
    early: [7],
    shape: ["三头水壶", "再往上喷一道水。只是想试试新壶嘴。", change(own(2), set(CastPart.places, own(8)))],
    master: ["下雨啦", "每只虫子一到就淋湿，湿上[2@7]秒。出门没看天气预报吧。", switchOn(own(7))],
  }),
  5: (own) => ({
    reach: 100040,
    attack: [
      "鱼叉",
      "鱼叉造成[7@2:P0]伤害，把虫子推回1格。涨潮了，请往后站。",
      { hits: 1, end: 640, rate: 110, beforeHit: own(8), afterHit: own(7) },
    ],
    skills: {
      4: shots([0, -25], [0, 25]),
      7: run(own(5), Stops.throwBack),
      8: off(judge(own(9), isBoss)),
      9: hurt(Buff.ExtraHit, 70),
    },
    shape: [
      "双叉",
      "一次掷出两支鱼叉。一只眼瞄准，正好不用闭。",
      change(own(2), set(CastPart.places, own(4))),
    ],
    master: ["钓大鱼", "打首领时再加[1@9:P0]伤害。大鱼才值得他站起来。", switchOn(own(8))],
  }),
  6: (own) => ({
    reach: 100035,
    attack: [
      "雪糖球",
      "雪糖盖住1.6格，造成[7@7:P0]伤害，冻住1秒。小心，甜的。",
      { hits: 1, end: 600, rate: 0, afterHit: own(7) },
    ],
    skills: {
      7: cast({
        shot: -607,
        from: "bug",
        hits: 20,
        end: 250,
        rate: 80,
        afterHit: own(8),
      }),
      8: run(own(5), Stops.freeze, own(9)),
      9: off(give(Buff.Brittle, 5000, 2)),
    },
    early: [7],
    shape: ["暴风雪糖", "雪糖盖住2.4格。小雪打了个大哈欠。", change(own(7), set(CastPart.shot, -615))],
    master: ["冰脆", "挨了雪糖的虫子[2@9]秒内多受[1@9:P0]伤害。轻轻一敲，嘎嘣脆。", switchOn(own(9))],
  }),
  7: (own) => ({
    reach: 100045,
    attack: [
      "快箭",
      "每秒一箭，穿过[3@2]只虫，造成[7@2:P0]伤害。请别逗他笑。",
      { hits: 2, end: 710, rate: 27, afterHit: own(5), after: own(7) },
    ],
    skills: {
      4: shots([0], [12]),
      ...everyFew(own, 8, own(8)),
      8: cast({ shot: -708, hits: 50, end: 1200, rate: 170 }),
    },
    early: [8],
    shape: ["双箭", "一次射出两支箭。阿青说，好事成双。", change(own(2), set(CastPart.places, own(4)))],
    master: ["一箭到底", "每第[5@7]箭穿过整队虫子，造成[7@8:P0]伤害。排好队，谢谢。", switchOn(own(7))],
  }),
  8: (own) => ({
    reach: 100015,
    attack: [
      "嫩芽喷",
      "身边[3@2]只虫沾上嫩芽粉，受[7@2:P0]伤害。阿——嚏！",
      { hits: 6, end: 250, rate: 75, afterHit: own(5) },
    ],
    skills: { 7: changeBattle(add(ID.ShieldMax, 3)) },
    shape: [
      "深呼吸",
      "嫩芽粉喷到2.5格远，沾上[6@15]只虫。先吸一大口气。",
      change(own(2), set(CastPart.shot, 108), set(CastPart.hits, 10)),
    ],
    master: [
      "早操",
      "每天早上，每个上场的小盾给围墙加[3@7]点护盾。一二一，举盾。",
      at(
        off(
          area({
            skill: own(7),
            within: "everywhere",
            around: "hero",
            find: "heroes",
            itself: true,
            counts: true,
            only: -8,
          }),
        ),
        ...Morning,
      ),
    ],
  }),
  9: (own) => ({
    reach: 100035,
    attack: [
      "蘑菇圈",
      "孢子落地长出一圈蘑菇，4秒里每半秒造成[7@7:P0]伤害。别吃，看看就好。",
      { hits: 1, end: 560, rate: 0, afterHit: own(7) },
    ],
    skills: {
      4: shots([0], [0, 120]),
      7: cast({ shot: -907, from: "bug", hits: 60, end: 4000, rate: 12, afterHit: own(5) }),
      8: area({ skill: own(10), within: { radius: 200 } }),
      9: at(off(judge(own(8), isHero(9), bears(Buff.Spores))), Period.P_MonsterDieInBuff),
      10: hurt(Buff.PassedSpores, 50, 4, 1),
    },
    early: [7, 9],
    shape: ["成双成对", "旁边再长一圈蘑菇。一个人吃饭不香。", change(own(7), set(CastPart.places, own(4)))],
    master: ["传孢子", "带孢子回家的虫子，把孢子传给2格内的同伴，每秒[1@10:P0]伤害。", switchOn(own(9))],
  }),
  10: (own) => ({
    reach: 100020,
    attack: [
      "双飞刀",
      "两把飞刀，每把造成[7@2:P0]伤害。谁扔的？没看见。",
      { places: own(4), hits: 1, end: 350, rate: 30, beforeHit: own(5) },
    ],
    skills: {
      4: shots([0, -15], [0, 15]),
      8: shots([0, -15], [0, 15], [20], [-20]),
    },
    shape: ["四飞刀", "一次甩出四把飞刀。厨房里又少了两把。", change(own(2), set(CastPart.places, own(8)))],
    master: [
      "影子戏法",
      "暴击率提高[3@17:P0]，暴击造成3倍伤害。你看左边，他在右边。",
      change(own(1), add(MainPart.critChance, 2000), add(MainPart.critRate, 15000)),
    ],
  }),
  11: (own) => ({
    reach: 100040,
    attack: [
      "投弹",
      "炸弹炸开1.5格，造成[7@7:P0]伤害。瞄准全靠感觉，感觉一直很好。",
      { hits: 1, end: 640, rate: 0, afterHit: own(7) },
    ],
    skills: {
      4: shots([0], [120], [-120]),
      7: cast({ shot: -1107, from: "bug", hits: 20, end: 250, rate: 100, beforeHit: own(5) }),
      8: cast({ shot: -1108, places: own(4), from: "bug", hits: 1, end: 300, rate: 30 }),
      9: area({ skill: own(7), within: "everywhere", around: "hero", random: 12 }),
      10: at(off(timed([8, own(9)])), Period.P_FightStart),
    },
    early: [7, 8, 10],
    shape: ["弹中弹", "炸完再蹦出三颗小炸弹。买一送三。", change(own(7), set(CastPart.after, own(8)))],
    master: ["空中支援", "开打[1@10]秒后，天上落下[6@9]颗炸弹。飞飞：叫我？", switchOn(own(10))],
  }),
  12: (own) => ({
    reach: 100025,
    attack: [
      "雷枪",
      "雷光连着跳过[3@2]只虫，造成[7@2:P0]伤害。先行礼，后出枪。",
      { hits: 3, end: 300, rate: 58, beforeHit: own(5), afterHit: own(7), after: own(8) },
    ],
    skills: {
      7: off(judge(Stops.stun, attacks(own(1), 3))),
      8: off(judge(own(9), attacks(own(1), 3))),
      9: change(own(1), set(MainPart.count, 0)),
    },
    shape: ["长雷", "雷光连跳[3@15]只虫。礼数也要周全。", change(own(2), set(CastPart.hits, 6))],
    master: ["定身雷", "每第[5@7]枪让虫子定住1秒。站好，听我把话说完。", switchOn(own(7), own(8))],
  }),
  13: (own) => ({
    reach: 100010,
    attack: [
      "震地",
      "一镐震到身边[3@2]只虫，造成[7@2:P0]伤害。饭盒还好。",
      { hits: 5, end: 250, rate: 175, afterHit: own(5) },
    ],
    skills: { 7: run(own(5), Stops.stun) },
    shape: ["大回声", "震到的虫子发懵1秒。咚，咚，咚。", change(own(2), set(CastPart.afterHit, own(7)))],
    master: [
      "挖到金币",
      "每天早上，[4@17]颗一阶的土系小豆换成金币。咚咚说是路上捡的。",
      at(off(pieces({ job: 5, stages: -1, become: 0, count: 2, stage: 1 })), ...Morning),
    ],
  }),
  14: (own) => ({
    reach: 100020,
    attack: [
      "抡大斧",
      "大斧转一圈砍到[3@2]只虫，造成[7@2:P0]伤害。让一让，斧子先走。",
      { hits: 9, end: 360, rate: 100, afterHit: own(5) },
    ],
    skills: {
      7: give(Buff.HeroSpeed, 5000, 10),
      9: area({ skill: own(7), within: "everywhere", around: "hero", find: "heroes", itself: true }),
      10: at(off(timed([6, own(9)])), Period.P_FightStart),
    },
    early: [10],
    shape: ["更大的斧", "斧子够到3格远。铁匠多收了钱。", change(own(2), set(CastPart.shot, 114))],
    master: [
      "吹号角",
      "开打[1@10]秒后吹响号角，全队攻速提高[1@7:P0]，持续[2@7]秒。起床啦！",
      switchOn(own(10)),
    ],
  }),
  15: (own) => ({
    reach: 200040,
    attack: [
      "滚橡果",
      "橡果顺着这一列滚过[3@2]只虫，造成[7@2:P0]伤害。滚得比他快。",
      { hits: 5, end: 600, rate: 230, afterHit: own(5) },
    ],
    skills: {
      4: list(21000, 27300, 35490, 46137, 59978),
      7: run(own(5), Stops.throwBack),
    },
    shape: ["越滚越大", "每撞一只虫，伤害再高30%。停不下来了。", change(own(2), set(CastPart.rate, -own(4)))],
    master: ["撞回去", "撞到的虫子退回1格。不好意思，借过。", change(own(2), set(CastPart.afterHit, own(7)))],
  }),
  16: (own) => ({
    reach: 100035,
    attack: [
      "弹弹星",
      "星星在[3@2]只虫之间弹来弹去，造成[7@2:P0]伤害。殿下管这叫散步。",
      { hits: 3, end: 600, rate: 33, beforeHit: own(5) },
    ],
    shape: ["多弹几下", "星星弹过[3@15]只虫。殿下今天心情好。", change(own(2), set(CastPart.hits, 6))],
    master: [
      "封你为骑士",
      "每天早上，一位上场的豆子升一阶。跪下，不，站起来就行。",
      at(off(pieces({ stages: 1, count: 1, stage: -0b1111100 })), ...Morning),
    ],
  }),
  17: (own) => ({
    reach: 100020,
    attack: [
      "花园小夜曲",
      "歌声打动身边[3@2]只虫，造成[7@2:P0]伤害；旁边的豆子攻速提高[1@7:P0]。",
      { hits: 8, end: 250, rate: 73, beforeHit: own(5), after: own(8) },
    ],
    skills: {
      7: give(Buff.HeroSpeed, 1500, 3),
      8: area({ skill: own(7), within: { cells: [3, 3] }, around: "hero", find: "heroes" }),
      9: give(Buff.HeroAttack, 2500, 3),
      10: run(own(7), own(9)),
    },
    shape: [
      "大合唱",
      "歌声传到3格远，打动[6@15]只虫。后排也听得清。",
      change(own(2), set(CastPart.shot, 117), set(CastPart.hits, 14)),
    ],
    master: ["安可", "旁边的豆子攻击也提高[1@9:P0]。再来一首！", change(own(8), set(0, own(10)))],
  }),
  18: (own) => ({
    reach: 404545,
    attack: [
      "夜灯光",
      "灯光照亮这一行和这一列，造成[7@2:P0]伤害。书翻到哪页，光照到哪。",
      { places: own(4), hits: 30, end: 700, rate: 80, beforeHit: own(5) },
    ],
    skills: { 4: shots([0], [90], [180], [-90]) },
    shape: ["大灯罩", "灯光变成两格宽。看大字版更省力。", change(own(2), set(CastPart.shot, 118))],
    master: [
      "越读越亮",
      "每天早上伤害提高[3@17:P0]。又读完一本。",
      at(off(change(own(1), add(MainPart.damage, 800))), ...Morning),
    ],
  }),
};

/** What they leave on the ground lives shorter the faster they are, so speed is no gift to them. */
const lasting = [2, 9];

/** Rows of one hero. Its cards: 11 to 14 as everybody has them, 15 the shape, 16 the job's, 17 the master card. */
function heroSkills(hero: number): Record<number, Skill> {
  const own: Own = (skill) => heroSkill(hero, skill);
  const { petname, job } = heroes.heroConfig[hero];
  const { reach, attack, skills, early = [], shape, master } = plans[hero](own);
  const mark = marks[job];
  const bursts = "burst" in mark;
  const [attackName, attackDesc, shot] = attack;
  const [markName, markDesc] = mark.text;
  const face = (number: number, [name, desc]: Text, color: number, max: number) => ({
    name,
    desc,
    icon: hero + 100 * number,
    color,
    max,
  });
  const rows: Record<number, Skill> = {
    1: card(main({ range: reach, cast: own(2), skills: own(3) }), face(1, [attackName, attackDesc], 2, -2)),
    2: cast({ shot: hero, ...shot }),
    3: list(...[11, 12, 13, 14, 15, 16, 17, ...early, ...(bursts ? [6] : [])].map(own)),
    ...skills,
    11: card(
      change(own(1), add(MainPart.attack, 4000)),
      face(11, ["苦练", `${petname}的攻击提高[3@11:P0]。今天也多举了一次石头。`], 2, 3),
    ),
    12: lasting.includes(hero)
      ? card(
          change(own(1), add(MainPart.damage, 3500)),
          face(12, ["秘方", "{p0}的伤害提高{3:P0}。配料表？没有那种东西。"], 2, 2),
        )
      : card(
          change(own(1), add(MainPart.speed, 3500)),
          face(12, ["快手", "{p0}的攻速提高{3:P0}。昨晚睡得早。"], 2, 2),
        ),
    13: card(raise("onBoard", 2), face(13, ["晋升", "场上所有二阶{p0}升一阶，新帽子自己挑。"], 3, 0)),
    14: card(raise("new"), face(14, ["援军", `新来的${petname}直接从二阶开始，早饭在路上吃。`], 6, 1)),
    15: card(shape[2], face(15, [shape[0], shape[1]], 3, 1)),
    17: card(master[2], face(17, [master[0], master[1]], 6, 1)),
  };
  if (bursts) {
    rows[5] = off(judge(own(6), bears(mark.on)));
    rows[6] = cast({ shot: -(100 * hero + 6), from: "bug", rest: 1, ...mark.burst });
  } else rows[5] = mark.leaves;
  rows[16] = card(
    bursts ? switchOn(own(5)) : change(own(5), add(BuffPart.value, mark.effect)),
    face(16, mark.text, 3, 1),
  );

  // What a hero's level adds: a step holds the sum of those before it.
  const stronger = (what: string, step: number) => `${what}提高${5 * step}%。`;
  AttackSteps.forEach((_, i) => {
    const text: Text = [attackName, attackDesc + stronger("攻击", i + 1)];
    rows[21 + i] = card(change(own(1), add(MainPart.attack, 500 * (i + 1))), face(1, text, 2, -2));
  });
  MarkSteps.forEach((_, i) => {
    const text: Text = [markName, markDesc + stronger("效果", i + 1)];
    const more = 0.05 * (i + 1);
    const step = bursts
      ? change(own(6), add(CastPart.rate, 100 * mark.burst.rate * more))
      : change(own(5), add(BuffPart.value, mark.effect * more));
    rows[25 + i] = card(step, face(16, text, 3, -2));
  });
  return skillRows(
    Object.fromEntries(Object.entries(rows).map(([number, row]) => [own(Number(number)), row])),
    own,
  );
}

export default {
  skillCnf: Object.assign({}, ...Object.keys(plans).map((hero) => heroSkills(Number(hero)))),
} satisfies TablePart;
