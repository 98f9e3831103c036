import type { Condition, Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    /** Events that the server opens and closes, by activity id. */
    actOpenConfig: Rows<ActOpenRow>;
    /** What their pages look like. */
    actBottomConfig: Rows<ActBottomRow>;
    /** Those that the player is told of by a pop-up. */
    actDisplayConfig: Rows<ActDisplayRow>;
  }
}

export enum ActType {
  GatePass = 1,
  /** The hero fund. */
  NewBeeHero = 2,
  Ranking = 3,
  LoginGift = 4,
  OperationStarUp = 5,
  ContinuousRecharge = 6,
  OnlyDiscount = 7,
  /** A summon pool that comes and goes. */
  TimeLottery = 8,
  DailyDiscount = 9,
  PeriodicGift = 10,
  /** Goals with gifts. */
  RechargeGift = 11,
  ActExchangeShop = 12,
  /** First recharge as an event. */
  NewTopupOperative = 13,
}

/** From when an event counts its time. */
export enum OpenTimeType {
  /** The player's first day. */
  Always = 1,
  /** `openTimeParam` [level, days]: so many days after the player has reached the level. */
  Level = 2,
  /** [1, weeks]: for all players, so many weeks after the server's first Monday. */
  Weeks = 3,
  Never = 5,
}

export interface ActOpenRow {
  openId: number;
  actType: ActType;
  /** Of its week, for those in a hub; else its own. */
  name: string;
  openTimeType: OpenTimeType;
  openTimeParam: number[];
  /** Seconds. */
  duration: number;
  /** Seconds from one beginning to the next, and the day on which it ends for good. */
  cyclicParam: [] | [period: number, last: string];
  /** Menu that leads to it; each hub is one. */
  enterSysName?: string;
  /** Its window inside the hub, and its place among the tabs. */
  viewName?: string;
  order?: number;
  /** Picture on its tab. */
  icon?: string;
  /** Where the hub's button leads. */
  jump?: number;
  openCond?: Condition[];
}

export interface ActBottomRow {
  /** Its own name. */
  title?: string;
  /** The word on its tab. */
  tab?: string;
  /** The hub's picture, a file of "BigTexture". */
  backImg?: string;
  /** Picture of the help button, and id of the help text. */
  ruleText?: [image: string, id: string];
  /** 1: the hub tells how long it goes on. */
  showTime?: number;
  /** What it is about, under its name. */
  minTitle?: string;
  /** What moves behind each gear of a first recharge. */
  animationId?: number[];
}

export interface ActDisplayRow {
  /** 2: pops up at each login, else once a day. */
  type: number;
  title: string;
  desc: string;
  /** A file of "BigTexture". */
  BgName: string;
  /** Window that its button opens. */
  btnJump: string;
}

export const references: References = {
  actOpenConfig: { icon: "image {0}", jump: "winJumpConfig" },
  actBottomConfig: {
    backImg: "image resources/UI/Image/BigTexture/{0}.png",
    animationId: "effectConfig",
  },
  actDisplayConfig: { BgName: "image resources/UI/Image/BigTexture/{0}.png" },
};
