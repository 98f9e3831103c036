import { MsgId } from "../../src/net/schema/ProtoDict";
import { Deed } from "../../src/shared/deeds";
import { ActType } from "../../src/shared/tables/activities";
import { RankingType } from "../../src/shared/tables/ranking";
import { serverTime } from "../clock";
import { standing } from "../deeds";
import type { Feature } from "../feature";
import type { Game } from "../game";
import { sendLetter } from "../letters";
import type { Player } from "../player";
import { commonSpan, mustRun, runningOf, type Span } from "./activities";
import { isDoorOpen } from "./doors";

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

interface Holder {
  player: Player;
  value: number;
}

/** Seconds for which the places are not looked up anew: everybody who opens the page asks. */
const Rest = 10;

const tiersOf = (game: Game, id: number) => game.tables.rankingConfig.filter(({ actid }) => actid === id);
const isOfSummons = (game: Game, id: number) => tiersOf(game, id)[0]?.type === RankingType.Summons;

const values: Record<RankingType, (player: Player, span: Span) => number> = {
  [RankingType.Power]: (player) => standing(player, Deed.Power) ?? 0,
  [RankingType.Chapter]: (player) => standing(player, Deed.Chapter) ?? 0,
  [RankingType.Summons]: ({ state: { rankedDraws } }, { begin }) =>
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
  const players = game.players
    .filter((player) => isDoorOpen(player, "RankingView"))
    .map((player) => ({ player, value: values[type](player, span) }))
    .sort((a, b) => b.value - a.value || a.player.state.actorId - b.player.state.actorId);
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

const toMessage = ({ player: { state }, value }: Holder) => ({
  ...{ actorId: state.actorId, name: state.name, param1: value, param2: 0 },
  ...{ head: state.avatar, frame: state.frame },
});

/** The awards go out by letter. It may be done twice: nobody gets a letter of one name again. */
function settle(game: Game, id: number, span: Span): void {
  const { name } = game.tables.actOpenConfig[id];
  for (const [index, holder] of holders(game, id, span).entries()) {
    const place = index + 1;
    const tier = tiersOf(game, id).find(({ rankPoint: [, last] }) => place <= last);
    if (!holder || !tier) continue;
    const { player } = holder;
    player.run(() =>
      sendLetter(player, {
        title: `${name}第${place}名`,
        text: "整个菜园都在说你的名字。这份礼，大家一起挑的。",
        awards: tier.awards,
        name: `rank ${id} ${span.begin}`,
      }),
    );
  }
}

/** Who is strongest, farthest or draws most, for a week each. */
export const rankings: Feature = {
  start: () => ({ rankedDraws: { begin: 0, count: 0 } }),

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
      return {
        ...{ id, settTime: span.end, myPos: places.findIndex((holder) => holder?.player === player) },
        list: places.map((holder) => (holder ? toMessage(holder) : {})),
        myRank: toMessage({ player, value: values[tier.type](player, span) }),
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
        if (before) settle(game, id, before);
        game.world.change(({ rankings }) => {
          if (now) rankings[id] = now;
          else delete rankings[id];
        });
      }
    },
  },
};
