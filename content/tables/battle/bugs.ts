/** The bugs, and where they march: chapters of the main line, floors and rounds of the other modes. */

export interface Bug {
  name: string;
  /** What to expect of it. */
  desc: string;
  /** File name of its skeleton. */
  skel: string;
  job: number;
  /** In ants. */
  hp: number;
  speed: number;
  /** What it takes from the wall. */
  power: number;
  /** Edge of its body. */
  size: number;
  path?: number;
  /** It has a skill. */
  trick?: boolean;
}

const boss = { hp: 0, speed: 0.4, power: 60, size: 200, trick: true };

/** By kind; bosses from 21. */
export const bugs: Record<number, Bug> = {
  1: {
    name: "蚂蚁兵",
    desc: "排着队来，排着队回家，从来不插队。",
    skel: "ant",
    job: 5,
    hp: 1,
    speed: 1,
    power: 4,
    size: 76,
  },
  2: {
    name: "蚜虫",
    desc: "一来就是一大群，个子小，嗓门更小。",
    skel: "aphid",
    job: 3,
    hp: 0.4,
    speed: 1,
    power: 2,
    size: 50,
  },
  3: {
    name: "甲虫",
    desc: "穿着硬壳伤得少，打掉一半它就热得脱掉了。",
    skel: "beetle",
    job: 5,
    hp: 2.5,
    speed: 0.65,
    power: 8,
    size: 90,
    trick: true,
  },
  4: {
    name: "蟋蟀",
    desc: "每隔四秒跳一大步，落地前别眨眼。",
    skel: "cricket",
    job: 3,
    hp: 0.8,
    speed: 1,
    power: 4,
    size: 76,
    trick: true,
  },
  5: {
    name: "蜗牛",
    desc: "剩一半力气时缩进壳里，先招待别的客人。",
    skel: "snail",
    job: 2,
    hp: 3,
    speed: 0.45,
    power: 8,
    size: 90,
    trick: true,
  },
  6: {
    name: "毛毛虫",
    desc: "它走了，还会留下三只蚜虫帮它说再见。",
    skel: "caterpillar",
    job: 3,
    hp: 2,
    speed: 0.8,
    power: 6,
    size: 84,
    trick: true,
  },
  7: {
    name: "瓢虫",
    desc: "左一下右一下地走，说是在看风景。",
    skel: "ladybird",
    job: 1,
    hp: 1,
    speed: 1.2,
    power: 4,
    size: 76,
    path: 2,
  },
  8: {
    name: "蚊子",
    desc: "贴着菜园边飞得飞快，耳边嗡的一声就是它。",
    skel: "mosquito",
    job: 4,
    hp: 0.5,
    speed: 1.8,
    power: 3,
    size: 64,
    path: 3,
  },
  9: {
    name: "蚯蚓",
    desc: "从棋盘中间钻出来，地铁口就在那儿。",
    skel: "worm",
    job: 5,
    hp: 1.5,
    speed: 1,
    power: 5,
    size: 76,
  },
  10: {
    name: "蜜蜂",
    desc: "给身边的虫子加油，大家都跑得更快。",
    skel: "bee",
    job: 6,
    hp: 1,
    speed: 1.1,
    power: 4,
    size: 76,
    trick: true,
  },
  11: {
    name: "臭虫",
    desc: "它一走就留下臭味，附近的虫子全都跑起来。",
    skel: "stinkbug",
    job: 3,
    hp: 1.2,
    speed: 0.9,
    power: 5,
    size: 76,
    trick: true,
  },
  12: {
    name: "萤火虫",
    desc: "灯亮的时候，身边的虫子只受一半伤害。",
    skel: "firefly",
    job: 6,
    hp: 1,
    speed: 1,
    power: 4,
    size: 76,
    trick: true,
  },
  13: {
    name: "蜘蛛",
    desc: "吐一根丝，把同伴往前拽一格。",
    skel: "spider",
    job: 4,
    hp: 1.5,
    speed: 0.9,
    power: 5,
    size: 80,
    trick: true,
  },
  14: {
    name: "飞蛾",
    desc: "没飞到棋盘前打不着，飞近了再打招呼。",
    skel: "moth",
    job: 6,
    hp: 1,
    speed: 1,
    power: 4,
    size: 76,
    trick: true,
  },
  15: {
    name: "蝼蛄",
    desc: "钻一次地道，一下子近了三格。",
    skel: "molecricket",
    job: 5,
    hp: 2,
    speed: 0.8,
    power: 6,
    size: 80,
    trick: true,
  },
  16: {
    name: "螳螂",
    desc: "越打越急，三次提速，别让它靠近围墙。",
    skel: "mantis",
    job: 1,
    hp: 4,
    speed: 0.8,
    power: 12,
    size: 96,
    trick: true,
  },
  21: { ...boss, name: "蚁后", desc: "每隔八秒叫来三只蚂蚁，家里人真多。", skel: "antqueen", job: 5 },
  22: { ...boss, name: "独角仙将军", desc: "站一秒，冲一秒，站着的时候最好说话。", skel: "general", job: 1 },
  23: { ...boss, name: "蜗牛旅馆", desc: "住满了就关窗，三次关窗时都打不动它。", skel: "hotel", job: 2 },
  24: {
    ...boss,
    name: "千足虫",
    desc: "剩一半力气时分出四条毛毛虫，鞋带都来不及系。",
    skel: "millipede",
    job: 3,
  },
  25: {
    ...boss,
    name: "蜂王",
    desc: "身上没有印记就几乎不受伤，先让它沾上水、孢子或裂纹。",
    skel: "beequeen",
    job: 6,
  },
  26: {
    ...boss,
    name: "月蛾女王",
    desc: "每隔六秒给三只虫子盖好被子，盖着的打不动。",
    skel: "moonmoth",
    job: 4,
  },
};

