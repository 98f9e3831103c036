import { MsgId } from "../../src/net/schema/ProtoDict";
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
    50: ({ game }, day) => dayNumber(game.settings.opened) >= day,
    51: ({ state }, day) => dayNumber(state.created) >= day,
  },
};
