import { MsgId } from "../src/net/schema/ProtoDict";

/**
 * What a client is sent once its actor has entered. Keep the order, the reasons stand beside it.
 * A message is left out as long as no feature has a view for it.
 */
export const loginPushes: readonly MsgId[] = [
  // All that is timed reads the clock; badges, towers and tutorials read the settings.
  MsgId.actorServerTime,
  MsgId.commSettingInfo,
  // Builds every record of the client: what came before it is lost.
  MsgId.actorInit,
  // Decide which menus, pop-ups and tabs open for all that follows.
  MsgId.actorMoneyList,
  MsgId.actorSysUnlock,
  MsgId.fubenInfo,
  MsgId.heroList,
  MsgId.heroFragList,
  // What the start of a battle reads. The commanders go out with full slot lists even when none is owned.
  MsgId.bagList,
  MsgId.commanderInfo,
  MsgId.talentInfo,
  MsgId.toyInfo,
  MsgId.actorAvatarInfo,
  MsgId.dailyBlessInfo,
  MsgId.heroHallInfo,
  MsgId.monthCardInfo,
  // In any order, but all chest keys before a change of one. Keys, stamina purchases and the no-ads pack go out
  // empty too: the client keeps the last account's values.
  MsgId.actorLevelTime,
  MsgId.heroBookInfo,
  MsgId.toyFragList,
  MsgId.storeInfo,
  MsgId.heroHeroBox,
  MsgId.heroBoxKey,
  MsgId.storeNoAdInfo,
  MsgId.storeEnergyInfo,
  MsgId.actorEnergyTime,
  MsgId.alchemyInfo,
  // The keys of draws are items, whose numbers the list of counts cannot name.
  MsgId.lotteryKeyUpdate,
  MsgId.lotteryLotteryInfo,
  MsgId.mailList,
  MsgId.actorVipInfo,
  MsgId.goldPigInfo,
  MsgId.gFInfo,
  MsgId.fRInfo,
  MsgId.miningInfo,
  MsgId.hangupInfo,
  MsgId.jNHInfo,
  MsgId.commQuestion,
  MsgId.commWxClubInfo,
  // The running activities, then the state of each.
  MsgId.operActInfo,
  MsgId.operActLoginWelfareInfo,
  MsgId.operActSpecialBuyInfo,
  MsgId.operActHeroStarInfo,
  MsgId.operActRechargeGift,
  MsgId.operActGoalInfo,
  MsgId.operActGiftStoreActInfo,
  MsgId.operActDailyBuyInfo,
  MsgId.operActExchangeInfo,
  MsgId.operActFCInfo,
  MsgId.passportInfo,
  MsgId.heroRecInfo,
  // Quests by type, 1 first: the locks of the others are worked out from it. They follow the battle pass.
  MsgId.questDailyInfo,
  MsgId.floatTowerInfo,
  MsgId.skytowerInfo,
  MsgId.lostRelicInfo,
  MsgId.skytowerActInfo,
  // May open windows at once. The gift packs go out empty too.
  MsgId.dailySignInfo,
  MsgId.storeGiftInfo,
  // Opens the home screen.
  MsgId.loginFinish,
  // The client's answer may go on with a battle.
  MsgId.fubenLastBattle,
];