export const isBoss = (kind: number): boolean => kind > 20;

/** Who comes along without being in a wave: called by its row's skill. */
const calls: Record<number, number> = { 6: 2, 21: 1, 24: 6 };

export type Wave = [kind: number, count: number, set: number, delay: number];

/** Where bugs march for some days. The bug of a kind has the id `base` + kind. */
export interface Field {
  base: number;
  /** Hit points of an ant by day. */
  ant(day: number): number;
  /** Hit points of the boss, in ants. */
  boss: number;
  /** By day from 1. */
  waves: Wave[][];
}

/** Power that a chapter asks for. */
export const chapterPower = (chapter: number): number => 100 * chapter * chapter + 550;
const ant = (chapter: number) => (day: number) => chapterPower(chapter) * 3.5 * day * 1.03 ** (day - 1);

interface Chapter {
  days: number;
  boss: number;
  /** Kinds that come for the first time, later those that come most. */
  fresh: number[];
  known: number[];
}

const days = [3, 4, 5, 5, 6, 6, 7, 7];
const firsts = [[1, 2], [3, 4], [5, 6], [7], [8], [9], [10], [11], [12], [13], [14], [15, 16]];

export const chapterCount = 30;

export const chapters: Chapter[] = Array.from({ length: chapterCount }, (_, index) => ({
  days: days[index] ?? 8,
  boss: 21 + (index % 6),
  fresh: firsts[index] ?? [2 + ((index * 5) % 15), 2 + ((index * 7 + 4) % 15)],
  known: firsts.slice(0, index + 1).flat(),
}));

/** The same numbers at each build. */
function dice(seed: number): (sides: number) => number {
  let state = (seed * 2654435761) % 2147483647 || 1;
  return (sides) => {
    state = (state * 48271) % 2147483647;
    return state % sides;
  };
}

/** Position sets: 1 above the board, 2 its left and 3 its right side, 4 the middle, 5 on the board's upper half. */
function placeOf(kind: number, count: number, roll: (sides: number) => number): number {
  if (kind === 9) return 5;
  if (kind === 8) return 2 + roll(2);
  return count > 6 ? 1 : [1, 1, 1, 2, 3][roll(5)]!;
}

