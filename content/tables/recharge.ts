import { MoneyType } from "../../src/shared/money";
import type { Tables } from "../../src/shared/tables";
import packs from "./packs";

type Sold = [name: string, yuan: number];

/** Diamonds of a yuan. */
const Rate = 10;

const diamonds = (...yuan: number[]): Sold[] => yuan.map((price) => [`${Rate * price}钻石`, price]);
const priced = (name: string, ...yuan: number[]): Sold[] => yuan.map((price) => [name, price]);
const gears = (name: string, ...yuan: number[]): Sold[] =>
  yuan.map((price, gear) => [`${name}·第${gear + 1}档`, price]);

/** By the id of the first; the others follow it. */
const groups: Record<number, Sold[]> = {
  2: diamonds(6),
  4: diamonds(30, 68, 128, 198, 328, 648),
  200: [
    ["冒险战令", 30],
    ["黄金战令", 68],
    ["黄金战令升级", 38],
  ],
  301: ["初级", "中级", "高级"].flatMap((gear): Sold[] => [
    [`${gear}基金`, 68],
    [`${gear}至尊基金`, 128],
  ]),
  311: priced("存钱罐", 6, 12, 30, 68),
  321: [
    ["英雄基金", 30],
    ["英雄至尊基金", 68],
  ],
  401: [...gears("首充好礼", 6, 30, 68), ["首充好礼·全部", 88]],
  411: [...gears("限时豪礼", 30, 68, 128), ["限时豪礼·全部", 198]],
  500: [["登录好礼", 12]],
  501: priced("升星礼包", 6, 12, 30, 12, 30, 68),
  507: priced("限定礼包", 30, 68, 128),
  511: [...priced("每日特惠", 6, 12, 30), ["每日特惠·全部", 34]],
  521: priced("礼篮", 6, 12, 30, 68, 128, 198, 328),
  600: [
    ["周卡", 12],
    ["月卡", 30],
  ],
  701: [["黄金殿通行证", 30]],
  702: [["天空塔通行证", 30]],
  704: [["失落遗迹通行证", 30]],
  711: [["黄金殿通行证·第2期", 30]],
  712: [["天空塔通行证·第2期", 30]],
  714: [["失落遗迹通行证·第2期", 30]],
};

/** Packs hold their price in diamonds. */
const ofPacks = Object.values(packs.directGoodsConfig).map(({ rechargeId, goodsName, awards }) => {
  const inside = awards.find(({ type }) => type === MoneyType.AWARD_DIAMOND);
  return [rechargeId, [goodsName, inside!.count / Rate]] as const;
});

const rows = Object.entries(groups).flatMap(([first, sold]) =>
  sold.map((what, index) => [Number(first) + index, what] as const),
);

export default {
  zhigouRechargeConfig: Object.fromEntries(
    [...rows, ...ofPacks].map(([id, [productName, money]]) => [
      id,
      { productName, money, describe: `${productName}，${money}元` },
    ]),
  ),
} satisfies Partial<Tables>;
