/*
 * Drives one scroll axis with made-up times and finger moves, and checks where it goes and where
 * it rests. The helpers set up a view of 500 over content of 5000, swipe in frames of 16 ms, and
 * step until nothing moves.
 */
import { describe, expect, it } from "vitest";
import { ScrollAxis } from "./scroll";

function axis(): ScrollAxis {
  const made = new ScrollAxis();
  made.resize(500, 5000);
  return made;
}

/** Moves the finger in steps of one frame, then lets go. */
function swipe(scroll: ScrollAxis, perFrame: number, frames: number, held = 0): void {
  scroll.press(0);
  for (let i = 1; i <= frames; i++) scroll.drag(perFrame, i * 16);
  scroll.release(frames * 16 + held);
}

/** Steps until it rests; gives the positions. */
function settle(scroll: ScrollAxis): number[] {
  const positions: number[] = [];
  while (scroll.moving && positions.length < 1000) {
    scroll.step(16);
    positions.push(scroll.position);
  }
  return positions;
}

describe("ScrollAxis", () => {
  it("follows the finger, glides on after a throw and slows down", () => {
    const scroll = axis();
    swipe(scroll, -20, 10);
    // Content follows the finger, so ten moves of -20 raise the position by 200.
    expect(scroll.position).toBeCloseTo(200);
    const way = settle(scroll);
    const [first, second] = [way[0] - 200, way.at(-1)! - way.at(-2)!];
    expect(first).toBeGreaterThan(15);
    expect(second).toBeLessThan(1);
    // The speed nears 20 / 16 = 1.25 per ms; times the glide constant of 325, that is some 400
    // further.
    expect(scroll.position).toBeGreaterThan(400);
    expect(scroll.position).toBeLessThan(800);
  });

  it("stays where the finger rested before it left", () => {
    const scroll = axis();
    // A rest of 200 ms exceeds the limit of 80, so release clears the speed.
    swipe(scroll, -20, 10, 200);
    expect(settle(scroll)).toEqual([]);
    expect(scroll.position).toBeCloseTo(200);
  });

  it("gives way ever less past an end and comes back without swinging over", () => {
    const scroll = axis();
    swipe(scroll, 30, 10, 200);
    // A raw pull of 300 shows as 300 * 500 * 0.55 / (500 + 300 * 0.55), about 124.
    expect(scroll.position).toBeLessThan(-80);
    expect(scroll.position).toBeGreaterThan(-165);
    const way = settle(scroll);
    expect(way.every((position) => position <= 0)).toBe(true);
    expect(scroll.position).toBe(0);
  });

  it("keeps its place when a pulled list is caught again", () => {
    const scroll = axis();
    scroll.press(0);
    scroll.drag(300, 16);
    const pulled = scroll.position;
    // Pressing turns the shown offset back into the raw pull; otherwise the next drag would damp
    // it twice.
    scroll.press(20);
    scroll.drag(0, 36);
    expect(scroll.position).toBeCloseTo(pulled);
  });

  it("bounces when a throw reaches the end, or stops there", () => {
    for (const bounce of [true, false]) {
      const scroll = axis();
      scroll.bounce = bounce;
      scroll.jump(4300);
      // The drag ends at 4460, which leaves the throw 40 before the end.
      swipe(scroll, -40, 4);
      const furthest = Math.max(...settle(scroll));
      if (bounce) expect(furthest).toBeGreaterThan(4510);
      else expect(furthest).toBe(4500);
      expect(scroll.position).toBe(4500);
    }
  });

  it("glides to a place within the ends, also when the content grows above it meanwhile", () => {
    const scroll = axis();
    scroll.glideTo(9999);
    scroll.step(100);
    // The new size leaves the goal at 4500; the shift then moves it to 4600, the new end.
    scroll.resize(500, 5100);
    scroll.shift(100);
    settle(scroll);
    expect(scroll.position).toBe(4600);
  });

  it("comes back within its ends when the content shrinks", () => {
    const scroll = axis();
    scroll.jump(4500);
    scroll.resize(500, 600);
    expect(scroll.position).toBe(100);
    scroll.resize(500, 300);
    expect(scroll.position).toBe(0);
    expect(scroll.moving).toBe(false);
  });
});
