import type { Deed } from "../deeds";
import type { AwardRecord, Rows } from "./index";
import type { References } from "./references";

/** What the hubs hold, each by activity id and then by row from 1 on. */
declare module "./index" {
  interface Tables {
    logActConfig: Rows<Rows<LoginGiftRow>>;
    starActConfig: Rows<Rows<StarGoalRow>>;
    rechargeActConfig: Rows<Rows<RechargeDayRow>>;
    contentActConfig: Rows<Rows<GoalGiftRow>>;
    daydiscountActConfig: Rows<Rows<DailyDealRow>>;
    cyclicgoodsActConfig: Rows<Rows<PeriodicPackRow>>;
    goodsActConfig: Rows<Rows<DiscountRow>>;
    redeemActConfig: Rows<Rows<ExchangeRow>>;
  }
}

/** Bits of what the player has claimed of a row. */
export enum LoginGiftBit {
  Free = 1,
  Paid = 2,
}

export interface LoginGiftRow {
  id: number;
  /** Days on which the player has to come. */
  count: number;
  desc: string;
  freeAwards: AwardRecord[];
  /** For who has bought the event's pack. */
  exAwards: AwardRecord;
  /** Of the pack; in the first row. */
  chargeId?: number;
}

/** Bits of how the player stands with a goal. */
export enum StarGoalBit {
  Bought = 1,
  Claimed = 2,
  PackTaken = 4,
}

export interface StarGoalRow {
  id: number;
  /** A hero, and the stars that he has to reach. */
  condition: number;
  count: number;
  freeAwards?: AwardRecord;
  /** The pack that is sold beside it. */
  exAwards: AwardRecord[];
  chargeId: number;
  oldPrice: number;
}

export interface RechargeDayRow {
  id: number;
  /** Days of the event, each with a recharge of `count` yuan. */
  condition: number;
  count: number;
  desc: string;
  Awards: AwardRecord[];
  jump: number;
}

export interface GoalGiftRow {
  id: number;
  /** What the event counts: the same in all its rows. */
  kind: Deed;
  count: number;
  desc: string;
  Awards: AwardRecord[];
  button: string;
  /** Where it can be reached; without one a tap shows `tips`. */
  jump?: number;
  tips?: string;
}

/** Has one of three prices. */
export interface PackRow {
  id: number;
  name: string;
  BuyCount: number;
  freeAwards: AwardRecord[];
  chargeId?: number;
  adConsume?: AwardRecord;
  Comsume?: AwardRecord;
  /** Of paid packs. */
  oldPrice?: number;
}

/** Can be had anew each day. */
export interface DailyDealRow extends PackRow {
  /** In the first row: recharge id of all paid packs together. */
  allInID?: number;
}

export interface PeriodicPackRow extends PackRow {
  openId: number;
  order: number;
  /** When it can be had again: 1 each day, 2 each week, 3 each month. */
  cyclic: number;
}

export interface DiscountRow extends PackRow {
  order: number;
}

export interface ExchangeRow {
  id: number;
  Awards: AwardRecord;
  compose: AwardRecord[];
  BuyCount: number;
}

const sold = { chargeId: "zhigouRechargeConfig" } as const;

export const references: References = {
  logActConfig: sold,
  starActConfig: { ...sold, condition: "heroConfig" },
  rechargeActConfig: { jump: "winJumpConfig" },
  contentActConfig: { jump: "winJumpConfig" },
  daydiscountActConfig: { ...sold, allInID: "zhigouRechargeConfig" },
  cyclicgoodsActConfig: sold,
  goodsActConfig: sold,
};
