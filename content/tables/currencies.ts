import { awardKey } from "../../src/shared/award";
import { MoneyType } from "../../src/shared/money";
import type { Tables } from "../../src/shared/tables";
import type { CurrencyRow } from "../../src/shared/tables/items";
import heroes from "./heroes";
import toys from "./toys";

type Plain = [name: string, image: string, quality: number, desc: string];

/** One balance each. `image` is the word in the names of its two pictures. */
const plain: Record<number, Plain> = {
  [MoneyType.AWARD_EXP]: ["经验", "", 2, "积累经验可以提升等级，解锁更多玩法。"],
  [MoneyType.AWARD_GOLD]: ["金币", "jinbi", 2, "菜园里通行的金币，英雄升级、打造装备都用得上。"],
  [MoneyType.AWARD_DIAMOND]: ["钻石", "baoshi", 6, "清晨的露珠凝成的钻石，可以在商店购买各种商品。"],
  [MoneyType.AWARD_ENERGY]: ["体力", "tili", 2, "出发战斗需要体力，休息一会儿就会慢慢恢复。"],
  [MoneyType.AWARD_PASSPORT]: ["战令经验", "tongxingzheng", 3, "提升战令等级，领取每一级的奖励。"],
  [MoneyType.AWARD_AD]: ["观看视频", "shiping", 0, "看完一段视频即可领取。"],
  [MoneyType.AWARD_TimeTower]: ["谷仓金币", "shendian", 3, "黄金殿里的特产金币，可以在黄金殿商店使用。"],
  [MoneyType.AWARD_FreeAD]: ["免广告券", "mianguanggao", 3, "使用后不用观看视频，直接领取奖励。"],
  [MoneyType.AWARD_HeroExp]: ["英雄药水", "yingxiongjingyan", 3, "咕嘟咕嘟喝下去，英雄就会变得更强。"],
  [MoneyType.AWARD_HeroExChange]: ["英雄徽章", "duihuan", 3, "可以在英雄兑换商店换取英雄碎片。"],
  [MoneyType.AWARD_DAILY_LIVE]: ["日活跃度", "richang", 1, "完成每日任务获得，攒满后领取宝箱。"],
  [MoneyType.AWARD_WEEK_LIVE]: ["周活跃度", "zhouchang", 2, "完成每周任务获得，攒满后领取宝箱。"],
  [MoneyType.AWARD_Syk]: ["云朵硬币", "futa", 3, "天空塔上的云朵做的硬币，可以在天空塔商店使用。"],
  [MoneyType.AWARD_Vip]: ["皇室积分", "vip", 6, "提升皇室等级，享受更多特权。"],
  [MoneyType.AWARD_RelicPoint]: ["遗迹积分", "yijidian", 3, "记录在失落遗迹中造成的伤害，决定排名。"],
  [MoneyType.AWARD_RelicCoin]: ["稻草硬币", "yijibi", 3, "老稻草人留下的硬币，可以在失落遗迹商店使用。"],
};

const row = (type: MoneyType, rest: Omit<CurrencyRow, "type" | "isHaveTag">): CurrencyRow => ({
  type,
  isHaveTag: 0,
  ...rest,
});

const plainRow = (type: number, [name, image, quality, desc]: Plain): CurrencyRow => {
  const pictures = image
    ? { icon: `common_daoju_${image}`, boundaryIcon: `common_huobi_btn_${image}` }
    : { icon: "common_icon_level" };
  return row(type, { name, desc, quality, ...pictures });
};

/** Keys and chests of heroes, from the wooden one up. */
const chests: [chest: string, key: string, quality: number, heroes: string][] = [
  ["木纹宝箱", "木钥匙", 2, "精良"],
  ["银角宝箱", "银钥匙", 3, "史诗"],
  ["星辉宝箱", "金钥匙", 6, "传说"],
];

const fragments = (count: number, quality: number) =>
  Object.values(heroes.heroConfig)
    .filter((hero) => hero.quality === quality)
    .map(({ id }) => ({ type: MoneyType.AWARD_HERO, id, count }));

