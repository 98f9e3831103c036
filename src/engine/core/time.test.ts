import { expect, it, vi } from "vitest";
import { now } from "./time";

it("counts the time that a phone has slept, and never runs backwards", () => {
  const hour = 3_600_000;
  const before = now();
  const calendar = vi.spyOn(Date, "now").mockReturnValue(before + hour);
  expect(now() - before).toBeCloseTo(hour, -2);
  calendar.mockReturnValue(before - hour);
  expect(now() - before).toBeGreaterThanOrEqual(hour);
  calendar.mockRestore();
});
