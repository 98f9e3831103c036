import type { BattleTuning } from "../../../shared/tables/challenge";
import type { DayRow } from "../../../shared/tables/chapters";
import type { Battle } from "../types";

/** What differs between the main line and the challenge modes. */
export abstract class PlayTypeBase {
  PlayTypeCfg!: BattleTuning;
  ChapterCfg: Record<number, DayRow> = {};
  MapName = "";
  damageStatsBase = 0;
  extraUI?: string;
  hintStep?: number;
  resultInfo: {
    chapterEnd?: boolean;
    passDay: number;
    selectTab: number;
    newRecord?: boolean;
    nextBtnCall?: () => void;
  } | null = null;

  constructor(readonly battle: Battle) {}

  abstract showResult(chapterEnd?: boolean): void;
}
