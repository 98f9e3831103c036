import type { Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    monsterCnf: Rows<MonsterRow>;
    monsterBaseCnf: MonsterSettings;
    /**
     * Stretches of a path clip by the place of the spawn: [start ms, end ms, mirrored, ...], of several one is drawn.
     * Key: path x (2 x pathKeyX) x (2 x pathKeyY) + (column + pathKeyX) x (2 x pathKeyY) + pathKeyY + row.
     */
    monsterPathCnf: Rows<number[]>;
  }
}

export interface MonsterRow {
  id: number;
  /** 1 small, 2 boss. */
  type: 1 | 2;
  desc: string;
  /** Skeleton "resources/animation/monster/{0}.skel". */
  skel: string;
  skin?: string;
  /** The skeleton stands at -x, -y in the monster's node. */
  x: number;
  y: number;
  /** Of the body's box. */
  width: number;
  height: number;
  /** Random scale. */
  min?: number;
  max?: number;
  /** Turning along the path, bits: 1 the art faces right, 2 left; 0 never turns. */
  autoDir: number;
  job: number;
  /** Factor on the damage of a hero's job. */
  resistant?: Record<number, number>;
  /** By day; entry 0 is unused. */
  hp: number[];
  /** Layers of the boss's health bar. */
  hpLayer: number;
  speed: number;
  /** Damage to the wall. */
  power: number;
  /** Crit chance taken away, ten-thousandths. */
  uncrit: number;
  /** Battle experience of a kill by day, and that of the toys' skills. */
  exp: number[];
  endSkillExp: number[];
  /** Clip "resources/animation/monster_path/m{0}.mc". */
  path?: number;
  /** Entrances by position set: (column, row) pairs; columns count from the middle line, without 0. */
  pos?: Record<number, number[]>;
  /** A boss stands centred between these columns; right below left: not centred, and no alert. */
  bossColL: number;
  bossColR: number;
  /** Skill that runs when the monster appears. */
  ai?: number;
  effAddScale?: number;
  introScale?: number;
}

export interface MonsterSettings {
  dieEffect: string;
  entranceEffect: string;
  /** Used when a monster lacks the position set. */
  entrancePos: number[];
  /** Up to chapter x 100 + day monsters come only where heroes fight. */
  easyPos: number;
  pathKeyX: number;
  pathKeyY: number;
  speedBase: number;
  speedRandom: number;
  /** Seconds that a bug of speed 1 takes on the longest path. */
  walkTime: number;
}

export const references: References = {
  monsterCnf: {
    skel: "file resources/animation/monster/{0}.skel",
    path: "file resources/animation/monster_path/m{0}.mc",
    ai: "skillCnf",
  },
};