const goods = (type: MoneyType, count: number, id = 0) => ({ type, id, count });

type Gift = [
  name: string,
  icon: string,
  quality: number,
  isHaveTag: 0 | 1,
  awards: ReturnType<typeof goods>[],
];

/** Award type 11, from number 1 on: the heroes that a chest may hold, then packs that are opened at once. */
const gifts: Gift[] = [
  ["精良英雄", "item_icon_shei", 2, 0, fragments(1, 2)],
  ["史诗英雄", "item_icon_shei", 3, 0, fragments(1, 3)],
  ["传说英雄", "item_icon_shei", 6, 0, fragments(1, 6)],
  [
    "新兵礼包",
    "item_icon_libao_1",
    2,
    1,
    [
      goods(MoneyType.AWARD_GOLD, 2000),
      goods(MoneyType.AWARD_DIAMOND, 100),
      goods(MoneyType.AWARD_ITEM, 1, 50001),
    ],
  ],
  [
    "成长礼包",
    "item_icon_libao_2",
    3,
    1,
    [
      goods(MoneyType.AWARD_GOLD, 10000),
      goods(MoneyType.AWARD_HeroExp, 500),
      goods(MoneyType.AWARD_ITEM, 1, 50002),
      goods(MoneyType.AWARD_ITEM, 10, 60001),
    ],
  ],
  ...(
    [
      ["一袋金币", 3000],
      ["一箱金币", 12000],
      ["一车金币", 40000],
      ["两小时的收成", 2000],
    ] as const
  ).map(([name, gold]): Gift => [name, "item_icon_libao_1", 2, 1, [goods(MoneyType.AWARD_GOLD, gold)]]),
];

const rows: [id: number, CurrencyRow][] = [
  ...Object.entries(plain).map(([type, look]): (typeof rows)[0] => [
    awardKey(Number(type)),
    plainRow(Number(type), look),
  ]),
  ...chests.flatMap(([chest, key, quality, inside], index): typeof rows => [
    [
      awardKey(MoneyType.AWARD_BOXKEY, index + 1),
      row(MoneyType.AWARD_BOXKEY, {
        name: key,
        desc: `可以打开一个${chest}。`,
        icon: `common_daoju_yaoshi_${index + 1}`,
        boundaryIcon: `common_huobi_btn_key_${index + 1}`,
        quality,
      }),
    ],
    [
      awardKey(MoneyType.AWARD_HERO_BOX, index + 1),
      row(MoneyType.AWARD_HERO_BOX, {
        name: chest,
        desc: `打开后获得${inside}英雄的碎片。`,
        icon: `common_daoju_baoxiang_${index + 1}`,
        boundaryIcon: `common_daoju_baoxiang_${index + 1}`,
        quality,
      }),
    ],
  ]),
  // Without a picture and a quality of their own: the hero's portrait and frame are shown.
  ...Object.values(heroes.heroConfig).map(({ id, name, heroDec }): (typeof rows)[0] => [
    awardKey(MoneyType.AWARD_HERO, id),
    row(MoneyType.AWARD_HERO, { name, desc: `收集碎片可以召唤${name}，或提升星级。\n${heroDec}`, icon: "" }),
  ]),
  ...Object.values(toys.toyConfig).map(({ id, name, quality }): (typeof rows)[0] => [
    awardKey(MoneyType.AWARD_TOY_FRAG, id),
    row(MoneyType.AWARD_TOY_FRAG, { name, desc: "集齐10个就能开动。", icon: `toy_icon_${id}`, quality }),
  ]),
  ...gifts.map(([name, icon, quality, isHaveTag], index): (typeof rows)[0] => [
    awardKey(MoneyType.AWARD_GIFT, index + 1),
    { ...row(MoneyType.AWARD_GIFT, { name, desc: "打开即可获得以下奖励。", icon, quality }), isHaveTag },
  ]),
];

export default {
  hbconfig: Object.fromEntries(rows),
  giftAwardConfig: Object.fromEntries(gifts.map(([, , , , awards], index) => [index + 1, { awards }])),
} satisfies Partial<Tables>;
