import { PlayType, type View } from "../../shared/battle";
import { draws } from "../../shared/chance";
import type { Tables } from "../../shared/tables";
import type { BattleTuning } from "../../shared/tables/challenge";
import type { DayRow } from "../../shared/tables/chapters";
import type { HeroRow } from "../../shared/tables/heroes";
import type { MonsterRow } from "../../shared/tables/monsters";
import { heroSkill, type SkillRow } from "../../shared/tables/skills";
import { Battle } from "./Battle";
import { boardDefaults } from "./board/HeroCtrl";
import { sceneDefaults } from "./scene";
import type { BattleData, BattleStart, Env } from "./types";

/** A skill's row in a test: what is left out is 0, and its opcode stands in it. */
export type SmallSkill = Partial<SkillRow> & { op: number };

export interface Small {
  /** Pieces by rows, as type x 100 + stage. The heroes on it are the line-up, each with power 1000. */
  board?: number[][];
  skills?: Record<number, SmallSkill>;
  monsters?: Record<number, Partial<MonsterRow>>;
  /** Chapter 1; by day. */
  days?: Record<number, DayRow>;
  /** Battle attributes by name. */
  attr?: Partial<Record<keyof typeof attributes, number>>;
  /** Rows or settings of further tables. */
  tables?: { [Table in keyof Tables]?: Partial<Tables[Table]> };
  data?: Partial<BattleData>;
  start?: Partial<BattleStart>;
  num?: number[];
  env?: Partial<Env>;
  /** Stays as it is before the first board is dealt. */
  unopened?: boolean;
}

/** The start values of the main line, in their order. */
const attributes = {
  Action: 0,
  Step: 10,
  StepDaily: 8,
  HP: 100,
  HPMax: 100,
  AtkSpeed: 10000,
  AtkRate: 10000,
  DamageRate: 10000,
  ExpRate: 10000,
  DragSlant: 0,
  MixExtHero: 0,
  Mix5ExtNumStage: 0,
  Mix5ExtCoin: 0,
  Column: 3,
  Row: 2,
  Elevate: 6,
  Mix5ExtBox: 0,
  Shield: 0,
  ShieldMax: 0,
  Revive: 0,
  MonsterSpeed: 10000,
  MonsterPower: 10000,
  MixSkillExp: 0,
  MixSkillExpMax: 0,
  Mix5ExtNumStageRemain: 0,
  ToySkillExp: 0,
  ToySkillExpMax: 0,
  CritChance: 0,
  CritRate: 15000,
  MixSkillExpRate: 10000,
  ToySkillExpRate: 10000,
  FightSkillOptionRefresh: 0,
  StartWithSkillOption: 0,
};

const tuning: BattleTuning = {
  exp: [100],
  passAwardSkill: {},
  passAwardSkillVip: {},
  rewardStepMax: 2,
  turntableDay: [],
  weightCoin: 0.2,
};

/** An ant: one cell wide, at the wall after 16 s. */
const ant: MonsterRow = {
  id: 1,
  type: 1,
  desc: "ant",
  skel: "ant",
  x: 0,
  y: 0,
  width: 60,
  height: 60,
  autoDir: 0,
  job: 5,
  hp: [0, 1000],
  hpLayer: 1,
  speed: 1,
  power: 10,
  uncrit: 0,
  exp: [0, 10],
  endSkillExp: [0, 10],
  pos: { 1: [-1, 8, 1, 8] },
  bossColL: -1,
  bossColR: 1,
};

const hero = (id: number) =>
  ({
    id,
    name: `hero ${id}`,
    job: Math.ceil(id / 3),
    quality: 2,
    skillId: [],
    starUpskillId: [],
  }) as Partial<HeroRow> as HeroRow;

const byId = <T>(count: number, make: (id: number) => T): Record<number, T> =>
  Object.fromEntries(Array.from({ length: count }, (_, index) => [index + 1, make(index + 1)]));

