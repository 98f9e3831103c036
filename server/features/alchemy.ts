import { MsgId } from "../../src/net/schema/ProtoDict";
import type { Fields, other } from "../../src/net/schema/schema.js";
import { Deed } from "../../src/shared/deeds";
import { drawPrivileges } from "../../src/shared/tables/moneyDrawing";
import { did } from "../deeds";
import type { Feature } from "../feature";
import { grant, pay, toMessage } from "../goods";
import { type Player, refuse } from "../player";
import { privilege } from "../privileges";
import { drawByChance } from "../random";
import { cleared } from "./chapters";

declare module "../player" {
  interface PlayerState {
    /** Today's draws for goods, fortune and alchemy: free and paid ones, and those for watched ads. */
    alchemy: number[];
    alchemyAds: number[];
  }
}

const kindOf = ({ game }: Player, id: number) =>
  game.tables.moneyDrawingGlobalConfig[id] ?? refuse("炼金炉不存在");

/** Draws of a day. */
const limitOf = (player: Player, id: number) =>
  kindOf(player, id).maxTime + privilege(player, drawPrivileges[id]);

/** One draw at the player's last cleared chapter. */
function brew(player: Player, id: number): Fields<other.SAlchemy["list"][number]> {
  const { minAward, criNum } =
    player.game.tables.moneyDrawingConfig[id]?.[cleared(player)] ?? refuse("先通关一章再来");
  const factor = drawByChance(criNum) ?? 1;
  const award = { ...minAward, count: minAward.count * factor };
  grant(player, [award]);
  return { critical: factor > 1 ? factor * 10_000 : 0, award: toMessage(award) };
}

function brewAll(player: Player, id: number, count: number, isAd: boolean): Fields<other.SAlchemy> {
  const counts = isAd ? player.state.alchemyAds : player.state.alchemy;
  const list = Array.from({ length: count }, () => brew(player, id));
  counts[id - 1] += count;
  did(player, Deed.Alchemy, count);
  return { id, times: counts[id - 1], list, isAd: isAd ? 1 : 0 };
}

export const alchemy: Feature = {
  start: () => ({ alchemy: [0, 0], alchemyAds: [0, 0] }),

  requests: {
    [MsgId.alchemyAlchemy](player, { id, ts }) {
      const { freeTime, consume } = kindOf(player, id);
      const done = player.state.alchemy[id - 1];
      if (!(Number.isInteger(ts) && ts > 0 && done + ts <= limitOf(player, id))) refuse("今日次数已用完");
      const paid = done + ts - Math.max(done, freeTime);
      if (paid > 0) pay(player, [{ ...consume, count: consume.count * paid }]);
      return brewAll(player, id, ts, false);
    },
  },

  watched(player, ad) {
    const kinds = player.game.tables.moneyDrawingGlobalConfig;
    const id = Object.keys(kinds)
      .map(Number)
      .find(
        (kind) => kinds[kind].adConsume.id === ad && player.state.alchemyAds[kind - 1] < kinds[kind].adTime,
      );
    if (id === undefined) return false;
    player.send(MsgId.alchemyAlchemy, brewAll(player, id, 1, true));
    return true;
  },

  views: {
    [MsgId.alchemyInfo]: ({ state }) => ({ times: state.alchemy, adTimes: state.alchemyAds }),
  },

  daily: {
    reset({ state }) {
      state.alchemy = [0, 0];
      state.alchemyAds = [0, 0];
    },
    views: [MsgId.alchemyInfo],
  },
};
