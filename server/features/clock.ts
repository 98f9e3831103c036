import { MsgId } from "../../src/net/schema/ProtoDict";
import { CondType } from "../../src/shared/conditions";
import { Deed } from "../../src/shared/deeds";
import { dayNumber, serverTime } from "../clock";
import { did } from "../deeds";
import type { Feature } from "../feature";

declare module "../player" {
  interface PlayerState {
    /** The last day on which the player was here. */
    visited: number;
  }
}

export const clock: Feature = {
  start: () => ({ visited: 0 }),
  settle(player) {
    const { state, game } = player;
    if (state.visited === state.day || !game.connectionOf(player)) return;
    state.visited = state.day;
    did(player, Deed.Visit);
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
