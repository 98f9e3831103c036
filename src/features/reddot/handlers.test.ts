import { beforeAll, expect, it, vi } from "vitest";
import { CFG, CfgMgr, TimeUtil } from "../../base";
import { FrameLoop } from "../../engine";
import { actor, bag, fuben, hero, mail, operact, other } from "../../net/schema/schema.js";
import { BagType } from "../../shared/items";
import { MoneyType } from "../../shared/money";
import type { Tables } from "../../shared/tables";
import { TaskType } from "../../shared/tables/quests";
import { ActivityModel } from "../activity/ActivityModel";
import { MoneyDrawingModel } from "../alchemy/MoneyDrawingModel";
import { BagModel } from "../bag/BagModel";
import { CarnivalModel } from "../carnival/CarnivalModel";
import { ChallengeModel } from "../challenge/ChallengeModel";
import { CommanderModel } from "../commander/CommanderModel";
import { CommModel } from "../common/CommModel";
import { FallenRelicModel } from "../fallenRelic/FallenRelicModel";
import { addFeature, type Feature } from "../feature";
import { GrowthFundModel } from "../funds/GrowthFundModel";
import { NewBeeHeroModel } from "../funds/NewBeeHeroModel";
import { GameMomentModel } from "../gameClub/GameMomentModel";
import { GatePassModel } from "../gatePass/GatePassModel";
import { GoldenPigModel } from "../goldenPig/GoldenPigModel";
import { HandbookModel } from "../handbook/HandbookModel";
import { HeroModel } from "../hero/HeroModel";
import { HeroHallModel } from "../heroHall/HeroHallModel";
import { ChapterModel } from "../home/ChapterModel";
import { SystemOpenModel } from "../home/SystemOpenModel";
import { ContinuousRechargeModel } from "../hubGoals/ContinuousRechargeModel";
import { LoginGiftModel } from "../hubGoals/LoginGiftModel";
import { OperationStarUpModel } from "../hubGoals/OperationStarUpModel";
import { RechargeGiftModel } from "../hubGoals/RechargeGiftModel";
import { ActExchangeShopModel } from "../hubOffers/ActExchangeShopModel";
import { DailyDealModel } from "../hubOffers/DailyDealModel";
import { OnlyDiscountModel } from "../hubOffers/OnlyDiscountModel";
import { PeriodicGiftModel } from "../hubOffers/PeriodicGiftModel";
import { HangModel } from "../idle/HangModel";
import { LotteryModel } from "../lottery/LotteryModel";
import { MailModel } from "../mail/MailModel";
import { MiningModel } from "../mining/MiningModel";
import { PlayerPropType } from "../player/PlayerData";
import { PlayerInfoModel } from "../player/PlayerInfoModel";
import { PlayerModel } from "../player/PlayerModel";
import { TaskModel } from "../quests/TaskModel";
import { ShopModel } from "../shop/ShopModel";
import { DayilySignInModel } from "../signIn/DayilySignInModel";
import { SuspensionTowerLineUpModel } from "../suspensionTower/SuspensionTowerLineUpModel";
import { SuspensionTowerModel } from "../suspensionTower/SuspensionTowerModel";
import { TalentModel } from "../talent/TalentModel";
import { NewTopupModel } from "../topup/NewTopupModel";
import { NewTopupOperativeModel } from "../topup/NewTopupOperativeModel";
import { CommGatePassModel } from "../towerPass/CommGatePassModel";
import { ToyModel } from "../toy/ToyModel";
import { HeroUpCardModel } from "../vip/HeroUpCardModel";
import { VipModel } from "../vip/VipModel";
import { RedDotMgr } from "./RedDotMgr";

const features = import.meta.glob<Feature>("../*/feature.ts", { import: "default", eager: true });
const content = import.meta.glob<Record<string, object>>(["/content/tables/*.ts", "!**/*.test.ts"], {
  import: "default",
  eager: true,
});

/** Server time. */
const now = 1000;

