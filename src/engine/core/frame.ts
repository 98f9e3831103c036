import { guard } from "./guard";
import { moveTime, now } from "./time";
import { type Walked, WalkList } from "./walk";

const phases = [
  "start",
  "clocks",
  "update",
  "physics",
  "lateUpdate",
  "deferred",
  "preRender",
  "render",
  "postRender",
  "destroy",
] as const;

/** The parts of one frame, in order; modules hook themselves in by phase. */
export type Phase = (typeof phases)[number];

interface Hook extends Walked {
  owner: object;
  fn: () => void;
}

const hooks = new Map<Phase, WalkList<Hook>>(phases.map((phase) => [phase, new WalkList<Hook>()]));
const inOrder = [...hooks.values()];

function run(hook: Hook): void {
  guard(hook.owner, hook.fn);
}

const frameMs = 1000 / 60;
/** A screen may draw this much early and still count as in time. */
const slackMs = 2;

let frame = 0;
let interval = 0;
let time = 0;
let request = 0;
let due = 0;

export class FrameLoop {
  /** How many times faster than real time a developer's page runs. */
  static pace = 1;

  static get frame(): number {
    return frame;
  }

  /** Milliseconds between the last two frames. */
  static get interval(): number {
    return interval;
  }

  /** Milliseconds since the present frame began; 0 before the first one and while frames are stepped by hand. */
  static get spent(): number {
    return request && time ? now() - time : 0;
  }

  static add(phase: Phase, owner: object, fn: () => void): void {
    hooks.get(phase)?.add({ owner, fn, gone: false });
  }

  static remove(phase: Phase, owner: object): void {
    const list = hooks.get(phase);
    if (!list) return;
    for (let i = list.items.length - 1; i >= 0; i--) if (list.items[i].owner === owner) list.removeAt(i);
  }

  /** Runs one frame. Headless tests call it themselves: `step(16)` moves the settable clock on by 16 ms first. */
  static step(ms?: number): void {
    if (ms !== undefined) moveTime(ms);
    const before = time;
    time = now();
    interval = ms ?? (before ? time - before : 0);
    frame++;
    for (const list of inOrder) list.walk(run, undefined);
  }

  /** Steps until the time has passed. */
  static advance(ms: number, stepMs = 16): void {
    for (let left = ms; left > 0; left -= stepMs) FrameLoop.step(Math.min(left, stepMs));
  }

  /** In a page: a frame whenever the screen draws, at most 60 a second, because some things move by the frame. */
  static start(): void {
    if (!request) request = requestAnimationFrame(draw);
  }

  static stop(): void {
    if (request) cancelAnimationFrame(request);
    request = 0;
  }
}

function draw(at: number): void {
  request = requestAnimationFrame(draw);
  if (at < due - slackMs) return;
  due = Math.abs(at - due) <= slackMs ? at + frameMs : Math.max(due + frameMs, at);
  FrameLoop.step();
}