/** 18 heroes who hit what comes within 9 cells, an ant, and two days with an ant each. */
function smallTables({ board, skills, monsters = {}, days, attr, tables = {} }: Small): Tables {
  const params = { ...attributes, ...(board && { Row: board.length, Column: board[0].length }), ...attr };
  const all: Record<number, SmallSkill> = {
    ...Object.fromEntries(
      [10000, 10001, 10002, 10003].map((id) => [id, { op: 99, param: Object.values(params) }]),
    ),
    ...byId(18, () => ({ op: 0 })),
    ...Object.fromEntries(
      Object.keys(byId(18, hero)).flatMap((id) => {
        const [main, cast] = [1, 2].map((skill) => heroSkill(Number(id), skill));
        return [
          [main, { op: 0, level: 0, param: [100095, 0, 0, cast, 0] }],
          [cast, { op: 7, param: [Number(id), 0, 1, 1, 1, 1, 3000, 10000] }],
        ];
      }),
    ),
    ...skills,
  };
  const row = (id: string, { op: _op, ...given }: SmallSkill): SkillRow => ({
    id: Number(id),
    desc: "",
    icon: 0,
    max: -2,
    playLimit: 15,
    ...given,
  });
  const base = {
    heroConfig: byId(18, hero),
    heroUpConfig: {},
    heroGlobalConfig: {
      ...tuning,
      gridSize: 100,
      stageAtkRate: [0, 0, 1, 3, 10],
      stageMaxBase: [4, 4, 4],
      stageMax: [5, 5, 5],
      stageEffect: {},
      stageMaxEffect: "",
      mixSkillExp: [10, 20, 30],
      hintRange: [],
    },
    skillCnf: Object.fromEntries(Object.entries(all).map(([id, skill]) => [id, row(id, skill)])),
    skillBaseCnf: {
      typeMap: Object.fromEntries(Object.entries(all).map(([id, { op }]) => [id, op])),
      globalAttr: 10000,
      playInit: [],
      playGroupBase: [],
      critChanceMax: 8000,
      heroCount: 8,
      helpSkillId: [],
      helpSkillCons: [],
      helpSkillCount: 1,
      refEquip: {},
    },
    skillPrefabCnf: byId(18, () => Array(5).fill("shot")),
    buffCnf: {},
    monsterCnf: {
      1: ant,
      ...Object.fromEntries(
        Object.entries(monsters).map(([id, monster]) => [id, { ...ant, id: Number(id), ...monster }]),
      ),
    },
    monsterBaseCnf: {
      dieEffect: "",
      entranceEffect: "",
      entrancePos: [-1, 8, 1, 8],
      easyPos: 0,
      pathKeyX: 16,
      pathKeyY: 16,
      speedBase: 1,
      speedRandom: 0,
    },
    monsterPathCnf: {},
    mainlineconfig: { 1: { name: "garden" } },
    chapterCnf: {
      1: days ?? { 1: { monster: [1, 1, 1, 0, 0, 0, 0, 0] }, 2: { monster: [1, 1, 1, 0, 0, 0, 0, 0] } },
    },
    mapConfig: {},
    dungeonConfig: byId(3, () => tuning),
    lostRelicGlobalConfig: { fightTime: 90, helpSkill: [] },
    languageConfig: {},
    // Shots fly at the nearest bug, and bugs stay where they come in.
    battleLayouts: {
      scene: sceneDefaults,
      board: boardDefaults,
      paths: {},
      shots: { shot: { kind: "EmitSkillCollider", fields: { shape: { radius: 20 } } } },
    },
  };
  const joined: Record<string, object> = { ...base };
  for (const [name, part] of Object.entries(tables)) joined[name] = { ...joined[name], ...part };
  return joined as unknown as Tables;
}

/** Answers at the next step, as page and server do: what is opened is closed again. */
export class SmallEnv implements Env {
  /** Windows asked for, in their order. */
  readonly opened: View[] = [];
  readonly notices: string[] = [];
  stored: string | null = null;
  calls: (() => void)[] = [];

  constructor(
    readonly tables: Tables,
    readonly num: readonly number[],
  ) {}

  readonly random = draws(1);
  preload(_address: string): void {}
  open(view: View, closed?: () => void): void {
    this.opened.push(view);
    if (closed) this.calls.push(closed);
  }
  curtain(opened: () => void): void {
    this.calls.push(opened);
  }
  nextFloor(): null {
    return null;
  }
  askOffer(_pos: number): void {}
  askBoard(): void {}
  notice(text: string): void {
    this.notices.push(text);
  }
  refused(_ecode: number): void {}
  store(text: string | null): void {
    this.stored = text;
  }
  answer(): void {
    for (const call of this.calls.splice(0)) call();
  }
}

/** A battle without page and server that has dealt `board` and waits for the first move. */
export function smallBattle(small: Small = {}): Battle {
  const {
    board = [
      [101, 201, 101],
      [201, 101, 201],
    ],
    num = [5000, 1234, 8765, 3210, 9999, 42],
  } = small;
  const ids = [...new Set(board.flat().map((key) => Math.floor(key / 100)))].filter((id) => id > 0);
  const env = Object.assign(new SmallEnv(smallTables({ ...small, board }), num), small.env);
  const battle = new Battle(env, {
    heroMap: board.flat(),
    globalAttr: [],
    sysAttr: [],
    record: 0,
    factor: 10000,
    bless: [],
    hero: ids.map((id) => ({ id, power: 1000 })),
    actionExtra: { mixSkill: [], toySkill: [], toyPower: 0, display: {}, refEquip: {} },
    ...small.start,
    data: { uid: 1, playType: PlayType.Mainline, ...small.data },
  });
  if (small.unopened) return battle;
  battle.begin();
  for (let ms = 0; ms < 5000 && !battle.board.mouseEnabled; ms += 50) run(battle, 50, 50);
  return battle;
}

/** Plays as long, in frames of `frame` milliseconds. */
export function run(battle: Battle, ms: number, frame = 16): void {
  for (let rest = ms; rest > 0; rest -= frame) {
    if (battle.env instanceof SmallEnv) battle.env.answer();
    battle.step(Math.min(frame, rest));
  }
}
