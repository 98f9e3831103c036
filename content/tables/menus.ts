import type { Condition, Tables } from "../../src/shared/tables";
import type { MenuRow } from "../../src/shared/tables/menus";

type Rest = Partial<Omit<MenuRow, "uiname" | "name" | "icon">>;

const chapter = (number: number): Condition => [1, number, 0];
const level = (number: number): Condition => [2, number, 0];

const menu = (uiname: string, name: string, icon: number, rest: Rest = {}): MenuRow => ({
  uiname,
  name,
  icon,
  index: 0,
  shield: 0,
  ...rest,
});

/** Without an area: pages of the home screen, and screens that others lead to. */
const screens: MenuRow[] = [
  menu("MainViewFight", "战斗", 30),
  menu("MainViewHero", "英雄", 32, { unlockCond: [chapter(1)] }),
  menu("MainViewShop", "商店", 22, { unlockCond: [chapter(1)] }),
  menu("MainViewCommander", "指挥官", 25, { unlockCond: [chapter(2)] }),
  menu("MainViewChallenge", "挑战", 8, { unlockCond: [chapter(4)] }),
  menu("ChapterBoxView", "章节宝箱", 28),
  menu("MailAndSelView", "菜单", 2),
  menu("SettingView", "设置", 2),
  menu("MailView", "邮件", 1),
  menu("BagView", "背包", 24),
  menu("LotteryView", "英雄召唤", 29, { unlockCond: [chapter(1)] }),
  menu("TeHuiShop", "特惠礼包", 16, { unlockCond: [chapter(2)], shield: 1 }),
  menu("ExchangeShopView", "英雄兑换", 31, { unlockCond: [chapter(3)] }),
  menu("EquipMainView", "装备", 32, { unlockCond: [chapter(3)] }),
  menu("TalentView", "天赋", 31, { unlockCond: [level(12)] }),
  menu("ToyView", "玩具", 23, { unlockCond: [chapter(6)] }),
  menu("ToySkillToyView", "玩具技能", 23, { unlockCond: [chapter(7)] }),
  menu("HeroHallView", "共鸣之泉", 31, { unlockCond: [level(20)] }),
  menu("ChallengeDetailView", "黄金殿", 9, { unlockCond: [chapter(4)] }),
  menu("SuspensionTowerView", "天空塔", 8, { unlockCond: [chapter(6)] }),
  menu("FallenRelicMainView", "失落遗迹", 10, { unlockCond: [chapter(8)] }),
  menu("CommGatePassView", "挑战通行证", 14, { unlockCond: [chapter(6)], customCheck: "CommGatePassOpen" }),
  menu("VipView", "皇室特权", 15, { shield: 1 }),
  menu("DailyMainWin", "今日祝福", 31, { openUIName: "TodayBlessView", unlockCond: [chapter(5)] }),
  menu("ActivityBeatMainWin", "章节介绍", 3, { openUIName: "ChapterIntroView" }),
  menu("GameMomentView", "游戏圈", 20, { customCheck: "GameMomentOpen" }),
];

/** Along the edges of the home screen, from the top down. */
const left: MenuRow[] = [
  menu("TaskView", "任务", 3, { unlockCond: [chapter(1)] }),
  menu("DailySignInView", "签到", 4, { unlockCond: [chapter(1)] }),
  menu("HandbookMainView", "图鉴", 7, { unlockCond: [chapter(3)] }),
  menu("RankingView", "排行榜", 11, { unlockCond: [chapter(5)], customCheck: "RankingOpen" }),
  menu("GoldenPigView", "存钱罐", 12, { unlockCond: [chapter(3)], customCheck: "GoldenPigOpen", shield: 1 }),
  menu("QuestionnaireView", "问卷", 0, { unlockCond: [level(10)], customCheck: "Questionnaire" }),
];