beforeAll(() => {
  const tables: Record<string, object> = {};
  for (const part of Object.values(content))
    for (const [name, rows] of Object.entries(part ?? {}))
      tables[name] = Array.isArray(rows)
        ? [...((tables[name] as []) ?? []), ...rows]
        : { ...tables[name], ...rows };
  CfgMgr.Ins.SetTables(tables as unknown as Tables);
  vi.spyOn(TimeUtil, "GetServerTime").mockReturnValue(now);
  vi.spyOn(TimeUtil, "GetCreateDay").mockReturnValue(60);
  for (const feature of Object.values(features)) addFeature(feature);
  RedDotMgr.Ins.OnInit();
  RedDotMgr.Ins.StartCheck();
  PlayerModel.Ins.playerData.SetPropValue(PlayerPropType.P_Actor_Level, 60);
  const models = [
    TaskModel,
    VipModel,
    BagModel,
    GrowthFundModel,
    CommGatePassModel,
    HangModel,
    CarnivalModel,
    PlayerInfoModel,
    LotteryModel,
    TalentModel,
  ];
  TalentModel.Ins.OnInitCache();
  for (const { Ins } of models) Ins.OnPlayerInit();
  // All ads of the day are watched.
  CommanderModel.Ins.SCommanderAD({ ad: 99 });
  const pools = Object.keys(tables.lotterytypeConfig).map((id) => ({ type: Number(id), adCd: -1 }));
  LotteryModel.Ins.S_SLotteryInfo(new other.SLotteryInfo({ list: pools }));
  // Their menus ask them whether they are open, or they read the tables as they start.
  for (const { Ins } of [GoldenPigModel, GrowthFundModel, ChallengeModel, FallenRelicModel]) Ins.OnInit();
  SystemOpenModel.Ins.SSysUnlock({ list: [11, 17, 20] });
  const events = [1001, 2001, 7001, 4001, 4002, 4003, 4004, 5001, 5004, 5006, 5012];
  const list = events.map((id) => new operact.Act({ id, begTime: 1, endTime: now + 60 }));
  ActivityModel.Ins.SOpenList({ list });
  for (const { id } of tables.vipConfig as { id: number }[]) CommModel.Ins.LocalSetting(`VipTab${id}`, "1");
});

const quest = (stat: number) => () =>
  TaskModel.Ins.C_questDailyUpdate(new other.Quest({ id: 101, progress: 1, stat, qType: TaskType.day }));
const chests =
  (...liveAward: number[]) =>
  () =>
    TaskModel.Ins.C_questDailyInfo(new other.SDailyInfo({ qType: TaskType.week, live: 20, liveAward }));
const pass = (award: number) => () =>
  GatePassModel.Ins.SPassportInfo(new operact.SPassportInfo({ id: 1001, level: 0, award: [award] }));
const deals = (taken: number) => () => DailyDealModel.Ins.SGiftStoreActInfo({ id: 5001, list: [taken] });
const visits = (day: number) => () =>
  LoginGiftModel.Ins.SLoginWelfareInfo({ id: 4001, day, buy: 0, awards: [] });
/** The first guest has reached the first of his goals. */
const stars = (status: number) => () => {
  const guest = new hero.Hero({ id: 7, level: 1, star: 2, maxStar: 2, status: 1 });
  HeroModel.Ins.OnPlayerInit();
  HeroModel.Ins.SHeroListSort(new hero.SHeroList({ list: [guest] }));
  OperationStarUpModel.Ins.SHeroStarInfo({ id: 4002, status: [status] });
};
const recharges = (award: number) => () =>
  ContinuousRechargeModel.Ins.SRechargeGift({ id: 4003, index: 1, recharge: 6, award: [award] });
const goods = (taken: number) => () =>
  OnlyDiscountModel.Ins.C_operActSpecialBuyInfo({ id: 4004, times: [taken] });
