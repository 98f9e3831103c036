/**
 * Global bonuses by id. Every source of bonuses gives a value for each; their sums enter the battle.
 * All are rates in ten-thousandths but `HeroAtk` and `Atk`. Runs by job rise with the job, 1 to 6.
 */
export enum AttrID {
  /** Attack of one hero, in points. */
  HeroAtk = 1,
  /** Attack speed of one hero. */
  HeroAtkSpeed = 2,
  /** Attack of all heroes. */
  AtkRate = 3,
  /** Damage of all heroes. */
  DmgRate = 4,
  /** Attack speed of all heroes. */
  AtkSpeedRate = 5,
  /** Extra attack of all heroes, in points. */
  Atk = 6,
  /** Attack of the commander. */
  CommanderAtkRate = 7,
  /** Attack of the heroes of one job. */
  AtkRate_Job_1 = 8,
  AtkRate_Job_2 = 9,
  AtkRate_Job_3 = 10,
  AtkRate_Job_4 = 11,
  AtkRate_Job_5 = 12,
  AtkRate_Job_6 = 13,
  /** Damage of the heroes of one job. */
  DmgRate_Job_1 = 14,
  DmgRate_Job_2 = 15,
  DmgRate_Job_3 = 16,
  DmgRate_Job_4 = 17,
  DmgRate_Job_5 = 18,
  DmgRate_Job_6 = 19,
  /** Attack speed of the heroes of one job. */
  AtkSpeedRate_Job_1 = 20,
  AtkSpeedRate_Job_2 = 21,
  AtkSpeedRate_Job_3 = 22,
  AtkSpeedRate_Job_4 = 23,
  AtkSpeedRate_Job_5 = 24,
  AtkSpeedRate_Job_6 = 25,
  /** Critical chance of one hero. */
  HeroCritChance = 26,
  /** Critical damage of one hero. */
  HeroCritRate = 27,
  /** Critical chance of all heroes. */
  CritChance = 28,
  /** Critical chance of the heroes of one job. */
  CritChance_Job_1 = 29,
  CritChance_Job_2 = 30,
  CritChance_Job_3 = 31,
  CritChance_Job_4 = 32,
  CritChance_Job_5 = 33,
  CritChance_Job_6 = 34,
  /** Critical damage of all heroes. */
  CritRate = 35,
  /** Critical damage of the heroes of one job. */
  CritRate_Job_1 = 36,
  CritRate_Job_2 = 37,
  CritRate_Job_3 = 38,
  CritRate_Job_4 = 39,
  CritRate_Job_5 = 40,
  CritRate_Job_6 = 41,
}

/** All ids in rising order. */
export const AttrIDs = Object.values(AttrID).filter((id) => typeof id === "number");

/** Sources of global bonuses, one bit each: callers combine them. */
export enum SystemAttrType {
  Equip = 1,
  Talent = 2,
  /** The avatar. */
  Head = 4,
  TodayBless = 8,
  Commander = 16,
  Toy = 32,
}

/** The bits of them all, also of those to come. */
export const AllSources = -1;
