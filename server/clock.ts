/** Server time counts seconds from here: 2010-01-01 00:00 at UTC+8. */
const epoch = Date.UTC(2009, 11, 31, 16);

export function serverTime(): number {
  return Math.floor((Date.now() - epoch) / 1000);
}

/** Number of today when the day of `time` is day 1. Days turn at the local midnight, as they do for the player. */
export function dayNumber(time: number): number {
  const midnight = (date: Date) => date.setHours(0, 0, 0, 0);
  const today = midnight(new Date());
  // Rounded: a day on which the clocks change is an hour shorter or longer.
  return Math.round((today - midnight(new Date(epoch + time * 1000))) / 86_400_000) + 1;
}
