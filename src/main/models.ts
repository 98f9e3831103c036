import type { GameModelBase } from "../base";
import { CommModel } from "../features/common/CommModel";
import { ChapterModel } from "../features/home/ChapterModel";
import { LoginModel } from "../features/login/LoginModel";
import { PlayerInfoModel } from "../features/player/PlayerInfoModel";
import { PlayerModel } from "../features/player/PlayerModel";

/** All game models in the order in which they start. A name without a model is still to be built. */
const registry: readonly (string | { readonly Ins: GameModelBase })[] = [
  LoginModel,
  PlayerModel,
  "ActivityModel",
  "MailModel",
  CommModel,
  "HeroModel",
  "HeroInfoModel",
  "ShopModel",
  ChapterModel,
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
  PlayerInfoModel,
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
  return registry.flatMap((entry) => (typeof entry === "string" ? [] : [entry.Ins]));
}
