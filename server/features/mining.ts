import { MsgId } from "../../src/net/schema/ProtoDict";
import { Deed } from "../../src/shared/deeds";
import type { AwardRecord } from "../../src/shared/tables";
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
import { grant, holds, pay, showAwards, toMessage } from "../goods";
import { type Player, refuse } from "../player";
import { fightLevel } from "../spring";
import { cleared } from "./chapters";
import { summoned } from "./heroes";

declare module "../player" {
  interface PlayerState {
    mine: Accrual & {
      /** By pit: who digs there, or one of `Pit`. */
      pits: number[];
    };
  }
}

const Pit = { Locked: 0, Empty: -1 };
/** Minutes that a quick gain brings. */
const quick = 240;

const rules = ({ game }: Player) => game.tables.miningGlobalConfig;
const pitOf = ({ game }: Player, pos: number) => game.tables.miningPitConfig[pos] ?? refuse("矿坑不存在");
const isLocked = ({ state }: Player, pos: number) => (state.mine.pits[pos - 1] ?? Pit.Locked) === Pit.Locked;

/** What heroes and chapters add, in ten-thousandths. */
function bonus(player: Player): number {
  const { heroMiningUpConfig, chaptMiningUpConfig } = player.game.tables;
  const miners = player.state.mine.pits.filter((hero) => hero > 0);
  return miners.reduce(
    (sum, hero) => sum + (heroMiningUpConfig[hero]?.miningSpeedUp[fightLevel(player, hero) - 1] ?? 0),
    chaptMiningUpConfig[cleared(player)]?.goldMiningSpeedUp ?? 0,
  );
}

function goldOf(player: Player, time: number): AwardRecord[] {
  const count = Math.floor((rules(player).defaultMiningSpeed * time * (10_000 + bonus(player))) / 10_000);
  const [price] = pitOf(player, 1).unlockConsume;
  return count > 0 ? [{ ...price, count }] : [];
}

function claim(player: Player, awards: AwardRecord[]): void {
  grant(player, awards);
  did(player, Deed.MineClaim);
  player.push(MsgId.miningInfo);
  showAwards(player, awards);
}

function open(player: Player, pos: number): void {
  const { pits } = player.state.mine;
  while (pits.length < pos) pits.push(Pit.Locked);
  pits[pos - 1] = Pit.Empty;
  player.push(MsgId.miningInfo);
}

export const mining: Feature = {
  start: ({ state }) => ({ mine: { ...newAccrual(state.created), pits: [] } }),

  requests: {
    [MsgId.miningQuick]: (player) => ({ list: goldOf(player, quick).map(toMessage) }),

    [MsgId.miningTimeAward](player) {
      mustBeOpen(player, "MiningView");
      const { maxMiningTime } = rules(player);
      const awards = goldOf(player, minutes(player.state.mine, maxMiningTime));
      if (awards.length === 0) refuse("矿车还是空的，过一分钟再来");
      takeAccrued(player.state.mine, maxMiningTime);
      claim(player, awards);
      return undefined;
    },

    [MsgId.miningQuickAward](player) {
      mustBeOpen(player, "MiningView");
      const { mine } = player.state;
      pay(player, [rules(player).fastAwardConsumeBtn[mine.bought] ?? refuse("今日次数已用完")]);
      mine.bought += 1;
      claim(player, goldOf(player, quick));
      return undefined;
    },

    [MsgId.miningActHero](player, { pos }) {
      const { unlockCond, unlockConsume } = pitOf(player, pos);
      if (!isLocked(player, pos)) refuse("矿坑已解锁");
      if (!holds(player, unlockCond)) refuse("解锁条件未满足");
      pay(player, unlockConsume.slice(0, 1));
      open(player, pos);
      return undefined;
    },

    /** Hero 0 takes out whoever is there. */
    [MsgId.miningHero](player, { pos, id }) {
      const { pits } = player.state.mine;
      pitOf(player, pos);
      if (isLocked(player, pos)) refuse("矿坑未解锁");
      if (id !== 0) {
        summoned(player, id);
        if (pits.includes(id)) refuse("该英雄已在矿坑中");
      }
      pits[pos - 1] = id || Pit.Empty;
      player.push(MsgId.miningInfo);
      return undefined;
    },
  },

  watched(player, ad) {
    const { mine } = player.state;
    const { fastAwardAdBtn } = rules(player);
    if (!fastAwardAdBtn.some(({ id }) => id === ad)) return false;
    mustBeOpen(player, "MiningView");
    if (fastAwardAdBtn[mine.ads]?.id !== ad) refuse("今日次数已用完");
    mine.ads += 1;
    claim(player, goldOf(player, quick));
    return true;
  },

  views: {
    [MsgId.miningInfo]: ({ game, state }) => ({
      ...accrualMessage(state.mine),
      pos: Object.keys(game.tables.miningPitConfig).map(
        (pos) => state.mine.pits[Number(pos) - 1] ?? Pit.Locked,
      ),
    }),
  },

  /** A pit that costs nothing opens by itself. */
  settle(player) {
    mendAccrual(player.state.mine);
    for (const [key, { unlockCond, unlockConsume }] of Object.entries(player.game.tables.miningPitConfig)) {
      const pos = Number(key);
      const isFree = !unlockConsume[0]?.count;
      if (isFree && isLocked(player, pos) && holds(player, unlockCond)) open(player, pos);
    }
  },

  daily: { reset: ({ state }) => newDay(state.mine), views: [MsgId.miningInfo] },
};
