import { MsgId } from "../../src/net/schema/ProtoDict";
import { CondType } from "../../src/shared/conditions";
import { dayNumber, serverTime } from "../clock";
import type { Feature } from "../feature";

export const clock: Feature = {
  requests: {
    [MsgId.actorBeatTime]: () => ({}),
  },
  views: {
    [MsgId.actorServerTime]: () => ({ serverTime: serverTime() }),
    [MsgId.loginFinish]: () => ({}),
  },
  conditions: {
    [CondType.OpenServerDay]: ({ game }, day) => dayNumber(game.settings.opened) >= day,
    [CondType.CreateDay]: ({ state }, day) => dayNumber(state.created) >= day,
  },
};
