import { CfgMgr, ResMgr } from "../../base";
import { UiPackage } from "../../engine";
import type { Tables } from "../../shared/tables";
import type { ItemRow } from "../../shared/tables/items";
import { startUi } from "../../ui/fixture";
import { addFeature, type Feature } from "../feature";
import { HeroModel } from "../hero/HeroModel";

const item = (id: number, type: number, quality: number, more: Partial<ItemRow> = {}): ItemRow => ({
  id,
  type,
  quality,
  name: `item ${id}`,
  desc: `about ${id}`,
  icon: id,
  use: [],
  ...more,
});

const currency = (type: number, icon: string, quality?: number, boundaryIcon?: string) => ({
  type,
  icon,
  quality,
  boundaryIcon,
  name: icon || "a hero",
  desc: `about ${type}`,
  isHaveTag: 0 as const,
});

const hero = (id: number, quality: number, cardLevel = 0) => ({
  id,
  quality,
  cardLevel,
  name: `hero ${id}`,
  defaultLevel: 1,
  defaultImg: 7,
  actConsume: { type: 8, id, count: 30 },
});

/** A small game: gold, diamonds, two heroes, a pack, a sword with its material, and a gift to choose from. */
const tables = {
  menuTableConfig: [],
  languageConfig: { l24: "no gold", l25: "no diamonds", l45: "no stamina", l95: "locked", l218: "level {0}" },
  hbconfig: {
    2000: currency(2, "gold", 2, "small_gold"),
    3000: currency(3, "diamond", 6),
    8101: currency(8, ""),
    8102: currency(8, ""),
    11018: { ...currency(11, "pack", 3), isHaveTag: 1 },
  },
  itemConfig: {
    30001: item(30001, 1, 2),
    20107: item(20107, 7, 3, { sLevel: 1 }),
    50001: item(50001, 24, 2),
  },
  heroConfig: { 101: hero(101, 3, 2), 102: hero(102, 6) },
  heroStarConfig: { 101: { 1: { heroImg: 2 } } },
  heroGlobalConfig: { color: [0, 1, 2, 3, 3, 3, 4], heroColor: [] },
  heroUpConfig: {},
  equipQualityConfig: {
    2: { qualitySortBg: 2, qualityValue: 0 },
    4: { qualitySortBg: 3, qualityValue: 1 },
  },
  pickawardsConfig: { 50001: { list: [{ type: 2, id: 0, count: 9 }] } },
  giftAwardConfig: {},
  sysUnlockConfig: { 7: { unlockCond: [[2, 12, 0]] } },
  sysFloatWordConfig: {
    1: { floatword: "chapter {0}" },
    2: { floatword: "level {0}" },
    50: { floatword: "in {0}" },
  },
  effectConfig: {},
  uiTabConfig: {},
};

const features = import.meta.glob<Feature>("../*/feature.ts", { import: "default", eager: true });

/** For tests: the UI with that game's tables. Every image lies in one package, as "ui://P/name". */
export function startItems(): void {
  for (const feature of Object.values(features)) addFeature(feature);

  startUi();
  CfgMgr.Ins.SetTables(tables as unknown as Tables);
  HeroModel.Ins.InitData();
  ResMgr._itemUrlDic.Get = () => "P";
  UiPackage.getItemURL = (packageName, name) => `ui://${packageName}/${name}`;
}
