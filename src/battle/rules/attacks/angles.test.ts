import { expect, it } from "vitest";
import { cosine, direction, sine } from "./angles";

it("knows angles as well as the browser does", () => {
  for (let degrees = -720; degrees <= 720; degrees += 7) {
    const angle = (degrees * Math.PI) / 180;
    expect(sine(angle)).toBeCloseTo(Math.sin(angle), 12);
    expect(cosine(angle)).toBeCloseTo(Math.cos(angle), 12);
    const [y, x] = [300 * Math.sin(angle), 300 * Math.cos(angle)];
    expect(direction(y, x)).toBeCloseTo(Math.atan2(y, x), 12);
  }
  expect([direction(0, 0), direction(0, -1), direction(5, 0)]).toEqual([0, Math.PI, Math.PI / 2]);
});
