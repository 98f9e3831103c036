import type { Battle } from "../types";
import { PlayTypeBase, type ResultInfo } from "./PlayTypeBase";

/** One number for chapter and day: the later, the larger. */
export const progress = (chapter: number, day: number): number => (chapter << 8) | (day & 255);

export class PlayTypeMainline extends PlayTypeBase {
  constructor(battle: Battle) {
    const { mainlineconfig, chapterCnf, heroGlobalConfig } = battle.env.tables;
    super(battle, mainlineconfig, chapterCnf, heroGlobalConfig);
  }

  protected override setResultInfo(info: Partial<ResultInfo>): void {
    super.setResultInfo(info);
    const result = this.resultInfo!;
    const { data, start } = this.battle;
    result.newRecord = progress(data.chapter, result.passDay) > start.record;
  }
}
