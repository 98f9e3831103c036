import { PlayType } from "../../../src/shared/battle";
import { dice } from "../../../src/shared/chance";
import { bugs, isBoss } from "./bugs";
import { challenges, mainLine } from "./start";

// Where bugs march: the chapters of the main line, and floors and rounds of the other modes.

/** Who comes along without being in a wave: called by its row's skill. */
const calls: Record<number, number> = { 6: 2, 21: 1, 24: 6 };

type Wave = [kind: number, count: number, set: number, delay: number];

/** Where bugs march for some days. The bug of a kind has the id `base` + kind. */
export interface Field {
  base: number;
  /** Hit points of an ant by day. */
  ant(day: number): number;
  /** Hit points of the boss, in ants. */
  boss: number;
  /** What the boss takes from the wall, where it is not what all bosses take. */
  blow?: number;
  /** Times the hit points of those who come with the boss. */
  train?: number;
  /** Of its board: a boss comes in over the middle ones. */
  columns: number;
  /** By day from 1. */
  waves: Wave[][];
}

const wide = mainLine.Column!;
const narrow = challenges[PlayType.SuspensionTower - 1].Column!;

/** Power that a chapter asks for. */
const chapterPower = (chapter: number): number => 100 * chapter * chapter + 550;
const ant = (chapter: number) => (day: number) => chapterPower(chapter) * 4.3 * day * 1.03 ** (day - 1);

/**
 * Beside the power of their heroes players bring more and more: skills of stars and commanders, equipment, talents, toys.
 * So many times the hit points are what that is worth as they come to a chapter, by chapter. They even the way, whatever
 * bugs and boss wait there: measured with the bot, each asks for more than the one before, and after the second never for
 * more than 1.6 times as much.
 */
const company = [
  [1, 1.65, 1.48, 1.57, 1.6, 1.7, 1.5, 1.6, 1.8, 2.05],
  [2.5, 2.35, 3.1, 3.2, 3.6, 4, 4.4, 4.7, 5.8, 5.8],
  [6, 6.8, 6.8, 7.9, 8, 6.3, 7.3, 6.5, 7.7, 7.9],
].flat();

/** Power with which four heroes who bring nothing else come through a chapter. */
export const barePower = (chapter: number): number => chapterPower(chapter) * company[chapter - 1];

interface Chapter {
  days: number;
  boss: number;
  /** Kinds that come for the first time, later those that come most. */
  fresh: number[];
  known: number[];
}

const days = [3, 4, 5, 5, 6, 6, 7, 7];
const firsts = [[1, 2], [3, 4], [5, 6], [7], [8], [9], [10], [11], [12], [13], [14], [15, 16]];

/** In these chapters a careless player loses some bricks at last: so the wall is known to matter. */
const trains: Readonly<Record<number, number>> = { 1: 2.4, 3: 4 };

/**
 * Long chapters take a breath in the middle and then rise to their boss: whoever fails does so before him, not on a day
 * that nobody remembers. Times the hit points of each day, and of the boss on top, who also grows for a while.
 * He knocks down a whole wall: to wait until he has passed is no way to win.
 */
const rise = {
  from: 9,
  days: [1.1, 1.1, 0.75, 0.55, 0.47, 0.53, 0.62, 1.4],
  boss: (chapter: number) => Math.min(5.8, 1.2 * 1.13 ** (chapter - 9)),
  blow: 100,
};

/** Bosses who bring others, or whom not everybody can hurt, need fewer of their own. */
const alone: Readonly<Record<number, number>> = { 24: 0.66, 25: 0.9, 26: 0.85 };

const chapterCount = 30;

/** Whoever is neither ant nor boss. */
const others = Object.keys(bugs)
  .map(Number)
  .filter((kind) => kind !== 1 && !isBoss(kind));

/** Two kinds that come most, once all are known. */
function leaders(index: number): number[] {
  const [first, second] = [index * 5, index * 7 + 4].map((place) => place % others.length);
  return [others[first], others[second === first ? (first + 1) % others.length : second]];
}

export const chapters: Chapter[] = Array.from({ length: chapterCount }, (_, index) => ({
  days: days[index] ?? 8,
  boss: 21 + (index % 6),
  fresh: firsts[index] ?? leaders(index),
  known: firsts.slice(0, index + 1).flat(),
}));

/** The same numbers at each build. */
const diceOf = (field: number) => dice((field * 2654435761) % 2147483647 || 1);

/** Position sets: 1 above the board, 2 its left and 3 its right side, 4 the middle, 5 on the board's upper half, 6 before it. */
function placeOf(kind: number, count: number, roll: (sides: number) => number): number {
  if (kind === 9) return 5;
  if (kind === 8) return 2 + roll(2);
  return count > 6 ? 1 : [1, 1, 1, 2, 3][roll(5)];
}

/** Ants and newcomers take turns, and now and then an old acquaintance. `worth`: all of them, in ants. */
function groups(
  { fresh, known }: Pick<Chapter, "fresh" | "known">,
  day: number,
  worth: number,
  count: number,
  delay: number,
  roll: (sides: number) => number,
): Wave[] {
  const newcomers = fresh.filter((kind) => kind !== 1);
  const waves: Wave[] = [];
  let left = worth;
  for (let i = 0; i < count; i++) {
    const newest = newcomers[(day - 1 + (i >> 2)) % newcomers.length];
    const kind = [1, newest, 1, known[roll(known.length)]][i % 4];
    // A caterpillar leaves its aphids behind.
    const each = bugs[kind].hp + (kind === 6 ? 3 * bugs[2].hp : 0);
    const most = kind === 8 ? 6 : 20;
    const bodies = Math.min(most, Math.max(1, Math.round(left / (count - i) / each)));
    left -= bodies * each;
    waves.push([kind, bodies, placeOf(kind, bodies, roll), delay]);
  }
  return waves;
}

