import type { TableText } from "../texts";
import type { AwardRecord, Rows } from "./index";
import type { References } from "./references";

declare module "./index" {
  interface Tables {
    /** Battle days by chapter or floor, then day from 1; the highest day is the last. */
    chapterCnf: Rows<Rows<DayRow>>;
    skyTowerChaptConfig: Rows<Rows<DayRow>>;
    impendingTowerChaptConfig: Rows<Rows<DayRow>>;
    lostRelicChaptconfig: Rows<Rows<DayRow>>;
    mapConfig: Rows<MapRow>;
    mainlineconfig: Rows<ChapterRow>;
    mainlineGlobalConfig: ChapterSettings;
  }
}

/** `bossCD` of a boss's own day. */
export const BossDay = 0;
/** `bossCD` of the day on which the best heroes move into a new board. */
export const MovingDay = -1;

export interface DayRow {
  /** Above 0: days until the boss; `BossDay`; `MovingDay`; missing: none of these. */
  bossCD?: number;
  /** Map from this day on. */
  map?: number;
  /** Waves: [monster, count, position set, delay in seconds, ...], ended by a monster 0. */
  monster: number[];
}

export interface MapRow {
  name: string;
  bgm: number;
  /** Prefab "resources/prefab/map/map_{0}.lh". */
  map: number;
}

export interface ChapterRow {
  name: string;
  chaptMaxNum: number;
  /** Picture "home_img_chaptImg_{0}.png" and its animation's place and scale. */
  chaptImg: number;
  animationPos: [x: number, y: number];
  animationScale: [x: number, y: number];
  /** Chests, each with the day that it needs. */
  chaptChestAward: [day: number, awards: AwardRecord[]][];
  /** What the chapter's introduction shows: maps, then monsters. */
  intro: number[][];
}

export interface ChapterSettings {
  /** Of a battle. */
  startConsume: AwardRecord;
  /** Advert that refreshes a skill offer. */
  ad: { id: number };
  /** Share of the wall after a revive for diamonds and for an advert. */
  diamondReviveReply: number;
  freeReviveReply: number;
  reviveCons: { count: number };
  freeReviveCons: { id: number };
  /** Titles of the parts of a chapter's introduction. */
  introType: TableText[];
  /** Until this guide is finished the player counts as new. */
  newPlayerGuide: number;
  /** Most recent players in the chapter's introduction. */
  playerCount: number;
}

export const references: References = {
  mapConfig: { bgm: "soundsConfig", map: "file resources/prefab/map/map_{0}.lh" },
};
