import type { Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    /** Gears of the piggy bank, one after the other. */
    goldPigConfig: Rows<GoldPigRow>;
  }
}

export interface GoldPigRow {
  /** Diamonds from which on it can be bought, and with which it is full. Both go on from the gear before. */
  gear: [least: number, full: number];
  chargeId: number;
  /** 1: the last one. */
  isEnd: number;
}

export const references: References = { goldPigConfig: { chargeId: "zhigouRechargeConfig" } };