/** In ants. The queen of ants never rises: she brings children for as long as she stands. */
function bossOf({ boss, days }: Chapter, number: number): number {
  const ants = 6 + 0.75 * days;
  return number < rise.from || boss === 21 ? ants : ants * rise.boss(number) * (alone[boss] ?? 1);
}

function chapterField(chapter: Chapter, number: number): Field {
  const roll = diceOf(number);
  const waves = Array.from({ length: chapter.days }, (_, index): Wave[] => {
    const day = index + 1;
    const worth = 10 + 3 * day;
    if (day < chapter.days) return groups(chapter, day, worth, Math.min(8, 4 + (day >> 1)), 3, roll);
    return [[chapter.boss, 1, 4, 7], ...groups(chapter, day, 0.4 * worth, 4, 7, roll)];
  });
  const rises = number >= rise.from;
  return {
    base: 100 * number,
    ant: (day) => company[number - 1] * ant(number)(day) * (rises ? rise.days[day - 1] : 1),
    boss: bossOf(chapter, number),
    train: trains[number],
    ...(rises && { blow: rise.blow }),
    columns: wide,
    waves,
  };
}

/** Floors of the golden temple and of the floating tower, rounds of the lost relic. */
const templeFloors = 50;
const towerFloors = 50;
const relicRounds = 6;

/** `times` as much as on the second day of a chapter. */
const likeDay2 = (chapter: number, times: number) => () => times * ant(chapter)(2);

/** In ants. The millipede falls more easily than the others, so it brings more with it. */
const templeBoss = (kind: number): number => (kind === 24 ? 16 : 12);

/** One day: the boss, and its train. */
function templeFloor(floor: number): Field {
  const chapter = 5 + Math.trunc(floor / 2);
  const like = chapters[chapter - 1];
  const boss = 21 + (floor % 6);
  const waves: Wave[] = [[boss, 1, 4, 5], ...groups(like, 1, 22, 6, 5, diceOf(1000 + floor))];
  return {
    base: 10000 + 100 * floor,
    ant: likeDay2(chapter, 3.15 * 1.055 ** floor),
    boss: templeBoss(boss),
    columns: wide,
    waves: [waves],
  };
}

/** Floors of a tower: the last one has a boss. */
export const floorsOfTower = 5;

/** The chapter whose bugs come to a floor of the floating tower. */
const towerChapter = (floor: number): number => 12 + Math.trunc(floor / 3);

/** What twelve fighters need together, by floor. */
export const towerPower = (floor: number): number =>
  6 * chapterPower(towerChapter(floor)) * (floor % floorsOfTower === 0 ? 1.3 : 1);

/** Whom a floor of the floating tower is known for: its boss, or the newest bug. */
export const towerFace = (floor: number): number =>
  floor % floorsOfTower === 0
    ? 22 + ((floor / floorsOfTower) % 5)
    : chapters[towerChapter(floor) - 1].fresh.at(-1)!;

/** In ants. Among twelve there is always somebody who marks the queen of bees, so she brings more with her. */
const towerBoss = (kind: number): number => (kind === 25 ? 13 : 10);

/** One day that asks for twelve fighters. No queen of ants comes: twelve who stand still never get through her children. */
function towerFloor(floor: number): Field {
  const chapter = towerChapter(floor);
  const waves = groups(chapters[chapter - 1], 1, 36, 8, 4, diceOf(2000 + floor));
  if (floor % floorsOfTower === 0) waves.push([towerFace(floor), 1, 4, 0]);
  return {
    base: 30000 + 100 * floor,
    ant: likeDay2(chapter, 6.4 * 1.05 ** floor),
    boss: towerBoss(towerFace(floor)),
    columns: narrow,
    waves: [waves],
  };
}

/** One boss that nobody sends home within the time. */
function relicRound(round: number): Field {
  return {
    base: 50000 + 100 * (round - 1),
    ant: () => 1e6,
    boss: 10_000,
    columns: wide,
    waves: [[[20 + round, 1, 6, 0]]],
  };
}

const make = (count: number, field: (number: number) => Field): Field[] =>
  Array.from({ length: count }, (_, index) => field(index + 1));

export const fields = {
  chapters: chapters.map((chapter, index) => chapterField(chapter, index + 1)),
  temple: make(templeFloors, templeFloor),
  tower: make(towerFloors, towerFloor),
  relic: make(relicRounds, relicRound),
};

/** Kinds that a field has rows of: those of its waves and whom they call. */
function kindsOf({ waves }: Field): number[] {
  const kinds = new Set(waves.flat().map(([kind]) => kind));
  for (const kind of kinds) if (calls[kind]) kinds.add(calls[kind]);
  return [...kinds].sort((a, b) => a - b);
}

/** Every bug that has a row. */
export const fieldBugs = Object.values(fields)
  .flat()
  .flatMap((field) => kindsOf(field).map((kind) => ({ id: field.base + kind, kind, field })));
