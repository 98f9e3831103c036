import { MsgId } from "../../src/net/schema/ProtoDict";
import { sumAwards } from "../../src/shared/award";
import { PlayType } from "../../src/shared/battle";
import { Deed } from "../../src/shared/deeds";
import { MoneyType } from "../../src/shared/money";
import type { AwardRecord } from "../../src/shared/tables";
import { RelicAd, RelicPlaces } from "../../src/shared/tables/fallenRelic";
import { dayOf, lastWeekday, Monday, serverTime, startOfDay } from "../clock";
import { did } from "../deeds";
import { mustBeOpen } from "../doors";
import type { Feature } from "../feature";
import { grant, showAwards } from "../goods";
import { sendLetter } from "../letters";
import { type Player, refuse } from "../player";
import { isPaid } from "./battle/begin";
import { setOut } from "./battle/setOut";
import { isSummoned } from "./heroes";
import { noteRelicDamage, relicPlace } from "./rankComm";

declare module "../player" {
  interface PlayerState {
    relic: {
      /** The Monday on which the round began, as a day. */
      week: number;
      /** Damage of the round, and the last chest that it has opened. */
      damage: number;
      chest: number;
      /** Of today: the best fight, tries, ads for tries, and the blessings that are set. */
      best: number;
      times: number;
      ads: number;
      bless: number[];
      /** What the next ad is for, and what a watched one has paid for. */
      asked: RelicAd;
      paid: RelicAd;
      /** Four hero ids; 0: nobody. */
      heroes: number[];
    };
  }
}

const door = "FallenRelicMainView";
const weekDays = 7;
/** What each try brings. */
const coins: AwardRecord = { type: MoneyType.AWARD_RelicCoin, id: 0, count: 15 };
/** HP of the bosses and what chests ask for, in ten-thousandths. */
const factor = 10000;

const relicOf = ({ state }: Player) => state.relic;
const settings = ({ game }: Player) => game.tables.lostRelicGlobalConfig;
const thisWeek = () => lastWeekday(dayOf(serverTime()), Monday);

/** Rounds take turns, one a week. */
function roundOf(player: Player): number {
  const rounds = Object.keys(player.game.tables.lostRelicconfig).length;
  return (Math.floor(relicOf(player).week / weekDays) % rounds) + 1;
}

/** Those of the round that are reached and not claimed. */
function reachedChests(player: Player): { id: number; awards: AwardRecord[] }[] {
  const { damage, chest } = relicOf(player);
  return Object.entries(player.game.tables.lostRelicChestAwardsconfig[roundOf(player)] ?? {})
    .map(([id, { point, awards }]) => ({ id: Number(id), point, awards }))
    .filter(({ id, point }) => id > chest && damage >= (point * factor) / 10000);
}

/** What the last round's damage had opened comes by letter. */
function turnRound(player: Player): void {
  const relic = relicOf(player);
  const week = thisWeek();
  if (relic.week === week) return;
  const awards = sumAwards(reachedChests(player).flatMap((chest) => chest.awards));
  if (awards.length > 0)
    sendLetter(player, {
      title: "遗迹换了新的大块头",
      text: "上一轮打开的宝箱，还没拿走的都在这里。",
      awards,
      name: `relic chests ${relic.week}`,
    });
  Object.assign(relic, { week, damage: 0, chest: 0 });
}

/** The ad that pays for the next try; nothing while that one is free or there is none. */
const nextAd = (player: Player): number | undefined =>
  settings(player).playConsume[relicOf(player).times]?.id || undefined;

/** The last fight was lost with the line, and never seen: it begins again for nothing. */
const isOwed = (player: Player): boolean => isPaid(player, PlayType.LostRelic, roundOf(player));

function mustHaveTry(player: Player): void {
  // After a while a lost fight counts as fought, and its try is gone.
  player.retellIfRefused(MsgId.lostRelicInfo);
  if (relicOf(player).times >= settings(player).playCount) refuse("挑战次数已用完");
}

/** Free, or paid by an ad for this very use. */
function takeTry(player: Player, use: RelicAd): void {
  const relic = relicOf(player);
  mustHaveTry(player);
  const isFree = use === RelicAd.Fight && nextAd(player) === undefined;
  if (!isFree && relic.paid !== use) refuse("看完广告才能继续");
  if (!isFree) relic.paid = RelicAd.None;
  relic.times += 1;
}