const shelf = (taken: number) => () => {
  PeriodicGiftModel.Ins.OnPlayerInit();
  PeriodicGiftModel.Ins.SGiftStoreActInfo({ id: 5004, list: [taken] });
};
const draws = (award: number) => () =>
  RechargeGiftModel.Ins.SRechargeGift({ id: 5006, val: 5, awards: [award] });
const stamps = (count: number) => () => {
  const item = new bag.Item({ series: "1", id: 10004, count });
  BagModel.Ins.SBagItemList({ bagType: BagType.Bag, items: [item] });
  ActExchangeShopModel.Ins.SRechargeGift({ id: 5012, list: [] });
};
const vipGift = (award: number) => () => VipModel.Ins.SVipInfo(new actor.SVipInfo({ award }));
const vipLevel = (seen: string) => () => CommModel.Ins.LocalSetting("VipTab0", seen);
const pig = (count: number) => () =>
  GoldenPigModel.Ins.SGoldPigInfo(new other.SGoldPigInfo({ id: 1, count }));
/** All free awards are claimed but for the first of the second gear. */
const growth = (award: number) => () =>
  GrowthFundModel.Ins.SGrowFundInfo(
    new other.SGrowFundInfo({ award: Array.from({ length: 30 }, (_, row) => (row === 10 ? award : 1)) }),
  );
const heroFund = (award: number) => () =>
  NewBeeHeroModel.Ins.SGrowFundInfo(new operact.SHeroRecInfo({ id: 2001, progress: 20, award: [award] }));
const gear = (...awards: number[]) => ({ list: [{ gear: 2, status: 1, dayIndex: 1, awards }] });
const towerPass = (award: number) => () =>
  CommGatePassModel.Ins.SCommGatePassInfo(new fuben.SSkytowerActInfo({ type: 2, level: 3, award: [award] }));
const card = (daily: number) => () =>
  HeroUpCardModel.Ins.SMonthCardUpdate(new other.MonthCardInfo({ id: 1, time: now, daily }));

const five = [1, 4, 8, 10, 2];
/** Five heroes whose stars are registered or not, and a spring with one place. */
const heroes = (level: number, steps: number) => () => {
  vi.spyOn(HeroModel.Ins, "GetHeroData").mockRestore();
  for (const model of [HeroModel.Ins, HandbookModel.Ins, HeroHallModel.Ins]) {
    model.Clear();
    model.OnPlayerInit();
  }
  const list = five.map((id) => new hero.Hero({ id, level: 5, star: 1, maxStar: 1, status: 1 }));
  const pages = five.map((id) => new hero.BookHero({ id, level: steps, stage: 1 }));
  const four = five.slice(0, 4);
  HeroModel.Ins.SHeroListSort(new hero.SHeroList({ battle: four, list }));
  HandbookModel.Ins.S_heroBookInfo(new hero.BookInfo({ list: pages }));
  HeroHallModel.Ins.SHallInfo(new hero.SHallInfo({ index: 1, level, heros: four }));
};

/** A helmet that nobody wears, or none. */
const helmet = (isThere: boolean) => () => {
  ChapterModel.Ins.SFubenInfo(new fuben.SFubenInfo({ id: 4, lvId: 0 }));
  const item = new bag.Item({ series: "0x1", id: 20208, count: 1 });
  if (isThere) BagModel.Ins.SAddItem(new bag.SAddItem({ bagType: BagType.Equip, item }));
  else BagModel.Ins.SDelItem(new bag.SDelItem({ bagType: BagType.Equip, series: "0x1" }));
};

/** Fragments of a toy: enough to set it going, or not. */
const fragments = (count: number) => () => {
  ChapterModel.Ins.SFubenInfo(new fuben.SFubenInfo({ id: 11, lvId: 0 }));
  if (ToyModel.Ins.idToyDic.size === 0) ToyModel.Ins.OnPlayerInit();
  ToyModel.Ins.SToyFragUpdate(new other.ToyFragment({ id: 1, count }));
};

