import type { AwardRecord } from "./tables";

/** An award put together by code, to be shown like those of the tables. */
export class CommAward implements AwardRecord {
  constructor(
    public type = 0,
    /** 0 for plain currencies. */
    public id = 0,
    public count = 0,
  ) {}
}
