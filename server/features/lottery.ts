import { MsgId } from "../../src/net/schema/ProtoDict";
import type { Fields, other } from "../../src/net/schema/schema.js";
import { Deed } from "../../src/shared/deeds";
import { MoneyType } from "../../src/shared/money";
import type { AwardRecord, Tables } from "../../src/shared/tables";
import { ActType } from "../../src/shared/tables/activities";
import { HeroQuality } from "../../src/shared/tables/heroes";
import { type PoolRow, ToyPool } from "../../src/shared/tables/lottery";
import { Day } from "../../src/shared/time";
import { serverTime } from "../clock";
import { did } from "../deeds";
import type { Feature } from "../feature";
import { grant, holds, pay, toMessage } from "../goods";
import { type Player, refuse } from "../player";
import { draw, drawByChance } from "../random";
import { activityOf } from "./activities";

declare module "../player" {
  interface PlayerState {
    /** Draws from all hero pools together: whoever changes pools loses nothing on the way to a sure hero. */
    heroDraws: number;
    /** By pool; those that the player has left as they were are missing. */
    pools: Record<number, PoolState>;
  }
}

interface PoolState {
  /** Draws for watched ads, and when the next one opens. */
  adDraws: number;
  nextAd: number;
  /** The chosen wish: its place in the pool's list. */
  wish: number;
}

const untouched: PoolState = { adDraws: 0, nextAd: 0, wish: 0 };

/** Seconds between two draws for ads. */
const AdPause = 5 * Day;

const { Fine, Epic, Legend } = HeroQuality;

/** In a hundred draws come so many heroes of each quality; the rest are potions. */
const odds: readonly (readonly [quality: number, chance: number])[] = [
  [Fine, 60],
  [Epic, 27],
  [Legend, 5],
];

const some = (type: MoneyType, id: number, count: number): AwardRecord => ({ type, id, count });
const fragments = (hero: number, count: number) => some(MoneyType.AWARD_HERO, hero, count);
const potions = some(MoneyType.AWARD_HeroExp, 0, 50);

/** What one draw brings, and what the sure epic hero and the sure legend do. */
const pieces = { draw: 5, epic: 30, legend: 60 };

/** Who is the first sure hero of every player, and who visits the pools of events. */
const firstHero = 7;
const guests: Readonly<Record<number, number>> = { 3: 3, 4: 9, 5: 14 };

/** Each hero of a quality is as likely as the others. */
const anyOf = ({ heroConfig }: Tables, quality: number) =>
  draw(Object.values(heroConfig).filter((hero) => hero.quality === quality)).id;

const anyToy = ({ toyConfig = {} }: Tables) =>
  some(MoneyType.AWARD_TOY_FRAG, Number(draw(Object.keys(toyConfig))), pieces.draw);

interface Drawn {
  award: AwardRecord;
  isHighlight: boolean;
}

/** The hero that is promised for a draw; `count` tells which one it is. */
function sureHero(tables: Tables, pool: number, count: number, wish: number): AwardRecord | undefined {
  const { list, upAwardTimes, superAwardTimes, wish: wishTimes } = tables.lotterytypeConfig[pool];
  const isDue = (times = 0) => times > 0 && count % times === 0;
  if (isDue(wishTimes)) return list?.[wish];
  if (isDue(superAwardTimes)) return fragments(guests[pool] ?? anyOf(tables, Legend), pieces.legend);
  if (!isDue(upAwardTimes)) return undefined;
  return fragments(count === upAwardTimes ? firstHero : anyOf(tables, Epic), pieces.epic);
}

/** One draw from a pool; of heroes the player's `count`th. */
export function drawOne(tables: Tables, pool: number, count: number, wish = 0): Drawn {
  if (pool === ToyPool) return { award: anyToy(tables), isHighlight: false };
  const sure = sureHero(tables, pool, count, wish);
  if (sure) return { award: sure, isHighlight: true };
  const quality = drawByChance(odds, 100);
  if (!quality) return { award: potions, isHighlight: false };
  return { award: fragments(anyOf(tables, quality), pieces.draw), isHighlight: quality === Legend };
}

const stateOf = ({ state }: Player, pool: number) => state.pools[pool] ?? untouched;

const openPool = (player: Player, id: number): PoolRow => {
  const row = player.game.tables.lotterytypeConfig[id] ?? refuse("召唤池不存在");
  const isOpen = row.openId
    ? activityOf(player, row.openId) !== undefined
    : holds(player, row.unlockCond ?? []);
  return isOpen ? row : refuse("召唤尚未开放");
};

