import { expect, it } from "vitest";
import { run } from "../fixture";
import { type Field, field } from "./field";

const buffCnf = {
  1: { attr: 1, target: 0, type: 1, effect: "mark" },
  2: { attr: 1, target: 0, type: 2, effect: "mark" },
  3: { attr: 2, target: 0, type: 3 },
  4: { attr: 0, target: 0, type: 4, effect: "fire" },
  5: { attr: 1, target: 1, type: 5 },
  6: { attr: 2, target: 0, type: 6 },
} as const;

/** Skills by number: op 5 gives attributes, op 4 damage, op 10 begins anew. */
const skills = {
  51: { op: 5, level: 0, param: [1, 5000, 2] },
  52: { op: 5, level: 0, param: [2, 5000, 4] },
  53: { op: 5, level: 0, param: [3, 1000, 0, 3] },
  55: { op: 5, level: 0, param: [5, 2000, 2] },
  56: { op: 5, level: 0, param: [6, -1000] },
  41: { op: 4, level: 0, param: [4, 10000, 3, 1, 2] },
  42: { op: 4, level: 0, param: [4, 5000] },
  43: { op: 4, level: 0, param: [4, -2500] },
  14: { op: 10, level: 0, param: [4, 0] },
  11: { op: 10, level: 0, param: [1, 0] },
};

/** A knight who doesn't shoot, a bug, and a way to give it something. */
function marked(): Field & { give(...ids: number[]): void; shown: string[] } {
  const made = field({}, [[0, 900]], { range: 0, skills, tables: { buffCnf } });
  run(made.battle, 64);
  const [bug] = made.bugs;
  const shown: string[] = [];
  bug!.view = {
    playAnim() {},
    leave() {},
    hit() {},
    playEffect: (url) => shown.push(url),
    removeEffect: (url) => shown.splice(shown.indexOf(url), 1).length > 0,
  };
  const { periods, actions } = made.battle;
  const give = (...ids: number[]) => {
    for (const id of ids) actions.Execute(id, periods.Make(made.hero, bug!));
  };
  return { ...made, give, shown };
}

it("buffs of one attribute multiply, end by themselves and begin anew when refreshed", () => {
  const { battle, bugs, give, shown } = marked();
  const [bug] = bugs;
  give(51);
  expect(bug!.attr[1]).toBe(5000);
  give(52);
  expect(bug!.attr[1]).toBe(2500);
  run(battle, 1500);
  give(11);
  run(battle, 1500);
  expect(bug!.attr[1]).toBe(2500);
  run(battle, 600);
  // A buff's picture stays as long as another one shows the same.
  expect([bug!.attr[1], new Set(shown).size]).toEqual([5000, 1]);
  run(battle, 1000);
  expect([bug!.attr[1], bug!.buff.size]).toEqual([10000, 0]);
});

it("a buff grows with each time that it is given, up to its limit, and counts at once", () => {
  const { bugs, give } = marked();
  const values = Array.from({ length: 4 }, () => {
    give(53);
    return bugs[0].attr[2];
  });
  expect(values).toEqual([1000, 2000, 3000, 3000]);
  const { bugs: others, give: giveOther } = marked();
  giveOther(53, 56, 53);
  expect(others[0].attr[2]).toBe(1000);
});

it("a hero's buff ends with its time, or with the fight", () => {
  const { battle, hero, give } = marked();
  give(55);
  expect(hero.attr[1]).toBe(2000);
  run(battle, 2100);
  expect(hero.attr[1]).toBe(0);
  give(55);
  battle.attacks.end();
  run(battle, 3000);
  expect(hero.buff.size).toBe(0);
});

it("a burning bug is hurt every second, twice as much when it was lit twice", () => {
  const { battle, hits, bugs, give } = marked();
  hits.length = 0;
  give(41);
  run(battle, 1500);
  give(41, 41);
  run(battle, 5000);
  expect(1e9 - bugs[0].hp).toBe(1000 + 2000 + 2000);
  expect(bugs[0].buff.size).toBe(0);
  // Refreshed before its last second it hurts three times more.
  give(41);
  run(battle, 2500);
  give(14);
  run(battle, 5000);
  expect(1e9 - bugs[0].hp).toBe(5000 + 2000 + 3000);
});

it("without seconds it hurts at once; below 0 it takes a share of the bug, which may be its last", () => {
  const { battle, bugs, give } = marked();
  const [bug] = bugs;
  give(42);
  expect([1e9 - bug!.hp, bug!.buff.size]).toEqual([500, 0]);
  bug!.hp = bug!.hpMax = 1000;
  const damages: number[] = [];
  battle.attacks.flow.on(({ damage }) => damages.push(damage));
  give(43, 43, 43, 43, 43);
  expect([damages, bug!.alive]).toEqual([[250, 250, 250, 250], false]);
});
