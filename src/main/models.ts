import type { GameModelBase } from "../base";
import { page } from "../engine";
import { features } from "../features/feature";

/** The models behind the login, in the order in which they start. A name without a model is still to be built. */
const order = [
  "PlayerModel",
  "ActivityModel",
  "MailModel",
  "CommModel",
  "AwardsModel",
  "HeroModel",
  "HeroInfoModel",
  "ShopModel",
  "ChapterModel",
  "SystemOpenModel",
  "MiningModel",
  "CarnivalModel",
  "GoldenPigModel",
  "GrowthFundModel",
  "InitialTopupModel",
  "GatePassModel",
  "PhysicalSupplementModel",
  "NewBeeHeroModel",
  "GiftExchangeModel",
  "HeroUpCardModel",
  "TeHuiShopModel",
  "BagModel",
  "EquipModel",
  "CommanderModel",
  "HangModel",
  "DayilySignInModel",
  "TodayBlessModel",
  "TaskModel",
  "HandbookModel",
  "LotteryModel",
  "ChallengeModel",
  "CommGatePassModel",
  "RankModel",
  "PlayerInfoModel",
  "TalentModel",
  "OperationalActModel",
  "LoginGiftModel",
  "OnlyDiscountModel",
  "OperationStarUpModel",
  "ContinuousRechargeModel",
  "VipModel",
  "PrivilegeModel",
  "BlessingWishModel",
  "TermOfPlayerModel",
  "PeriodicGiftModel",
  "RechargeGiftModel",
  "AttrModel",
  "RankCommModel",
  "DailyDealModel",
  "SuspensionTowerModel",
  "SuspensionTowerLineUpModel",
  "NewTopupModel",
  "MoneyDrawingModel",
  "HeroHallModel",
  "ToyModel",
  "ChapterIntroModel",
  "QuestionnaireModel",
  "ActExchangeShopModel",
  "FallenRelicFightingModel",
  "FallenRelicModel",
  "NewTopupOperativeModel",
  "GameMomentModel",
];

/** Asking for a model makes it: all exist before the first one starts. */
export function gameModels(): GameModelBase[] {
  const unknown = [...features.models.keys()].filter((name) => !order.includes(name));
  if (unknown.length > 0) throw new Error(`The order of models lacks ${unknown.join(", ")}.`);
  return order.flatMap((name) => features.models.get(name)?.Ins ?? []);
}

/** In developer builds: the models as a global of the page, for its console and for browser tests. */
export function offerModels(): void {
  page.setGlobal("models", Object.fromEntries(features.models));
}