/** A bag waits, but its tab opens a chapter later than the toys. */
const toyBag = (chapter: number) => () => {
  ChapterModel.Ins.SFubenInfo(new fuben.SFubenInfo({ id: chapter + 1, lvId: 0 }));
  LotteryModel.Ins.S_SLotteryKeyUpdate({ key: 10003, count: 1 });
};

const rest = (time: number, adTimes: number) => () =>
  HangModel.Ins.SHangupInfo({ time, adTimes, quickTimes: 0 });
const mine = (adTimes: number) => () =>
  MiningModel.Ins.SMiningInfo({ time: now, adTimes, quickTimes: 0, pos: [] });
const signIn = (today: number, taken: number) => () =>
  DayilySignInModel.Ins.SDailySigninInfo({
    id: 1,
    day: 2,
    today,
    awardbegDay: 0,
    awardDays: 2,
    award: [taken],
  });
const carnival =
  (status: number, score = 0, taken = 0) =>
  () => {
    CommModel.Ins.LocalSetting("CarnivalGiftTab0_1", "true");
    CarnivalModel.Ins.SNHInfo(
      new other.SJiaNianHuaInfo({
        time: now,
        gear: 1,
        score,
        scoreStatus: [taken],
        dayTask: [{ list: [{ status, progress: 1 }] }],
      }),
    );
  };
const baskets = (seen: string) => () => CommModel.Ins.LocalSetting("CarnivalGiftTab0_1", seen);
const club = (visitAward: number) => () =>
  GameMomentModel.Ins.SWxClubInfo({ awardTimes: 0, visitAward, zhanAward: 0, visitTimes: 1 });
const brews = (times: number) => () =>
  MoneyDrawingModel.Ins.SAlchemyInfo({ times: [times, times], adTimes: [] });
const chapterChests = (claimed: boolean) => () => {
  ChapterModel.Ins.SFubenInfo(new fuben.SFubenInfo({ id: 2, lvId: 0 }));
  const days = CFG.mainlineconfig[1].chaptChestAward.map(([day]) => day);
  if (claimed) ChapterModel.Ins.LevelAwardBack({ id: 1, lvId: days });
};
const letter = (status: number) => () => {
  MailModel.Ins.Clear();
  MailModel.Ins.SMailList({
    isClear: false,
    list: [new mail.Mail({ mailId: "0x1", status, receiveTime: now, expiredTime: now + 60 })],
  });
};
const keys = (count: number) => () => {
  ChapterModel.Ins.SFubenInfo(new fuben.SFubenInfo({ id: 4, lvId: 0 }));
  LotteryModel.Ins.S_SLotteryKeyUpdate({ key: 10002, count });
};
/** Those that an ad pays for were bought today, or not. */
const adGoods = (times: number) => () => {
  ShopModel.Ins.Clear();
  ShopModel.Ins.OnPlayerInit();
  for (const { id, type, price } of Object.values(CFG.shopGoodsConfig))
    if (price[0]?.type === MoneyType.AWARD_AD)
      ShopModel.Ins.SBuy({ storeType: type, id, times, dayTimes: times });
};
const badges = (count: number) => () =>
  PlayerModel.Ins.SMoneyUpdate({ moneyType: MoneyType.AWARD_HeroExChange, count });
const newPack = (isNew: string) => () => CommModel.Ins.LocalSetting("GiftShop", isNew);
/** Seed books for the next talent, or none. */
const books = (isThere: boolean) => () => {
  SystemOpenModel.Ins.SSysUnlock({ list: [11, 16, 17, 20] });
  ChapterModel.Ins.SFubenInfo(new fuben.SFubenInfo({ id: 4, lvId: 0 }));
  const item = new bag.Item({ series: "0x2", id: 40201, count: 99 });
  if (isThere) BagModel.Ins.SAddItem(new bag.SAddItem({ bagType: BagType.Bag, item }));
  else BagModel.Ins.SDelItem(new bag.SDelItem({ bagType: BagType.Bag, series: "0x2" }));
};

