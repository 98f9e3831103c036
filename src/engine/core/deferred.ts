import type { Fn, Owner } from "./events";
import { FrameLoop } from "./frame";
import { guard } from "./guard";

interface Call {
  /** The clock it was asked through. */
  clock: object;
  owner: Owner;
  fn: Fn;
  args: readonly unknown[] | undefined;
  /** The call that asked for this one, while the queue runs. */
  cause: Call | null;
  waits: boolean;
}

const queue: Call[] = [];
let running: Call | null = null;

/** Calls for the end of the frame; one queue for all clocks. */
export function defer(clock: object, owner: Owner, fn: Fn, args?: readonly unknown[] | null): void {
  const call = find(owner, fn);
  if (call) {
    call.clock = clock;
    call.args = args ?? undefined;
  } else {
    queue.push({ clock, owner, fn, args: args ?? undefined, cause: running, waits: true });
  }
}

/** Without a function: all of the owner; without an owner: all of the clock. */
export function dropDeferred(clock: object, owner?: Owner, fn?: Fn): void {
  for (const call of queue) {
    if (call.clock === clock && (owner === undefined || call.owner === owner) && (!fn || call.fn === fn)) {
      call.waits = false;
    }
  }
}

function find(owner: Owner, fn: Fn): Call | undefined {
  return queue.find((call) => call.waits && call.owner === owner && call.fn === fn);
}

/** Whether a function asked for itself, be it through others; such a call would keep the frame from ending. */
function asksItself(call: Call): boolean {
  for (let cause = call.cause; cause; cause = cause.cause) {
    if (cause.owner === call.owner && cause.fn === call.fn) return true;
  }
  return false;
}

/** What is asked for meanwhile joins the end of the queue and runs too. */
function runAll(): void {
  let kept = 0;
  for (let i = 0; i < queue.length; i++) {
    const call = queue[i];
    if (!call.waits) continue;
    if (asksItself(call)) {
      call.cause = null;
      queue[kept++] = call;
      continue;
    }
    call.waits = false;
    running = call;
    guard(call.owner, call.fn, call.args);
    running = null;
  }
  queue.length = kept;
}

FrameLoop.add("deferred", queue, runAll);
