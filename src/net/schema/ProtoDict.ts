/*
 * Keeps one table of messages from which both the compile-time types and the run-time lookup are
 * derived. The types turn a row into the message types of its id, so that a call such as sendMsg
 * is checked against the right fields. At run time init resolves the codec names of the rows in
 * the packages it is given and fills a static array, from which getProto reads by id. The imports
 * are for types only, so this module loads without the codecs, and init has to run before a lookup
 * finds anything.
 */
import type * as schema from "./schema.js";
import type { Codec } from "./schema.js";

/**
 * The schema module seen as a type: its keys are package names such as "login", and under each
 * stand the codecs by message name.
 */
type Packages = typeof schema;
/** "package.Message" */
type CodecName = { [P in keyof Packages]: `${P}.${keyof Packages[P] & string}` }[keyof Packages];
/**
 * Splits a name at the dot and looks up the type: "login.CCheckPwd" gives P as "login" and M as
 * "CCheckPwd". The constraint on P admits known packages only. M is just a string to the compiler,
 * so the intersection with the package's keys is needed before it can serve as an index. Null does
 * not match the template and yields never.
 */
type CodecOf<N> = N extends `${infer P extends keyof Packages}.${infer M}`
  ? Packages[P][M & keyof Packages[P]]
  : never;

/** What travels under an id: from the client, from the server. */
export interface Proto {
  /**
   * Null where the client sends nothing, as under id 7. The codec is typed for a plain object
   * because a lookup by a number at run time cannot know the message; the exact types come from
   * Request and Response.
   */
  request: Codec<object> | null;
  /**
   * Null where the server sends nothing under the same id, as under 19.
   */
  response: Codec<object> | null;
}

/**
 * All messages by name: the id, what the client sends under it, what the server sends under it.
 * With both it is a request and its reply, with the last alone a push, with the first alone a request
 * that is answered by pushes.
 */
