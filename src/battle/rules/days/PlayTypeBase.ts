import { DamageStats, View } from "../../../shared/battle";
import type { Rows } from "../../../shared/tables";
import type { BattleTuning } from "../../../shared/tables/challenge";
import type { DayRow } from "../../../shared/tables/chapters";
import type { Countdown } from "../monsters/Countdown";
import type { Battle } from "../types";

export interface ResultInfo {
  /** The last day was won. */
  chapterEnd?: boolean;
  passDay: number;
  /** Tab of the damage list. */
  selectTab: DamageStats;
  newRecord?: boolean;
  nextBtnCall?: (() => void) | null;
}

/** What differs between the main line and the challenge modes. */
export abstract class PlayTypeBase {
  /** Key of `HeroDamage` whose group is shown during the fight. */
  damageStatsBase = 0;
  /** Highest stage of type 0: 4 with boxes, 0 without. */
  readonly boxStage: number = 4;
  /** Prefab beside the ordinary screen. */
  extraUI?: string;
  disableBackup = false;
  /** Moves left from which the screen warns. */
  hintStep?: number;
  resultInfo: ResultInfo | null = null;
  /** Of a fight that has an end. */
  countdown?: Countdown;

  constructor(
    readonly battle: Battle,
    names: Rows<{ name: string }> | undefined,
    chapters: Rows<Rows<DayRow>> | undefined,
    readonly PlayTypeCfg: BattleTuning,
  ) {
    const { chapter } = battle.data;
    this.MapName = names?.[chapter]?.name ?? "";
    this.ChapterCfg = chapters?.[chapter] ?? {};
  }

  readonly MapName: string;
  /** By day from 1. */
  readonly ChapterCfg: Rows<DayRow>;

  /** The skills of the start are there. */
  onCreate(): void {}

  showResult(chapterEnd?: boolean): void {
    this.setResultInfo({ chapterEnd });
    this.battle.env.open(chapterEnd ? View.ResultSuccess : View.ResultFail);
  }

  protected setResultInfo(info: Partial<ResultInfo>): void {
    const { day } = this.battle.data;
    const passDay = info.chapterEnd ? day : day - 1;
    this.resultInfo = { selectTab: DamageStats.Total, ...info, passDay };
  }
}
