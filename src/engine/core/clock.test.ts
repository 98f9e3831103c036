import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { engineTimer, now, setTimeSource, Timer } from "./clock";
import { destroyed } from "./destroyed";
import { FrameLoop } from "./frame";

const owner = {};
let ran: unknown[];
const note = (value?: unknown) => void ran.push(value);
const noteToo = (value?: unknown) => void ran.push(value);

beforeEach(() => {
  ran = [];
});
afterEach(() => {
  setTimeSource(null);
  vi.restoreAllMocks();
});

describe("Timer", () => {
  let timer: Timer;
  beforeEach(() => {
    timer = new Timer();
  });
  afterEach(() => timer.destroy());

  it("fires in the first frame in which the delay has passed, never in the call that asks", () => {
    timer.once(20, owner, note, ["20"]);
    timer.once(0, owner, noteToo, ["0"]);
    timer.frameOnce(2, null, note, ["2 frames"]);
    expect(ran).toEqual([]);
    FrameLoop.step(10);
    expect(ran).toEqual(["0"]);
    FrameLoop.step(10);
    expect(ran).toEqual(["0", "20", "2 frames"]);
    expect(timer.count).toBe(0);
  });

  it("loops on its grid, once a frame, and skips what it missed", () => {
    const at: number[] = [];
    timer.loop(100, owner, () => void at.push(timer.currTimer));
    for (const ms of [90, 20, 10, 350, 20, 20]) FrameLoop.step(ms);
    expect(at).toEqual([110, 470, 510]);
  });

  it("knows a timer by owner and function: the newer replaces the pending one unless told otherwise", () => {
    timer.once(10, owner, note, ["old"]);
    FrameLoop.step(8);
    timer.once(10, owner, note, ["new"]);
    timer.once(10, owner, note, ["beside"], false);
    FrameLoop.step(8);
    expect(ran).toEqual([]);
    FrameLoop.step(8);
    expect(ran).toEqual(["new", "beside"]);

    timer.loop(1, owner, note);
    timer.loop(1, owner, note, null, false);
    timer.loop(1, owner, noteToo);
    timer.clear(owner, note);
    expect(timer.count).toBe(1);
    timer.clearAll(owner);
    expect(timer.count).toBe(0);
  });

  it("stands still while paused, frame timers too, and follows its scale", () => {
    timer.frameLoop(1, owner, note, ["frame"]);
    timer.once(20, owner, noteToo, ["time"]);
    timer.pause();
    FrameLoop.advance(100);
    expect(ran).toEqual([]);
    timer.scale = 2;
    FrameLoop.step(10);
    expect(ran).toEqual(["frame", "time"]);
    expect([timer.delta, timer.currTimer, timer.currFrame]).toEqual([20, 20, 1]);
  });

  it("can leave out the frame after a stall", () => {
    class Patient extends Timer {
      protected override update(realDelta: number): void {
        if (realDelta <= 500) super.update(realDelta);
      }
    }
    const patient = new Patient();
    patient.frameLoop(1, owner, () => void ran.push(patient.delta));
    for (const ms of [500, 501, 10]) {
      FrameLoop.step(ms);
      ran.push(`${patient.delta} of ${ms}`);
    }
    patient.destroy();
    expect(ran).toEqual([500, "500 of 500", "0 of 501", 10, "10 of 10"]);
    expect(patient.currTimer).toBe(510);
  });

  it("goes on after a failure, drops a destroyed engine thing and keeps a plain owner", () => {
    const written = vi.spyOn(console, "error").mockImplementation(() => {});
    timer.frameLoop(1, owner, () => {
      throw new Error("broken");
    });
    timer.frameLoop(1, { [destroyed]: true }, note, ["ghost"]);
    timer.frameLoop(1, { destroyed: true }, note, ["plain"]);
    FrameLoop.step(1);
    FrameLoop.step(1);
    expect(written).toHaveBeenCalledTimes(2);
    expect(ran).toEqual(["plain", "plain"]);
  });

  it("may be changed by the timers it runs", () => {
    timer.frameOnce(1, owner, () => {
      timer.clear(owner, note);
      timer.once(0, owner, noteToo, ["added"]);
    });
    timer.frameOnce(1, owner, note, ["cleared"]);
    FrameLoop.step(1);
    expect(ran).toEqual([]);
    FrameLoop.step(1);
    expect(ran).toEqual(["added"]);
  });
});

describe("deferred calls", () => {
  it("run once at the end of the frame, also for a paused clock, and can be dropped", () => {
    const paused = new Timer();
    paused.pause();
    engineTimer.frameOnce(1, owner, () => {
      paused.callLater(owner, note, ["a"]);
      paused.callLater(owner, note, ["b"]);
      engineTimer.callLater(owner, noteToo, ["c"]);
      note("timer");
    });
    FrameLoop.step(1);
    expect(ran).toEqual(["timer", "b", "c"]);

    ran = [];
    paused.callLater(owner, noteToo, ["dropped"]);
    paused.clearAll(owner);
    FrameLoop.step(1);
    expect(ran).toEqual([]);
    paused.destroy();
  });

  it("run in the same frame when asked for meanwhile, but a function that asks for itself waits", () => {
    const ping = () => {
      note("ping");
      engineTimer.callLater(owner, pong);
    };
    const pong = () => {
      note("pong");
      engineTimer.callLater(owner, ping);
    };
    engineTimer.callLater(owner, ping);
    FrameLoop.step(1);
    expect(ran).toEqual(["ping", "pong"]);
    FrameLoop.step(1);
    expect(ran).toEqual(["ping", "pong", "ping", "pong"]);
    engineTimer.clearAll(owner);
  });
});

describe("FrameLoop", () => {
  it("runs the phases in order around the clocks, with a clock that stands still between frames", () => {
    const phases = ["destroy", "render", "deferred", "update", "start", "lateUpdate"] as const;
    for (const phase of phases) FrameLoop.add(phase, owner, () => note(phase));
    engineTimer.frameOnce(1, owner, note, ["timer"]);
    const { frame } = FrameLoop;
    FrameLoop.step(16);
    const time = now();
    FrameLoop.step(16);
    expect(now()).toBe(time + 16);
    for (const phase of phases) FrameLoop.remove(phase, owner);
    FrameLoop.step(16);
    const order = ["start", "update", "lateUpdate", "deferred", "render", "destroy"];
    expect(ran).toEqual(["start", "timer", ...order.slice(1), ...order]);
    expect([FrameLoop.frame - frame, FrameLoop.interval]).toEqual([3, 16]);
  });
});