const messages = {
  loginActorList: [1, "login.CActorList", "login.SActorList"],
  loginCreateActor: [2, "login.CCreateActor", "login.SCreateActor"],
  loginDeleteActor: [3, "login.CDeleteActor", "login.SDeleteActor"],
  loginRandomName: [4, "login.CRandomName", "login.SRandomName"],
  loginEnterGame: [5, "login.CEnterGame", "login.SEnterGame"],
  loginCheckPwd: [6, "login.CCheckPwd", "login.SCheckPwd"],
  actorInit: [7, null, "actor.SInitBase"],
  actorUpdateProp: [8, null, "actor.SUpdateProp"],
  actorServerTime: [9, null, "actor.SServerTime"],
  actorBeatTime: [10, "actor.CBeatTime", "actor.SBeatTime"],
  actorSettings: [11, "actor.CSettings", "actor.SSettings"],
  commTipmsg: [13, null, "comm.STipmsg"],
  commNotice: [14, null, "comm.SNotice"],
  bagList: [15, null, "bag.SBagItemList"],
  bagAddItem: [16, null, "bag.SAddItem"],
  bagDelItem: [17, null, "bag.SDelItem"],
  bagChangeItem: [18, null, "bag.SChangeItem"],
  bagUseItem: [19, "bag.CUseItem", null],
  mailList: [21, null, "mail.SMailList"],
  mailDelete: [22, "mail.CDeleteMail", "mail.SDelMail"],
  mailRead: [23, "mail.CReadMail", null],
  mailGetAtt: [25, "mail.CGetMailAtt", null],
  loginFinish: [26, null, "comm.Empty"],
  actorMoneyList: [27, null, "actor.SMoneyList"],
  actorMoneyUpdate: [28, null, "actor.SMoneyUpdate"],
  commGM: [29, "comm.CGM", null],
  heroList: [30, null, "hero.SHeroList"],
  heroLevelUp: [31, "hero.CLevelUp", null],
  heroSummon: [32, "hero.CSummon", null],
  heroBattle: [33, "hero.CBattle", "hero.SBattle"],
  heroFragList: [34, null, "hero.SFragList"],
  heroFragUpdate: [35, null, "hero.Fragment"],
  heroHeroUpdate: [36, null, "hero.Hero"],
  fubenInfo: [37, null, "fuben.SFubenInfo"],
  fubenSettlement: [38, "fuben.CSettlement", "fuben.SSettlement"],
  heroSetBuff: [39, "hero.CSetBuff", null],
  storeInfo: [40, null, "store.SStoreInfo"],
  storeBuy: [41, "store.CBuy", "store.SBuy"],
  storeRefresh: [42, "store.CRefresh", null],
  heroHeroBox: [43, null, "hero.SHeroBox"],
  heroBoxKey: [44, null, "hero.SBoxKey"],
  heroUpdateBoxKey: [45, null, "hero.BoxKey"],
  commShowAward: [46, null, "comm.SShowAward"],
  fubenLevelAward: [47, "fuben.LevelAward", "fuben.LevelAward"],
  actorLevelAward: [48, null, "actor.SLevelAward"],
  actorSysUnlock: [49, null, "actor.SSysUnlock"],
  actorUpdateSysUnlock: [50, null, "actor.SUpdateSysUnlock"],
  miningInfo: [51, null, "other.SMiningInfo"],
  miningQuick: [52, "comm.Empty", "other.SMiningQuick"],
  miningQuickAward: [53, "comm.Empty", null],
  miningHero: [54, "other.MiningHero", null],
  miningAwardInfo: [55, "comm.Empty", "other.SMiningAward"],
  miningTimeAward: [56, "comm.Empty", null],
  miningActHero: [57, "other.MiningActHero", null],
  heroHeroUnlock: [58, null, "hero.Unlock"],
  jNHInfo: [59, null, "other.SJiaNianHuaInfo"],
  jNHScore: [60, null, "other.SJiaNianHuaScore"],
  jNHTask: [61, null, "other.SJNHTaskUpdate"],
  jNHTaskAward: [62, "other.CJNHTaskAward", null],
  jNHScoreAward: [63, "other.CJNHScoreAward", "other.SJNHScoreAward"],
  goldPigInfo: [64, null, "other.SGoldPigInfo"],
  goldPigAward: [65, "comm.Empty", null],
  gFInfo: [66, null, "other.SGrowFundInfo"],
  gFCharge: [67, null, "other.SGrowFundCharge"],
  gFAward: [68, "other.GrowFundAward", "other.GrowFundAward"],
  fRInfo: [69, null, "other.SFirstRecharge"],
  fRAward: [70, "other.FirstRechargeAward", "other.FirstRechargeAward"],
  operActInfo: [71, null, "operact.SOpenList"],
  operActUpdate: [72, null, "operact.Act"],
  passportInfo: [73, null, "operact.SPassportInfo"],
  passportUpdate: [74, null, "operact.SPassportUpdate"],
  passportAward: [75, "operact.CPassportAward", "operact.SPassportAward"],
  passportLevel: [76, "operact.CPassportLevel", null],
  heroRecInfo: [77, null, "operact.SHeroRecInfo"],
  heroRecUpdate: [78, null, "operact.SHeroRecUpdate"],
  heroRecAward: [79, "operact.CHeroRecAward", "operact.SHeroRecAward"],
  storeEnergyInfo: [80, null, "store.SEnergyBuy"],
  storeEnergyBuy: [81, "store.CEnergyBuy", null],
  actorEnergyTime: [82, null, "actor.SEneryTime"],
  commCdkey: [83, "comm.CCdkey", "comm.SCdkey"],
  fubenRelive: [84, "fuben.CRelive", "fuben.SRelive"],
  fubenBattle: [85, "fuben.CBattleInit", "fuben.SBattleInit"],
  monthCardInfo: [86, null, "other.SMonthCardList"],
  monthCardUpdate: [87, null, "other.MonthCardInfo"],
  monthCardDaily: [88, "other.CMonthCardDaily", null],
  monthCardPrivilege: [89, "other.CMonthCardPG", null],
  storeGiftInfo: [90, null, "store.SGiftInfo"],
  storeGiftUpdate: [91, null, "store.GiftStore"],
  storeStatus: [92, "store.CStatus", null],
  loginOther: [93, null, "comm.Empty"],
  bagTakeOn: [94, "bag.CTakeOn", null],
  bagTakeOff: [95, "bag.CTakeOff", null],
  bagEquipLevel: [96, "bag.CEquipLevel", null],
  bagEquipQuality: [97, "bag.CEquipQuality", null],
  bagOneKeyQuality: [98, "comm.Empty", "bag.SOnekeyQuality"],
  commanderInfo: [99, null, "other.SCommanderList"],
  commanderUpdate: [100, null, "other.Commander"],
  commanderBattle: [101, "other.CommanderBattle", "other.CommanderBattle"],
  hangupInfo: [102, null, "other.SHangupInfo"],
  hangupTimeAwardInfo: [103, "comm.Empty", "other.SHangupAwardInfo"],
  hangupQuickAwardInfo: [104, "comm.Empty", "other.SHangupAwardInfo"],
  hangupTimeAward: [105, "comm.Empty", null],
  hangupQuickAward: [106, "comm.Empty", null],
  dailySignInfo: [107, null, "other.SDailySignInfo"],
  dailySignSign: [108, "comm.Empty", "other.DailySignSign"],
  dailySignAward: [109, "other.DailySignAward", "other.DailySignAward"],
  dailyBlessInfo: [110, null, "other.SDailyBlessInfo"],
  actorLevelTime: [111, null, "actor.SLevelTime"],
  fubenBattleVerify: [113, "fuben.CStep", "fuben.SStep"],
  questDailyInfo: [114, null, "other.SDailyInfo"],
  questDailyUpdate: [115, null, "other.Quest"],
  questDailyAward: [116, "other.CDailyAward", null],
  fubenStep: [120, "fuben.CStep", "fuben.SStep"],
  loginKick: [121, null, "comm.Empty"],
  heroBookInfo: [122, null, "hero.BookInfo"],
  heroBookUpdate: [123, null, "hero.BookHero"],
  heroBookPoint: [124, "hero.CBookPoint", "hero.SBookPoint"],
  heroBookAward: [125, "hero.BookAward", "hero.BookAward"],
  commSettingInfo: [126, null, "comm.SSetting"],
  commSettingUpdate: [127, "comm.Setting", "comm.Setting"],
  commanderLevel: [128, "other.CCommanderLevel", null],
  commanderADUpdate: [129, null, "other.SCommanderAD"],
  fubenOpenBox: [130, "fuben.COpenBox", "fuben.SOpenBox"],
  lotteryKeyInfo: [131, null, "other.SLotteryKey"],
  lotteryKeyUpdate: [132, null, "other.SLotteryKeyUpdate"],
  lotteryLotteryInfo: [133, null, "other.SLotteryInfo"],
  lotteryLotteryUpdate: [134, null, "other.LotteryInfo"],
  lotteryLottery: [135, "other.CLottery", "other.SLottery"],
  fubendayInit: [136, "comm.Empty", "fuben.SBattleDayInit"],
  skytowerInfo: [137, null, "fuben.SSkytowerInfo"],
  skytowerAward: [138, "fuben.SkytowerAward", "fuben.SkytowerAward"],
  skytowerBattleInit: [139, "fuben.CSkytowerInit", "fuben.SBattleInit"],
  skytowerSettlement: [140, "fuben.CSkytowerSett", "fuben.SSkytowerSett"],
  skytowerActInfo: [141, null, "fuben.SSkytowerActInfo"],
  skytowerActUpdate: [142, null, "fuben.SSkytowerActInfo"],
  skytowerActAward: [143, "fuben.CSkytowerActAward", "fuben.SSkytowerActAward"],
  storeUseNoAd: [144, "store.CNoAd", null],
  storeNoAdInfo: [145, null, "store.SNoAd"],
  fubenRebattle: [146, "fuben.CRebattle", null],
  operActRankActInfo: [147, "operact.CRankActInfo", "operact.SRankActInfo"],
  skytowerSwap: [148, "fuben.CSkytowerSwap", null],
  commanderSkillUpdate: [149, "other.CCommanderSkill", "other.SCommanderSkill"],
  actorRename: [150, "actor.Rename", "actor.Rename"],
  actorRenameInfo: [151, "comm.Empty", "actor.SRenameInfo"],
  heroReborn: [152, "hero.CReborn", null],
  heroStarUp: [153, "hero.CStarUp", "hero.SStarUp"],
  heroSRebornUpdate: [154, null, "hero.SRebornUpdate"],
  actorAvatarInfo: [155, null, "actor.SAvatarInfo"],
  actorAvatarUnlock: [156, "actor.AvatarUnlock", "actor.AvatarUnlock"],
  actorAvatarUse: [157, "actor.AvatarUse", "actor.AvatarUse"],
  heroDisassembly: [158, "comm.Empty", null],
  commanderActive: [159, "other.CCommanderActive", null],
  questQuestLive: [160, null, "other.SQuestLive"],
  questLiveAward: [161, "other.QuestLiveAward", "other.QuestLiveAward"],
  talentInfo: [162, null, "other.STalentInfo"],
  talentActive: [163, "other.TalentAct", "other.TalentAct"],
  operActLoginWelfareInfo: [164, null, "operact.SLoginWelfareInfo"],
  operActLoginWelfareAward: [165, "operact.CLoginWelfareAward", "operact.SLoginWelfareAward"],
  operActSpecialBuyInfo: [166, null, "operact.SSpecialBuyInfo"],
  operActSpecialBuy: [167, "operact.CSpecialBuy", "operact.SSpecialBuy"],
  fubenLastBattle: [168, null, "fuben.SLastbattle"],
  operActHeroStarInfo: [169, null, "operact.SHeroStarInfo"],
  operActHeroStarAward: [170, "operact.CHeroStarAward", "operact.SHeroStarAward"],
  operActRechargeGift: [171, null, "operact.SRechargeGift"],
  operActRechargeGiftAward: [172, "operact.RechargeGiftAward", "operact.RechargeGiftAward"],
  actorVipInfo: [173, null, "actor.SVipInfo"],
  actorVipLevelAward: [174, "comm.Empty", "comm.Empty"],
  actorVipBuy: [175, "actor.VipBuy", "actor.VipBuy"],
  lotterySelect: [176, "other.LotterySelect", "other.LotterySelect"],
  operActGoalInfo: [177, null, "operact.SGoalInfoList"],
  operActGoalUpdate: [178, null, "operact.SGoalInfo"],
  operActGoalAward: [179, "operact.GoalAward", "operact.GoalAward"],
  operActGiftStoreActInfo: [180, null, "operact.SGiftStoreActInfo"],
  operActGiftStoreActBuy: [181, "operact.CGiftStoreActBuy", "operact.SGiftStoreActBuy"],
  operActDailyBuyInfo: [182, null, "operact.SGiftStoreActInfo"],
  operActDailyBuy: [183, "operact.CGiftStoreActBuy", "operact.SGiftStoreActBuy"],
  floatTowerInfo: [184, null, "fuben.SFloatTowerInfo"],
  floatTowerAward: [185, "fuben.FloatTowerAward", "fuben.FloatTowerAward"],
  floatTowerGetFighter: [186, "comm.Empty", "fuben.FloatTowerFighter"],
  floatTowerSetFighter: [187, "fuben.FloatTowerFighter", "fuben.FloatTowerFighter"],
  floatTowerBattleInit: [188, "fuben.CFloatTowerInit", "fuben.SBattleInit"],
  floatTowerSettlement: [189, "fuben.CFloatTowerSett", "fuben.SFloatTowerSett"],
  floatTowerRankInfo: [190, "fuben.CFloatTowerRank", "fuben.SFloatTowerRank"],
  alchemyInfo: [191, null, "other.SAlchemyInfo"],
  alchemyAlchemy: [192, "other.CAlchemy", "other.SAlchemy"],
  bagSelectPackage: [193, "bag.CSelectPackage", null],
  heroHallInfo: [194, null, "hero.SHallInfo"],
  heroHallUpdate: [195, null, "hero.SHallUpdate"],
  heroHallUnlock: [196, "hero.HallUnlock", "hero.HallUnlock"],
  heroHallHero: [197, "hero.CHallHero", "hero.SHallHero"],
  heroHallCd: [198, "hero.HallCd", "hero.HallCd"],
  heroStarDown: [199, "hero.CStarDown", "hero.SStarDown"],
  toyInfo: [200, null, "other.SToyInfo"],
  toyUpdate: [201, null, "other.ToyInfo"],
  toyFragList: [202, null, "other.SToyFragList"],
  toyFragUpdate: [203, null, "other.ToyFragment"],
  toyActive: [204, "other.CToyActive", null],
  toyLevel: [205, "other.CToyLevel", null],
  commanderSkillAct: [206, "other.CommanderSkillAct", "other.CommanderSkillAct"],
  toySkillStar: [207, "other.CToySKillStar", "other.SToySKillStar"],
  bagConsumePackage: [208, "bag.CConsumePackage", null],
  fubenRecent: [209, "fuben.CMainLineRecent", "fuben.SMainLineRecent"],
  jNHBuy: [210, "other.CJiaNianHuaBuy", "other.SJiaNianHuaBuy"],
  floatTowerFighterFv: [211, "fuben.CFloatTowerFv", "fuben.SFloatTowerFv"],
  commQuestion: [212, "other.CQuestionFinish", "other.SQuestionInfo"],
  operActExchangeInfo: [213, null, "operact.SExchangeInfo"],
  operActExchangeItem: [214, "operact.ExchangeItem", "operact.ExchangeItem"],
  floatTowerSweep: [215, "comm.Empty", "fuben.SFloatTowerSweep"],
  fubenHelpSkill: [216, null, "fuben.SBattleHelpSkill"],
  heroBookStageAward: [217, "hero.BookStageAward", "hero.BookStageAward"],
  heroHallAdUpdate: [218, null, "hero.SHallAdUpdate"],
  lostRelicInfo: [219, null, "fuben.SLostRelicInfo"],
  lostRelicRank: [220, "comm.Empty", "fuben.SLostRelicRank"],
  lostRelicBoxAward: [221, "fuben.LostRelicBoxAward", "fuben.LostRelicBoxAward"],
  lostRelicSetFighter: [222, "fuben.CLostRelicFighter", "fuben.SLostRelicFighter"],
  lostRelicSweep: [223, "comm.Empty", null],
  lostRelicBattleInit: [224, "fuben.CLostRelicInit", "fuben.SBattleInit"],
  lostRelicSettlement: [225, "fuben.CLostRelicSett", "fuben.SLostRelicSett"],
  lostRelicAdPrepare: [226, "fuben.LostRelicAd", "comm.Empty"],
  lostRelicAdFinish: [227, null, "fuben.LostRelicAd"],
  operActFCInfo: [228, null, "operact.SFirstRechargeAct"],
  operActFCAward: [229, "operact.FCActAward", "operact.FCActAward"],
  commWxClubInfo: [230, null, "other.SWxClubInfo"],
  commWxClubAward: [231, "other.WxClubAward", "other.WxClubAward"],
  commWxClubVisit: [232, "comm.Empty", null],
} as const satisfies Record<string, readonly [number, CodecName | null, CodecName | null]>;

