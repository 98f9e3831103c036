import { describe, expect, it, vi } from "vitest";
import { FightState, PlayType, View } from "../../../shared/battle";
import { type ClipData, straight } from "../../../shared/clip";
import type { BuffBase } from "../attacks/BuffBase";
import { run, type Small, type SmallEnv, smallBattle } from "../fixture";
import type { Battle } from "../types";
import { reachable } from "./positions";

/** Down ten cells in ten seconds, then a cell to the right. */
const path: ClipData = {
  duration: 11,
  curves: [
    { property: "x", keys: straight([0, 0], [10, 0], [11, 100]) },
    { property: "y", keys: straight([0, 500], [10, -500], [11, -500]) },
  ],
};

/** A fight with these waves, on a board without fighters. */
function fight(monster: number[], small: Small = {}): Battle {
  const battle = smallBattle({
    days: { 1: { monster: [...monster, 0, 0, 0, 0] }, 2: { monster: [1, 1, 1, 0, 0, 0, 0, 0] } },
    tables: { battleLayouts: { paths: { 1: path } } },
    ...small,
  });
  battle.days.Fighting = true;
  return battle;
}

const entered = (battle: Battle) => {
  const ids: number[] = [];
  battle.monsters.Monster_Entrance.on((uid) => ids.push(battle.monsters.Get(uid)!.config.id));
  return ids;
};

const places = (battle: Battle) => battle.monsters.List.map(({ x, y }) => [x, y - battle.grid.floorY]);

const buff = (attr: number, rate: number, id = attr) =>
  ({ id, attr, rate, count: 1, recycle() {} }) as Partial<BuffBase> as BuffBase;

describe("waves", () => {
  it("come one bug a frame, the next list after its delay, and the last delay is not used", () => {
    const battle = fight([1, 3, 1, 2, 2, 1, 1, 5], {
      monsters: { 1: { pos: { 1: [-1, 8, 1, 8, 1, 9] } }, 2: { pos: { 1: [-1, 8] } } },
    });
    const ids = entered(battle);
    run(battle, 1990);
    expect(ids).toEqual([]);
    run(battle, 48);
    expect(ids).toEqual([1, 1]);
    run(battle, 1900);
    expect(ids).toEqual([1, 1, 1]);
    run(battle, 100);
    expect(ids).toEqual([1, 1, 1, 2]);
  });

  it("take each entrance once, however many were asked for", () => {
    const battle = fight([1, 6, 1, 0], { monsters: { 1: { pos: { 1: [-1, 8, 1, 8] } } } });
    run(battle, 2200);
    // Three columns: the middle one stands at 0. The last place comes first.
    expect(places(battle)).toEqual([
      [100, 750],
      [0, 750],
    ]);
  });

  it("stand in the middle of their cells, cut to whole numbers", () => {
    const battle = fight([1, 2, 1, 0], {
      monsters: { 1: { pos: { 1: [-1, 8, 2, 8] } } },
      tables: { heroGlobalConfig: { gridSize: 105 } },
    });
    run(battle, 2200);
    expect(battle.monsters.List.map(({ x }) => x)).toEqual([209, -1]);
  });

  it("come in at the same height of the garden when a row has joined the board", () => {
    const heights = [2, 3].map((rows) => {
      const battle = fight([1, 1, 1, 0]);
      battle.grid.setSize(3, rows);
      run(battle, 2200);
      return battle.monsters.List[0].y + battle.grid.offsetY;
    });
    expect(heights[1]).toBe(heights[0]);
  });

  it("end the fight when the last bug has gone, also when nobody came", () => {
    for (const waves of [
      [1, 1, 1, 0],
      [99, 1, 1, 0],
      [1, 0, 1, 0],
    ]) {
      const log = vi.spyOn(console, "error").mockImplementation(() => {});
      const battle = fight(waves);
      run(battle, 2100);
      battle.monsters.List[0]?.onceDamage(1000, 0);
      run(battle, 600);
      expect(battle.data.state).toBe(FightState.Ing);
      run(battle, 300);
      expect(battle.data.day).toBe(2);
      const missing = log.mock.calls.filter(([line]) => line === "找不到怪物配置 99");
      expect(missing.length).toBe(waves[0] === 99 ? 1 : 0);
      log.mockRestore();
    }
  });

  it("leave columns without fighters alone for beginners", () => {
    const allowed = reachable(new Set([0, 1]), 4)!;
    expect([-3, -2, -1, 1, 2, 3].map(allowed)).toEqual([true, true, true, false, false, true]);
    expect([-1, 0, 1].map(reachable(new Set([1]), 3)!)).toEqual([true, true, false]);
    expect(reachable(new Set(), 3)).toBeNull();
  });
});

