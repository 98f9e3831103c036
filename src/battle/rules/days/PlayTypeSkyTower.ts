import { PlayType } from "../../../shared/battle";
import type { Battle } from "../types";
import { PlayTypeBase } from "./PlayTypeBase";

/** The golden temple. */
export class PlayTypeSkyTower extends PlayTypeBase {
  constructor(battle: Battle) {
    const { skyTowerconfig, skyTowerChaptConfig, dungeonConfig } = battle.env.tables;
    super(battle, skyTowerconfig, skyTowerChaptConfig, dungeonConfig[PlayType.SkyTower]);
  }
}
