import { System } from "../../src/shared/systems";
import type { Condition, Rows, Tables } from "../../src/shared/tables";
import type { SystemRow } from "../../src/shared/tables/player";
import menus from "./menus";
import { chapter, level } from "./rows/doors";

/**
 * With news it is presented to the player; without, it opens in silence. It opens together with its menu: a door of
 * its own has only what its menu waits for, or what opens later behind the same menu.
 */
const system = (name: string, menu: string, sysDesc: string, door?: Condition): SystemRow => {
  const { icon, unlockCond = [] } = menus.menuTableConfig.find(({ uiname }) => uiname === menu)!;
  const isShowTips = sysDesc ? 1 : 0;
  return { name, menu, icon, sysDesc, isShowTips, shield: 0, unlockCond: door ? [door] : unlockCond };
};

const sysUnlockConfig: Rows<SystemRow> = {
  1: system("英雄", "MainViewHero", "英雄训练场开门啦！\n金币和碎片能让豆子们升级，练壮了再出发。"),
  2: system("召唤", "LotteryView", "送出邀请函，新豆子就来敲门。前十封我们写好了。"),
  3: system("指挥官", "MainViewCommander", "合成越多，他越有劲。开战前点点他。"),
  4: system("挂机", "HangView", "你睡着了，金币还在长。记得来收。"),
  5: system("嘉年华", "SevenDayCarnivalView", "过七天节，最后一天有位法师留下来。"),
  6: system("任务", "TaskView", "做几件小事，宝箱一个个打开。"),
  7: system("图鉴", "HandbookMainView", "每颗星都换积分，拍照不收钱。"),
  8: system("炼金", "MoneyDrawingView", "每天第一锅免费，别问石头怎么想。"),
  9: system("矿坑", "MiningView", "闲着的豆子能挖金币，头灯自备。"),
  10: system("玩具", "ToyView", "集齐碎片就能开动，轻拿轻放。"),
  [System.Equipment]: system("装备", "EquipMainView", "六件骑士装备到了信箱，穿上再出门。", level(5)),
  [System.SuspensionTower]: system("天空塔", "SuspensionTowerView", "十二位英雄一起上，云里风大。"),
  [System.FallenRelic]: system("失落遗迹", "FallenRelicMainView", "打多少算多少，大块头不记仇。"),
  // Presents itself: its own window opens.
  [System.Blessing]: system("今日祝福", "DailyMainWin", "", chapter(7)),
  [System.Challenge]: system("黄金殿", "ChallengeDetailView", "每层一位首领，二十步见分晓。", chapter(6)),
  [System.Talent]: system("天赋", "TalentView", "种下一颗，全体豆子长一点。", level(12)),
  [System.Vip]: system("皇室特权", "VipView", "", level(20)),
  [System.Wish]: system("祈愿", "LotteryView", "想见谁就许谁，攒满六十次他就来。", level(19)),
  19: system("排行榜", "RankingView", "看看邻居的菜园，顺手领份礼。"),
  [System.HeroHall]: system("共鸣之泉", "HeroHallView", "新豆子泡一泡，和老伙计一样高。", level(14)),
  21: system("英雄兑换", "ExchangeShopView", "多余的碎片，换想要的伙伴。"),
  22: system("战令", "GatePassView", "每天的小事也攒战令，免费那列人人有份。"),
};

export default { sysUnlockConfig } satisfies Partial<Tables>;
