// Words in which the skills are written; each makes the parameters of one opcode.
import { ID, PlayType } from "../../../src/shared/battle";
import { Attributes, type SkillSource } from "../../../src/shared/tables/skills";

export type Skill = Omit<SkillSource, "id">;

/** [3] [3@2] [3@2:P0]: a skill's parameter, also as a percentage. */
const Written = /\[(\d+)(?:@(\d+))?(?::P(\d+))?\]/g;

/**
 * Rows under their ids. What a skill leaves out: it is on from the start, in every play type, and has no picture. Pages
 * outside of battles show a text as it stands, so numbers in square brackets are written out here; those in curly ones
 * are filled by the battle, with what holds at that moment. `own` makes ids of the numbers behind an "@".
 */
export function skillRows(
  skills: Record<number, Skill>,
  own: (skill: number) => number = (id) => id,
): Record<number, SkillSource> {
  const write = (id: number, text: string) =>
    text.replace(Written, (_, index: string, from?: string, digits?: string) => {
      const value = skills[from ? own(Number(from)) : id].param![Number(index)];
      return digits === undefined ? `${value}` : `${(value / 100).toFixed(Number(digits))}%`;
    });
  return Object.fromEntries(
    Object.entries(skills).map(([key, skill]) => {
      const id = Number(key);
      return [id, { id, ...skill, desc: write(id, skill.desc) }];
    }),
  );
}

const skill = (op: number, param: number[] = []): Skill => ({
  op,
  param,
  desc: "",
  icon: 0,
  level: 0,
  max: -2,
  playLimit: 0b1111,
});

const tenThousandths = (percent: number) => Math.round(percent * 100);

// Cards

export interface Card {
  name: string;
  desc: string;
  icon: number;
  color: number;
  /** Times that it can be picked; 0: as often as it is offered. */
  max: number;
}

export const card = (what: Skill, face: Card): Skill => ({ ...what, ...face });

/** Runs by itself once a card, or another skill, has switched it on. */
export const off = (what: Skill): Skill => ({ ...what, level: 1 });

/** Moments at which a skill runs by itself, see `Period`. */
export const at = (what: Skill, ...periods: number[]): Skill => ({ ...what, period: periods.join() });

// Lists and numbers

/** Numbers that other skills read. */
export const list = (...numbers: number[]) => skill(1, numbers);

/** Where several shots of one cast start: how far they turn, and how far beside. */
export const shots = (...places: [degrees: number, x?: number, y?: number][]) =>
  list(...places.flatMap(([degrees, x = 0, y = 0]) => [degrees, x, y]));

export interface Main {
  /** Shape of the reach, see `ActionMain`. */
  range: number;
  cast: number;
  skills: number;
}
export const main = ({ range, cast, skills }: Main) => skill(0, [range, 0, 0, cast, skills]);
/** Parameters of a main attack. */
export const MainPart = { speed: 2, attack: 5, damage: 6, count: 7, critChance: 8, critRate: 9 };

type Change = [operator: number, parameter: number, value: number];
export const set = (parameter: number, value: number): Change => [0, parameter, value];
export const add = (parameter: number, value: number): Change => [1, parameter, value];
/** Parameters of a `change` with one entry. */
export const ChangePart = { value: 3 };
export const change = (target: number, ...changes: Change[]) =>
  skill(2, [target, ...changes.flat().map(Math.round)]);
/** In the floating tower heroes stay as they stand: one move, and the fight would wait for it. */
const whereHeroesMove = 0b1111 & ~(1 << PlayType.SuspensionTower);
const isMove = ([, attribute]: Change) => attribute === ID.Step || attribute === ID.StepDaily;

/** Changes the battle as a whole; see `ID` for the attributes. */
export const changeBattle = (...changes: Change[]): Skill => ({
  ...change(Attributes, ...changes),
  ...(changes.some(isMove) && { playLimit: whereHeroesMove }),
});

// Conditions

type Test = [operator: number, operand: number, value1: number, value2?: number];
export const judge = (then: number, ...tests: Test[]) =>
  skill(3, [
    then,
    0,
    ...tests.flatMap(([operator, operand, value, other = 0]) => [operator, operand, value, other]),
  ]);
/** One of them is enough. */
export const judgeAny = (then: number, [operator, ...rest]: Test, ...tests: Test[]) =>
  judge(then, [100 + operator, ...rest], ...tests);
export const bears = (buffType: number): Test => [0, 12, buffType];
export const lacks = (buff: number): Test => [10, 11, buff];
export const isBoss: Test = [0, 13, 2];
export const isFelled: Test = [1, 10, 0];
export const isHero = (type: number): Test => [0, 3, type];
/** The hero's attacks since they were last counted from 0. */
export const attacks = (mainAttack: number, count: number): Test => [11, mainAttack, MainPart.count, count];

// Order

/** All at once, each if it is on. */
export const run = (...skills: number[]) =>
  skill(
    6,
    skills.flatMap((id) => [id, 0]),
  );
/** Each after so many seconds of the fight. */
export const timed = (...steps: [seconds: number, skill: number][]) =>
  skill(
    6,
    steps.flatMap(([seconds, id]) => [id, seconds]),
  );
const states = { off: 0, on: 1, run: 2 };
export const toggle = (...targets: (readonly [skill: number, state: keyof typeof states])[]) =>
  skill(
    9,
    targets.flatMap(([id, state]) => [id, states[state]]),
  );
export const switchOn = (...skills: number[]) => toggle(...skills.map((id) => [id, "on"] as const));
export const switchOff = (...skills: number[]) => toggle(...skills.map((id) => [id, "off"] as const));

