/*
 * Lets weaker heroes stand in a spring that lends them its level, and manages the places they
 * stand in. A place is empty, taken or resting: stepIn fills it, leaving starts a rest, and the
 * rest ends by time, for diamonds or sooner through an ad. An ad takes two steps: the heroHallCd
 * request only notes the place, and watched shortens its rest afterwards. settle keeps the stored
 * level and top heroes in line with the player's heroes and removes those who no longer belong in
 * the spring.
 */
import { MsgId } from "../../src/net/schema/ProtoDict";
import { Deed } from "../../src/shared/deeds";
import { HallClear } from "../../src/shared/tables/spring";
import { serverTime } from "../clock";
import { mustBeOpen } from "../doors";
import type { Feature } from "../feature";
import { pay } from "../goods";
import { type Player, refuse } from "../player";
import { type Place, springLevel, standsInSpring, topHeroes } from "../spring";
import { summoned } from "./heroes";

const door = "HeroHallView";
/** Seconds that a place rests once somebody has left it. */
const Rest = 600;

const settings = ({ game }: Player) => game.tables.heroTrainingGlobalConfig;

/**
 * A new object on each call, because places are changed in hand by the requests.
 */
const free = (): Place => ({ hero: 0, until: 0 });

/** Counts from 1. */
const placeOf = ({ state }: Player, index: number): Place =>
  state.spring.places[index - 1] ?? refuse("这个位子还没有开放");

/**
 * Nothing is changed until every check has passed. The top heroes are worked out once and used for
 * both the membership test and the level. until is set back to 0 on entry, so a taken place
 * carries no old rest.
 */
function stepIn(player: Player, place: Place, id: number): void {
  const top = topHeroes(player);
  summoned(player, id);
  if (place.hero !== 0) refuse("这个位子已经有英雄了");
  if (place.until > serverTime()) refuse("泉水正在恢复，请稍等");
  if (standsInSpring(player, id)) refuse("英雄已经在共鸣之泉中");
  if (top.includes(id)) refuse("等级最高的四位英雄不需要共鸣");
  if (springLevel(player, top) <= 1) refuse("需共鸣之泉等级高于1!");
  Object.assign(place, { hero: id, until: 0 });
}

export const heroHall: Feature = {
  start(player) {
    // Those that cost nothing.
    const open = settings(player).secondComsume.filter(({ count }) => count === 0);
    return { spring: { places: open.map(free), ads: 0, adPlace: 0, level: 0, top: [] } };
  },

  requests: {
    [MsgId.heroHallUnlock](player, { index }) {
      mustBeOpen(player, door);
      const { places } = player.state.spring;
      // With four places open, this is the entry at position 4, the price of place 5, and index
      // has to be 5. Paying comes before push, so a player who can't pay gets no place.
      const price = settings(player).secondComsume[places.length] ?? refuse("所有位子都开放了");
      if (index !== places.length + 1) refuse("请先解锁前一个位子");
      pay(player, [price]);
      places.push(free());
      return { index };
    },

    [MsgId.heroHallHero](player, { index, id }) {
      mustBeOpen(player, door);
      const place = placeOf(player, index);
      // An id of 0 means that the hero in this place leaves. Only leaving starts a rest.
      if (id !== 0) stepIn(player, place, id);
      else if (place.hero === 0) refuse("这个位子没有英雄");
      else Object.assign(place, { hero: 0, until: serverTime() + Rest });
      return { index, id, tm: place.until };
    },

    [MsgId.heroHallCd](player, { index, flag }) {
      const place = placeOf(player, index);
      const { cdComsume, minTime, adCount } = settings(player);
      const left = Math.max(0, place.until - serverTime());
      // Asking for an ad changes nothing about the rest yet; it only records which place the ad is
      // for.
      if (flag === HallClear.Ad && left > 0) {
        if (player.state.spring.ads >= adCount) refuse("今日次数已用完");
        player.state.spring.adPlace = index;
        return { index, flag };
      }
      // Begun units of minTime count in full: with 250 seconds left and a minTime of 100 the price
      // is three times the count. If nothing is left, the count comes to 0.
      pay(player, [{ ...cdComsume, count: cdComsume.count * Math.ceil(left / minTime) }]);
      place.until = 0;
      return { index, flag: HallClear.Diamonds };
    },
  },

  watched(player, ad) {
    const { adComsume, adCount, adCd } = settings(player);
    const { spring } = player.state;
    if (ad !== adComsume.id || spring.ads >= adCount) return false;
    // adPlace starts at 0, which leads to position -1 and so to the refusal, before an ad is
    // counted.
    const place = spring.places[spring.adPlace - 1] ?? refuse("这个位子没有在休息");
    spring.ads += 1;
    player.push(MsgId.heroHallAdUpdate);
    place.until = Math.max(0, place.until - adCd);
    // If the ad has ended the rest, the client gets the same message as after paying with
    // diamonds. Otherwise it needs the new time, which the full list carries.
    if (place.until > serverTime()) player.push(MsgId.heroHallInfo);
    else player.send(MsgId.heroHallCd, { index: spring.adPlace, flag: HallClear.Diamonds });
    return true;
  },

  views: {
    [MsgId.heroHallInfo]: ({ state: { spring } }) => ({
      index: spring.places.length,
      level: spring.level,
      list: spring.places.map(({ hero, until }) => ({ id: hero, tm: until })),
      heros: spring.top,
      adTimes: spring.ads,
    }),
    [MsgId.heroHallUpdate]: ({ state: { spring } }) => ({ level: spring.level, heros: spring.top }),
    [MsgId.heroHallAdUpdate]: ({ state: { spring } }) => ({ adTimes: spring.ads }),
  },

  standings: {
    [Deed.SpringHeroes]: ({ state: { spring } }) => spring.places.filter(({ hero }) => hero !== 0).length,
  },

  /**
   * After a rebirth somebody in the spring may be one of the strongest. Its water would only weaken him: he steps out, and
   * his place is free at once.
   */
  settle(player) {
    const { spring } = player.state;
    const top = topHeroes(player);
    const level = springLevel(player, top);
    // Has to be found before top is stored and before the places are emptied. Their until is 0
    // since they stepped in, so emptying them leaves no rest.
    const leaving = spring.places.filter(({ hero }) => top.includes(hero));
    // The template turns each list into text such as 1,8,10,7, so a change of order counts as a
    // change too. Without this return a message would go out on each call.
    if (level === spring.level && `${top}` === `${spring.top}`) return;
    Object.assign(spring, { level, top });
    for (const place of leaving) place.hero = 0;
    // The short update carries only the level and the top heroes. When somebody has left, the
    // client needs the places as well.
    player.push(leaving.length > 0 ? MsgId.heroHallInfo : MsgId.heroHallUpdate);
  },

  daily: {
    reset({ state: { spring } }) {
      spring.ads = 0;
    },
    views: [MsgId.heroHallAdUpdate],
  },
};