/** Draws since the last sure heroes, in the places where the client looks for them. */
function countsOf({ state, game }: Player, pool: number): number[] {
  if (pool === ToyPool) return [];
  const { upAwardTimes = 1, superAwardTimes = 1 } = game.tables.lotterytypeConfig[pool];
  return [state.heroDraws, state.heroDraws % upAwardTimes, state.heroDraws % superAwardTimes];
}

function infoOf(player: Player, pool: number): Fields<other.LotteryInfo> {
  const { limit, wish } = player.game.tables.lotterytypeConfig[pool];
  const { adDraws, nextAd, wish: select } = stateOf(player, pool);
  return {
    type: pool,
    adTimes: adDraws,
    adCd: limit ? nextAd : -1,
    typeTimes: countsOf(player, pool),
    bless: wish ? player.state.heroDraws % wish : 0,
    select,
  };
}

/** Keys first; each one that is missing has a price. */
function payDraws(player: Player, row: PoolRow, times: number): void {
  const [keys, price] =
    times === 1
      ? [row.itemOneComsume, row.diamondOneComsume]
      : [row.itemTenComsume ?? refuse("无法召唤"), row.diamondTenComsume];
  const held = player.game.goods.get(keys.type)?.count?.(player, keys.id) ?? 0;
  const missing = price ? Math.max(0, keys.count - held) : 0;
  if (price && missing > 0) pay(player, [{ ...price, count: Math.ceil(price.count / times) * missing }]);
  if (keys.count > missing) pay(player, [{ ...keys, count: keys.count - missing }]);
}

/** The awards are granted and the new state is told before the answer that reveals them. */
function drawTimes(player: Player, pool: number, times: number, isAd: boolean): Fields<other.SLottery> {
  const { tables } = player.game;
  const { wish } = stateOf(player, pool);
  const before = player.state.heroDraws;
  const drawn = Array.from({ length: times }, (_, index) => drawOne(tables, pool, before + index + 1, wish));
  grant(
    player,
    drawn.map(({ award }) => award),
  );
  if (pool !== ToyPool) {
    player.state.heroDraws += times;
    did(player, Deed.Summon, times);
  }
  player.push(MsgId.lotteryLotteryInfo);
  return {
    type: pool,
    times,
    list: drawn.map(({ award, isHighlight }) => ({
      awardtype: isHighlight ? 2 : 1,
      award: toMessage(award),
    })),
    // Who got one for nothing is not asked to pay for the next.
    flag: isAd ? 0 : 1,
    typeTimes: countsOf(player, pool),
  };
}

export const lottery: Feature = {
  start: () => ({ heroDraws: 0, pools: {} }),

  requests: {
    [MsgId.lotteryLottery](player, { type, times }) {
      if (times !== 1 && times !== 10) refuse("无法召唤");
      payDraws(player, openPool(player, type), times);
      return drawTimes(player, type, times, false);
    },

    [MsgId.lotterySelect](player, { type, select }) {
      if (!openPool(player, type).list?.[select]) refuse("无法许愿");
      player.state.pools[type] = { ...stateOf(player, type), wish: select };
      return { type, select };
    },
  },

  watched(player, ad) {
    const { lotterytypeConfig } = player.game.tables;
    const pool = Object.keys(lotterytypeConfig)
      .map(Number)
      .find((id) => lotterytypeConfig[id].limit && lotterytypeConfig[id].adComsume.id === ad);
    if (pool === undefined) return false;
    openPool(player, pool);
    const state = stateOf(player, pool);
    const time = serverTime();
    if (time < state.nextAd) refuse("免费召唤还没准备好");
    player.state.pools[pool] = { ...state, adDraws: state.adDraws + 1, nextAd: time + AdPause };
    player.send(MsgId.lotteryLottery, drawTimes(player, pool, 1, true));
    return true;
  },

  views: {
    // The keys are items of the bag, which tells their counts.
    [MsgId.lotteryKeyInfo]: () => ({ keyCnt: [] }),
    [MsgId.lotteryLotteryInfo]: (player) => ({
      list: Object.keys(player.game.tables.lotterytypeConfig).map((id) => infoOf(player, Number(id))),
    }),
  },

  activities: { [ActType.TimeLottery]: {} },
};