// Fight

export interface Cast {
  /** Row of `skillPrefabCnf`. */
  shot: number;
  /** List of `shots`; without one a single shot flies straight. */
  places?: number;
  from?: "bug" | "hero" | "middle";
  /** Bugs that one shot hits. */
  hits: number;
  /** Scene units, degrees or milliseconds, whatever the shot counts its life in. */
  end: number;
  /** Percent of the hero's power. */
  rate: number;
  /** Seconds until it can be cast again. */
  rest?: number;
  beforeHit?: number;
  afterHit?: number;
  before?: number;
  after?: number;
}
const start = { bug: 0, hero: 1, middle: 2 };
/** Size of every shot, and its speed: so much of what `end` counts in a millisecond. */
const usual = { scale: 1, speed: 1 };
export const cast = (c: Cast) =>
  skill(7, [
    c.shot,
    c.places ?? 0,
    start[c.from ?? "hero"],
    c.hits,
    usual.scale,
    usual.speed,
    c.end,
    tenThousandths(c.rate),
    c.rest ?? 0,
    c.beforeHit ?? 0,
    c.afterHit ?? 0,
    c.before ?? 0,
    c.after ?? 0,
  ]);
/** Parameters of a cast. */
export const CastPart = { shot: 0, places: 1, hits: 3, rate: 7, beforeHit: 9, afterHit: 10, after: 12 };

/** Damage beside the hits: `every` so many seconds, or once. Percent of the hero's power. */
export const hurt = (buff: number, rate: number, seconds = 0, every = 0) =>
  skill(4, [buff, tenThousandths(rate), seconds, every]);
/** Changes what the buff stands for; without an end as long as its holder fights. */
export const give = (buff: number, value: number, seconds = 0) => skill(5, [buff, value, seconds]);
/** Parameters of `hurt` and `give`. */
export const BuffPart = { value: 1, seconds: 2 };

export interface Area {
  /** Runs on each that is found. */
  skill: number;
  /** Bugs within a radius, all of them, or the cells of a block. */
  within: { radius: number } | { cells: [columns: number, rows: number] } | "everywhere";
  around?: "bug" | "hero";
  find?: "bugs" | "heroes";
  /** The one in the middle counts too. */
  itself?: boolean;
  /** Runs on the one in the middle, once for each that is found. */
  counts?: boolean;
  /** One hero, one job, or a judge; see `ActionArea`. */
  only?: number;
  random?: number;
}
export const area = ({
  within,
  around = "bug",
  find = "bugs",
  itself,
  counts,
  only = 0,
  random = 0,
  ...a
}: Area) => {
  const [shape, size] =
    within === "everywhere"
      ? [2, 0]
      : "radius" in within
        ? [0, within.radius]
        : [3, within.cells[0] * 10 + within.cells[1]];
  const kinds = { bugbugs: 0, heroheroes: 1, herobugs: 2, bugheroes: 3 }[`${around}${find}` as const];
  return skill(8, [a.skill, shape, size, (itself ? 1 : 0) + (counts ? 2 : 0), kinds, only, random]);
};

/** Parameters of an area. */
export const AreaPart = { random: 6 };

// Board

/** Everybody who fights: all jobs, but not the coins. */
const AllHeroes = -0b1111110;

export interface Pieces {
  /** Line-up places drawn by chance; -1 the one with most pieces. */
  places?: number;
  /** Number of a job; below 0 a bit for each of several. */
  job?: number;
  /** Stages to add; below 0 the stage to have. */
  stages?: number;
  /** Line-up place of the hero that they become; 0: coins. */
  become?: number;
  /** How many pieces of all that fit, drawn by chance. */
  count?: number;
  /** 10 to 19 rows from the top, 20 to 29 columns. */
  line?: number;
  /** Number of a stage; below 0 a bit for each of several. */
  stage?: number;
}
export const pieces = (p: Pieces) =>
  skill(97, [
    p.places ?? 0,
    p.job ?? AllHeroes,
    p.stages ?? 0,
    p.become ?? -1,
    p.count ?? 0,
    p.line ?? 0,
    p.stage ?? 0,
  ]);

/** Parameters of `pieces`. */
export const PiecesPart = { count: 4 };

/** Raises the hero's pieces on the board, its new ones, or the highest stage it can reach. */
export const raise = (whose: "onBoard" | "new" | "highest", stage = 0) =>
  skill(98, [0, stage, 1, { onBoard: 0, new: 1, highest: 2 }[whose]]);
/** Raises pieces drawn by chance. */
export const raiseRandom = (count: number) => skill(98, [-count, 0, 1, 0]);

// Bugs

type Trigger = [skill: number, count: number, kind: number, value: number];
const kinds = { seconds: 1, row: 2, hp: 3 };
/** After so many seconds, on so high a row above the board's bottom, or at so many percent of its hit points. */
export const once = (id: number, kind: keyof typeof kinds, value: number): Trigger => [
  id,
  1,
  kinds[kind],
  kind === "hp" ? tenThousandths(value) : value,
];
export const every = (seconds: number, id: number): Trigger => [id, 0, kinds.seconds, seconds];
const fires =
  (animation: number) =>
  (...all: Trigger[]) =>
    skill(
      20,
      all.flatMap((trigger) => [...trigger, 0, 0, animation, 0]),
    );
export const triggers = fires(0);
/** The triggers of a boss, which rears up each time. */
export const rearing = fires(1);
/** Calls bugs; `steps`: a list of places around the caller. */
export const call = (bug: number, count: number, steps: number) => skill(21, [0, 0, bug, count, steps, 0]);
