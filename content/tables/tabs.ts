import type { Tables } from "../../src/shared/tables";
import { RankCommType } from "../../src/shared/tables/rankComm";
import { ModePass } from "../../src/shared/tables/towerPass";
import { TabGroup, type UiTabRow } from "../../src/shared/tables/widgets";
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

const modes = { [ModePass.Temple]: "黄金殿", [ModePass.Tower]: "天空塔", [ModePass.Relic]: "失落遗迹" };

const groups: Record<TabGroup, UiTabRow[]> = {
  [TabGroup.Shop]: [
    locked("召唤", "LotteryView"),
    locked("礼包", "TeHuiShop"),
    tab("商店"),
    locked("兑换", "ExchangeShopView"),
  ],
  [TabGroup.Rankings]: numbered(1, "战力榜", "章节榜", "召唤榜"),
  [TabGroup.Commanders]: [tab("指挥官"), locked("装备", "EquipMainView")],
  [TabGroup.Demotion]: [tab("等级重置"), tab("品质降级")],
  [TabGroup.Hero]: [tab("升级"), tab("升星")],
  [TabGroup.Profile]: [tab("头像"), tab("头像框")],
  [TabGroup.Privileges]: [
    tab("皇室特权", { tabULock: "VipView" }),
    tab("特权卡", { tabULock: "HeroUpCardMainView" }),
  ],
  [TabGroup.FirstRecharge]: numbered(1, "第一档", "第二档", "第三档"),
  [TabGroup.Bag]: numbered(0, "全部", "道具", "礼包", "材料"),
  [TabGroup.Servers]: [tab("推荐"), tab("全部区服")],
  [TabGroup.Toys]: [locked("技能", "ToySkillToyView"), tab("玩具"), locked("盲袋", "ToySkillToyView")],
  [TabGroup.GrowthFund]: numbered(1, "初级基金", "中级基金", "高级基金"),
  [TabGroup.ChapterIntro]: [tab("章节情报"), tab("通关阵容")],
  [TabGroup.Carnival]: [tab("任务"), tab("礼包")],
  [TabGroup.ModePasses]: Object.entries(modes).map(([type, name]) => tab(name, { arg: Number(type) })),
  [TabGroup.ModeRankings]: [
    locked("天空塔", "SuspensionTowerView", RankCommType.ImpendingTower),
    locked("失落遗迹", "FallenRelicMainView", RankCommType.FallenRelic),
  ],
  [TabGroup.RechargeEvent]: numbered(1, "第一档", "第二档", "第三档"),
};

const byPlace = (rows: UiTabRow[]) => Object.fromEntries(rows.map((row, index) => [index + 1, row]));

export default {
  uiTabConfig: Object.fromEntries(Object.entries(groups).map(([id, rows]) => [id, byPlace(rows)])),
} satisfies Partial<Tables>;
