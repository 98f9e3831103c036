/*
 * Creating a player must fail when two features return the same key from `start`, here `level`.
 */
import { expect, it } from "vitest";
import type { Feature } from "../feature";
import { startServer } from "../test/world";
import { features } from ".";

it("names what two features keep of a player", async () => {
  const server = await startServer();
  const all = features as Feature[];
  // This changes the shared list itself, hence the `pop` below.
  all.push({ start: () => ({ level: 5 }) });
  expect(() => server.game.createPlayer("ann")).toThrow('Two features keep "level" of a player.');
  all.pop();
  await server.stop();
});
