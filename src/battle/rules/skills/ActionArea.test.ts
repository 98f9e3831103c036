import { expect, test } from "vitest";
import { smallBattle } from "../fixture";
import { Monster } from "../monsters/Monster";
import type { Battle, Context } from "../types";
import type { ActionArea } from "./ActionArea";

const board = [
  [102, 202, 402, 1],
  [102, 103, 501, 702],
  [202, 402, 102, 2],
];

/** Parameters after the skill: shape, size, self, target, condition, random. */
const area = (...param: number[]) => ({ op: 8, param: [50002, ...param] });

function open(param: number[], bugs: [x: number, y: number][] = []): Battle {
  const battle = smallBattle({
    board,
    skills: {
      50001: area(...param),
      50002: { op: 2, param: [50003, 1, 0, 1] },
      50003: { op: 1 },
      50004: { op: 3, param: [0, 0, 0, 5, 3, 0] },
    },
  });
  battle.attacks.start();
  for (const [index, [x, y]] of bugs.entries()) {
    const bug = Object.assign(new Monster(battle), { uid: index + 1, x, y, hp: 1, alive: true, jobMask: 2 });
    Object.assign(bug.halfSize, { x: 10, y: 10 });
    battle.monsters.List.push(bug);
  }
  battle.attacks.onFrame();
  return battle;
}

const found = (battle: Battle, data: Context | null) =>
  (battle.actions.Get(50001) as ActionArea).search(data, []).map(({ uid }) => uid);

/** Cells that are found around the hero of cell 5, the one of stage 3. */
const heroes: [what: string, param: number[], cells: number[]][] = [
  ["a block, without coins and small ones", [3, 33, 0, 1], [0, 1, 2, 4, 8, 9, 10]],
  ["a block with the one in the middle", [3, 11, 1, 1], [5]],
  ["a cross", [4, 33, 1, 1], [5, 4, 1, 9]],
  ["everybody who fights", [2, 0, 0, 1], [0, 1, 2, 4, 7, 8, 9, 10]],
  ["one job", [2, 0, 1, 1, 3], [7]],
  ["one hero", [2, 0, 1, 1, -2], [1, 8]],
  ["whom a judge lets pass", [2, 0, 1, 1, 50004], [5]],
  ["no circles of heroes", [0, 500, 1, 1], []],
];
test.each(heroes)("heroes: %s", (_, param, cells) => {
  const battle = open(param);
  expect(found(battle, battle.periods.Make(battle.board.List[5], null))).toEqual(cells);
});

/** Around (0, 0), where bug 1 stands; the newest is found first. */
const bugs: [what: string, param: number[], at: [number, number][], uids: number[]][] = [
  [
    "a circle measures to the body's edge",
    [0, 100],
    [
      [0, 0],
      [109, 0],
      [111, 0],
      [75, 75],
      [82, 82],
    ],
    [4, 2],
  ],
  [
    "and takes the inner square unmeasured",
    [0, 250],
    [
      [0, 0],
      [90, 90],
      [-240, 0],
      [200, 200],
    ],
    [3, 2],
  ],
  [
    "a rectangle",
    [3, 2010],
    [
      [0, 0],
      [105, 55],
      [105, 65],
      [115, 0],
    ],
    [2],
  ],
  [
    "a cross",
    [4, 4040],
    [
      [0, 0],
      [150, 5],
      [5, -150],
      [50, 50],
    ],
    [3, 2],
  ],
  [
    "all",
    [2],
    [
      [0, 0],
      [300, 300],
    ],
    [2],
  ],
  [
    "with itself",
    [2, 0, 1],
    [
      [0, 0],
      [300, 300],
    ],
    [2, 1],
  ],
  [
    "only as many as it counts",
    [2, 0, 2, 0, 0, 2],
    [
      [0, 0],
      [1, 1],
      [2, 2],
      [3, 3],
    ],
    [4, 3],
  ],
  ["one job", [2, 0, 1, 0, 2], [[0, 0]], []],
];
test.each(bugs)("bugs: %s", (_, param, at, uids) => {
  const battle = open(param, at);
  expect(found(battle, battle.periods.Make(null, battle.monsters.List[0]))).toEqual(uids);
});

test("heroes around a bug stand around the cell under it", () => {
  const battle = open([3, 11, 0, 3], [[-150, 100]]);
  expect(found(battle, battle.periods.Make(null, battle.monsters.List[0]))).toEqual([0]);
});

test("the skill runs on each, on some by chance, or so many times in the middle", () => {
  const runs = (...param: number[]) => {
    const battle = open(param, [
      [0, 0],
      [10, 0],
      [20, 0],
      [30, 0],
    ]);
    battle.actions.Get(50001).executeFrom(battle.periods.Make(null, battle.monsters.List[0]));
    return battle.actions.Get(50003).value(0);
  };
  expect([runs(2), runs(2, 0, 0, 0, 0, 2), runs(2, 0, 2), runs(2, 0, 2, 0, 0, 2)]).toEqual([3, 2, 3, 2]);
});
