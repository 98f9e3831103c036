import { CondType } from "../../shared/conditions";
import type { Feature } from "../feature";
import { PlayerInfoModel } from "./PlayerInfoModel";
import { PlayerModel } from "./PlayerModel";
import { Reddot_PlayerInfo } from "./Reddot_PlayerInfo";

export default {
  models: { PlayerModel, PlayerInfoModel },
  redDots: { Reddot_PlayerInfo },
  conditions: {
    /** The login tells the level after the first checks; until then nothing is locked for it. */
    [CondType.Level]: (level) => (PlayerModel.Ins.GetPlayerLevel() ?? level) >= level,
  },
} satisfies Feature;
