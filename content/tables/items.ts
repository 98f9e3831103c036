import { SeedBook, UseButton } from "../../src/shared/items";
import type { Tables } from "../../src/shared/tables";
import type { ItemRow } from "../../src/shared/tables/items";

type Plain = Omit<ItemRow, "id" | "type" | "use"> & Partial<Pick<ItemRow, "type">>;

/** Groups of the bag window. */
const things = 1;
const gifts = 2;
const materials = 3;

const plainItems: Record<number, Plain> = {
  // Tickets
  10001: {
    name: "天空塔门票",
    desc: "挑战天空塔时使用，每次消耗一张。",
    icon: 145,
    quality: 2,
    bagGroup: things,
  },
  10002: {
    name: "英雄邀请函",
    desc: "送出一封邀请函，就会有一位豆豆英雄前来拜访。",
    icon: "juanzhou",
    quality: 3,
    bagGroup: things,
  },
  10003: {
    name: "玩具盲袋",
    desc: "袋子里装着一件玩具的碎片，打开之前谁也不知道是哪一件。",
    icon: "dai",
    quality: 3,
    bagGroup: things,
  },
  10004: {
    name: "丰收邮票",
    desc: "参加活动收集，去兑换商店换礼物，永远不过期。",
    icon: "youpiao",
    quality: 3,
    bagGroup: things,
  },
  40102: {
    name: "聘书",
    desc: "盖过章，收到的人第二天就搬来。",
    icon: "pinshu",
    quality: 6,
    bagGroup: things,
  },
  990000: {
    name: "代金券",
    desc: "购买商品时可以代替现金，一张抵一元。",
    icon: "daijinquan",
    quality: 6,
    bagGroup: things,
  },

  // Growth
  40101: {
    name: "作战笔记",
    desc: "记满了菜园保卫战的心得，指挥官升级时需要。",
    icon: "shu_2",
    quality: 2,
    bagGroup: materials,
  },
  [SeedBook]: {
    name: "天赋种子书",
    desc: "翻开就能闻到泥土的香味，用来激活天赋。",
    icon: "shu_4",
    quality: 6,
    bagGroup: materials,
  },

  // Packages: so many of them become one thing.
  60001: {
    type: 25,
    name: "精良矿石",
    desc: "集齐10颗矿石，可以锻造一件随机的精良装备。",
    icon: "shuijing_2",
    quality: 2,
    bagGroup: gifts,
  },
  60002: {
    type: 25,
    name: "史诗矿石",
    desc: "集齐20颗矿石，可以锻造一件随机的史诗装备。",
    icon: "shuijing_3",
    quality: 3,
    bagGroup: gifts,
  },
};

/** The six parts of equipment, in the order of their types. */
const parts = ["短剑", "头盔", "铠甲", "长靴", "指环", "魔石"];

/** The sets of equipment, from the first one up; the last is of the S class. */
const sets: (Pick<ItemRow, "quality" | "sLevel"> & { name: string; story: string })[] = [
  { name: "园丁", quality: 0, story: "用菜园里的老橡木削成，轻便好用。" },
  { name: "骑士", quality: 2, story: "豆豆骑士团的制式装备，结实可靠。" },
  { name: "王室", quality: 3, story: "奶豆女王的工匠精心打造，闪闪发光。" },
  { name: "星辉", quality: 3, sLevel: 1, story: "流星落进菜园的那一夜，它从泥土里醒来。" },
];

const equipmentId = (set: number, part: number) => 20000 + (set + 1) * 100 + 7 + part;
const materialId = (part: number) => 30001 + part;

const equipment = sets.flatMap(({ name, story, ...look }, set) =>
  parts.map((part, index): ItemRow => {
    const type = 7 + index;
    const icon = `zhuangbei_${set + 1}_${type}`;
    return { id: equipmentId(set, index), name: name + part, desc: story, icon, type, use: [], ...look };
  }),
);

const commonMaterials = parts.map(
  (part, index): ItemRow => ({
    id: materialId(index),
    name: `${part}图纸`,
    desc: `合成装备时，可以代替任意一件${part}。`,
    icon: `cailiao_${index + 1}`,
    quality: 0,
    type: index + 1,
    use: [],
  }),
);

const fragments = (count: number, ...heroes: number[]) => heroes.map((id) => ({ type: 8, id, count }));
const oneOf = (ids: number[]) => ids.map((id) => ({ type: 6, id, count: 1 }));

/** Gifts from which the player picks one thing. */
const choices = [
  {
    name: "精良英雄礼盒",
    desc: "任选一位精良英雄，获得10个碎片。",
    quality: 2,
    list: fragments(10, 1, 4, 8, 10, 13, 17),
  },
  {
    name: "史诗英雄礼盒",
    desc: "任选一位史诗英雄，获得10个碎片。",
    quality: 3,
    list: fragments(10, 2, 5, 7, 12, 15, 16),
  },
  {
    name: "传说英雄礼盒",
    desc: "任选一位传说英雄，获得10个碎片。",
    quality: 6,
    list: fragments(10, 3, 6, 9, 11, 14, 18),
  },
  {
    name: "骑士装备礼盒",
    desc: "任选一件骑士装备。",
    quality: 2,
    list: oneOf(parts.map((_, part) => equipmentId(1, part))),
  },
  {
    name: "装备图纸礼盒",
    desc: "任选一张装备图纸。",
    quality: 1,
    list: oneOf(parts.map((_, part) => materialId(part))),
  },
].map((choice, index) => ({ id: 50001 + index, ...choice }));

/** The picture of a gift goes by its quality. */
const giftIcon: Record<number, number> = { 1: 1, 2: 2, 3: 3, 6: 4 };

const rows: ItemRow[] = [
  ...Object.entries(plainItems).map(([id, row]) => ({
    type: 0,
    use: row.type ? [UseButton] : [],
    ...row,
    id: Number(id),
  })),
  ...equipment,
  ...commonMaterials,
  ...choices.map(({ list: _, quality, ...row }) => ({
    ...row,
    quality,
    icon: `libao_${giftIcon[quality]}`,
    type: 24,
    bagGroup: gifts,
    use: [UseButton],
  })),
];

export default {
  itemConfig: Object.fromEntries(rows.map((row) => [row.id, row])),
  pickawardsConfig: Object.fromEntries(choices.map(({ id, list }) => [id, { list }])),
  craftItemConfig: { 60001: { count: 10 }, 60002: { count: 20 } },
} satisfies Partial<Tables>;