/**
 * Keeps the literals of the table: "as const" stops 1 and "login.CActorList" from widening to
 * number and string, and "satisfies" checks the rows without changing their type. With an ordinary
 * annotation as a Record, the types below would lose the link between an id and its messages.
 */
type Messages = typeof messages;
type Name = keyof Messages;
/**
 * Turns the table round, so that the id becomes the key: 10 leads to the row of actorBeatTime. Ids
 * have to be unique. Two rows with the same id would merge here into one key with the union of
 * both rows, without an error on this line, and at run time the later row would replace the
 * earlier one.
 */
type ById = { [N in Name as Messages[N][0]]: Messages[N] };
/**
 * Takes the message type out of the codec's type, so that callers deal with fields and not with
 * codecs. Where a row names the same codec twice, as 68 does, request and response have the same
 * type.
 */
type MessageOf<N> = CodecOf<N> extends Codec<infer Message> ? Message : never;

/**
 * The union of all ids as number literals; 12, which no row uses, does not fit it. The constant of
 * the same name below is a value, and since types and values have separate names in TypeScript,
 * one import of MsgId brings both.
 */
export type MsgId = keyof ById;
/** Ids under which the client sends. */
export type RequestId = { [Id in MsgId]: ById[Id][1] extends null ? never : Id }[MsgId];
/** Ids under which the server sends. */
export type ResponseId = { [Id in MsgId]: ById[Id][2] extends null ? never : Id }[MsgId];
/** The message that the client sends under an id. */
export type Request<Id extends MsgId> = MessageOf<ById[Id][1]>;
/** The message that the server sends under an id. */
export type Response<Id extends MsgId> = MessageOf<ById[Id][2]>;