/** Only the modes that are open by then count. */
const reach = (chapter: number) => {
  SystemOpenModel.Ins.SSysUnlock({ list: [11, 15, 16, 17, 20] });
  ChapterModel.Ins.SFubenInfo(new fuben.SFubenInfo({ id: chapter + 1, lvId: 0 }));
};
const temple = (times: number, stage: number) => () => {
  reach(7);
  ChallengeModel.Ins.SChallengeInfo(
    new fuben.SSkytowerInfo({ passId: 5, times, sweepTimes: 1, awards: [stage] }),
  );
};
const tower = (freeTimes: number) => () => {
  reach(13);
  SuspensionTowerModel.Ins.SSkyTowerInfo(new fuben.SFloatTowerInfo({ awards: [0], freeTimes }));
};
const towerGrid = (isThere: boolean) => () => {
  heroes(1, 0)();
  reach(13);
  const lineUp = SuspensionTowerLineUpModel.Ins;
  lineUp.OnPlayerInit();
  lineUp.SBatllInfo(new fuben.FloatTowerFighter({ fighters: isThere ? five : five.slice(1), flag: 1 }));
};
const relic =
  (info: Partial<fuben.SLostRelicInfo> = {}) =>
  () => {
    reach(15);
    FallenRelicModel.Ins.OnPlayerInit();
    FallenRelicModel.Ins.S_SLostRelicInfo(
      new fuben.SLostRelicInfo({ id: 1, factor: 10000, times: 3, bless: [1], heros: five.slice(1), ...info }),
    );
  };

