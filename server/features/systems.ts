import { MsgId } from "../../src/net/schema/ProtoDict";
import { CondType } from "../../src/shared/conditions";
import type { Feature } from "../feature";
import { holds } from "../goods";

declare module "../player" {
  interface PlayerState {
    /** Ids of the open systems: equipment, talents, challenge modes ... Once open they stay open. */
    systems: number[];
  }
}

export const systems: Feature = {
  start: () => ({ systems: [] }),
  views: {
    [MsgId.actorSysUnlock]: ({ state }) => ({ list: state.systems }),
  },
  conditions: {
    [CondType.System]: ({ state }, system) => state.systems.includes(system),
  },
  settle(player) {
    for (const [key, { unlockCond }] of Object.entries(player.game.tables.sysUnlockConfig)) {
      const sysId = Number(key);
      if (player.state.systems.includes(sysId) || !holds(player, unlockCond)) continue;
      player.state.systems.push(sysId);
      player.send(MsgId.actorUpdateSysUnlock, { sysId, flag: 1 });
    }
  },
};
