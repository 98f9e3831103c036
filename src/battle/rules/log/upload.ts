import type { Battle } from "../types";
import { Breach, Entry, FightPhase, refuse, TicksAtOnce } from "./entries";

/** A page waits up to a second for something to tell, and then a second for more. */
const TicksOfUpload = 2 * TicksAtOnce;
/** Where the fight stands is told beside the entries that are counted. */
const Uncounted = 3;

/**
 * No page sends more at once, whatever has happened to its line: what it could not send goes up piece by piece. A whole
 * fight in one upload would hold up everybody else.
 */
export function checkUpload(entries: readonly number[][], { log, speed, ticks }: Battle): void {
  if (entries.length === 0 || entries.length > log.CacheMax + Uncounted)
    throw new Breach(`${entries.length} entries at once`);
  let [pace, last, left] = [speed.scale, ticks.count, TicksOfUpload];
  for (const entry of entries) {
    const [kind, value] = entry;
    if (kind === Entry.Phase && value === FightPhase.Start) [pace, last] = [1, 0];
    else if (kind === Entry.Pace) pace = value;
    else if (kind === Entry.Ticks) {
      // A pause may last all night, and costs nothing.
      if (pace > 0) left -= value - last;
      if (left < 0) refuse(entry);
      last = value;
    }
  }
}
