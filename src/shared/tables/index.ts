/**
 * All game tables by name. Each feature adds its own:
 * `declare module "./index" { interface Tables { mailConfig: Rows<MailRow> } }`
 */
// biome-ignore lint/suspicious/noEmptyInterface: features fill it by declaration merging
export interface Tables {}

/** Rows keyed by id. */
export type Rows<Row> = Record<number, Row>;

/** Shape of every award, price and cost. */
export interface AwardRecord {
  type: number;
  id: number;
  count: number;
  /** Item properties by number: 1 equipment level, 2 equipment quality. */
  attr?: Record<number, number>;
}

/** [type, a, b]; all conditions of a list must hold, an empty list holds. */
export type Condition = [type: number, a: number, b: number];

/** What one file of `content/tables` adds: several may fill one table. */
export type TablePart = { [Table in keyof Tables]?: Partial<Tables[Table]> };
