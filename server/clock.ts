import { Epoch } from "../src/shared/time";

const minute = 60_000;
const day = 1440 * minute;

/** Milliseconds since 1970. The machine's clock, unless the server keeps one of its own, see `SteadyClock`. */
let read = (): number => Date.now();
export function readTimeFrom(clock: () => number): void {
  read = clock;
}

const toServerTime = (time: number): number => Math.floor(time / 1000) - Epoch;

export const serverTime = (): number => toServerTime(read());

/** Server time of a date, as "2099-12-31". */
export const timeOf = (date: string): number => toServerTime(Date.parse(date));

/** Counts the days of the calendar. They turn at the local midnight, as they do for the player. */
export function dayOf(time: number): number {
  const date = new Date((Epoch + time) * 1000);
  return Math.floor((date.getTime() - date.getTimezoneOffset() * minute) / day);
}

/** Days by which a clock may go back and bring no day again. */
const LongestWayBack = 31;

/**
 * Whether the next day has come after the last one that began. What a day brings is never given twice, so none begins
 * again; only a clock that was far ahead once must not hold up all that follow.
 */
export const isNextDay = (today: number, last: number): boolean =>
  today > last || last - today > LongestWayBack;

/** Milliseconds by a clock that only goes on, even when the machine's is set back. */
export const steadyTime = (): number => performance.timeOrigin + performance.now();

/** Server time of a day's midnight. */
export function startOfDay(day: number): number {
  return toServerTime(new Date(1970, 0, 1 + day).getTime());
}

/** Counts the months of the calendar. */
export function monthOf(day: number): number {
  const date = new Date(1970, 0, 1 + day);
  return 12 * date.getFullYear() + date.getMonth();
}

export const Monday = 1;

/** The last day, this one included, that was a weekday; 0 is Sunday. */
export function lastWeekday(day: number, weekday: number): number {
  // Day 0 was a Thursday.
  return day - ((day + 4 - weekday) % 7);
}

/** Number of today when the day of `time` is day 1. */
export function dayNumber(time: number): number {
  return dayOf(serverTime()) - dayOf(time) + 1;
}
