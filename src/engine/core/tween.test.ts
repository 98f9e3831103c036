import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { Callback } from "./callback";
import { setTimeSource } from "./clock";
import { destroyed } from "./destroyed";
import { Ease, type EaseFn } from "./ease";
import { FrameLoop } from "./frame";
import { KitTween, Tween } from "./tween";

const thereAndBack: EaseFn = (time, start, end, duration) =>
  start + ((end - start) * 2 * Math.min(time, duration - time)) / duration;

let thing: { x: number; y: number };
const done = vi.fn();
const whenDone = new Callback(null, done);

beforeEach(() => {
  thing = { x: 0, y: 10 };
  done.mockClear();
});
afterEach(() => {
  expect(Tween.count).toBe(0);
  setTimeSource(null);
});

describe("Tween", () => {
  it("moves several numbers, waits for its delay and completes once", () => {
    Tween.to(thing, { x: 100, y: 20 }, 100, null, whenDone, 50);
    FrameLoop.step(25);
    thing.x = 50; // where it stands when the delay is over counts
    FrameLoop.step(25);
    FrameLoop.step(50);
    expect(thing).toEqual({ x: 75, y: 15 });
    expect(done).not.toHaveBeenCalled();
    FrameLoop.advance(200);
    expect(thing).toEqual({ x: 100, y: 20 });
    expect(done).toHaveBeenCalledOnce();
  });

  it("refuses a missing target", () => {
    expect(() => new Tween().create(null, { x: 1 }, 1)).toThrow("Tween:target is null");
  });

  it("replaces earlier tweens without completing them, itself among them", () => {
    const tween = Tween.to(thing, { x: 100 }, 100, null, whenDone);
    Tween.to(thing, { y: 0 }, 100);
    tween.create(thing, { x: -10 }, 10, null, whenDone, 0, true);
    FrameLoop.advance(200);
    expect(thing).toEqual({ x: -10, y: 10 });
    expect(done).toHaveBeenCalledOnce();
  });

  it("takes ease, completion and update from the properties, and ends where its ease ends", () => {
    const update = vi.fn();
    Tween.to(
      thing,
      { x: 8, ease: thereAndBack, complete: whenDone, update: new Callback(null, update) },
      100,
    );
    FrameLoop.step(50);
    expect(thing.x).toBe(8);
    FrameLoop.step(60);
    expect(thing).toEqual({ x: 0, y: 10 });
    expect([update.mock.calls.length, done.mock.calls.length]).toEqual([2, 1]);
  });

  it("runs from given values at once, prepares without running, repeats, and completes on demand", () => {
    Tween.from(thing, { x: 50 }, 100).repeat = 0;
    expect(thing.x).toBe(50);
    FrameLoop.step(1050);
    expect(thing.x).toBe(25);
    Tween.clearAll(thing);

    const tween = new Tween().create(thing, { x: 1 }, 100, null, whenDone, 0, false, true, false);
    FrameLoop.step(200);
    expect(thing.x).toBe(25);
    tween.start();
    tween.complete();
    tween.complete();
    expect(thing.x).toBe(1);
    expect(done).toHaveBeenCalledOnce();
  });

  it("leaves a destroyed target alone", () => {
    const node = { x: 0, [destroyed]: false };
    Tween.to(node, { x: 1 }, 10, null, whenDone);
    node[destroyed] = true;
    FrameLoop.step(20);
    expect(node.x).toBe(0);
    expect(done).not.toHaveBeenCalled();
  });
});

describe("KitTween", () => {
  it("shows its start before the first drawing, then moves a pair and reports itself", () => {
    const steps: number[][] = [];
    KitTween.to2(1, 5, 3, 9, 0.1)
      .setEase(Ease.linear)
      .setTarget(thing, ["x", "y"])
      .onUpdate(null, ({ x, y }) => void steps.push([x, y]))
      .onComplete(thing, done);
    FrameLoop.step(0);
    expect(thing).toEqual({ x: 1, y: 5 });
    FrameLoop.step(50);
    FrameLoop.step(50);
    expect(steps.slice(-2)).toEqual([
      [2, 7],
      [3, 9],
    ]);
    expect(done).toHaveBeenCalledOnce();
  });

  it("goes back and forth; completing it then leaves the start value", () => {
    const tween = KitTween.to(0, 10, 0.1)
      .setEase(Ease.linear)
      .setTarget(thing, "x")
      .setRepeat(999_999_999, true);
    FrameLoop.step(75);
    expect(thing.x).toBeCloseTo(7.5);
    FrameLoop.step(75);
    expect(thing.x).toBeCloseTo(5);
    tween.kill(true);
    expect(thing.x).toBe(0);
  });

  it("pauses, goes on, and is found and stopped by its target", () => {
    const tween = KitTween.to(0, 10, 0.1).setEase(Ease.linear).setTarget(thing, "x").onComplete(null, done);
    FrameLoop.step(50);
    tween.setPaused(true);
    FrameLoop.step(500);
    tween.setPaused(false);
    FrameLoop.step(10);
    expect(thing.x).toBeCloseTo(6);
    KitTween.kill(thing);
    FrameLoop.step(500);
    expect(thing.x).toBeCloseTo(6);
    expect(done).not.toHaveBeenCalled();
  });

  it("calls later", () => {
    KitTween.delayedCall(0.1).onComplete(null, done);
    FrameLoop.step(99);
    expect(done).not.toHaveBeenCalled();
    FrameLoop.step(1);
    expect(done).toHaveBeenCalledOnce();
  });
});

describe("Ease", () => {
  it.each(Object.entries(Ease))("%s runs from start to end", (name, ease) => {
    expect([ease(0, 3, 7, 2), ease(2, 3, 7, 2), ease(0, 3, 7, 0)]).toEqual([3, 7, 7]);
    const half = ease(1, 0, 1, 2);
    if (name.endsWith("InOut") || name === "linear") expect(half).toBeCloseTo(0.5);
    else if (name.endsWith("In")) expect(half).toBeLessThan(0.5);
    else expect(half).toBeGreaterThan(0.5);
  });
});
