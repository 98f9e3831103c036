import type { Feature } from "../feature";
import { activities } from "./activities";
import { alchemy } from "./alchemy";
import { avatar } from "./avatar";
import { bag } from "./bag";
import { battle } from "./battle";
import { blessing } from "./blessing";
import { cards } from "./cards";
import { carnival } from "./carnival";
import { challenge } from "./challenge";
import { chapters } from "./chapters";
import { chests } from "./chests";
import { clock } from "./clock";
import { commanders } from "./commanders";
import { developer } from "./developer";
import { equipment } from "./equipment";
import { fallenRelic } from "./fallenRelic";
import { gameClub } from "./gameClub";
import { gatePass } from "./gatePass";
import { giftCodes } from "./giftCodes";
import { gifts } from "./gifts";
import { goalGifts } from "./goalGifts";
import { goldenPig } from "./goldenPig";
import { growthFund } from "./growthFund";
import { handbook } from "./handbook";
import { heroes } from "./heroes";
import { heroFund } from "./heroFund";
import { heroHall } from "./heroHall";
import { hubOffers } from "./hubOffers";
import { idle } from "./idle";
import { level } from "./level";
import { loginGifts } from "./loginGifts";
import { lottery } from "./lottery";
import { mail } from "./mail";
import { mining } from "./mining";
import { money } from "./money";
import { packs } from "./packs";
import { quests } from "./quests";
import { rankComm } from "./rankComm";
import { rankings } from "./rankings";
import { recentClears } from "./recentClears";
import { rechargeDays } from "./rechargeDays";
import { rename } from "./rename";
import { settings } from "./settings";
import { shop } from "./shop";
import { signIn } from "./signIn";
import { skillSlots } from "./skillSlots";
import { stamina } from "./stamina";
import { starGoals } from "./starGoals";
import { surveys } from "./surveys";
import { suspensionTower } from "./suspensionTower";
import { systems } from "./systems";
import { talents } from "./talents";
import { topup } from "./topup";
import { towerPass } from "./towerPass";
import { toys } from "./toys";
import { vip } from "./vip";

/** All that the server serves. A new feature is one module and one line here. */
export const features: readonly Feature[] = [
  clock,
  settings,
  level,
  money,
  bag,
  equipment,
  gifts,
  chests,
  shop,
  packs,
  toys,
  lottery,
  alchemy,
  cards,
  vip,
  stamina,
  systems,
  activities,
  rename,
  avatar,
  battle,
  chapters,
  recentClears,
  commanders,
  skillSlots,
  talents,
  heroes,
  heroHall,
  handbook,
  mail,
  giftCodes,
  gatePass,
  goldenPig,
  growthFund,
  heroFund,
  topup,
  challenge,
  suspensionTower,
  fallenRelic,
  rankComm,
  towerPass,
  hubOffers,
  loginGifts,
  starGoals,
  rechargeDays,
  quests,
  idle,
  mining,
  signIn,
  blessing,
  carnival,
  surveys,
  gameClub,
  goalGifts,
  rankings,
  developer,
];
