import { expect, test } from "vitest";
import { Speed } from "./Speed";

test("battle time runs faster only in fights, stands still after a loss, and leaves out a break of the page", () => {
  const speed = new Speed();
  const passed = (ms: number) => {
    const before = speed.currTimer;
    speed.step(ms);
    return speed.currTimer - before;
  };
  speed.add = 1;
  speed.add = -1;
  expect([passed(500), passed(501), passed(10)]).toEqual([500, 0, 10]);
  speed.state = 1;
  speed.resume();
  expect(passed(10)).toBe(20);
  speed.pause();
  speed.add = 2;
  expect(passed(10)).toBe(0);
  speed.resume();
  expect(passed(10)).toBe(30);
  speed.state = 2;
  speed.resume();
  expect(passed(10)).toBe(0);
});