/** The lost relic: a boss a week whom nobody fells. All damage counts. */
export const fallenRelic: Feature = {
  start: () => ({
    relic: {
      week: thisWeek(),
      damage: 0,
      chest: 0,
      best: 0,
      times: 0,
      ads: 0,
      bless: [],
      asked: RelicAd.None,
      paid: RelicAd.None,
      heroes: Array<number>(RelicPlaces).fill(0),
    },
  }),

  requests: {
    [MsgId.lostRelicRank]: (player) => ({ rankIdx: relicPlace(player) }),

    [MsgId.lostRelicBoxAward](player) {
      const chests = reachedChests(player);
      if (chests.length === 0) refuse("没有可领取的宝箱");
      const boxIdx = chests[chests.length - 1].id;
      relicOf(player).chest = boxIdx;
      const awards = sumAwards(chests.flatMap((chest) => chest.awards));
      showAwards(player, grant(player, awards));
      return { boxIdx };
    },

    [MsgId.lostRelicSetFighter](player, { heros }) {
      const placed = heros.filter(Boolean);
      const isSound =
        heros.length === RelicPlaces &&
        new Set(placed).size === placed.length &&
        placed.every((id) => isSummoned(player, id));
      if (!isSound) refuse("阵容有误");
      relicOf(player).heroes = heros;
      return { flag: 1, heros };
    },

    [MsgId.lostRelicBattleInit]: (player, { id }) =>
      void setOut(player, PlayType.LostRelic, id, {
        door,
        info: MsgId.lostRelicInfo,
        otherwise: "新的一轮已经开始了",
        isNext: () => id === roundOf(player),
        checkTeam() {
          if (relicOf(player).heroes.includes(0)) refuse("需上阵四位英雄");
        },
        takeTry: () => takeTry(player, RelicAd.Fight),
      }),

    [MsgId.lostRelicAdPrepare](player, { flag }) {
      const relic = relicOf(player);
      mustBeOpen(player, door);
      if (flag !== RelicAd.Fight && flag !== RelicAd.Sweep) refuse("参数有误");
      if (flag === RelicAd.Fight && isOwed(player)) {
        player.send(MsgId.lostRelicAdFinish, { flag, adTimes: relic.ads });
        return undefined;
      }
      mustHaveTry(player);
      if (nextAd(player) === undefined) refuse("还有免费次数");
      if (flag === RelicAd.Sweep && relic.best === 0) refuse("今天还没有打出伤害");
      if (relic.paid === RelicAd.None) {
        relic.asked = flag;
        return {};
      }
      // The line was lost after an ad: nobody watches it twice.
      relic.paid = flag;
      player.send(MsgId.lostRelicAdFinish, { flag, adTimes: relic.ads });
      return undefined;
    },

    [MsgId.lostRelicSweep](player) {
      const relic = relicOf(player);
      takeTry(player, RelicAd.Sweep);
      relic.damage += relic.best;
      did(player, Deed.Relic);
      const got = grant(player, [coins]);
      player.push(MsgId.lostRelicInfo);
      showAwards(player, got);
      return undefined;
    },
  },

  watched(player, ad) {
    const relic = relicOf(player);
    const blessing = settings(player).helpSkillConsume.findIndex(({ id }) => id === ad);
    if (blessing >= 0) {
      if (relic.bless[blessing]) refuse("祝福已经激活了");
      relic.bless[blessing] = 1;
      player.push(MsgId.lostRelicInfo);
      return true;
    }
    if (!settings(player).playConsume.some(({ id }) => id === ad)) return false;
    if (relic.asked === RelicAd.None || nextAd(player) !== ad) refuse("现在不需要广告");
    Object.assign(relic, { ads: relic.ads + 1, paid: relic.asked, asked: RelicAd.None });
    player.send(MsgId.lostRelicAdFinish, { flag: relic.paid, adTimes: relic.ads });
    return true;
  },

  modes: {
    [PlayType.LostRelic]: {
      lineUp: (player) => relicOf(player).heroes,

      terms: (player) => ({
        factor,
        bless: settings(player).helpSkill.map((_, index) => relicOf(player).bless[index] === 1),
      }),

      /** A fight that outlasts its round counts for the next one: no blow is lost. */
      settle(player, _round, { damage }) {
        const relic = relicOf(player);
        relic.damage += damage;
        relic.best = Math.max(relic.best, damage);
        if (damage > 0) noteRelicDamage(player, damage);
        player.push(MsgId.lostRelicInfo);
        return { awards: damage > 0 ? [coins] : [] };
      },
    },
  },

  views: {
    [MsgId.lostRelicInfo](player) {
      const { week, damage, chest, best, times, ads, bless, heroes } = relicOf(player);
      return {
        id: roundOf(player),
        rankIdx: relicPlace(player),
        resetTime: startOfDay(week + weekDays),
        dayDmg: best,
        totalDmg: damage,
        boxIdx: chest,
        heros: heroes,
        adTimes: ads,
        factor,
        times: Math.max(0, times - Number(isOwed(player))),
        bless: settings(player).helpSkill.map((_, index) => bless[index] ?? 0),
      };
    },
  },

  daily: {
    reset(player) {
      const none = { best: 0, times: 0, ads: 0, bless: [], asked: RelicAd.None, paid: RelicAd.None };
      Object.assign(relicOf(player), none);
      turnRound(player);
    },
    views: [MsgId.lostRelicInfo],
  },
};
