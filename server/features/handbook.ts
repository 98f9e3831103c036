/*
 * Keeps the handbook: points for the stars of heroes, milestones that those points reach, and
 * awards for the stages that heroes were merged to in battle. The requests check everything first,
 * then change the state and grant the awards. The pages of the heroes are made on first use by
 * pageOf, and message turns a page into what the client gets, both for single answers and for the
 * whole list. Merged stages come in from outside through noteStages.
 */
import { MsgId } from "../../src/net/schema/ProtoDict";
import type { Fields, hero } from "../../src/net/schema/schema.js";
import type { AwardRecord } from "../../src/shared/tables";
import { mustBeOpen } from "../doors";
import type { Feature } from "../feature";
import { grant, showAwards } from "../goods";
import { type Player, refuse } from "../player";
import { summoned } from "./heroes";

declare module "../player" {
  interface PlayerState {
    handbook: {
      points: number;
      /** Number of the milestone that was claimed last. */
      milestone: number;
      /** Those of whom there is something to tell. */
      heroes: Record<number, Page>;
    };
  }
}

interface Page {
  /** Stars that were exchanged for points. */
  steps: number;
  /** The highest one that he has come to by merging. */
  stage: number;
  /** Stages whose award was claimed. */
  claimed: number[];
}

const door = "HandbookMainView";

/**
 * The handbook's rows go by the quality of a hero, not by its id, so heroes of one quality share
 * their points and awards. An unknown id has no quality, finds no row and is refused.
 */
const rowOf = ({ game: { tables } }: Player, id: number) =>
  tables.dexConfig[tables.heroConfig[id]?.quality] ?? refuse("英雄不存在");

/**
 * Reading a page also stores it: the returned object is the one in the state, so callers change it
 * directly.
 */
function pageOf({ state }: Player, id: number): Page {
  state.handbook.heroes[id] ??= { steps: 0, stage: 1, claimed: [] };
  return state.handbook.heroes[id];
}

function message(player: Player, id: number): Fields<hero.BookHero> {
  const { steps, stage, claimed } = pageOf(player, id);
  // One 0 or 1 for each stage of the row, counted from 1. With four stages and claimed = [3] this
  // gives [0, 0, 1, 0].
  const stageAward = rowOf(player, id).imgAwards.map((_, index) => Number(claimed.includes(index + 1)));
  return { id, level: steps, stage, stageAward };
}

function give(player: Player, awards: readonly AwardRecord[]): void {
  showAwards(player, grant(player, awards));
}

/** A battle has merged heroes up to these stages. */
export function noteStages(player: Player, stages: Readonly<Record<number, number>>): void {
  for (const [key, stage] of Object.entries(stages)) {
    const id = Number(key);
    // Stages only go up: a battle that got less far than an earlier one neither lowers the page
    // nor sends a message. The table is asked first, so an unknown id gets no page.
    if (!player.game.tables.heroConfig[id] || stage <= pageOf(player, id).stage) continue;
    pageOf(player, id).stage = stage;
    player.send(MsgId.heroBookUpdate, message(player, id));
  }
}

export const handbook: Feature = {
  start: () => ({ handbook: { points: 0, milestone: 0, heroes: {} } }),

  requests: {
    [MsgId.heroBookPoint](player, { id }) {
      mustBeOpen(player, door);
      const { maxStar } = summoned(player, id);
      const page = pageOf(player, id);
      // Must be read before steps goes up, since steps is the position of the star that is being
      // exchanged. maxStar is the limit, not the present star, so a hero whose star was lowered
      // keeps its claim. With maxStar 5 and steps 4, count[4] is paid out and the next request is
      // refused.
      const points = rowOf(player, id).count[page.steps];
      if (page.steps >= maxStar || points === undefined) refuse("升星后才能继续登记");
      page.steps += 1;
      player.state.handbook.points += points;
      return { hero: message(player, id), point: player.state.handbook.points };
    },

    [MsgId.heroBookAward](player, { index }) {
      mustBeOpen(player, door);
      const { handbook } = player.state;
      // milestone is the number of the last claim, counted from 1, and so also the position of the
      // next row, counted from 0. At milestone 0 the row is pointsConfig[0] and index has to be 1.
      // Points are compared, not spent.
      const { count, awards } = player.game.tables.pointsConfig[handbook.milestone] ?? refuse("奖励已领完");
      if (index !== handbook.milestone + 1) refuse("请先领取前面的奖励");
      if (handbook.points < count) refuse("图鉴积分不足");
      handbook.milestone = index;
      give(player, awards);
      return { index };
    },

    [MsgId.heroBookStageAward](player, { id, stage }) {
      mustBeOpen(player, door);
      const award = rowOf(player, id).imgAwards[stage - 1];
      const page = pageOf(player, id);
      // An entry without an id stands for a stage that gives nothing. A stage outside the list,
      // such as 0, finds no entry and ends here too.
      if (!award?.id) refuse("这一阶没有奖励");
      if (page.stage < stage) refuse("需在战中合成本阶英雄");
      if (page.claimed.includes(stage)) refuse("奖励已领取");
      page.claimed.push(stage);
      give(player, [award]);
      return { id, stage };
    },
  },

  views: {
    [MsgId.heroBookInfo](player) {
      const { points, milestone, heroes } = player.state.handbook;
      const list = Object.keys(heroes).map((id) => message(player, Number(id)));
      return { point: points, awardIdx: milestone, list };
    },
  },
};
