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
  /** The bug has a skill. */
  trick?: boolean;
}

const boss = { hp: 0, speed: 0.33, power: 60, size: 200, trick: true };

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