const hub = (number: number, name: string, icon: number): MenuRow => {
  const uiname = `OperationalActView${number}`;
  return menu(uiname, name, icon, {
    openUIName: "OperationalActView",
    openUIArg: [-1],
    customCheck: "OperationalActOpen",
    customCheckArg: [uiname],
    isHaveRemainTime: "OperationalActTime",
    timeLeft: 3,
  });
};

const right: MenuRow[] = [
  menu("InitialTopupView", "首充", 16, { customCheck: "InitialTopupOpen", shield: 1 }),
  menu("NewTopupView", "首充好礼", 16, { customCheck: "NewTopupOpen", shield: 1 }),
  menu("NewTopupOperativeView", "限时首充", 16, {
    customCheck: "NewTopupOperativeCheck",
    isHaveRemainTime: "NewTopupOperativeTime",
    shield: 1,
  }),
  menu("SevenDayCarnivalView", "嘉年华", 20, {
    unlockCond: [chapter(1)],
    customCheck: "SevenDayCarnivalOpen",
    isHaveRemainTime: "SevenDayCarnivalTime",
    timeLeft: 2,
  }),
  menu("HeroUpCardMainView", "特权卡", 15, { unlockCond: [chapter(2)], shield: 1 }),
  menu("GatePassView", "战令", 14, { unlockCond: [chapter(2)], customCheck: "GatePassOpen" }),
  menu("GrowthFundView", "成长基金", 13, {
    unlockCond: [chapter(2)],
    customCheck: "GrowFundOpen",
    shield: 1,
  }),
  menu("NewBeeHeroView", "英雄基金", 21, {
    unlockCond: [chapter(3)],
    customCheck: "NewBeeHeroOpen",
    isHaveRemainTime: "NewBeeHeroTime",
    timeLeft: 3,
  }),
  hub(1, "精彩活动", 19),
  hub(2, "登录好礼", 18),
  hub(3, "限时特惠", 29),
  hub(4, "升星挑战", 21),
  hub(5, "累充好礼", 17),
  hub(6, "节日兑换", 22),
];

/** Under the garden of the home screen. */
const middle: MenuRow[] = [
  menu("HangView", "挂机", 5, { unlockCond: [chapter(1)] }),
  menu("MoneyDrawingView", "炼金", 27, { unlockCond: [chapter(3)] }),
  menu("MiningView", "矿坑", 6, { unlockCond: [chapter(5)] }),
  menu("OperationalActRedName_5013", "章节奖励", 28, {
    openUIName: "OperationalActView",
    openUIArg: ["RechargeGiftView"],
    customCheck: "ChapterRechargeGift",
    customCheckArg: [5013],
  }),
];

const inArea = (hl: MenuRow["hl"], rows: MenuRow[]) =>
  rows.map((row, index): MenuRow => ({ ...row, hl, index: index + 1 }));

/** Screens that goods, quests and heroes lead to, by the number of the jump. */
const jumps = {
  1: "MainViewFight",
  2: "MainViewHero",
  3: "MainViewShop",
  4: "MainViewCommander",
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
  16: "MiningView",
  17: "MoneyDrawingView",
  18: "HandbookMainView",
  19: "TaskView",
  20: "HeroUpCardMainView",
  21: "VipView",
  22: "GatePassView",
};

const tables: Partial<Tables> = {
  menuTableConfig: [...screens, ...inArea("left", left), ...inArea("right", right), ...inArea("mid", middle)],
  winJumpConfig: Object.fromEntries(Object.entries(jumps).map(([id, winName]) => [id, { winName }])),
  bottomTabConfig: [
    { id: 0, icon: 0, name: "l70", unlockCond: "MainViewFight" },
    { id: 1, icon: 1, name: "l71", unlockCond: "MainViewCommander" },
    { id: 2, icon: 2, name: "l72", unlockCond: "MainViewHero" },
    { id: 3, icon: 3, name: "l73", unlockCond: "MainViewChallenge" },
    { id: 4, icon: 4, name: "l74", unlockCond: "MainViewShop" },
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
  dungeonConfig: {},
};

export default tables;