describe("a bug", () => {
  const one = (small?: Small) => {
    const battle = fight([1, 1, 1, 0], {
      monsters: { 1: { pos: { 1: [-1, 8] }, power: 30 } },
      ...small,
    });
    run(battle, 2336);
    return { battle, bug: battle.monsters.List[0] };
  };

  it("walks its path from where it stood, slower and back as buffs say", () => {
    const { battle, bug } = one();
    const start = bug.y;
    run(battle, 1600);
    expect(bug.y).toBeCloseTo(start - 160);
    bug.updateAttr(buff(1, 5000), true);
    run(battle, 1600);
    expect(bug.y).toBeCloseTo(start - 240);
    const frozen = buff(1, 0, 9);
    bug.updateAttr(frozen, true);
    run(battle, 1600);
    expect(bug.y).toBeCloseTo(start - 240);
    bug.updateAttr(buff(3, 1000), true);
    expect(bug.y).toBeCloseTo(start - 140);
    bug.updateAttr(frozen, false);
    run(battle, 1600);
    expect(bug.y).toBeCloseTo(start - 220);
  });

  it("is slowed with all others, but never stopped for good", () => {
    const ways = [10000, 5000, -600].map((MonsterSpeed) => {
      const { battle, bug } = one({ attr: { MonsterSpeed } });
      const start = bug.y;
      run(battle, 1600);
      return Math.round(start - bug.y);
    });
    expect(ways).toEqual([160, 80, 40]);
  });

  it.each([
    ["the shield takes what it can", { Shield: 20, ShieldMax: 20 }, { HP: 90, Shield: 0, wallDamage: 10 }],
    ["a strong shield takes all", { Shield: 50, ShieldMax: 50 }, { HP: 100, Shield: 20, wallDamage: 0 }],
    ["half a hit counts whole", { MonsterPower: 5100 }, { HP: 84, Shield: 0, wallDamage: 16 }],
  ])("hits the wall: %s", (_, attr, after) => {
    const { battle, bug } = one({ attr });
    const log = vi.spyOn(battle.log, "Cache");
    battle.monsters.wallY = bug.y - bug.halfSize.y - 100;
    run(battle, 992);
    expect(battle.monsters.List.length).toBe(1);
    const { uid } = bug;
    run(battle, 16);
    expect(battle.monsters.List.length).toBe(0);
    const { HP, Shield } = battle.attr;
    expect({ HP, Shield, wallDamage: battle.data.wallDamage }).toEqual(after);
    expect(log.mock.calls).toContainEqual([25, uid, HP, Shield]);
  });

  it("tells its hit points in two words when they are many", () => {
    const battle = fight([1, 1, 1, 0], { monsters: { 1: { hp: [0, 3_000_000_000] } } });
    const log = vi.spyOn(battle.log, "Cache");
    run(battle, 2100);
    expect(log.mock.calls).toContainEqual([21, 1, 1, 3_000_000_000 - 2 ** 31, 1]);
  });

  it("tells each hero whose buff it bore once, and is gone when its end is told", () => {
    const skill = { op: 1, level: 0, period: "4" };
    const { battle, bug } = one({ skills: { 500: skill } });
    battle.actions.Get(500);
    const told: number[] = [];
    vi.spyOn(battle.actions.Get(500), "execute").mockImplementation((data) => told.push(data!.hero!.uid));
    for (const [id, owner] of [
      [21, 2],
      [22, 0],
      [23, 2],
    ] as const)
      bug.updateAttr(Object.assign(buff(2, 10, id), { owner }), true);
    battle.monsters.MonsterKill.on(() => expect(bug.alive).toBe(false));
    battle.monsters.MonsterDie.on((uid) => expect(battle.monsters.Get(uid)).toBeUndefined());
    bug.onceDamage(1000, 7);
    expect(told).toEqual([2, 0]);
  });
});

