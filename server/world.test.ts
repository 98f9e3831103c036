import { mkdirSync, readFileSync, rmSync } from "node:fs";
import { join } from "node:path";
import { afterEach, expect, it } from "vitest";
import type { Feature } from "./feature";
import { makeFolder } from "./test/folder";
import { World, type WorldState } from "./world";

const folder = makeFolder();
afterEach(() => rmSync(folder, { recursive: true, force: true }));

/** Rounds of a tower, as a feature would keep them. */
interface Rounds extends WorldState {
  round: number;
  winners: string[];
}
const rounds = (world: WorldState) => world as Rounds;
const feature = (parts: Partial<Rounds>): Feature => ({ world: { start: () => parts as WorldState } });
const open = (...parts: Partial<Rounds>[]) => new World(folder, parts.map(feature));

it("keeps what belongs to no player, all of a change or nothing", () => {
  const world = open({ round: 1 });
  world.change((state) => {
    rounds(state).round = 2;
  });
  // Features that came later find their part beside what is kept.
  const again = open({ round: 1 }, { winners: [] });
  expect(again.state).toEqual({ round: 2, winners: [] });

  const half = () =>
    again.change((state) => {
      rounds(state).winners.push("ann");
      throw new Error("a fault in the middle");
    });
  expect(half).toThrow("in the middle");
  mkdirSync(join(folder, "world.json.next"));
  const unwritten = () =>
    again.change((state) => {
      rounds(state).round = 3;
    });
  expect(unwritten).toThrow("EISDIR");
  expect(again.state).toEqual({ round: 2, winners: [] });
  expect(JSON.parse(readFileSync(join(folder, "world.json"), "utf8"))).toEqual({ round: 2 });
});
