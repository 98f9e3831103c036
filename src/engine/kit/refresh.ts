import { engineTimer } from "../core/clock";
import { guard } from "../core/guard";

interface Refreshed {
  refresh(): void;
}

const waiting = new Set<Refreshed>();

/** Once at the end of the frame, however much changes until then. */
export function refreshLater(object: Refreshed): void {
  if (waiting.size === 0) engineTimer.callLater(waiting, refreshAll);
  waiting.add(object);
}

export function refreshNow(object: Refreshed): void {
  if (waiting.delete(object)) guard(object, object.refresh);
}

export function dropRefresh(object: Refreshed): void {
  waiting.delete(object);
}

/** Refreshing one object may change others. What has not come to rest after so many rounds goes on in the next frame. */
const rounds = 10;

function refreshAll(): void {
  for (let round = 0; round < rounds && waiting.size > 0; round++) {
    for (const object of [...waiting]) refreshNow(object);
  }
  if (waiting.size > 0) engineTimer.callLater(waiting, refreshAll);
}
