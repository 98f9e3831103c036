/** What an award, a price or a cost is made of. */
export enum MoneyType {
  AWARD_EXP = 1,
  AWARD_GOLD = 2,
  AWARD_DIAMOND = 3,
  /** Stamina. */
  AWARD_ENERGY = 4,
  AWARD_PASSPORT = 5,
  /** An item of the bag. */
  AWARD_ITEM = 6,
  AWARD_BOXKEY = 7,
  /** A hero, or fragments of one. */
  AWARD_HERO = 8,
  AWARD_HERO_BOX = 9,
  /** One watched ad, as a price. */
  AWARD_AD = 10,
  AWARD_GIFT = 11,
  AWARD_TimeTower = 14,
  AWARD_FreeAD = 15,
  AWARD_HeroExp = 16,
  AWARD_HeroExChange = 17,
  AWARD_DAILY_LIVE = 18,
  AWARD_WEEK_LIVE = 19,
  AWARD_TOY_FRAG = 20,
  AWARD_Syk = 21,
  AWARD_Vip = 22,
  AWARD_RelicPoint = 23,
  AWARD_RelicCoin = 24,
}

/** What comes in fragments. */
export const inFragments: readonly (MoneyType | undefined)[] = [
  MoneyType.AWARD_HERO,
  MoneyType.AWARD_TOY_FRAG,
];

/** Diamonds that a yuan is worth. */
export const DiamondsOfYuan = 10;

/** The plain currencies: the player has one balance of each. */
export const ConversionId: ReadonlySet<MoneyType> = new Set([
  MoneyType.AWARD_EXP,
  MoneyType.AWARD_GOLD,
  MoneyType.AWARD_DIAMOND,
  MoneyType.AWARD_ENERGY,
  MoneyType.AWARD_PASSPORT,
  MoneyType.AWARD_AD,
  MoneyType.AWARD_TimeTower,
  MoneyType.AWARD_FreeAD,
  MoneyType.AWARD_HeroExp,
  MoneyType.AWARD_HeroExChange,
  MoneyType.AWARD_DAILY_LIVE,
  MoneyType.AWARD_WEEK_LIVE,
  MoneyType.AWARD_Syk,
  MoneyType.AWARD_Vip,
  MoneyType.AWARD_RelicPoint,
  MoneyType.AWARD_RelicCoin,
]);
