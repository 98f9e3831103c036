import { expect, it } from "vitest";
import { EventSystem, GameEvent } from "../base";
import { Callback, FrameLoop, loader, setFetcher } from "../engine";
import { setUpLoader } from "./network";

it.each([
  [false, 0],
  ["false", 0],
  ["", 0],
  [undefined, 0],
  [true, 5],
  ["true", 5],
  ["0", 5],
])("with the network state %j the loader runs %d downloads at once", (state, parallel) => {
  setUpLoader();
  EventSystem.DispatchEvent(GameEvent.Event_NetworkStatusChange, state);
  expect(loader.maxLoader).toBe(parallel);
});

it("believes an open line and what it can load itself more than the device", async () => {
  setUpLoader();
  EventSystem.DispatchEvent(GameEvent.Event_NetworkStatusChange, false);
  setFetcher(async () => new TextEncoder().encode("1"));
  const load = (url: string) => new Promise((done) => loader.load(url, Callback.make(null, done)));
  const files = Promise.all([load("a.json"), load("b.json")]);
  for (let trial = 0; trial < 3; trial++) {
    FrameLoop.step(300);
    await new Promise((resolve) => setImmediate(resolve));
  }
  expect([await files, loader.maxLoader]).toEqual([[1, 1], 0]);
  EventSystem.DispatchEvent(GameEvent.Socket_Reconnect, false);
  expect(loader.maxLoader).toBe(5);
});
