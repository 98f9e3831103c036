/** Server time counts seconds from here: 2010-01-01 00:00 at UTC+8. */
const epoch = Date.UTC(2009, 11, 31, 16);

const minute = 60_000;
const day = 1440 * minute;

export function serverTime(): number {
  return Math.floor((Date.now() - epoch) / 1000);
}

/** Counts the days of the calendar. They turn at the local midnight, as they do for the player. */
export function dayOf(time: number): number {
  const date = new Date(epoch + time * 1000);
  return Math.floor((date.getTime() - date.getTimezoneOffset() * minute) / day);
}

/** Number of today when the day of `time` is day 1. */
export function dayNumber(time: number): number {
  return dayOf(serverTime()) - dayOf(time) + 1;
}
