import type { Class, ViewSource, WindowName } from "../base";
import { backdropAddress, packageAddress } from "../shared/packages";
import { ViewCell } from "./manager/layers";
import { uiPorts } from "./ports";
import type { BaseView } from "./view/BaseView";

/** One window, as the window manager reads it. */
export interface WinRow extends ViewSource, Flags {
  Clasee: Class<BaseView>;
  ViewCell: ViewCell;
  /** Name of the moving picture behind the window. */
  Backdrop?: string | undefined;
}

interface Flags {
  /** Closed, it is only hidden, and comes back at once. */
  IsCache?: true;
  /** Stays open when all windows are closed. */
  Filter?: true;
  /** Does not hide the pop-ups of the layers below. */
  isHideLowCell?: true;
  /** Comes by itself beside what the player does: while it loads, his taps go on. */
  isAside?: true;
}

interface Plan extends Flags {
  package: string;
  /** Name of its class, where that is not the window's. */
  class?: string;
  /** Other packages that it or its first page shows pieces of, in the order of loading. */
  needs?: readonly string[];
  /** What moves behind it, where it leaves its own ground open. */
  backdrop?: string;
}

type Plans = Partial<Record<keyof typeof ViewCell, Record<string, Plan>>>;

/** Every window of the game, by layer. A layer that is not listed holds none. */
const plans = {
  UIBottom: {
    LoginWin: { package: "LoginWin", class: "LoginWin2", needs: ["LoginBase"], IsCache: true },
    MainLevelView: { package: "MainLevel", needs: ["MenuIcon", "Money"] },
    ShopView: { package: "MainShop", needs: ["Lottery"] },
    MainHeroView: { package: "MainHero", needs: ["TodayBless"] },
    ChallengeMainView: { package: "Challenge" },
    SelectServerWin: { package: "SelectServer", class: "SelectServerWin2", needs: ["Comm"] },
    MainShopView: { package: "MainShop" },
    TeHuiShop: { package: "TeHuiShop" },
    EquipMainView: { package: "Equip", needs: ["Property"] },
    CommanderView: { package: "CommanderNew", needs: ["Property", "ToyResource"] },
    LotteryView: { package: "Lottery", needs: ["Comm"] },
    ExchangeShopView: { package: "ExchangeShop" },
  },
  UIBottom1: {
    MainView: { package: "Main", needs: ["Comm", "Icon"] },
    CommanderMainView: {
      package: "CommanderNew",
      needs: ["Property", "ToyResource", "Equip"],
      backdrop: "CommanderBg",
    },
  },
  UIBottom2: {
    MiningView: { package: "Mining" },
    NewBeeHeroView: { package: "NewBeeHero", needs: ["GatePass"] },
    HandbookMainView: { package: "Handbook", needs: ["MainHero"] },
    ChapterBoxView: { package: "ChapterBox", backdrop: "ChapterBg" },
    HeroHallView: { package: "HeroHall" },
  },
  Money: {
    MoneyView: { package: "Money" },
    ChestUpLevelView: { package: "MainShop", IsCache: true },
  },
  FullBottom: {
    ChallengeDetailView: { package: "GoldenTemplate", needs: ["TodayBless"] },
    SevenDayCarnivalView: { package: "SevenDayCarnival" },
    GrowthFundView: { package: "GrowthFund" },
    GatePassView: { package: "GatePass" },
    HeroUpCardMainView: { package: "HeroUpCard" },
    EquipCompView: { package: "EquipComp" },
    CommUpSuccessView: { package: "CommanderNew" },
    HbPointView: { package: "Handbook" },
    CommGatePassView: { package: "GatePass" },
    SystemShopView: { package: "SystemShop" },
    RankingView: { package: "Rank" },
    TalentView: { package: "Talent" },
    OperationalActView: { package: "OperationalAct" },
    OnlyDiscountView: { package: "OnlyDiscount" },
    OperationStarUpView: { package: "OperationStarUp" },
    ContinuousRechargeView: { package: "ContinuousRecharge" },
    VipTabView: { package: "Vip" },
    RechargeGiftView: { package: "RechargeGift" },
    PeriodicGiftView: { package: "PeriodicGift" },
    RankCommView: { package: "RankComm" },
    SuspensionTowerView: { package: "SuspensionTower", needs: ["TodayBless"] },
    ToyView: { package: "Toy", needs: ["ToyResource", "TodayBless"] },
    ToySkillCommView: { package: "ToySkill", needs: ["ToyResource"] },
    ToySkillTipView: { package: "ToySkill" },
    ToySkillToyView: { package: "ToySkill", needs: ["ToyResource", "Toy"] },
    ToyLotteryView: { package: "ToySkill", needs: ["Lottery"] },
    ActExchangeShopView: { package: "ActExchangeShopView" },
    FallenRelicMainView: { package: "FallenRelicMain" },
  },
  FullBottom1: {
    LoginGiftView: { package: "ActLoginGift" },
    VipView: { package: "Vip" },
    DailyDealView: { package: "DailyDeal" },
    SuspensionTowerLineUpView: { package: "SuspensionTowerLineUp", needs: ["MainHero"] },
    NewTopupView: { package: "FirstRecharge" },
    ToyTabView: { package: "ToySkill", needs: ["OperationalAct"] },
    ToySkillEffView: { package: "ToySkill" },
  },
  UIBottom3: {
    ChallengeCommAwardView: { package: "GoldenTemplate" },
    HeroInfoView: { package: "MainHero", needs: ["Property"], IsCache: true },
    HeroUpLevelWin: { package: "MainHero" },
    HeroAttributeRestraintView: {
      package: "HeroAttributeRestraintView",
    },
    ChestBuyView: { package: "ChestBuy", IsCache: true },
    ChestCardListView: { package: "ChestCardList" },
    FightOverView: { package: "FightOver" },
    SettingView: { package: "SettingView", needs: ["Comm"] },
    MiningBattleView: { package: "Mining" },
    MiningFastGetView: { package: "MiningFastGet" },
    MailView: { package: "Mail" },
    MailDetailView: { package: "Mail" },
    GoldenPigView: { package: "GoldenPigView" },
    InitialTopupView: { package: "InitialTopupView" },
    GatePassDesView: { package: "GatePassDes" },
    GatePassBuyView: { package: "GatePassBuy" },
    GateBoxAwardView: { package: "GatePass" },
    GateBoxAwardAndBuyView: { package: "GatePass" },
    PhysicalSupplementView: { package: "PhysicalSupplement" },
    MailAndSelView: { package: "MailAndSel" },
    GiftExchangeView: { package: "GiftExchange" },
    HangView: { package: "Hang" },
    AttrAgainstView: { package: "AttrAgainst", class: "AttrAgainstViewBase" },
    TaskView: { package: "Task", IsCache: true },
    PlayerInformationChangeView: { package: "PlayerInformationChange", needs: ["Comm"] },
    PlayerInfoView: { package: "PlayerInfoView" },
    HeroUpStarView: { package: "HeroUpStar", needs: ["MainHero"], IsCache: true },
    BlessingWishView: { package: "BlessingWish", needs: ["TodayBless"] },
    BagView: { package: "Bag", IsCache: true },
    MoneyDrawingView: { package: "MoneyDrawing" },
    GiftSelView: { package: "GiftSel", IsCache: true },
    HeroHallRefCheckView: { package: "HeroHall" },
    HeroSelView: { package: "HeroHall" },
    HallHeroUnloadView: { package: "HeroHall", needs: ["CheckBox"] },
    ToyDetailView: { package: "Toy", needs: ["ToyResource"] },
    ToySkillDetailView: { package: "Toy", needs: ["ToyResource"] },
    ChapterIntroView: { package: "ChapterIntro", needs: ["PlayerInfoView", "MainHero"] },
    QuestionnaireView: { package: "Questionnaire" },
    FallenRelicAidBlessView: { package: "FallenRelicMain" },
    NoticeView: { package: "Notice" },
    NewTopupOperativeView: { package: "NewTopupOperative" },
    GameMomentView: { package: "GameMoment" },
  },
  UIBottomTab: {
    MainHeroTabView: { package: "MainHero", needs: ["MainHero", "HeroUpStar"] },
  },
  InGameTop: {
    GamingPausingView: { package: "GamingPausingView" },
  },
  UIActivePop: {
    HeroUnLockView: { package: "HeroUnLock" },
    LimitGiftView: { package: "LimitGift" },
    FreeADGiftView: { package: "LimitGift", class: "LimitGiftView" },
    DailySignInView: { package: "DailySignIn", Filter: true },
    TodayBlessView: { package: "TodayBless" },
    ActADView: { package: "ActAD" },
    HandbookInfoView: { package: "Handbook", needs: ["Property", "MainHero"] },
    FallenRelicFightView: { package: "FallenRelicFight" },
    FallenRelicRankAwardView: { package: "FallenRelicFight" },
  },
  UIBottomPop: {
    PlayerUpLevelView: { package: "PlayerUpLevel", Filter: true },
    SystemOpenView: { package: "SystemOpen", needs: ["MenuIcon"], Filter: true },
    CommGetAwardsView: {
      package: "CommGetAwards",
      needs: ["Comm", "Icon"],
      IsCache: true,
      Filter: true,
      isHideLowCell: true,
    },
    EquipSuccessView: { package: "EquipSuccess" },
    OneCompAnimView: { package: "EquipComp" },
    EquipCompAnimView: { package: "EquipComp" },
    CommUpStarView: { package: "CommanderNew", needs: ["EquipInfo"] },
    AngrySkillWin: { package: "CommanderNew" },
    ReMakeView: { package: "MainHero" },
    AttrLockView: { package: "AttrLock", needs: ["CommItemTips"] },
  },
  UIBottomMax: {
    HeroSummonView: { package: "MainHero", needs: ["Property"] },
    ChestOpenView: { package: "ChestOpen", IsCache: true },
    ChestAwardsGetShowView: { package: "MainShop", needs: ["MainHero"], IsCache: true },
    ChestAwardsView: { package: "MainShop" },
    AwardsTipsViewMin: { package: "AwardsTips", needs: ["Comm", "Icon"] },
    HeroDemotionView: { package: "MainHero", needs: ["EquipDemotion"] },
    AntiAddictionView: { package: "AntiAddiction" },
    HeroSkillInfoView: { package: "MainHero", needs: ["CommItemTips"] },
  },
  View_3d: {
    LotteryShowView: { package: "Lottery", needs: ["Comm"], backdrop: "CommLotteryBg" },
  },
  UITop: {
    LoadingWin: { package: "Loading", needs: ["LoginBase"], Filter: true },
    GmWin: { package: "GM", Filter: true, isAside: true },
    BuyBoxView: { package: "BuyBoxView", needs: ["CheckBox", "MainHero"], IsCache: true },
    HelpTipView: { package: "HelpTip" },
    ResourcesAnimeView: { package: "ResourcesAnime", Filter: true, isAside: true },
    ShiLingView: { package: "ShiLingView", needs: ["Comm"] },
    TermOfPlayerView: { package: "TermOfPlayer", needs: ["Comm"] },
    PowerChangeView: { package: "PowerChange", Filter: true, isAside: true },
    ComMatUseView: { package: "CommItemTips" },
  },
  UIGuide: {
    GuideView: { package: "Guide" },
  },
  UITips: {
    FlutterTextTipsWin: { package: "Tips", Filter: true, isAside: true },
    HeroSelectSkillWin: { package: "MainHero" },
    BuffTips: { package: "BuffTips" },
    CheckBoxView: { package: "CheckBox", needs: ["Comm"] },
    WaitTipView: { package: "WaitTip", Filter: true },
    EquipInfoView: { package: "EquipInfo", IsCache: true },
    EquipDemotionView: { package: "EquipDemotion" },
    ItemTipsWin: { package: "Tips", needs: ["Comm"] },
    CommItemTipsView: { package: "CommItemTips" },
  },
  OpenAnim: {
    OpenAnimView: { package: "OpenAnimView", Filter: true },
  },
} satisfies Plans;

