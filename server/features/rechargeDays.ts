import { MsgId } from "../../src/net/schema/ProtoDict";
import { Deed } from "../../src/shared/deeds";
import { ActType } from "../../src/shared/tables/activities";
import type { Feature } from "../feature";
import { grant, showAwards } from "../goods";
import { type Player, refuse } from "../player";
import { mustRun, runningOf, sendLeftovers } from "./activities";

declare module "../player" {
  interface PlayerState {
    /** By event. */
    rechargeDays: Record<number, RechargeDays>;
  }
}

interface RechargeDays {
  /** Days with a recharge that counts. */
  done: number;
  /** Yuan of today. */
  today: number;
  /** Ids of the claimed rows. */
  claimed: number[];
}

const rowsOf = ({ game }: Player, id: number) => Object.values(game.tables.rechargeActConfig[id]);

/** Awards for days on which the player has treated himself to a little. */
export const rechargeDays: Feature = {
  start: () => ({ rechargeDays: {} }),

  activities: {
    [ActType.ContinuousRecharge]: {
      view: MsgId.operActRechargeGift,
      begin({ state }, id) {
        state.rechargeDays[id] = { done: 0, today: 0, claimed: [] };
      },
      end(player, event) {
        const { done, claimed } = player.state.rechargeDays[event];
        const left = rowsOf(player, event)
          .filter(({ id, condition }) => condition <= done && !claimed.includes(id))
          .flatMap(({ Awards }) => Awards);
        sendLeftovers(player, event, left);
        delete player.state.rechargeDays[event];
      },
    },
  },

  heard(player, deed, yuan) {
    if (deed !== Deed.Yuan) return;
    for (const id of runningOf(player, ActType.ContinuousRecharge)) {
      const days = player.state.rechargeDays[id];
      const [{ count }] = rowsOf(player, id);
      if (days.today < count && days.today + yuan >= count) days.done += 1;
      days.today += yuan;
    }
    player.push(MsgId.operActRechargeGift);
  },

  requests: {
    [MsgId.operActRechargeGiftAward](player, { id, index }) {
      mustRun(player, id, ActType.ContinuousRecharge);
      const row = player.game.tables.rechargeActConfig[id]?.[index] ?? refuse("奖励不存在");
      const { done, claimed } = player.state.rechargeDays[id];
      if (row.condition > done || claimed.includes(index)) refuse("领取条件不足");
      claimed.push(index);
      showAwards(player, grant(player, row.Awards));
      return { id, index };
    },
  },

  views: {
    [MsgId.operActRechargeGift]: (player) =>
      runningOf(player, ActType.ContinuousRecharge).map((event) => {
        const { done, today, claimed } = player.state.rechargeDays[event];
        const award = rowsOf(player, event).map(({ id }) => Number(claimed.includes(id)));
        return { id: event, index: done, recharge: today, award };
      }),
  },

  daily: {
    reset({ state }) {
      for (const days of Object.values(state.rechargeDays)) days.today = 0;
    },
    views: [MsgId.operActRechargeGift],
  },
};
