import { type Small, smallBattle } from "../fixture";
import type { Battle, Hero, Hit, Monster } from "../types";
import type { ColliderFields, ColliderKind } from "./prefab";

type Place = readonly [x: number, y: number];

export interface Field {
  battle: Battle;
  /** The knight in the middle column of the upper row, who stands at 0, 50. */
  hero: Hero;
  bugs: Monster[];
  /** Battle time since the bugs came, and the number of the bug, for each hit. */
  hits: [ms: number, bug: number][];
}

/**
 * For tests: one knight of stage 2 and power 1000 sends out such shots, and bugs that don't walk stand at these places,
 * 60 wide and high.
 */
export function field(
  shot: ColliderFields & { kind?: ColliderKind },
  places: readonly Place[],
  {
    cast = [1, 0, 1, 1, 1, 1, 1000, 10000],
    range = 100095,
    ...small
  }: Small & { cast?: number[]; range?: number } = {},
): Field {
  const { kind = "EmitSkillCollider", ...fields } = shot;
  const battle = smallBattle({
    board: [
      [201, 102, 301],
      [301, 201, 301],
    ],
    days: { 1: { monster: [1, places.length, 1, 0, 0, 0, 0, 0] } },
    ...small,
    monsters: { 1: { hp: [0, 1e9], pos: { 1: places.flatMap(() => [1, 8]) } }, ...small.monsters },
    skills: {
      1000001: { op: 0, level: 0, param: [range, 0, 0, 1000002, 0] },
      1000002: { op: 7, level: 0, param: cast },
      ...small.skills,
    },
    tables: {
      ...small.tables,
      battleLayouts: { shots: { shot: { kind, fields: { shape: { radius: 20 }, ...fields } } } },
    },
  });
  const { monsters, attacks, speed, board } = battle;
  const bugs: Monster[] = [];
  const hits: Field["hits"] = [];
  let start = 0;
  monsters.Monster_Entrance.on((uid) => {
    const bug = monsters.Get(uid)!;
    [bug.x, bug.y] = places[bugs.length];
    start ||= speed.currTimer;
    bugs.push(bug);
  });
  attacks.flow.on(({ monster }: Hit) => {
    hits.push([Math.round(speed.currTimer - start), bugs.indexOf(monster)]);
  });
  battle.scene.fightMonsterDelay = 0;
  battle.scene.monsterEntranceDelay = 0;
  battle.days.Fighting = true;
  return { battle, hero: board.List[1], bugs, hits };
}