type Layer = keyof typeof plans;
type Planned = { [Key in Layer]: keyof (typeof plans)[Key] }[Layer];
declare module "../base/ports" {
  interface WindowNames extends Record<Planned, true> {}
}
type ClassName = Planned | "LoginWin2" | "SelectServerWin2" | "AttrAgainstViewBase";

/** The windows that can be opened, by name: those that have a class. */
export const WinConfig: Record<string, WinRow | undefined> = {};

/** What has to be there beside its packages before a window shows. */
export const picturesOf = ({ WinName, Backdrop }: WinRow): string[] => [
  ...(Backdrop ? [backdropAddress(Backdrop)] : []),
  ...uiPorts.GetPictures(WinName),
];

/** Binds window classes by their names. */
export function registerWindows(classes: Readonly<Partial<Record<ClassName, Class<BaseView>>>>): void {
  for (const [layer, windows] of Object.entries<Record<string, Plan>>(plans)) {
    for (const [name, plan] of Object.entries(windows)) {
      const { package: packageName, class: className = name, needs = [], backdrop, ...flags } = plan;
      const type = classes[className as ClassName];
      if (!type) continue;
      WinConfig[name] = {
        Clasee: type,
        WinName: name,
        UIPackName: packageName,
        ViewCell: ViewCell[layer as keyof typeof ViewCell],
        DependAsset: needs.map(packageAddress),
        Url: packageAddress(packageName),
        Backdrop: backdrop,
        ...flags,
      };
    }
  }
}

/** Names by which the tutorial's steps call windows: their own, but for two. */
export const ViewName: Readonly<Record<string, string | undefined>> = Object.fromEntries(
  Object.values(plans)
    .flatMap((windows) => Object.keys(windows))
    .map((name) => [{ LoginWin: "Login", LoadingWin: "Loading" }[name] ?? name, name]),
);

/**
 * What windows are opened with, by name. A window states its own:
 * `declare module "../windows" { interface WindowArgs { HelpTipView: number } }`
 * Windows that are not listed take anything.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface WindowArgs {}

export type WindowArg<Name extends WindowName> = Name extends keyof WindowArgs ? WindowArgs[Name] : unknown;
