import { CondType } from "../../shared/conditions";
import type { Feature } from "../feature";
import { PlayerInfoModel } from "./PlayerInfoModel";
import { PlayerModel } from "./PlayerModel";

export default {
  models: { PlayerModel, PlayerInfoModel },
  conditions: {
    /** The login tells the level after the first checks; until then nothing is locked for it. */
    [CondType.Level]: (level) => (PlayerModel.Ins.GetPlayerLevel() ?? level) >= level,
  },
} satisfies Feature;
