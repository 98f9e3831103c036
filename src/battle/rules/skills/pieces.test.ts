import { expect, test } from "vitest";
import { smallBattle } from "../fixture";
import type { ActionHeroUpgrade } from "./ActionHeroUpgrade";

// Stages 1 to 4; hero 2 is the first of the line-up, hero 7 the second.
const board = [
  [201, 702, 203, 1],
  [202, 701, 204, 702],
  [701, 203, 1, 201],
];

/** Keys of the board after the skill, one text a row, and what it wrote. `id`: a hero's own from a million on. */
function play(op: number, param: number[], { id = 50001, fighting = false, random = 0 } = {}) {
  const battle = smallBattle({
    board,
    skills: { [id]: { op, level: 0, param }, 50002: { op: 1, param: [70, 20, 10] } },
    env: { random: () => random },
  });
  const written: number[] = [];
  battle.log.CacheAction = (_, ...changes) => written.push(...changes);
  battle.board.tweenLater = () => undefined;
  battle.days.Fighting = fighting;
  battle.actions.Execute(id);
  const keys = battle.board.List.map(({ data }) => data.key);
  const rows = [0, 4, 8].map((first) => keys.slice(first, first + 4).join(" "));
  return { battle, rows, written };
}
const still = board.map((row) => row.join(" "));

const upgrades: [what: string, param: number[], rows: string[]][] = [
  ["all of a place", [2, 0, 1, 0], ["201 703 203 1", "202 702 204 703", "702 203 1 201"]],
  ["of one stage", [1, 1, 1, 0], ["202 702 203 1", "202 701 204 702", "701 203 1 202"]],
  ["of stages by bits, to the third", [1, -6, -3, 0], ["203 702 203 1", "203 701 204 702", "701 203 1 203"]],
  ["two by chance", [-2, 1, 1, 0], ["202 702 203 1", "202 702 204 702", "701 203 1 201"]],
  ["nobody, where no hero has a place", [3, 0, 1, 0], still],
  ["first those who rise in full", [-5, -12, 2, 0], ["201 704 204 1", "204 701 204 704", "701 204 1 201"]],
];
test.each(upgrades)("raised: %s", (_, param, rows) => {
  expect(play(98, param).rows).toEqual(rows);
});

test("new pieces and highest stages rise also in a fight, the board does not", () => {
  const { battle } = play(98, [0, 0, 1, 1], { id: 2000014, fighting: true });
  expect([battle.info.InitStage[2], battle.info.InitStage[7]]).toEqual([2, 1]);
  const higher = play(98, [0, 0, 3, 2], { id: 2000014, fighting: true }).battle;
  expect([higher.info.MaxStage[2], higher.board.List[6].data]).toMatchObject([5, { key: 204, isMax: false }]);
  expect(play(98, [1, 0, 1, 0], { fighting: true })).toMatchObject({ rows: still, written: [] });
});

test("a card tells how many it would raise", () => {
  const { battle } = play(98, [0, 3, 1, 0], { id: 2000013, fighting: true });
  expect((battle.actions.Get(2000013) as ActionHeroUpgrade).countData()).toBe(3 * 256 + 2);
});

// [places, job, stages, become, count, line, stage]; -126: all jobs but that of the coins
const changes: [what: string, param: number[], rows: string[], random?: number][] = [
  ["the fullest place", [-1, -126, 1, -1], ["202 702 204 1", "203 701 204 702", "701 204 1 202"]],
  ["a row becomes coins", [0, -126, -1, 0, 0, 12], [still[0], still[1], "1 1 1 1"]],
  ["a row counted from below", [0, -126, -1, 0, 0, -11], [still[0], "1 1 1 1", still[2]]],
  [
    "a column becomes another hero",
    [0, -126, 0, 2, 0, 20],
    ["701 702 203 1", "702 701 204 702", "701 203 1 201"],
  ],
  ["one job", [0, 3, 1, -1], ["201 703 203 1", "202 702 204 703", "702 203 1 201"]],
  [
    "two small ones by chance",
    [0, -126, 1, -1, 2, 0, 1],
    ["202 702 203 1", "202 701 204 702", "701 203 1 202"],
  ],
  ["lower stages first", [0, 1, 1, -1, 3, 0, -14], ["202 702 203 1", "203 701 204 702", "701 203 1 202"]],
  [
    "weighted stages",
    [0, 3, 50002, -1, 0, 0, 1],
    ["201 702 203 1", "202 703 204 702", "703 203 1 201"],
    0.85,
  ],
];
test.each(changes)("changed: %s", (_, param, rows, random) => {
  expect(play(97, param, { random }).rows).toEqual(rows);
});

test("the log tells each changed cell; nothing when nobody was chosen", () => {
  expect(play(97, [0, -126, 1, -1, 0, 10, 2]).written).toEqual([1, 703]);
  expect(play(97, [0, 6, 1, -1]).written).toEqual([]);
});
