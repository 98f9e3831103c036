/*
 * Checks that an endless-looking cycle of refreshes is spread over several frames.
 */
import { expect, it } from "vitest";
import { FrameLoop } from "../core/frame";
import { refreshLater } from "./refresh";

it("lets the frame end though two objects keep changing each other", () => {
  let changes = 0;
  const one = { refresh: () => refreshLater(other) };
  const other = {
    refresh() {
      changes++;
      if (changes < 100) refreshLater(one);
    },
  };
  refreshLater(one);
  FrameLoop.step(16);
  // Ten rounds alternate between the two, which makes about five changes.
  expect(changes).toBeLessThan(20);
  FrameLoop.advance(500);
  expect(changes).toBe(100);
});
