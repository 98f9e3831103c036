import { ConversionId, type MoneyType } from "./money";
import type { AwardRecord } from "./tables";

/** Key of what is awarded in `hbconfig`: a plain currency has one row, other goods have one for each id. */
export const awardKey = (type: MoneyType, id = 0) => type * 1000 + (ConversionId.has(type) ? 0 : id);

/** How the page shows awards that it is told of. */
export enum ShowWay {
  /** In the award window. */
  Plain = 0,
  /** As a summon reveals its heroes. */
  Summon = 1,
  Draw = 2,
  /** In the award window, as something extra. */
  Extra = 3,
  /** As a chest that the player opens; the message names it. */
  Chest = 4,
}

export const award = (type: MoneyType, count: number, id = 0): AwardRecord => ({ type, id, count });

/** An award put together by code, to be shown like those of the tables. */
export class CommAward implements AwardRecord {
  constructor(
    public type = 0,
    /** 0 for plain currencies. */
    public id = 0,
    public count = 0,
  ) {}
}

/** One record for all goods of a kind; pieces of another level or quality are another kind. */
export function sumAwards(awards: readonly AwardRecord[]): AwardRecord[] {
  const sums = new Map<string, AwardRecord>();
  for (const award of awards) {
    const key = `${award.type} ${award.id} ${Object.entries(award.attr ?? {})}`;
    const sum = sums.get(key);
    if (sum) sum.count += award.count;
    else sums.set(key, { ...award });
  }
  return [...sums.values()];
}

/** What the steps below a number have cost: the levels or the stars of a hero. */
export const costsBelow = (
  rows: Readonly<Record<number, { comsume?: readonly AwardRecord[] }>> = {},
  end: number,
): AwardRecord[] =>
  sumAwards(
    Object.entries(rows).flatMap(([number, { comsume = [] }]) => (Number(number) < end ? comsume : [])),
  );
