import { GameEvent, RedDotEvent } from "../../base";
import type { Feature } from "../feature";
import { badge } from "../reddot/badge";
import { GatePassModel } from "./GatePassModel";

export default {
  models: { GatePassModel },
  redDots: {
    Reddot_GatePass: badge("GatePassView", () => GatePassModel.Ins.IsCanGetAward(), [
      RedDotEvent.Reddot_GatePass_Event,
      GameEvent.Event_PlayerUpLevel,
      GameEvent.Event_Fuben_Pass,
      GameEvent.Event_ChapterBoxAward_Update,
    ]),
  },
} satisfies Feature;
