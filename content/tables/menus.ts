import { Never } from "../../src/shared/conditions";
import { ComebackPack, NoAdsPack } from "../../src/shared/packs";
import { System } from "../../src/shared/systems";
import type { Condition, Tables } from "../../src/shared/tables";
import { HomeTab, type JumpRow, type MenuRow } from "../../src/shared/tables/menus";
import { chapter, day, level, system } from "./rows/doors";

type Rest = Partial<Omit<MenuRow, "uiname" | "name" | "icon">>;

const menu = (uiname: string, name: string, icon: number, rest: Rest = {}): MenuRow => ({
  uiname,
  name,
  icon,
  index: 0,
  shield: 0,
  ...rest,
});

/** A page of the home screen, or what lies on one of its pages: the tab, and the part of its page. */
const onTab = (uiname: string, name: string, icon: number, tab: number[], door?: Condition, rest?: Rest) =>
  menu(uiname, name, icon, {
    openUIName: "MainView",
    openUIArg: tab,
    ...(door && { unlockCond: [door] }),
    ...rest,
  });

/** Without an area: pages of the home screen, and screens that others lead to. */
const screens: MenuRow[] = [
  onTab("MainViewFight", "战斗", 30, [HomeTab.Fight]),
  onTab("MainViewHero", "英雄", 32, [HomeTab.Hero], chapter(1)),
  onTab("MainViewShop", "商店", 22, [HomeTab.Shop], chapter(2)),
  onTab("MainViewCommander", "指挥官", 25, [HomeTab.Commander], chapter(3)),
  onTab("MainViewChallenge", "挑战", 8, [HomeTab.Challenge], chapter(6)),
  onTab("LotteryView", "英雄召唤", 34, [HomeTab.Shop, 0], chapter(2)),
  onTab("TeHuiShop", "特惠礼包", 16, [HomeTab.Shop, 1], day(8), { shield: 1 }),
  onTab("ExchangeShopView", "英雄兑换", 37, [HomeTab.Shop, 3], level(24)),
  onTab("EquipMainView", "装备", 39, [HomeTab.Commander, 1], system(System.Equipment)),
  menu("MailAndSelView", "菜单", 2),
  menu("SettingView", "设置", 2),
  menu("MailView", "邮件", 1),
  menu("BagView", "背包", 24),
  menu("TalentView", "天赋", 36, { unlockCond: [system(System.Talent)] }),
  menu("ToyView", "玩具", 23, {
    openUIName: "ToyTabView",
    openUIArg: [1],
    unlockCond: [chapter(10)],
  }),
  menu("ToySkillToyView", "玩具技能", 23, {
    openUIName: "ToyTabView",
    openUIArg: [0],
    unlockCond: [chapter(11)],
  }),
  menu("HeroHallView", "共鸣之泉", 35, { unlockCond: [system(System.HeroHall)] }),
  menu("ChallengeDetailView", "黄金殿", 9, { unlockCond: [system(System.Challenge)] }),
  menu("SuspensionTowerView", "天空塔", 8, { unlockCond: [chapter(13)] }),
  menu("FallenRelicMainView", "失落遗迹", 10, { unlockCond: [chapter(15)] }),
  menu("CommGatePassView", "挑战通行证", 14, {
    unlockCond: [chapter(14)],
    customCheck: "CommGatePassOpen",
  }),
  menu("VipView", "皇室特权", 15, {
    openUIName: "VipTabView",
    openUIArg: [0],
    unlockCond: [system(System.Vip)],
    shield: 1,
  }),
  menu("DailyMainWin", "今日祝福", 31, {
    openUIName: "TodayBlessView",
    unlockCond: [system(System.Blessing)],
  }),
  // The chapter's own button leads there.
  menu("ActivityBeatMainWin", "章节介绍", 40, {
    openUIName: "ChapterIntroView",
    unlockCond: [chapter(Never)],
  }),
  menu("GameMomentView", "游戏圈", 38, { customCheck: "GameMomentOpen" }),
];

/** Along the edges of the home screen, from the top down: what brings something each day before what only sells. */
const left: MenuRow[] = [
  menu("ChapterBoxView", "章节宝箱", 28),
  menu("TaskView", "任务", 3, { unlockCond: [level(7)] }),
  menu("DailySignInView", "签到", 4, { unlockCond: [day(2)] }),
  menu("HandbookMainView", "图鉴", 7, { unlockCond: [level(9)] }),
  menu("RankingView", "排行榜", 11, { unlockCond: [level(16)], customCheck: "RankingOpen" }),
  menu("QuestionnaireView", "问卷", 0, { unlockCond: [level(25)], customCheck: "Questionnaire" }),
  menu("GoldenPigView", "存钱罐", 12, { unlockCond: [level(15)], customCheck: "GoldenPigOpen", shield: 1 }),
];

/** The first hub of events opens at this level, the others follow level by level. */
export const firstHub = 17;
export const hubLevel = (hub: number): number => firstHub + hub - 1;

const hub = (number: number, name: string, icon: number): MenuRow => {
  const uiname = `OperationalActView${number}`;
  return menu(uiname, name, icon, {
    openUIName: "OperationalActView",
    openUIArg: [-1],
    unlockCond: [level(hubLevel(number))],
    customCheck: "OperationalActOpen",
    customCheckArg: [uiname],
    isHaveRemainTime: "OperationalActTime",
    timeLeft: 3,
  });
};

