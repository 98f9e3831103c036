import type { TablePart } from "../../src/shared/tables";
import type { MonsterRow } from "../../src/shared/tables/monsters";
import { duration } from "../clips/monsterPaths";
import { bugs, isBoss } from "./battle/bugs";
import { fieldBugs } from "./battle/fields";
import { bugSkill } from "./skills/ids";

/** Who beats whom: 水 火 木, and 土 雷 光. */
const beats: Record<number, number> = { 2: 1, 1: 3, 3: 2, 5: 4, 4: 6, 6: 5 };

function resistant(job: number): Record<number, number> {
  const stronger = Number(Object.keys(beats).find((other) => beats[Number(other)] === job));
  return { [stronger]: 1.3, [beats[job]]: 0.8 };
}

const rows = (columns: number[], from: number, to: number): number[] => {
  const places: number[] = [];
  for (let row = from; row <= to; row++) for (const column of columns) places.push(column, row);
  return places;
};
const columns = [-4, -3, -2, -1, 1, 2, 3];
const above = rows(columns, 12, 14);

/** By position set; a bug's own stand in `ownPlaces`. */
const places: Record<number, number[]> = {
  2: rows([-4, -3], 11, 14),
  3: rows([2, 3], 11, 14),
  // Bosses drop in half way down: nobody waits for them.
  4: [-1, 9],
  6: [-1, 9],
  5: rows(columns, 4, 6),
};
/** Columns of the board that a boss takes. */
const bossWidth = 3;
const ownPlaces: Record<number, Record<number, number[]>> = {
  // Mosquitoes keep to the edge of the board.
  8: { 2: rows([-4], 9, 14), 3: rows([3], 9, 14) },
};

const lastDay = 8;
const byDay = (value: (day: number) => number): number[] =>
  Array.from({ length: lastDay + 1 }, (_, day) => (day === 0 ? 0 : Math.round(value(day))));

function monster({ id, kind, field }: (typeof fieldBugs)[number]): MonsterRow {
  const { name, desc, skel, job, hp, speed, power, size, path, trick } = bugs[kind];
  const big = isBoss(kind);
  const ants = big ? field.boss : hp;
  const sets = new Set(
    field.waves
      .flat()
      .filter(([each]) => each === kind)
      .map(([, , set]) => set),
  );
  const pos = [...sets].filter((set) => set > 1).map((set) => [set, ownPlaces[kind]?.[set] ?? places[set]]);
  const days = field.waves.length;
  const train = (day: number) => (big || day < days ? 1 : (field.train ?? 1));
  const exp = byDay(() => 10 * ants).slice(0, days + 1);
  const timed = id >= 50000;
  return {
    id,
    type: big ? 2 : 1,
    desc: `${name}：${desc}`,
    skel,
    x: 0,
    y: 0,
    width: size,
    height: size,
    ...(!big && { min: 0.94, max: 1.06 }),
    // What shows on a large one leaves its face free.
    effAddScale: Math.round(10 * Math.sqrt(size / 76)) / 10,
    introScale: Math.round((big ? 6600 : 8000) / size) / 100,
    autoDir: 0,
    job,
    resistant: resistant(job),
    hp: byDay((day) => ants * field.ant(day) * train(day)).slice(0, days + 1),
    hpLayer: timed ? 1000 : big ? 5 : 1,
    // The relic's boss needs longer than its time runs.
    speed: timed ? 0.1 : speed,
    power: (big && field.blow) || power,
    uncrit: 0,
    exp,
    endSkillExp: exp,
    ...(path && { path }),
    ...(pos.length > 0 && { pos: Object.fromEntries(pos) }),
    bossColL: big ? (field.columns - bossWidth) / 2 : 0,
    bossColR: big ? (field.columns + bossWidth) / 2 - 1 : -1,
    ...(trick && { ai: bugSkill({ id, kind }) }),
  };
}

const pathKey = (path: number, column: number, row: number): number =>
  path * 4 * 16 * 16 + (column + 16) * 2 * 16 + 16 + row;

/** Paths lead to the board's middle from both sides; the plain one sways either way. */
const stretches: Record<number, number[]> = {};
for (const column of [-5, -4, -3, -2, -1, 0, 1, 2, 3, 4])
  for (const row of [-1, 4, 5, 6, 9, 10, 11, 12, 13, 14]) {
    stretches[pathKey(1, column, row)] = [0, 0, 0, 0, 0, 1];
    if (column >= 0) for (const path of [2, 3]) stretches[pathKey(path, column, row)] = [0, 0, 1];
  }

export default {
  monsterCnf: Object.fromEntries(fieldBugs.map((bug) => [bug.id, monster(bug)])),
  monsterBaseCnf: {
    speedBase: 1,
    speedRandom: 0.15,
    walkTime: duration,
    pathKeyX: 16,
    pathKeyY: 16,
    easyPos: 102,
    entrancePos: above,
    entranceEffect: "resources/animation/monster/effect/dig.skel",
    dieEffect: "resources/animation/monster/effect/pop.skel",
  },
  monsterPathCnf: stretches,
} satisfies TablePart;
