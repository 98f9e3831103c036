import type { AwardRecord, Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    /** The first recharge, by gear and day. */
    firstChargeConfig: TopupGears;
    /** The same as an event, by activity id. */
    firstChargeActConfig: Rows<TopupGears>;
  }
}

/** By gear, then by day; both from 1. */
export type TopupGears = Rows<Rows<TopupRow>>;

export interface TopupRow {
  /** The gear. */
  id: number;
  day: number;
  awards: AwardRecord[];
  /** On every day of a gear. */
  chargeId: number;
  /** On the first day of the first gear: the product with all gears. */
  allInID?: number;
  /** There too: where the single award leads before the first recharge. */
  jump?: number;
  /** There too: seconds from the event's begin in which it sells. */
  limitTime?: number;
}

const products = { chargeId: "zhigouRechargeConfig", allInID: "zhigouRechargeConfig" } as const;

export const references: References = {
  firstChargeConfig: { ...products, jump: "winJumpConfig" },
  firstChargeActConfig: products,
};
