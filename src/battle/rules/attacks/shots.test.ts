import { expect, it, vi } from "vitest";
import { run, type SmallEnv } from "../fixture";
import { field } from "./field";

const still = { kind: "SkillCollider", shape: { radius: 200 } } as const;
/** from the hero, so many hits, lives so long, 100 %. */
const cast = (hits: number, end: number, rate = 10000) => [1, 0, 1, hits, 1, 1, end, rate];
const near = [0, 120] as const;

it("what stands hits a bug once each time they meet, or again and again", () => {
  const once = field(still, [near], { cast: cast(9, 1000) });
  run(once.battle, 1000);
  expect(once.hits).toHaveLength(1);
  // The shot meets nobody for 200 ms and stops after another 500, and lives on.
  const slow = field({ ...still, cd: 300, collideDelay: 200, collideDuration: 500 }, [near], {
    cast: cast(9, 1500),
  });
  run(slow.battle, 1400);
  expect(slow.hits.map(([ms]) => ms)).toEqual([240, 544]);
  expect(slow.battle.attacks.shots.List).toHaveLength(1);
});

it("it leaves out who has left, until its time has come", () => {
  const { battle, bugs, hits } = field({ ...still, cd: 300 }, [near], { cast: cast(9, 1900) });
  run(battle, 100);
  bugs[0].y = 900;
  run(battle, 100);
  bugs[0].y = 120;
  run(battle, 100);
  bugs[0].y = 900;
  run(battle, 300);
  expect(hits).toHaveLength(1);
  bugs[0].y = 120;
  run(battle, 700);
  expect(hits).toHaveLength(4);
});

it("a shot ends with its last hit, also on a slow phone", () => {
  for (const frame of [10, 240]) {
    const { battle, hits, bugs } = field(
      {},
      [
        [0, 250],
        [0, 400],
        [0, 550],
      ],
      { cast: cast(2, 1900) },
    );
    run(battle, 40);
    run(battle, 1200, frame);
    expect(hits.map(([, bug]) => bug)).toEqual([0, 1]);
    expect([battle.attacks.shots.List.length, bugs[2].hp]).toEqual([0, 1e9]);
  }
});

it("rates go from hit to hit, the last one stays", () => {
  const skills = { 1000004: { op: 1, param: [20000, 5000] } };
  const { battle, bugs } = field(
    {},
    [
      [0, 200],
      [0, 300],
      [0, 400],
    ],
    { cast: cast(5, 900, -1000004), skills },
  );
  run(battle, 1000);
  expect(bugs.map(({ hp }) => 1e9 - hp)).toEqual([2000, 500, 500]);
});

it("the first shot of a cast aims at the nearest bug, the others keep their angle to it", () => {
  const skills = { 1000004: { op: 1, param: [0, 0, 0, 15, 0, 0, -15, 0, 0] } };
  const { battle } = field(
    {},
    [
      [100, 150],
      [0, 500],
    ],
    { cast: [1, 1000004, 1, 1, 1, 1, 1000, 0], skills },
  );
  run(battle, 80);
  expect(battle.attacks.shots.List.map(({ rotation }) => Math.round(rotation))).toEqual([-45, -30, -60]);
});

it("a boss comes first on his day", () => {
  for (const [BossCD, rotation] of [
    [0, 0],
    [1, -45],
  ]) {
    const { battle, bugs } = field({ bossPrior: true }, [
      [100, 150],
      [0, 500],
    ]);
    run(battle, 64);
    battle.days.BossCD = BossCD!;
    bugs[1].config = { ...bugs[1].config, type: 2 };
    const seen: number[] = [];
    battle.attacks.shots.Launch.on((shot) => seen.push(Math.round(shot.rotation)));
    run(battle, 2100);
    expect(seen.at(-1)).toBe(rotation);
  }
});

it("a blade turns round its hero and meets whoever stands there, first those whom it reaches first", () => {
  const shape = { width: 40, height: 150, y: 75 };
  const places = [
    [100, 50],
    [0, -60],
    [-100, 50],
    [0, 300],
  ] as const;
  for (const frame of [10, 130]) {
    const shot = { kind: "AngularSkillCollider", shape } as const;
    const { battle, hits, hero } = field(shot, places, { cast: cast(9, 360) });
    run(battle, 500);
    battle.attacks.Main[1].cast(hero, battle.speed.currTimer, 0);
    hits.length = 0;
    run(battle, 400, frame);
    expect(hits.map(([, bug]) => bug)).toEqual([2, 1, 0]);
  }
});