/** The dot of the home screen, the one behind it, what lights both and what puts them out. */
it.each<[home: string, inside: string, light: () => void, end: () => void]>([
  ["TaskView", "RedDotTask1", quest(2), quest(1)],
  ["TaskView", "RedDotTask2", chests(0), chests(1)],
  ["GatePassView", "GatePassView", pass(0), pass(1)],
  ["GameMomentView", "GameMomentView", club(0), club(1)],
  ["GoldenPigView", "GoldenPigView", pig(300), () => GoldenPigModel.Ins.SetCheckedEachClick()],
  ["GrowthFundView", "RedDotGrowthFundGear1", growth(0), growth(1)],
  ["NewBeeHeroView", "NewBeeHeroView", heroFund(0), heroFund(1)],
  [
    "NewTopupView",
    "NewTopupView",
    () => NewTopupModel.Ins.SNewTopupInfo(gear()),
    () => NewTopupModel.Ins.SNewTopupAward({ gear: 2, day: 1 }),
  ],
  [
    "NewTopupOperativeView",
    "NewTopupOperativeView",
    () => NewTopupOperativeModel.Ins.SNewTopupInfo(gear()),
    () => NewTopupOperativeModel.Ins.SNewTopupInfo(gear(1)),
  ],
  ["CommGatePassView", "CommGatePassRed2", towerPass(0), towerPass(1)],
  ["OperationalActView2", "OperationalActRedName_5001", deals(0), deals(1)],
  ["OperationalActView1", "OperationalActRedName_4001", visits(1), visits(0)],
  ["OperationalActView1", "OperationalActRedName_4002", stars(0), stars(2)],
  ["OperationalActView1", "OperationalActRedName_4003", recharges(0), recharges(1)],
  ["OperationalActView1", "OperationalActRedName_4004", goods(6), goods(7)],
  ["OperationalActView2", "OperationalActRedName_5004", shelf(0), shelf(1)],
  ["OperationalActView2", "OperationalActRedName_5006", draws(0), draws(1)],
  ["OperationalActView2", "OperationalActRedName_5012", stamps(8), stamps(7)],
  ["HeroUpCardMainView", "VipRedTab0", vipGift(0), vipGift(1)],
  ["HeroUpCardMainView", "VipChildRed0", vipLevel("0"), vipLevel("1")],
  ["HeroUpCardMainView", "VipRedTab1", card(0), card(1)],
  ["HangView", "HangView", rest(now - 8 * 3600, 1), rest(now, 1)],
  ["HangView", "HangQuickRedName", rest(now, 0), rest(now, 1)],
  ["MiningView", "MiningView", mine(0), mine(1)],
  ["DailySignInView", "DailySignInView", signIn(0, 1), signIn(1, 1)],
  ["DailySignInView", "DailySignInView", signIn(1, 0), signIn(1, 1)],
  ["SevenDayCarnivalView", "SevenDayCarnivalViewChildTab00", carnival(2), carnival(1)],
  ["SevenDayCarnivalView", "SevenDayCarnivalViewpoint", carnival(1, 10, 0), carnival(1, 10, 1)],
  ["SevenDayCarnivalView", "SevenDayCarnivalViewChildTab01", baskets(""), baskets("true")],
  ["MoneyDrawingView", "MoneyDrawingView", brews(0), brews(1)],
  ["ChapterBoxView", "ChapterRed1", chapterChests(false), chapterChests(true)],
  ["MailAndSelView", "mailRedName", letter(0), letter(1)],
  ["BottomRedNameShop", "RedDotShopLottery", keys(1), keys(0)],
  ["BottomRedNameShop", "RedDotShopMainShop", adGoods(0), adGoods(99)],
  ["BottomRedNameShop", "RedDotShopExchangeShop", badges(999), () => ShopModel.Ins.SetFirstRed()],
  ["BottomRedNameShop", "RedDotShopTeHuiShop", newPack("1"), newPack("0")],
  ["CommanderMainView", "RedDotCommanderCommander", books(true), books(false)],
  ["CommanderMainView", "RedDotCommanderEquip", helmet(true), helmet(false)],
  ["CommanderMainView", "Reddot_ToyView", fragments(10), fragments(9)],
  ["CommanderMainView", "Reddot_ToyLottery", toyBag(11), toyBag(10)],
  ["BottomRedChallenge", "GoldenTemplate0", temple(2, 1), temple(3, 1)],
  ["BottomRedChallenge", "GoldenTemplate1", temple(3, 0), temple(3, 1)],
  ["BottomRedChallenge", "FallenRelicRedType_0", relic({ times: 2 }), relic()],
  ["BottomRedChallenge", "FallenRelicRedType_1", relic({ heros: [1, 0, 4, 8] }), relic()],
  [
    "BottomRedChallenge",
    "FallenRelicRedType_5",
    relic({ totalDmg: 1e9 }),
    relic({ totalDmg: 1e9, boxIdx: 12 }),
  ],
  ["BottomRedChallenge", "FallenRelicRedType_6", relic({ bless: [0] }), relic()],
  ["BottomRedNameHero", "Reddot_HeroHall", heroes(5, 1), heroes(1, 1)],
  ["BottomRedNameHero", "HandbookMainView", heroes(1, 0), heroes(1, 1)],
  ["Reddot_SuspensionTower", "SuspensionRedType0", tower(1), tower(0)],
  ["Reddot_SuspensionTower", "SuspensionRedType1", towerGrid(false), towerGrid(true)],
])("%s shows what waits in %s, and no longer", (home, inside, light, end) => {
  const look = (act: () => void) => {
    act();
    for (let frame = 0; frame < 10; frame++) FrameLoop.step(16);
    return [home, inside].map((name) => RedDotMgr.Ins.GetRedDotNum(name) > 0);
  };
  expect([look(light), look(end)]).toEqual([
    [true, true],
    [false, false],
  ]);
});

it("leads from every dot of the home screen to a window or a tab", () => {
  // The portrait leads to the player's profile, and has no row.
  const ways = new Set([...CFG.menuTableConfig.map(({ uiname }) => uiname), "PlayerInfoView"]);
  const names = RedDotMgr.Ins.root.children.map(({ name }) => name);
  expect(names.filter((name) => !ways.has(name) && !name.startsWith("BottomRed"))).toEqual([]);
});
