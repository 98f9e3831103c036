import type { AwardRecord, Rows } from "./index";
import { PrivilegeType } from "./privileges";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    /** What a draw gives: by kind, then by the last chapter that is cleared. */
    moneyDrawingConfig: Rows<Rows<MoneyDrawingRow>>;
    /** The kinds of draws for goods: 1 fortune, 2 alchemy. */
    moneyDrawingGlobalConfig: Rows<MoneyDrawingKind>;
  }
}

/** By kind: the privilege that brings more draws. */
export const drawPrivileges: Readonly<Record<number, PrivilegeType>> = {
  1: PrivilegeType.FortuneDraws,
  2: PrivilegeType.AlchemyDraws,
};

export interface MoneyDrawingRow {
  minAward: AwardRecord;
  /** What the award is multiplied by, the largest last; the second number is its chance in ten-thousandths. */
  criNum: [factor: number, chance: number][];
}

export interface MoneyDrawingKind {
  title: string;
  refTxt: string;
  /** {0}: number of draws. */
  btnTxt: string;
  /** Under the button once all draws are used. */
  endTxt: string;
  /** {0} of {1} draws of the day. */
  usedTxt: string;
  freeTime: number;
  /** Free ones included, without privileges. */
  maxTime: number;
  /** Draws for watched ads, counted apart. */
  adTime: number;
  /** Price of a draw. */
  consume: AwardRecord;
  /** Its id is the ad's. */
  adConsume: AwardRecord;
  effId: number;
  effSize: number;
}

export const references: References = { moneyDrawingGlobalConfig: { effId: "effectConfig" } };
