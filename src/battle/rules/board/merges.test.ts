import { expect, test, vi } from "vitest";
import { ID, PlayType } from "../../../shared/battle";
import { run, type Small, smallBattle } from "../fixture";
import { read, write } from "./fixture";

/** A board without runs of that size, so that it rests; then these pieces on it. */
function placed(text: string, small: Small = {}) {
  const keys = read(text);
  const calm = keys.map((row, y) => row.map((_, x) => 101 + 100 * ((x + 2 * y) % 4)));
  const hero = [1, 2, 3, 4].map((id) => ({ id, power: 1000, maxStage: 5 }));
  const battle = smallBattle({ board: calm, start: { hero }, ...small });
  keys.flat().forEach((key, cell) => {
    battle.board.List[cell].data.reset(Math.floor(key / 100), key % 100);
    battle.board.List[cell].refresh();
  });
  battle.board.MixColumn = keys[0].map(() => 0);
  return battle;
}

type Case = [name: string, before: string, after: string, attr?: Small["attr"]];

test.each<Case>([
  ["three heroes: the middle one rises", "a1 a1 a1", "_ a2 _"],
  ["in a column too", "a1 / a1 / a1", "_ / a2 / _"],
  ["five heroes: three rise", "a1 a1 a1 a1 a1", "_ a2 a2 a2 _"],
  [
    "of an L its corner and the middle of its column rise",
    "a1 a1 a1 / a1 b1 c1 / a1 c1 b1",
    "a2 _ _ / a2 b1 c1 / _ c1 b1",
  ],
  [
    "of a plus its middle and the end of its column stay",
    "b1 a1 c1 / a1 a1 a1 / c1 a1 b1",
    "b1 _ c1 / _ a2 _ / c1 a2 b1",
  ],
  ["two runs in a column merge in one check", "a1 / a1 / a1 / b1 / b1 / b1", "_ / a2 / _ / _ / b2 / _"],
  ["heroes at their highest stage never merge", "a5 a5 a5 b1", "a5 a5 a5 b1"],
  ["three coins make a box in their middle", ". . . a1", "_ #2 _ a1"],
  ["seven coins: five make a box, the others wait", ". . . . . . .", "_ _ #4 _ _ . ."],
  [
    "two crossing runs of coins make two boxes",
    "a1 . b1 c1 a1 / . . . . . / b1 . a1 b1 c1",
    "a1 _ b1 c1 a1 / _ #2 #4 _ _ / b1 _ a1 b1 c1",
  ],
  [
    "a skill raises two heroes of a five-run by three stages more",
    "a1 a1 a1 a1 a1",
    "_ a5 a5 a2 _",
    { Mix5ExtNumStage: 203, Mix5ExtNumStageRemain: 1 },
  ],
  ["another leaves two coins where heroes have left", "a1 a1 a1 a1 a1", ". a2 a2 a2 .", { Mix5ExtCoin: 2 }],
  [
    "another keeps one hero of the day's first merge",
    "a1 a1 a1 / b1 c1 d1",
    "a2 a2 _ / b1 c1 d1",
    { MixExtHero: 1 },
  ],
])("%s", (_, before, after, attr) => {
  const battle = placed(before, { attr });
  battle.board.checkMixAll();
  expect(write(battle)).toBe(after);
});

test("in a relic, where coins make no boxes, no skill leaves one: it would lie there unseen to the end", () => {
  const day = { 1: { 1: { monster: [1, 1, 1, 0, 0, 0, 0, 0] } } };
  const battle = placed("a1 a1 a1 a1 a1 b1", {
    attr: { Mix5ExtCoin: 2 },
    data: { playType: PlayType.LostRelic },
    tables: { lostRelicChaptconfig: day },
  });
  battle.board.change(battle.board.List[5], -1, 0, []);
  battle.board.checkMixAll();
  expect(write(battle)).toBe("_ a2 a2 a2 _ b1");
});

test("a skill makes more boxes of five coins", () => {
  const battle = placed(". . . . .", { attr: { Mix5ExtBox: 1 } });
  battle.board.checkMixAll();
  expect(write(battle)).toMatch(/^_ #[234] #4 _ _$/);
});

type Drag = [name: string, before: string, swap: [number, number], after: string];

test.each<Drag>([
  ["a hero dragged to the end of a row stays there", "b1 a1 a1 / a1 c1 d1", [3, 0], "a2 _ _ / b1 c1 d1"],
  ["one dragged to the end of a column leaves", "b1 a1 / a1 c1 / a1 d1", [1, 0], "_ b1 / a2 c1 / _ d1"],
  ["coins make their box where the last one came", ". . a1 / b1 c1 .", [5, 2], "_ _ #2 / b1 c1 a1"],
  ["a swap may complete two runs", "a1 a1 b1 / b1 b1 a1", [2, 5], "_ _ a2 / _ _ b2"],
])("%s", (_, before, swap, after) => {
  const battle = smallBattle({ board: read(before) });
  battle.board.swap(...swap);
  run(battle, 210);
  expect(write(battle)).toBe(after);
});

test("the log tells a swap, its merge and the refill, so that the server can repeat them", () => {
  const battle = smallBattle({ board: read("a1 b1 a1 / c1 a1 d1"), num: [5000, 1234, 8765, 3210] });
  const log = vi.spyOn(battle.log, "Cache");
  const index = battle.data.randomIndex;
  battle.board.swap(1, 4);
  run(battle, 3000);
  expect(log.mock.calls).toEqual([
    [1, 1, 4],
    [2, 0, 3, 1, 0, 1, 102],
    // 0.5 and 0.1234, with a fifth for coins: the second of four heroes, and a coin.
    [4, index, 3, 201, 5, 1],
  ]);
});

test("merges that follow by themselves give moves, at most two each", () => {
  const battle = placed("a1 a1 a1 / b1 c1 d1", { attr: { Step: 5 } });
  const { board } = battle;
  const told: ID[] = [];
  battle.attr.GlobalAttr.on((id) => told.push(id));
  for (const [cascade, won] of [
    [0, 0],
    [1, 1],
    [2, 2],
    [3, 2],
  ]) {
    const before = battle.attr.Step;
    board.ComboMixState = cascade! > 0 ? 16 * (cascade! - 1) + 3 : 0;
    for (const hero of board.List.slice(0, 3)) hero.data.reset(1, 1);
    board.MixColumn = [0];
    board.checkMixAll();
    expect(battle.attr.Step - before).toBe(won);
  }
  expect(told).toEqual([ID.Step, ID.Step, ID.Step]);
});
