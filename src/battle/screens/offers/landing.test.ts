import { expect, it } from "vitest";
import { landing } from "./landing";

it("ends at the first cell that was granted, after at least so many steps", () => {
  expect(landing(0 + 10, 3, 8)).toBe(11);
  expect(landing(11 + 10, 1, 8)).toBe(25);
  expect(landing(10, 2, 8)).toBe(10);
});
