import { expect, it } from "vitest";
import { run } from "../fixture";
import { field } from "./field";

/** The knight stands at 0, 50: cells reach from -50 to 50 and from 0 to 100. */
it.each([
  [
    "a square",
    100010,
    {
      sees: [
        [140, 190],
        [-140, -90],
      ],
      misses: [
        [185, 50],
        [0, 235],
      ],
    },
  ],
  [
    "a cross, whose corners don't count",
    401515,
    {
      sees: [
        [160, 50],
        [0, -80],
      ],
      misses: [[140, 190]],
    },
  ],
  [
    "the whole column",
    200000,
    {
      sees: [
        [0, 800],
        [0, -150],
      ],
      misses: [[90, 300]],
    },
  ],
  [
    "two cells up the column, from one above",
    201020,
    {
      sees: [[0, 250]],
      misses: [
        [0, 60],
        [0, 390],
      ],
    },
  ],
  ["the whole row", 300000, { sees: [[-700, 50]], misses: [[0, 140]] }],
  ["none", 0, { sees: [], misses: [[0, 50]] }],
] as const)("a hero sees bugs within %s", (_, range, { sees, misses }) => {
  for (const [places, state] of [
    [sees, 2],
    [misses, 1],
  ] as const)
    for (const place of places) {
      const { battle, hero } = field({}, [place], { range });
      run(battle, 100);
      expect([place, hero.fightState]).toEqual([place, state]);
    }
});

it("only pieces from stage 2 on fight, and the highest of a kind stands for it", () => {
  const { battle } = field({}, [[0, 50]], {
    board: [
      [102, 103, 201],
      [103, 1, 301],
    ],
  });
  run(battle, 50);
  const { FightHero, MaxHero } = battle.attacks;
  expect(FightHero.map(({ uid }) => uid)).toEqual([0, 1, 3]);
  expect([MaxHero[1]?.uid, MaxHero[2]]).toEqual([1, undefined]);
});

it("a hero that can attack behind itself looks there first, and its shots are turned round", () => {
  // Flag 3: behind is to the right. The bugs come one by one, so the second attack is the first that sees both.
  const { battle, hero } = field(
    { kind: "LinearSkillCollider" },
    [
      [-60, 50],
      [140, 50],
    ],
    { range: 130015 },
  );
  const seen: [boolean, number][] = [];
  battle.attacks.shots.Launch.on(({ rotation }) => seen.push([hero.atkReverse, rotation]));
  run(battle, 2100);
  expect(seen).toEqual([
    [false, 0],
    [true, 180],
  ]);
});

it("attacks come as fast as skills say, and never stop", () => {
  const attacks = (speed: number) => {
    const { battle, hero } = field({}, [[0, 200]]);
    run(battle, 40);
    hero.attr[1] = speed;
    const main = battle.attacks.Main[1];
    run(battle, 2000);
    const before = main.atkCount;
    run(battle, 20000);
    return main.atkCount - before;
  };
  expect([attacks(0), attacks(10000), attacks(-20000)]).toEqual([10, 20, 1]);
});

it("a skill may give a hero another attack", () => {
  const { battle, hero } = field({}, [[0, 400]], {
    skills: { 1000003: { op: 7, param: [1, 0, 1, 1, 3, 1, 1000, 10000] } },
  });
  const scales: number[] = [];
  battle.attacks.shots.Launch.on(({ scale }) => scales.push(scale));
  const main = battle.attacks.Main[1];
  main.cast(hero, 0, 0);
  main.updateParam(3, 0, 1000003);
  main.cast(hero, 0, 0);
  expect(scales).toEqual([1, 3]);
});

it("a change of a range holds at once", () => {
  const { battle, hero } = field({}, [[0, 400]], { range: 100010 });
  run(battle, 50);
  expect(hero.fightState).toBe(1);
  battle.attacks.Main[1].updateParam(0, 0, 100050);
  run(battle, 50);
  expect(hero.fightState).toBe(2);
});
