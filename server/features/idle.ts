/*
 * Pays experience and gold for time that has passed, up to a limit of hours, and for quick claims
 * that are bought or earned by watching an ad. Each way reckons its awards with `yieldOf` from the
 * row of the last cleared chapter and hands them to `claim`. The accrual in the player's state is
 * shared by them all and must be changed before `claim` pushes its view.
 */
import { MsgId } from "../../src/net/schema/ProtoDict";
import { Deed } from "../../src/shared/deeds";
import type { AwardRecord } from "../../src/shared/tables";
import { PrivilegeType } from "../../src/shared/tables/privileges";
import {
  type Accrual,
  accrualMessage,
  mendAccrual,
  minutes,
  newAccrual,
  newDay,
  takeAccrued,
} from "../accrual";
import { did } from "../deeds";
import { mustBeOpen } from "../doors";
import type { Feature } from "../feature";
import { grant, pay, showAwards, toMessage } from "../goods";
import { type Player, refuse } from "../player";
import { privilege } from "../privileges";
import { cleared } from "./chapters";

declare module "../player" {
  interface PlayerState {
    /**
     * Besides the time it holds `bought` and `ads`, which count the two kinds of quick claims
     * apart, so neither uses up the limit of the other.
     */
    idle: Accrual;
  }
}

/** Minutes that a quick claim brings. */
const quick = 120;

/**
 * Without a row for the chapter nothing can be reckoned, so even the requests that only show
 * awards are refused.
 */
const rowOf = (player: Player) => player.game.tables.hookChaptUpConfig[cleared(player)] ?? refuse("尚未开放");

/**
 * The same limit must go to `minutes` and `takeAccrued`, or the time paid for would differ from
 * the time taken.
 */
const hours = (player: Player) =>
  player.game.tables.hookGlobalConfig.maxTime + privilege(player, PrivilegeType.HangMaxTime);

/** Experience and gold of so many minutes, as the last cleared chapter yields them. */
function yieldOf(player: Player, time: number): AwardRecord[] {
  // Rates are in ten-thousandths and add up: with 1,000 from each privilege, gold grows by 2,000,
  // so 5 a minute over 120 minutes gives 5 * 120 * 12,000 / 10,000 = 720. Rounding down comes
  // last, so fractions are not lost minute by minute.
  const more = privilege(player, PrivilegeType.Hang);
  const moreGold = privilege(player, PrivilegeType.HangGold);
  // The order in the table matters: experience comes first, then gold.
  const [experience, gold] = rowOf(player).defaultItem;
  const times = (award: AwardRecord, rate: number) => ({
    ...award,
    count: Math.floor((award.count * time * (10_000 + rate)) / 10_000),
  });
  return [times(experience, more), times(gold, more + moreGold)].filter(({ count }) => count > 0);
}

/**
 * Counts as one deed, however many minutes the awards stand for.
 */
function claim(player: Player, awards: AwardRecord[]): void {
  grant(player, awards);
  did(player, Deed.IdleClaim);
  player.push(MsgId.hangupInfo);
  showAwards(player, awards);
}

export const idle: Feature = {
  start: ({ state }) => ({ idle: newAccrual(state.created) }),

  requests: {
    [MsgId.hangupTimeAwardInfo]: (player) => ({
      list: yieldOf(player, minutes(player.state.idle, hours(player))).map(toMessage),
    }),

    [MsgId.hangupQuickAwardInfo]: (player) => ({ list: yieldOf(player, quick).map(toMessage) }),

    [MsgId.hangupTimeAward](player) {
      mustBeOpen(player, "HangView");
      const { idle } = player.state;
      const awards = yieldOf(player, minutes(idle, hours(player)));
      // Refused before `takeAccrued`, so a claim that comes too early does not use up the time
      // gathered so far.
      if (awards.length === 0) refuse("才刚收过，过一分钟再来");
      takeAccrued(idle, hours(player));
      claim(player, awards);
      return undefined;
    },

    [MsgId.hangupQuickAward](player) {
      mustBeOpen(player, "HangView");
      const { idle } = player.state;
      const isUnlimited = privilege(player, PrivilegeType.UnlimitedHangBuyTimes) > 0;
      // `rowOf` is asked first, even for players without a limit, so a missing chapter is refused
      // before anything is paid.
      if (idle.bought >= rowOf(player).timeLimit && !isUnlimited) refuse("今日次数已用完");
      pay(player, [player.game.tables.hookGlobalConfig.fastConsume]);
      // Counted after `pay`, so that a refused payment does not cost a try.
      idle.bought += 1;
      claim(player, yieldOf(player, quick));
      return undefined;
    },
  },

  watched(player, ad) {
    const { idle } = player.state;
    const { adBtn } = player.game.tables.hookGlobalConfig;
    // `false` says that the ad belongs to something else; a refusal is for ads of this feature.
    if (!adBtn.some(({ id }) => id === ad)) return false;
    mustBeOpen(player, "HangView");
    // The ads have to be watched in the order of the table: after one, only `adBtn[1]` is
    // accepted. Past the last entry there is no id to match, which ends the day's tries.
    if (adBtn[idle.ads]?.id !== ad) refuse("今日次数已用完");
    idle.ads += 1;
    claim(player, yieldOf(player, quick));
    return true;
  },

  views: { [MsgId.hangupInfo]: ({ state }) => accrualMessage(state.idle) },

  settle: ({ state }) => mendAccrual(state.idle),
  daily: { reset: ({ state }) => newDay(state.idle), views: [MsgId.hangupInfo] },
};
