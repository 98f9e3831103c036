import { MsgId } from "../../src/net/schema/ProtoDict";
import { CondType } from "../../src/shared/conditions";
import { ActType } from "../../src/shared/tables/activities";
import { StarGoalBit, type StarGoalRow } from "../../src/shared/tables/hubEvents";
import type { Feature } from "../feature";
import { grant, holds, showAwards } from "../goods";
import { type Player, refuse } from "../player";
import { activityOf, mustRun, runningOf, sendLeftovers } from "./activities";

declare module "../player" {
  interface PlayerState {
    /** By event and row, in bits of `StarGoalBit`. */
    starGoals: Record<number, number[]>;
  }
}

const rowsOf = ({ game }: Player, id: number) => Object.values(game.tables.starActConfig[id]);

/** The free award, once its hero has the stars. */
function open(player: Player, event: number, { id, condition, count, freeAwards }: StarGoalRow) {
  const isReached = holds(player, [
    [CondType.Hero, condition, 0],
    [CondType.HeroStar, condition, count],
  ]);
  const isClaimed = (player.state.starGoals[event][id - 1] & StarGoalBit.Claimed) !== 0;
  return isReached && !isClaimed && freeAwards ? [freeAwards] : [];
}

/** Stars of two heroes, each with an award, and a pack that helps with the next. */
export const starGoals: Feature = {
  start: () => ({ starGoals: {} }),

  activities: {
    [ActType.OperationStarUp]: {
      view: MsgId.operActHeroStarInfo,
      begin(player, id) {
        player.state.starGoals[id] = rowsOf(player, id).map(() => 0);
      },
      end(player, id) {
        const left = rowsOf(player, id).flatMap((row) => open(player, id, row));
        sendLeftovers(player, id, left);
        delete player.state.starGoals[id];
      },
    },
  },

  requests: {
    [MsgId.operActHeroStarAward](player, { id, index }) {
      mustRun(player, id, ActType.OperationStarUp);
      const row = player.game.tables.starActConfig[id]?.[index] ?? refuse("奖励不存在");
      const awards = open(player, id, row);
      if (awards.length === 0) refuse("领取条件不足");
      const bits = player.state.starGoals[id];
      bits[index - 1] |= StarGoalBit.Claimed;
      showAwards(player, grant(player, awards));
      return { id, index, status: bits[index - 1] };
    },
  },

  paid(player, recharge) {
    const events = Object.keys(player.game.tables.starActConfig).map(Number);
    const isSold = (id: number) => rowsOf(player, id).some(({ chargeId }) => chargeId === recharge);
    if (!events.some(isSold)) return false;
    const id = events.find((event) => isSold(event) && activityOf(player, event)) ?? refuse("活动已结束");
    const row = rowsOf(player, id).find(({ chargeId }) => chargeId === recharge)!;
    const bits = player.state.starGoals[id];
    if (bits[row.id - 1] & StarGoalBit.Bought) refuse("已购买");
    bits[row.id - 1] |= StarGoalBit.Bought;
    const awards = grant(player, row.exAwards);
    player.push(MsgId.operActHeroStarInfo);
    showAwards(player, awards);
    return true;
  },

  views: {
    [MsgId.operActHeroStarInfo]: (player) =>
      runningOf(player, ActType.OperationStarUp).map((id) => ({ id, status: player.state.starGoals[id] })),
  },
};
