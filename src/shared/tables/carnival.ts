import type { Deed } from "../deeds";
import type { AwardRecord, Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    /** By gear, then by day 1 to 7. */
    carnivalConfig: Rows<Rows<CarnivalDayRow>>;
    carnivalTaskConfig: Rows<CarnivalTaskRow>;
    carnivalGoodsConfig: Rows<CarnivalGoodsRow>;
    /** By gear, then from 1 on. */
    carnivalCodeAwardConfig: Rows<Rows<CarnivalPointRow>>;
  }
}

/** How long a carnival lasts. */
export const CarnivalDays = 7;

export interface CarnivalDayRow {
  /** In the order by which the server names them. */
  task: number[];
  goods: number[];
  /** Of day 1: what the home screen's button shows. */
  name?: string;
  mainAnimationId?: number;
  icon?: number;
}

export interface CarnivalTaskRow {
  taskType: Deed;
  taskTargetCount: number;
  taskCondition?: number;
  /** {0} is the target, {1} the condition. */
  taskContent: string;
  taskAward: AwardRecord[];
  /** Points. */
  taskCodeAward: number;
}

export interface CarnivalGoodsRow {
  id: number;
  name: string;
  buyCount: number;
  /** The price; without one, and without a recharge, it is free. */
  comsume?: AwardRecord;
  chargeId?: number;
  freeAwards: AwardRecord[];
  /** What the goods would cost one by one. */
  price: number;
  goodsCodeAward: number;
}

export interface CarnivalPointRow {
  code: number;
  awards: AwardRecord[];
  /** 1: a chest, 0: shows its first award. */
  isChest: 0 | 1;
}

export const references: References = {
  carnivalConfig: {
    task: "carnivalTaskConfig",
    goods: "carnivalGoodsConfig",
    mainAnimationId: "effectConfig",
  },
  carnivalGoodsConfig: { chargeId: "zhigouRechargeConfig" },
};
