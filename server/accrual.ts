import { serverTime } from "./clock";

/** What gathers by the minute while the player does other things, and what he did today to have more of it at once. */
export interface Accrual {
  /** Server time from which the present minutes count. */
  since: number;
  /** Of today: for watched ads, and paid ones. */
  ads: number;
  bought: number;
}

/** It begins with the player, so that something waits when its door opens. */
export const newAccrual = (since: number): Accrual => ({ since, ads: 0, bought: 0 });

const passed = ({ since }: Accrual, hours: number) =>
  Math.min(Math.max(0, serverTime() - since), hours * 3600);

/** Whole minutes; no more than so many hours. */
export const minutes = (accrual: Accrual, hours: number): number => Math.floor(passed(accrual, hours) / 60);

/** Its goods are taken. What is short of a minute stays, so nothing is lost by looking often. */
export function takeAccrued(accrual: Accrual, hours: number): void {
  const left = passed(accrual, hours) % 60;
  accrual.since = serverTime() - left;
}

/** A clock that was ahead once must not hold it up. */
export function mendAccrual(accrual: Accrual): void {
  accrual.since = Math.min(accrual.since, serverTime());
}

export function newDay(accrual: Accrual): void {
  accrual.ads = 0;
  accrual.bought = 0;
}

export const accrualMessage = ({ since, ads, bought }: Accrual) => ({
  time: since,
  adTimes: ads,
  quickTimes: bought,
});
