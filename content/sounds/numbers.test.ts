import { expect, it } from "vitest";
import { soundNumbers } from "../../src/shared/soundNumbers";

it("gives each sound a number of its own", () => {
  const numbers: number[] = Object.values(soundNumbers);
  const shared = Object.entries(soundNumbers).filter(
    ([, number]) => numbers.filter((other) => other === number).length > 1,
  );
  expect(shared).toEqual([]);
});
