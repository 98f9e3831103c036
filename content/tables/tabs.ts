import type { Tables } from "../../src/shared/tables";
import type { UiTabRow } from "../../src/shared/tables/widgets";
import { ink, tones } from "../art/palette";

type Rest = Partial<Pick<UiTabRow, "tabULock" | "hideType" | "arg">>;

const digits = (color: string) => color.slice(1);

/** Light on the chosen tab, quieter on the others. */
const colors = ["ffffff", digits(tones("teal").shine), digits(tones("honey").deep), digits(ink)] as const;

const tab = (name: string, rest: Rest = {}): UiTabRow => ({
  name,
  bgDimRot: 0,
  bgBrightRot: 0,
  nameText: [name, ...colors],
  ...rest,
});

/** A tab that stays while it is locked, and tells what unlocks it. */
const locked = (name: string, tabULock: string, arg?: number) => tab(name, { tabULock, hideType: 0, arg });

/** One tab for each name, with its place as what it shows. */
const numbered = (first: number, ...names: string[]) =>
  names.map((name, index) => tab(name, { arg: first + index }));

/** The challenge modes by the numbers of their passes. */
const modes = { 1: "黄金殿", 2: "天空塔", 4: "失落遗迹" };

/** By the number under which a window asks for its tabs. */
const groups: Record<number, UiTabRow[]> = {
  /** Shop */
  1: [
    locked("召唤", "LotteryView"),
    locked("礼包", "TeHuiShop"),
    tab("商店"),
    locked("兑换", "ExchangeShopView"),
  ],
  /** Rankings of activities */
  2: numbered(1, "战力榜", "章节榜", "召唤榜"),
  /** Commanders */
  3: [tab("指挥官"), locked("装备", "EquipMainView")],
  /** Taking equipment back */
  4: [tab("等级重置"), tab("品质降级")],
  /** One hero */
  5: [tab("升级"), tab("升星")],
  /** Profile */
  6: [tab("头像"), tab("头像框")],
  /** Privileges */
  7: [tab("皇室特权", { tabULock: "VipView" }), tab("特权卡", { tabULock: "HeroUpCardMainView" })],
  /** First recharge */
  8: numbered(1, "第一档", "第二档", "第三档"),
  /** Bag, by group */
  9: numbered(0, "全部", "道具", "礼包", "材料"),
  /** Servers */
  10: [tab("推荐"), tab("全部区服")],
  /** Toys */
  11: [locked("技能", "ToySkillToyView"), tab("玩具"), locked("盲袋", "ToySkillToyView")],
  /** Growth fund */
  12: numbered(1, "初级基金", "中级基金", "高级基金"),
  /** One chapter */
  13: [tab("章节情报"), tab("通关阵容")],
  /** Carnival */
  14: [tab("任务"), tab("礼包")],
  /** Passes of the challenge modes */
  15: Object.entries(modes).map(([type, name]) => tab(name, { arg: Number(type) })),
  /** Rankings of the challenge modes */
  16: [locked("天空塔", "SuspensionTowerView", 1), locked("失落遗迹", "FallenRelicMainView", 3)],
  /** First recharge as an activity */
  17: numbered(1, "第一档", "第二档", "第三档"),
};

const byPlace = (rows: UiTabRow[]) => Object.fromEntries(rows.map((row, index) => [index + 1, row]));

export default {
  uiTabConfig: Object.fromEntries(Object.entries(groups).map(([id, rows]) => [id, byPlace(rows)])),
} satisfies Partial<Tables>;
