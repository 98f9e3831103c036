import { CondType } from "../../src/shared/conditions";
import { ComebackPack, NoAdsPack, PackGroup } from "../../src/shared/packs";
import type { Condition, Tables } from "../../src/shared/tables";
import type { PackRow } from "../../src/shared/tables/packs";
import { Day } from "../../src/shared/time";
import chapters from "./chapters";
import { type Good, goods, oldPrice, pack, some } from "./goods/worth";
import { chapter, level } from "./rows/doors";

type Contents = [yuan: number, ...parts: Good[]];

/** Recharge id of the first pack, but for one. */
const firstRecharge = 100;

const offer = (
  id: number,
  group: PackGroup,
  name: string,
  door: Condition,
  [yuan, ...parts]: Contents,
): PackRow => ({
  id,
  arrange: group,
  goodsName: name,
  unlockCond: [door],
  awards: pack(yuan, ...parts),
  oldPrice: oldPrice(yuan),
  label: ["", `${oldPrice(yuan) / yuan}倍`],
  rechargeId: firstRecharge + id,
  price: [],
  EnterName: `Gift${id}`,
  goodsBgName: `pack_${group}`,
  isNeedpopWin: 0,
  shieldAdAndRecharge: 0,
});

// For the road: one for every third chapter

const provisions: Contents[] = [
  ...Array<Contents>(3).fill([6, goods.potion, goods.fineOre]),
  ...Array<Contents>(3).fill([12, goods.seedBook, goods.silverKey]),
  ...Array<Contents>(2).fill([30, goods.invitation, goods.toyBag]),
  ...Array<Contents>(2).fill([68, goods.legendGift, goods.invitation]),
];

const chapterPacks = provisions.map((contents, index): PackRow => {
  const id = index + 1;
  const cleared = 3 * id;
  const name = `${chapters.mainlineconfig[cleared].name}行囊`;
  const row = offer(id, PackGroup.Chapters, name, chapter(cleared), contents);
  return { ...row, lifeBuyCount: 1 };
});

// Everything else

const others: [name: string, door: Condition, contents: Contents][] = [
  ["一口早点", level(13), [1, goods.stamina, goods.potion]],
  ["铁匠的木箱", level(13), [30, goods.fineOre, goods.epicOre]],
  ["书虫的书架", level(15), [68, goods.seedBook, goods.notes]],
  ["玩具箱", chapter(10), [30, goods.toyBag]],
  ["老友的来信", level(16), [128, goods.epicGift, goods.legendGift]],
  ["远方的马车", level(20), [328, goods.legendGift, goods.invitation]],
  ["丰收的粮仓", level(24), [648, goods.legendGift, goods.goldKey, goods.invitation]],
];

const otherPacks = others.map(([name, door, contents], index): PackRow => {
  const limit = index === 0 ? { dailyBuyCount: 1 } : { lifeBuyCount: 3 };
  return { ...offer(11 + index, PackGroup.Others, name, door, contents), ...limit };
});

const noAds: PackRow = {
  id: NoAdsPack,
  arrange: PackGroup.Others,
  goodsName: "免广告",
  unlockCond: [level(13)],
  awards: [some(goods.diamond, 680)],
  oldPrice: 68,
  label: ["", "永久"],
  rechargeId: 100,
  price: [],
  EnterName: "NoAd1",
  goodsBgName: `pack_${PackGroup.Others}`,
  lifeBuyCount: 1,
  isNeedpopWin: 0,
  openGoodsUIName: "FreeADGiftView",
  shieldAdAndRecharge: 1,
};

/** What makes heroes stronger tonight. */
const comeback: PackRow = {
  ...offer(
    ComebackPack,
    PackGroup.Others,
    "卷土重来",
    [CondType.LostToBoss, 6, 0],
    [6, goods.potion, goods.gold],
  ),
  lasts: Day,
  lifeBuyCount: 1,
  isNeedpopWin: 1,
};

const rows = [...chapterPacks, ...otherPacks, comeback, noAds];

export default {
  directGoodsConfig: Object.fromEntries(rows.map((row) => [row.id, row])),
} satisfies Partial<Tables>;
