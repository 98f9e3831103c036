import { PlayType } from "../../../shared/battle";
import type { Battle } from "../types";
import { PlayTypeBase, type ResultInfo } from "./PlayTypeBase";

/** The floating tower: its line-up stands on the board from the start. */
export class PlayTypeSuspensionTower extends PlayTypeBase {
  override readonly boxStage = 0;
  override disableBackup = true;

  constructor(battle: Battle) {
    const { impendingTowerconfig, impendingTowerChaptConfig, dungeonConfig } = battle.env.tables;
    super(battle, impendingTowerconfig, impendingTowerChaptConfig, dungeonConfig[PlayType.SuspensionTower]);
  }

  protected override setResultInfo(info: Partial<ResultInfo>): void {
    super.setResultInfo(info);
    this.resultInfo!.nextBtnCall = info.chapterEnd ? this.battle.env.nextFloor() : null;
  }
}
