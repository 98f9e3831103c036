import { MsgId } from "../../src/net/schema/ProtoDict";
import { Deed } from "../../src/shared/deeds";
import { ActType } from "../../src/shared/tables/activities";
import { RankingType } from "../../src/shared/tables/ranking";
import { dayOf, isNextDay, serverTime } from "../clock";
import { isDoorOpen } from "../doors";
import type { Feature } from "../feature";
import type { Game } from "../game";
import type { Shown } from "../people";
import type { PlayerState } from "../player";
import { type Prize, payPrizes } from "../prizes";
import { commonSpan, mustRun, runningOf, type Span } from "./activities";
import { cleared } from "./chapters";

declare module "../player" {
  interface PlayerState {
    /** Draws since the last ranking that goes by them began. */
    rankedDraws: { begin: number; count: number };
  }
}

declare module "../world" {
  interface WorldState {
    /** Rankings that run, by event; who is not here any more has been settled. */
    rankings: Record<number, Span>;
  }
}

declare module "../people" {
  interface Shown {
    /** The player takes part. */
    isRanked: boolean;
    power: number;
    /** The last chapter that is cleared. */
    cleared: number;
    rankedDraws: PlayerState["rankedDraws"];
  }
}

interface Holder {
  who: Shown;
  value: number;
}

/** Seconds for which the places are not looked up anew: everybody who opens the page asks. */
const Rest = 10;

const tiersOf = (game: Game, id: number) => game.tables.rankingConfig.filter(({ actid }) => actid === id);
const isOfSummons = (game: Game, id: number) => tiersOf(game, id)[0]?.type === RankingType.Summons;

const values: Record<RankingType, (who: Shown, span: Span) => number> = {
  [RankingType.Power]: ({ power }) => power,
  [RankingType.Chapter]: ({ cleared }) => cleared,
  [RankingType.Summons]: ({ rankedDraws }, { begin }) =>
    rankedDraws.begin === begin ? rankedDraws.count : 0,
};

/**
 * Who holds which place. Each tier asks for something of its own: the best of a quiet week may find the first places
 * still free.
 */
function holders(game: Game, id: number, span: Span): (Holder | undefined)[] {
  const tiers = tiersOf(game, id);
  const [{ type }] = tiers;
  const [, last] = tiers[tiers.length - 1].rankPoint;
  const players = [...game.people.all()]
    .filter(({ isRanked }) => isRanked)
    .map((who) => ({ who, value: values[type](who, span) }))
    .sort((a, b) => b.value - a.value || a.who.actorId - b.who.actorId);
  const places: (Holder | undefined)[] = [];
  for (const holder of players) {
    const tier = tiers.find(({ count: [least] }) => holder.value >= least);
    if (!tier || places.length === last) break;
    while (places.length + 1 < tier.rankPoint[0]) places.push(undefined);
    places.push(holder);
  }
  return places;
}

const known = new WeakMap<Game, Map<number, { time: number; places: (Holder | undefined)[] }>>();

function knownHolders(game: Game, id: number, span: Span): (Holder | undefined)[] {
  const lists = known.get(game) ?? new Map();
  known.set(game, lists);
  const list = lists.get(id);
  const time = serverTime();
  if (list && Math.abs(time - list.time) < Rest) return list.places;
  const places = holders(game, id, span);
  lists.set(id, { time, places });
  return places;
}

const toMessage = ({ who, value }: Holder) => ({
  actorId: who.actorId,
  name: who.name,
  param1: value,
  param2: 0,
  head: who.avatar,
  frame: who.frame,
});

function prizesOf(game: Game, id: number, span: Span): Prize[] {
  const { name } = game.tables.actOpenConfig[id];
  return holders(game, id, span).flatMap((holder, index) => {
    const place = index + 1;
    const tier = tiersOf(game, id).find(({ rankPoint: [, last] }) => place <= last);
    if (!holder || !tier) return [];
    const text = "整个菜园都在说你的名字。这份礼，大家一起挑的。";
    const letter = { title: `${name}第${place}名`, text, awards: tier.awards };
    return { account: holder.who.account, letter };
  });
}

/** Who is strongest, farthest or draws most, for a week each. */
export const rankings: Feature = {
  start: () => ({ rankedDraws: { begin: 0, count: 0 } }),
  shows: (player) => ({
    isRanked: isDoorOpen(player, "RankingView"),
    power: player.state.power,
    cleared: cleared(player),
    rankedDraws: { ...player.state.rankedDraws },
  }),

  activities: {
    [ActType.Ranking]: {
      begin({ game, state }, id) {
        if (isOfSummons(game, id)) state.rankedDraws = { begin: state.activities[id].begin, count: 0 };
      },
    },
  },

  heard(player, deed, count) {
    if (deed !== Deed.Summon) return;
    const isCounted = runningOf(player, ActType.Ranking).some((id) => isOfSummons(player.game, id));
    if (isCounted) player.state.rankedDraws.count += count;
  },

  requests: {
    [MsgId.operActRankActInfo](player, { id }) {
      const span = mustRun(player, id, ActType.Ranking);
      const { game } = player;
      const [tier] = tiersOf(game, id);
      const places = knownHolders(game, id, span);
      const me = game.people.see(player);
      return {
        id,
        settTime: span.end,
        myPos: places.findIndex((holder) => holder?.who.account === me.account),
        list: places.map((holder) => (holder ? toMessage(holder) : {})),
        myRank: toMessage({ who: me, value: values[tier.type](me, span) }),
      };
    },
  },

  world: {
    start: () => ({ rankings: {} }),

    tick(game) {
      for (const id of new Set(game.tables.rankingConfig.map(({ actid }) => actid))) {
        const before = game.world.state.rankings[id];
        const now = commonSpan(game, id);
        if (before?.begin === now?.begin) continue;
        // A clock that goes back ends none.
        if (before && !isNextDay(dayOf(serverTime()), dayOf(before.end - 1))) continue;
        const goOn = () =>
          game.world.change(({ rankings }) => {
            if (now) rankings[id] = now;
            else delete rankings[id];
          });
        if (before) payPrizes(game, `rank ${id} ${before.begin}`, () => prizesOf(game, id, before), goOn);
        else goOn();
      }
    },
  },
};
