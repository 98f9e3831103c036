import type { AwardRecord, Condition, Rows } from "./index";

declare module "./index" {
  interface Tables {
    /** Player levels; a row for every level that can be reached. */
    levelConfig: Rows<LevelRow>;
    hpReturnConfig: StaminaSettings;
    /** Ways to get more stamina, by `StaminaOffer`. */
    hpGetConfig: Rows<StaminaOfferRow>;
    nameGlobalConfig: RenameSettings;
    /** Avatars and frames. */
    avatarConfig: Rows<AvatarRow>;
    avatarGlobalConfig: AvatarSettings;
    /** Systems that the server opens, by id. */
    sysUnlockConfig: Rows<SystemRow>;
  }
}

export interface LevelRow {
  /** Experience from this level to the next. */
  exp: number;
}

export interface StaminaSettings {
  /** What recovers by itself ends here. */
  hpMaxNum: number;
}

export enum StaminaOffer {
  Diamonds = 1,
  /** For a watched ad. */
  Ad = 2,
}

export interface StaminaOfferRow {
  /** Prices in the order of the day's purchases; there are no more than these. */
  consume: AwardRecord[];
  /** The first entry is the stamina of one purchase. */
  goods: AwardRecord[];
}

export interface RenameSettings {
  /** Price of a rename after the first, free one. */
  changeConsume: AwardRecord;
}

export interface AvatarRow {
  /** 1 avatar, 2 frame. */
  type: 1 | 2;
  /** Image "avatar_icon_{0}" or "avatar_frame_{0}". */
  icon: number;
  /** How to unlock it, shown while it cannot be unlocked. */
  avatarDec: string;
  unlockCond?: Condition;
  price?: AwardRecord;
  /** Bonus for all heroes while unlocked. */
  property?: [attribute: number, value: number][];
  /** Order within its kind, unlocked ones first. */
  sort: number;
}

export interface AvatarSettings {
  avatarDefault: number;
  /** A frame. */
  avatarbgDefault: number;
}

export interface SystemRow {
  name: string;
  /** The menu that leads there. */
  menu: string;
  /** Image "home_icon_{0}" of the pop-up. */
  icon: number;
  sysDesc: string;
  /** Not 0: a pop-up announces the unlock. */
  isShowTips: number;
  /** Not announced in a review build without recharge. */
  shield: 0 | 1;
  unlockCond: Condition[];
}
