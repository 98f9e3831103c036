import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { engineTimer, setTimeSource } from "./clock";
import { FrameLoop } from "./frame";

/** What the page would call at its next drawing. */
let draw: (at: number) => void;
let time = 1e9;

/** The screen draws again, so many milliseconds later. */
function drawAfter(ms: number): void {
  time += ms;
  draw(time);
}

beforeEach(() => {
  setTimeSource(() => time);
  vi.stubGlobal("requestAnimationFrame", (callback: typeof draw) => {
    draw = callback;
    return 1;
  });
  vi.stubGlobal("cancelAnimationFrame", () => {});
  FrameLoop.start();
});
afterEach(() => {
  FrameLoop.stop();
  setTimeSource(null);
  vi.unstubAllGlobals();
});

it("drives the clocks from the first frame on; a long frame cuts no wait short", () => {
  const ran: string[] = [];
  const note = (name: string) => void ran.push(name);
  engineTimer.once(10, null, note, ["early"]);
  engineTimer.once(
    10,
    {},
    () => {
      time += 500;
      engineTimer.once(100, {}, note, ["late"]);
    },
    null,
  );
  drawAfter(0);
  expect(ran).toEqual([]);
  drawAfter(17);
  expect(ran).toEqual(["early"]);
  drawAfter(50);
  expect([ran, FrameLoop.interval]).toEqual([["early"], 550]);
  drawAfter(50);
  expect(ran).toEqual(["early", "late"]);
});

it.each([
  { hertz: 30, frames: 30 },
  { hertz: 60, frames: 60 },
  { hertz: 60.4, frames: 60 },
  { hertz: 90, frames: 60 },
  { hertz: 120, frames: 60 },
  { hertz: 144, frames: 58 },
])("makes $frames frames a second on a screen of $hertz Hz", ({ hertz, frames }) => {
  drawAfter(1000);
  const before = FrameLoop.frame;
  for (let i = 0; i < hertz * 10; i++) drawAfter(1000 / hertz);
  expect(Math.round((FrameLoop.frame - before) / 10)).toBe(frames);
});