/** Message ids by name. */
export const MsgId = Object.fromEntries(Object.entries(messages).map(([name, [id]]) => [name, id])) as {
  /**
   * The cast gives back what Object.fromEntries loses, the pairing of each name with its own id.
   * MsgId.actorBeatTime thus has the type 10, not number, and that literal is what lets sendMsg
   * choose the matching Request and Response. It holds because name and id are taken from the same
   * entry. The readonly binds the compiler only; the object is not frozen.
   */
  readonly [N in Name]: Messages[N][0];
};

/** The messages by id; empty until `codecs.ts` has come. */
export class ProtoDict {
  /**
   * The index is the id itself, so the array has holes: nothing stands at 0 or 12. Once filled its
   * length is 233, the highest id plus one, and not the number of messages. The readonly protects
   * the reference, while init writes the slots.
   */
  static readonly protos: Proto[] = [];

  /**
   * Writes each slot by its id, so a second run replaces the pairs and adds none. The packages
   * come as an argument because importing them as values here would tie the loading of this module
   * to that of the codecs.
   */
  static init(packages: Packages): void {
    // Finds a codec by its name in the table: "hero.CStarUp" leads to packages.hero.CStarUp. Null
    // stays null and means that nothing travels in that direction, unlike the undefined of
    // getProto, which means that the id has no entry.
    const find = (name: CodecName | null) => {
      // For null the optional call gives undefined; the empty array in its place keeps the
      // destructuring from throwing and leaves both parts undefined. Otherwise there are two
      // parts, since CodecName allows one package and one message.
      const [home, message] = name?.split(".") ?? [];
      // The casts are needed because split returns plain strings; the names themselves were
      // checked where the table is declared. At run time nothing checks them again: a package that
      // is absent throws a TypeError here, whereas a message absent from its package gives
      // undefined without a sound.
      return home ? (packages[home as keyof Packages] as Record<string, Codec<object>>)[message!] : null;
    };
    // The names of the rows play no part here, and the order of the rows does not matter as long
    // as no id occurs twice.
    for (const [id, request, response] of Object.values(messages)) {
      // Row 5 puts both login codecs into slot 5, while row 7 gives its slot a null request and
      // the codec of "actor.SInitBase" as response. A message that many rows share, such as
      // "comm.Empty", is looked up anew for each of them in the same place.
      ProtoDict.protos[id] = { request: find(request), response: find(response) };
    }
  }

  /**
   * MainSocket passes this function on its own to its base class, so it must not depend on "this";
   * that is why the body names the class. As the array is read at the time of the call, the
   * function may be handed over before init has run, provided that the first lookup comes later.
   */
  static getProto(id: number): Proto | undefined {
    // An id without a row gives undefined and no error, so a caller has to test the result before
    // it reads a codec, and then test the codec for null as well.
    return ProtoDict.protos[id];
  }
}
