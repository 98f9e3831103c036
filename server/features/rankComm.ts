import { MsgId } from "../../src/net/schema/ProtoDict";
import { fullValue, RankCommType, RelicRest } from "../../src/shared/tables/rankComm";
import { dayOf, isNextDay, serverTime } from "../clock";
import type { Feature } from "../feature";
import type { Game } from "../game";
import type { Shown } from "../people";
import { type Player, type PlayerState, refuse } from "../player";
import { type Prize, payPrizes } from "../prizes";
import { noteTowerPower } from "./suspensionTower";

declare module "../player" {
  interface PlayerState {
    /** The best relic fight of the day on which the player last had a place. */
    relicRecord: { day: number; damage: number };
  }
}

declare module "../world" {
  interface WorldState {
    /** The last day whose places in the relic were paid. */
    relicPaidDay: number;
  }
}

declare module "../people" {
  interface Shown {
    towerFloor: number;
    towerPower: number;
    relicRecord: PlayerState["relicRecord"];
  }
}

interface Place {
  who: Shown;
  /** What places go by, and what settles a tie. */
  value: number;
  second: number;
}

/** Seconds for which places are not looked up anew: everybody who opens a window asks. */
const Known = 10;
/** The last day whose ranking is closed. */
const closedDay = () => dayOf(serverTime() + RelicRest) - 1;

const damageOn = (day: number, { relicRecord }: Pick<Shown, "relicRecord">) =>
  relicRecord.day === day ? relicRecord.damage : 0;

interface Ranking {
  value(who: Shown): number;
  second?(who: Shown): number;
}

const rankings: Record<RankCommType, Ranking> = {
  [RankCommType.ImpendingTower]: {
    value: ({ towerFloor }) => towerFloor,
    second: ({ towerPower }) => towerPower,
  },
  [RankCommType.FallenRelic]: { value: (who) => damageOn(dayOf(serverTime()), who) },
};

/** Who has nothing to show has no place. Of equals the one who was here first leads. */
const inOrder = (game: Game, { value, second = () => 0 }: Ranking): Place[] =>
  [...game.people.all()]
    .map((who) => ({ who, value: value(who), second: second(who) }))
    .filter(({ value }) => value > 0)
    .sort((a, b) => b.value - a.value || b.second - a.second || a.who.actorId - b.who.actorId);

const known = new WeakMap<Game, Map<RankCommType, { time: number; places: Place[] }>>();

/** Whoever asks finds himself where he is now. */
function placesFor(player: Player, type: RankCommType): { places: Place[]; mine: number } {
  const { game } = player;
  const lists = known.get(game) ?? new Map();
  known.set(game, lists);
  const time = serverTime();
  const me = game.people.see(player);
  const find = (places: Place[]) => places.findIndex(({ who }) => who.account === me.account);
  const last = lists.get(type);
  if (last && Math.abs(time - last.time) < Known) {
    const mine = find(last.places);
    if ((last.places[mine]?.value ?? 0) === rankings[type].value(me)) return { ...last, mine };
  }
  const places = inOrder(game, rankings[type]);
  lists.set(type, { time, places });
  return { places, mine: find(places) };
}

/** The place in today's relic, from 1; 0: none. */
export const relicPlace = (player: Player): number => placesFor(player, RankCommType.FallenRelic).mine + 1;

/** The best fight of a day counts, until the ranking closes. */
export function noteRelicDamage(player: Player, damage: number): void {
  const today = dayOf(serverTime());
  if (closedDay() >= today || damage <= damageOn(today, player.state)) return;
  player.state.relicRecord = { day: today, damage };
}

const toMessage = ({ who, value, second }: Place, type: RankCommType) => ({
  actorId: who.actorId,
  name: who.name,
  head: who.avatar,
  frame: who.frame,
  ...(rankings[type].second
    ? { param1: value, param2: Math.min(fullValue - 1, Math.round(second)) }
    : { param1: value % fullValue, param2: Math.floor(value / fullValue) }),
  cmder: who.deployedCommander,
});

function prizesOf(game: Game, day: number): Prize[] {
  const tiers = Object.values(game.tables.commonRankingShowConfig[RankCommType.FallenRelic]);
  return inOrder(game, { value: (one) => damageOn(day, one) }).flatMap(({ who }, index) => {
    const place = index + 1;
    const tier = tiers.find(({ rankRange: [, last] }) => place <= last);
    if (!tier) return [];
    const text = "大块头说，今天这一下它会记很久。";
    return { account: who.account, letter: { title: `失落遗迹第${place}名`, text, awards: tier.awards } };
  });
}

/** How far the players of this server have come in the tower, and who hits the relic hardest today. */
export const rankComm: Feature = {
  start: () => ({ relicRecord: { day: 0, damage: 0 } }),
  shows: ({ state: { suspensionTower, towerPower, relicRecord } }) => ({
    towerFloor: suspensionTower.floor,
    towerPower,
    relicRecord,
  }),

  requests: {
    [MsgId.floatTowerRankInfo](player, { type }) {
      const { rankPoint } =
        player.game.tables.commonRankingConfig[type as RankCommType] ?? refuse("排行榜不存在");
      if (type === RankCommType.ImpendingTower) noteTowerPower(player);
      const { places, mine } = placesFor(player, type);
      return {
        type,
        myPos: mine,
        list: places.slice(0, rankPoint).map((place) => toMessage(place, type)),
        ...(mine >= 0 && { myRank: toMessage(places[mine], type) }),
      };
    },
  },

  world: {
    start: () => ({ relicPaidDay: closedDay() }),

    tick(game) {
      const { relicPaidDay } = game.world.state;
      const closed = closedDay();
      if (!isNextDay(closed, relicPaidDay)) return;
      // The server may have slept for some days: then nobody has fought meanwhile.
      const days = [...game.people.all()].map(({ relicRecord }) => relicRecord.day);
      const day = Math.min(closed, ...new Set(days.filter((one) => one > relicPaidDay)));
      const paid = () =>
        game.world.change((state) => {
          state.relicPaidDay = day;
        });
      payPrizes(game, `relic ${day}`, () => prizesOf(game, day), paid);
    },
  },
};