const right: MenuRow[] = [
  // It is there for a day, and then never again.
  menu("LimitGiftView", "卷土重来", 17, {
    openUIArg: ComebackPack,
    customCheck: "LimitGiftOpen",
    customCheckArg: [`Gift${ComebackPack}`],
    isHaveRemainTime: "LimitGiftTime",
    shield: 1,
  }),
  menu("SevenDayCarnivalView", "嘉年华", 20, {
    unlockCond: [chapter(5)],
    customCheck: "SevenDayCarnivalOpen",
    isHaveRemainTime: "SevenDayCarnivalTime",
    timeLeft: 2,
  }),
  menu("GatePassView", "战令", 14, { unlockCond: [level(11)], customCheck: "GatePassOpen" }),
  menu("NewBeeHeroView", "英雄基金", 21, {
    unlockCond: [level(21)],
    customCheck: "NewBeeHeroOpen",
    isHaveRemainTime: "NewBeeHeroTime",
    timeLeft: 3,
  }),
  hub(1, "野餐会", 19),
  hub(2, "早集市", 18),
  hub(3, "音乐会", 29),
  hub(4, "运动会", 21),
  hub(5, "夜集市", 17),
  hub(6, "丰收宴", 22),
  menu("GrowthFundView", "成长基金", 13, {
    unlockCond: [day(12)],
    customCheck: "GrowFundOpen",
    shield: 1,
  }),
  menu("InitialTopupView", "首充", 16, {
    unlockCond: [chapter(Never)],
    customCheck: "InitialTopupOpen",
    shield: 1,
  }),
  menu("NewTopupView", "首充好礼", 16, { unlockCond: [level(8)], customCheck: "NewTopupOpen", shield: 1 }),
  menu("NewTopupOperativeView", "限时豪礼", 17, {
    unlockCond: [level(36)],
    customCheck: "NewTopupOperativeCheck",
    isHaveRemainTime: "NewTopupOperativeTime",
    shield: 1,
  }),
  menu("HeroUpCardMainView", "特权卡", 15, {
    openUIName: "VipTabView",
    openUIArg: [1],
    unlockCond: [level(10)],
    shield: 1,
  }),
  menu("NoAd1", "免广告", 33, {
    openUIName: "FreeADGiftView",
    openUIArg: NoAdsPack,
    unlockCond: [day(10)],
    customCheck: "LimitGiftOpen",
    customCheckArg: ["NoAd1"],
    shield: 1,
  }),
];

/** Under the garden of the home screen. */
const middle: MenuRow[] = [
  menu("HangView", "挂机", 5, { unlockCond: [chapter(4)] }),
  menu("MoneyDrawingView", "炼金", 27, { unlockCond: [chapter(8)] }),
  menu("MiningView", "矿坑", 6, { unlockCond: [chapter(9)] }),
  menu("OperationalActRedName_5013", "章节奖励", 41, {
    openUIName: "OperationalActView",
    openUIArg: ["OperationalActView2", 5013],
    unlockCond: [chapter(12)],
    customCheck: "ChapterRechargeGift",
    customCheckArg: [5013],
  }),
];

const inArea = (hl: MenuRow["hl"], rows: MenuRow[]) =>
  rows.map((row, index): MenuRow => ({ ...row, hl, index: index + 1 }));

/** Screens that goods, quests and heroes lead to, by the number of the jump. */
const jumps: Record<number, string | JumpRow> = {
  1: "MainViewFight",
  2: "MainViewHero",
  3: "MainViewShop",
  // Without naming the commanders the tab would open on the equipment.
  4: { winName: "MainViewCommander", jumpArg: [HomeTab.Commander, 0] },
  5: "MainViewChallenge",
  6: "LotteryView",
  7: "TeHuiShop",
  8: "ExchangeShopView",
  9: "EquipMainView",
  10: "TalentView",
  11: "ToyView",
  12: "ChallengeDetailView",
  13: "SuspensionTowerView",
  14: "FallenRelicMainView",
  15: "HangView",
  16: "VipView",
  17: "MoneyDrawingView",
  18: "HandbookMainView",
  19: "TaskView",
  20: "HeroUpCardMainView",
  21: "MiningView",
  22: "GatePassView",
  /** The shop's own page, with diamonds, gold and chests. */
  23: { winName: "MainViewShop", jumpArg: [HomeTab.Shop, 2] },
};

export default {
  menuTableConfig: [...screens, ...inArea("left", left), ...inArea("right", right), ...inArea("mid", middle)],
  winJumpConfig: Object.fromEntries(
    Object.entries(jumps).map(([id, jump]) => [id, typeof jump === "string" ? { winName: jump } : jump]),
  ),
  bottomTabConfig: [
    { id: HomeTab.Fight, icon: 0, name: "l70", unlockCond: "MainViewFight" },
    { id: HomeTab.Commander, icon: 1, name: "l71", unlockCond: "MainViewCommander" },
    { id: HomeTab.Hero, icon: 2, name: "l72", unlockCond: "MainViewHero" },
    { id: HomeTab.Challenge, icon: 3, name: "l73", unlockCond: "MainViewChallenge" },
    { id: HomeTab.Shop, icon: 4, name: "l74", unlockCond: "MainViewShop" },
  ],
  sysFloatWordConfig: {
    1: { floatword: "通关第{0}章" },
    2: { floatword: "达到{0}级" },
    10: { floatword: "召唤指定英雄" },
    32: { floatword: "开启前置功能" },
    50: { floatword: "{0}" },
    51: { floatword: "{0}" },
    52: { floatword: "指定英雄达到星级" },
  },
} satisfies Partial<Tables>;