/** Ants and newcomers take turns, and now and then an old acquaintance. `worth`: all of them, in ants. */
function groups(
  { fresh, known }: Pick<Chapter, "fresh" | "known">,
  day: number,
  worth: number,
  count: number,
  delay: number,
  roll: (sides: number) => number,
): Wave[] {
  const newcomers = fresh.filter((kind) => kind !== 1);
  const waves: Wave[] = [];
  let left = worth;
  for (let i = 0; i < count; i++) {
    const newest = newcomers[(day - 1 + (i >> 2)) % newcomers.length]!;
    const kind = [1, newest, 1, known[roll(known.length)]!][i % 4]!;
    // A caterpillar leaves its aphids behind.
    const each = bugs[kind]!.hp + (kind === 6 ? 3 * bugs[2]!.hp : 0);
    const most = kind === 8 ? 6 : 20;
    const bodies = Math.min(most, Math.max(1, Math.round(left / (count - i) / each)));
    left -= bodies * each;
    waves.push([kind, bodies, placeOf(kind, bodies, roll), delay]);
  }
  return waves;
}

function chapterField(chapter: Chapter, number: number): Field {
  const roll = dice(number);
  const waves = Array.from({ length: chapter.days }, (_, index): Wave[] => {
    const day = index + 1;
    const worth = 10 + 3 * day;
    if (day < chapter.days) return groups(chapter, day, worth, Math.min(8, 4 + (day >> 1)), 3, roll);
    return [[chapter.boss, 1, 4, 7], ...groups(chapter, day, 0.4 * worth, 4, 7, roll)];
  });
  return { base: 100 * number, ant: ant(number), boss: 6 + 0.75 * chapter.days, waves };
}

/** Floors of the golden temple and of the floating tower, rounds of the lost relic. */
export const templeFloors = 30;
export const towerFloors = 30;
export const relicRounds = 6;

/** `times` as much as on the second day of a chapter. */
const likeDay2 = (chapter: number, times: number) => () => times * ant(chapter)(2);

/** One day: the boss, and its train. */
function templeFloor(floor: number): Field {
  const chapter = 5 + Math.trunc(floor / 2);
  const like = chapters[chapter - 1]!;
  const waves: Wave[] = [[21 + (floor % 6), 1, 4, 5], ...groups(like, 1, 22, 6, 5, dice(1000 + floor))];
  return { base: 10000 + 100 * floor, ant: likeDay2(chapter, 1.4), boss: 12, waves: [waves] };
}

/** One day that asks for twelve fighters; every fifth floor has a boss. */
function towerFloor(floor: number): Field {
  const chapter = 12 + Math.trunc(floor / 3);
  const like = chapters[chapter - 1]!;
  const waves = groups(like, 1, 36, 8, 4, dice(2000 + floor));
  if (floor % 5 === 0) waves.push([21 + ((floor / 5) % 6), 1, 4, 0]);
  return { base: 30000 + 100 * floor, ant: likeDay2(chapter, 4.5), boss: 10, waves: [waves] };
}

/** One boss that nobody sends home within the time. */
function relicRound(round: number): Field {
  return { base: 50000 + 100 * (round - 1), ant: () => 1e9, boss: 10, waves: [[[20 + round, 1, 4, 0]]] };
}

const make = (count: number, field: (number: number) => Field): Field[] =>
  Array.from({ length: count }, (_, index) => field(index + 1));

export const fields = {
  chapters: chapters.map((chapter, index) => chapterField(chapter, index + 1)),
  temple: make(templeFloors, templeFloor),
  tower: make(towerFloors, towerFloor),
  relic: make(relicRounds, relicRound),
};

/** Kinds that a field has rows of: those of its waves and whom they call. */
function kindsOf({ waves }: Field): number[] {
  const kinds = new Set(waves.flat().map(([kind]) => kind));
  for (const kind of kinds) if (calls[kind]) kinds.add(calls[kind]);
  return [...kinds].sort((a, b) => a - b);
}

/** Every bug that has a row. */
export const fieldBugs = Object.values(fields)
  .flat()
  .flatMap((field) => kindsOf(field).map((kind) => ({ id: field.base + kind, kind, field })));