describe("triggers", () => {
  /** The skills that ran while `act` went on, for a bug with these trigger rows. */
  const ran = (param: number[], act: (battle: Battle) => void) => {
    const skills = Object.fromEntries([600, 601, 602].map((id) => [id, { op: 1, level: 0 }]));
    const battle = fight([1, 1, 1, 0], {
      monsters: { 1: { ai: 500, pos: { 1: [-1, 8] } } },
      skills: { ...skills, 500: { op: 20, level: 0, param } },
    });
    const runs: number[] = [];
    for (const id of [600, 601, 602])
      vi.spyOn(battle.actions.Get(id), "execute").mockImplementation(() => runs.push(id));
    run(battle, 2320);
    act(battle);
    return runs;
  };
  const hit = (battle: Battle, hp: number) => {
    const bug = battle.monsters.List[0];
    bug.onceDamage(bug.hp - hp, 0);
  };

  it("fire when the hit points fall to their share, each time anew", () => {
    const row = [600, 0, 3, 5000, 0, 0, 0, 0];
    const runs = ran(row, (battle) => {
      const bug = battle.monsters.List[0];
      hit(battle, 600);
      hit(battle, 400);
      bug.addHP(3000);
      hit(battle, 450);
      hit(battle, 300);
    });
    expect(runs).toEqual([600, 600]);
  });

  it("fire at every change below 0, so often as they may, also when the bug falls", () => {
    const runs = ran([600, 2, 3, -1, 0, 0, 0, 0, 601, 0, 3, 0, 0, 0, 0, 0], (battle) => {
      battle.monsters.List[0].addHP(1000);
      hit(battle, 900);
      hit(battle, 800);
      hit(battle, 700);
      hit(battle, 0);
    });
    expect(runs).toEqual([600, 600, 601]);
  });

  it("fire every so often while the bug walks, when it comes to a row, and later", () => {
    const runs = ran(
      [600, 0, 1, 2, 0, 0, 0, 0, 601, 0, 2, 5, 0, 0, 0, 0, 602, 1, 1, 9, 0, 3, 0, 0],
      (battle) => {
        expect(battle.monsters.List[0].ai.items.length).toBe(2);
        run(battle, 3300);
      },
    );
    expect(runs).toEqual([600, 601, 600, 602]);
  });

  it("are taken away and not given twice", () => {
    const battle = fight([1, 1, 1, 0], {
      skills: {
        500: { op: 20, level: 0, param: [600, 2, 3, -1, 0, 0, 0, 0] },
        501: { op: 20, level: 0, param: [600, -1, 3, 0, 0, 0, 0, 0] },
      },
    });
    run(battle, 2300);
    const monster = battle.monsters.List[0];
    const context = battle.periods.Make(null, monster);
    const counts = [500, 500, 501, 501].map((id) => {
      battle.actions.Execute(id, context);
      return monster.ai.items.length;
    });
    expect(counts).toEqual([1, 1, 0, 0]);
  });
});

describe("summons", () => {
  it("stand around the caller, across the middle line, in its row", () => {
    const battle = fight([1, 1, 1, 0], {
      board: [
        [101, 201, 101, 201],
        [201, 101, 201, 101],
      ],
      monsters: { 1: { pos: { 1: [1, 6] } }, 2: {} },
      skills: {
        900: { op: 1, param: [1, 0, -1, 0] },
        500: { op: 21, level: 0, param: [0, 0, 2, 2, 900, 2, 2, 1, 900, 0] },
      },
    });
    run(battle, 2300);
    const caller = battle.monsters.List[0];
    const stood = { x: caller.x, y: caller.y };
    const context = battle.periods.Make(null, caller);
    battle.actions.Execute(500, context);
    run(battle, 50);
    expect(battle.monsters.List.slice(1).map((bug) => bug.x)).toEqual([stood.x - 100, stood.x + 100]);
    expect(battle.monsters.List.slice(1).every((bug) => Math.abs(bug.y + 100 - stood.y) <= 100)).toBe(true);
    // The second group comes although its caller and everybody else has gone, and the fight waits for it.
    for (const bug of [...battle.monsters.List]) bug.onceDamage(1000, 0);
    run(battle, 1800);
    expect(battle.monsters.List.length).toBe(0);
    expect(battle.data.state).toBe(FightState.Ing);
    run(battle, 200);
    expect(battle.monsters.List.length).toBe(1);
  });
});

it("a call that brings nobody does not hold the fight's end", () => {
  const battle = fight([1, 1, 1, 0]);
  run(battle, 2300);
  const { uid, x, y } = battle.monsters.List[0];
  battle.monsters.addCalling(uid, 1, 2, [], 1, x, y);
  battle.monsters.Get(uid)!.onceDamage(1000, 0);
  run(battle, 2000);
  expect(battle.data.day).toBe(2);
});

it("a revive sends all home and ends the fight", () => {
  const battle = fight([1, 2, 1, 0, 1, 2, 1, 9]);
  run(battle, 2300);
  const killed = vi.fn();
  battle.monsters.MonsterKill.on(killed);
  battle.monsters.end(true);
  expect([battle.monsters.List.length, killed.mock.calls.length]).toEqual([0, 0]);
  run(battle, 900);
  expect(battle.data.day).toBe(2);
});

/** Battle attributes of the relic: steps, a wall, common rates, three columns and two rows. */
const start = [0, 10, 8, 100, 100, 10000, 10000, 10000, 10000, 0, 0, 0, 0, 3, 2, 6, 0, 0, 0, 0, 10000, 10000];

it("the relic's time runs in fights alone, and its end is the result", () => {
  const battle = smallBattle({
    data: { playType: PlayType.LostRelic, remainTime: 3 },
    days: {},
    skills: { 10003: { op: 99, param: start } },
    tables: { lostRelicChaptconfig: { 1: { 1: { monster: [1, 1, 1, 0, 0, 0, 0, 0] } } } },
  });
  run(battle, 5000);
  expect(battle.data.remainTime).toBe(3);
  battle.days.Fighting = true;
  run(battle, 2500);
  expect(battle.data.remainTime).toBeCloseTo(1);
  run(battle, 600);
  expect([battle.data.remainTime, battle.speed.scale, battle.play.resultInfo?.selectTab]).toEqual([0, 0, 2]);
  battle.days.Fighting = false;
  expect((battle.env as SmallEnv).opened.filter((view) => view === View.ResultFail).length).toBe(1);
});
