import { GameEvent } from "../../base";
import type { Feature } from "../feature";
import { badge } from "../reddot/badge";
import { GameMomentModel } from "./GameMomentModel";

export default {
  models: { GameMomentModel },
  redDots: {
    Reddot_GameMomentView: badge("GameMomentView", () => GameMomentModel.Ins.IsCanGetAward(), [
      GameEvent.GameMomentUpdate,
    ]),
  },
} satisfies Feature;