it("a bouncing shot goes on to bugs near the last one, and ends where nobody is", () => {
  const shot = { kind: "BounceSkillCollider", range: 1 } as const;
  const { battle, hits } = field(
    shot,
    [
      [0, 200],
      [90, 250],
      [400, 250],
    ],
    { cast: cast(9, 600) },
  );
  run(battle, 1900);
  const bugs = hits.map(([, bug]) => bug);
  expect(bugs.slice(0, 2)).toEqual([0, 1]);
  expect(bugs).not.toContain(2);
});

it("a chain strikes as many random bugs as it may, at once, each once", () => {
  const places = [
    [0, 200],
    [300, 700],
    [-300, 700],
    [0, 900],
    [200, 200],
  ] as const;
  for (const [links, struck] of [
    [3, 3],
    [8, 5],
    [0, 0],
  ] as const) {
    const { battle, hits, hero } = field({ kind: "LinkSkillCollider" }, places, { cast: cast(links, 300) });
    run(battle, 128);
    hits.length = 0;
    battle.attacks.Main[1].cast(hero, battle.speed.currTimer, 0);
    expect(new Set(hits.map(([, bug]) => bug)).size).toBe(struck);
    expect(hits).toHaveLength(struck);
    run(battle, 400);
    expect(battle.attacks.shots.List).toHaveLength(0);
  }
});

it("a cast waits for its cooldown, each hero for its own", () => {
  const { battle, hero } = field({}, [[0, 500]], { cast: [...cast(1, 100), 2] });
  const shots: number[] = [];
  battle.attacks.shots.Launch.on(() => shots.push(battle.speed.currTimer));
  run(battle, 20);
  const again = () => battle.attacks.Main[1].cast(hero, battle.speed.currTimer, 0);
  again();
  expect(shots).toHaveLength(1);
  run(battle, 1950);
  again();
  expect(shots).toHaveLength(1);
  hero.uid = 5;
  again();
  expect(shots).toHaveLength(2);
});

it("a missing prefab is told of once", () => {
  const errors: unknown[][] = [];
  const { error, warn } = console;
  console.error = (...words) => errors.push(words);
  console.warn = () => {};
  try {
    const skillPrefabCnf = { 1: Array(5).fill("nobody has drawn it") };
    const { battle } = field({}, [[0, 200]], { tables: { skillPrefabCnf } });
    run(battle, 4000);
    expect([errors.length, battle.attacks.shots.List.length]).toEqual([1, 0]);
  } finally {
    Object.assign(console, { error, warn });
  }
});

it("a broken skill costs itself: the shot's hits count, and whoever is beaten leaves", () => {
  const said = vi.spyOn(console, "error").mockReturnValue();
  // A buff that nobody knows, with each hit.
  const skills = { 1000004: { op: 5, level: 0, param: [99, 0, 1] } };
  const { battle, hits, bugs } = field(still, [near, near], {
    cast: [...cast(3, 900), 0, 1000004, 1000004],
    monsters: { 1: { hp: [0, 900] } },
    skills,
  });
  bugs.length = 0;
  run(battle, 900);
  expect([hits.length, battle.monsters.List.length, battle.attacks.shots.List.length]).toEqual([2, 0, 0]);
  expect(said).toHaveBeenCalledOnce();
  expect((battle.env as SmallEnv).notices).toEqual(["技能出错 1000004"]);
  said.mockRestore();
});

it("a chain leaves out bugs that have not come out", () => {
  const { battle, bugs, hits } = field({ kind: "LinkSkillCollider" }, [near, near], { cast: cast(2, 900) });
  run(battle, 80);
  bugs[0].hidden = true;
  hits.length = 0;
  battle.actions.Get(1000002).execute(battle.periods.Make(battle.board.List[1], null));
  expect(hits.map(([, bug]) => bug)).toEqual([1]);
});
