import type { AwardRecord, Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    /** Daily deals by activity id, then by number from 1 on. */
    daydiscountActConfig: Rows<Rows<DailyDealRow>>;
  }
}

export interface DailyDealRow {
  id: number;
  name: string;
  /** A day. */
  BuyCount: number;
  freeAwards: AwardRecord[];
  /** Real money; without it the pack is free for an ad. */
  chargeId?: number;
  adConsume?: AwardRecord;
  /** In the first row: recharge id of all paid packs together. */
  allInID?: number;
}

export const references: References = {
  daydiscountActConfig: { chargeId: "zhigouRechargeConfig", allInID: "zhigouRechargeConfig" },
};
