import { expect, it } from "vitest";
import { EventSystem, GameEvent } from "../base";
import { loader } from "../engine";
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
