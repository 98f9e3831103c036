import { MsgId } from "../../src/net/schema/ProtoDict";
import { NameWidth, nameWidth } from "../../src/shared/playerName";
import { serverTime } from "../clock";
import type { Feature } from "../feature";
import { pay } from "../goods";
import type { Player } from "../player";

declare module "../player" {
  interface PlayerState {
    /** When the player took the present name; 0 with the first one, which can be changed for free. */
    renamed: number;
  }
}

const Renamed = { done: 0, taken: -6, illegal: -12, short: -16, long: -17 };

const Letters = /^[\p{L}\p{N}_-]+$/u;
/** Some letters only fill a place. */
const Invisible = /\p{Default_Ignorable_Code_Point}/u;

function check(player: Player, name: string): number {
  const width = nameWidth(name);
  if (width < NameWidth.min) return Renamed.short;
  if (width > NameWidth.max) return Renamed.long;
  if (!Letters.test(name) || Invisible.test(name)) return Renamed.illegal;
  return player.game.people.hasName(name) ? Renamed.taken : Renamed.done;
}

export const rename: Feature = {
  start: () => ({ renamed: 0 }),

  requests: {
    [MsgId.actorRename](player, { name }) {
      const { game, state } = player;
      const err = check(player, name);
      if (err === Renamed.done) {
        if (state.renamed > 0) pay(player, [game.tables.nameGlobalConfig.changeConsume]);
        state.name = name;
        state.renamed = serverTime();
        player.push(MsgId.actorRenameInfo);
      }
      return { name: state.name, err };
    },
    [MsgId.actorRenameInfo](player) {
      player.push(MsgId.actorRenameInfo);
    },
  },

  views: {
    [MsgId.actorRenameInfo]: ({ state }) => ({ first: state.renamed > 0 ? 1 : 0, tm: state.renamed, ts: 0 }),
  },
};
