import { MsgId } from "../../src/net/schema/ProtoDict";
import { ActType } from "../../src/shared/tables/activities";
import { standing } from "../deeds";
import type { Feature } from "../feature";
import { grant, showAwards } from "../goods";
import { type Player, refuse } from "../player";
import { mustRun, runningOf, sendLeftovers } from "./activities";
import { deedsInAll } from "./quests";

declare module "../player" {
  interface PlayerState {
    /** By event. */
    goalGifts: Record<number, GoalGift>;
  }
}

interface GoalGift {
  /** What the player had done before. */
  before: number;
  /** What the page knows of since then. */
  done: number;
  /** Ids of the claimed rows. */
  claimed: number[];
}

const rowsOf = ({ game }: Player, id: number) => Object.values(game.tables.contentActConfig[id]);
const kindOf = (player: Player, id: number) => rowsOf(player, id)[0].kind;

/** How far a goal is: deeds since the event began, or what the player has now. */
const measure = (player: Player, id: number, before: number): number =>
  standing(player, kindOf(player, id)) ?? deedsInAll(player, kindOf(player, id)) - before;

/** Awards for draws, days, chapters or diamonds spent. */
export const goalGifts: Feature = {
  start: () => ({ goalGifts: {} }),

  activities: {
    [ActType.RechargeGift]: {
      view: MsgId.operActGoalInfo,
      begin(player, id) {
        const before = deedsInAll(player, kindOf(player, id));
        player.state.goalGifts[id] = { before, done: measure(player, id, before), claimed: [] };
      },
      end(player, event) {
        const { done, claimed } = player.state.goalGifts[event];
        const left = rowsOf(player, event)
          .filter(({ id, count }) => count <= done && !claimed.includes(id))
          .flatMap(({ Awards }) => Awards);
        sendLeftovers(player, event, left);
        delete player.state.goalGifts[event];
      },
    },
  },

  settle(player) {
    for (const [key, gift] of Object.entries(player.state.goalGifts)) {
      const id = Number(key);
      const done = measure(player, id, gift.before);
      if (done === gift.done) continue;
      gift.done = done;
      player.send(MsgId.operActGoalUpdate, { id, val: done });
    }
  },

  requests: {
    [MsgId.operActGoalAward](player, { id, index }) {
      mustRun(player, id, ActType.RechargeGift);
      const row = player.game.tables.contentActConfig[id]?.[index] ?? refuse("奖励不存在");
      const { done, claimed } = player.state.goalGifts[id];
      if (row.count > done || claimed.includes(index)) refuse("领取条件不足");
      claimed.push(index);
      showAwards(player, grant(player, row.Awards));
      return { id, index };
    },
  },

  views: {
    [MsgId.operActGoalInfo]: (player) =>
      runningOf(player, ActType.RechargeGift).map((event) => {
        const { done, claimed } = player.state.goalGifts[event];
        const awards = rowsOf(player, event).map(({ id }) => Number(claimed.includes(id)));
        return { id: event, val: done, awards };
      }),
  },
};
