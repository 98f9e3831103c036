import { MsgId } from "../../src/net/schema/ProtoDict";
import { PlayType } from "../../src/shared/battle";
import { Deed } from "../../src/shared/deeds";
import { mustBeOpen } from "../doors";
import type { Feature } from "../feature";
import { grant, pay, showAwards } from "../goods";
import { type Player, refuse } from "../player";
import { setOut } from "./battle/setOut";
import { lineUp } from "./heroes";

declare module "../player" {
  interface PlayerState {
    temple: {
      /** The highest floor that was won; 0 before the first. */
      floor: number;
      /** Of today. */
      times: number;
      sweeps: number;
      /** Stages whose awards were taken. */
      stages: number[];
    };
  }
}

const door = "ChallengeDetailView";

const templeOf = ({ state }: Player) => state.temple;
const settings = ({ game }: Player) => game.tables.skyTowerGlobalConfig;

/** The first ones of a day are free. */
function takeTry(player: Player): void {
  const temple = templeOf(player);
  const { dailyChallengeCount, exCountConsume } = settings(player);
  const extra = temple.times - dailyChallengeCount;
  if (extra >= 0) pay(player, [exCountConsume[Math.min(extra, exCountConsume.length - 1)]]);
  temple.times += 1;
}

/** The goods of the highest floor, without a fight. */
function sweep(player: Player, times: number): void {
  mustBeOpen(player, door);
  const temple = templeOf(player);
  const { reward } = player.game.tables.skyTowerconfig[temple.floor] ?? refuse("请先通关第1层");
  if (temple.sweeps >= settings(player).dailyPastCount) refuse("今日扫荡次数已用完");
  temple.sweeps += 1;
  const got = grant(
    player,
    reward.map((award) => ({ ...award, count: award.count * times })),
  );
  player.push(MsgId.skytowerInfo);
  showAwards(player, got);
}

/** The golden temple: a boss a floor, fought by the main line-up. */
export const challenge: Feature = {
  start: () => ({ temple: { floor: 0, times: 0, sweeps: 0, stages: [] } }),

  requests: {
    [MsgId.skytowerAward](player, { index }) {
      const { floor, stages } = templeOf(player);
      const { count, awards } = player.game.tables.skyTowerStageConfig[index] ?? refuse("奖励不存在");
      if (floor < count) refuse("领取条件不足");
      if (stages.includes(index)) refuse("奖励已经领取过了");
      stages.push(index);
      showAwards(player, grant(player, awards));
      return { index };
    },

    [MsgId.skytowerBattleInit]: (player, { id }) =>
      void setOut(player, PlayType.SkyTower, id, {
        door,
        info: MsgId.skytowerInfo,
        otherwise: "现在不能挑战这一层",
        isNext: () => id === templeOf(player).floor + 1 && id in player.game.tables.skyTowerconfig,
        checkTeam() {
          const { maxWarNum } = player.game.tables.heroGlobalConfig;
          if (lineUp(player).length < maxWarNum) refuse(`需要上阵${maxWarNum}位英雄`);
        },
        takeTry: () => takeTry(player),
      }),

    [MsgId.skytowerSwap]: (player) => void sweep(player, 1),
  },

  watched(player, ad) {
    if (ad !== settings(player).doubleSweepCons.id) return false;
    sweep(player, 2);
    return true;
  },

  modes: {
    [PlayType.SkyTower]: {
      settle(player, floor, { isWon }) {
        const temple = templeOf(player);
        // Developers fight on any floor.
        if (!isWon || floor !== temple.floor + 1) return { awards: [] };
        temple.floor = floor;
        player.push(MsgId.skytowerInfo);
        return { awards: [], firstAwards: player.game.tables.skyTowerconfig[floor].fristReward };
      },
    },
  },

  standings: { [Deed.TempleFloor]: (player) => templeOf(player).floor },

  views: {
    [MsgId.skytowerInfo](player) {
      const { floor, times, sweeps, stages } = templeOf(player);
      const all = Object.keys(player.game.tables.skyTowerStageConfig).map(Number);
      const awards = all.map((stage) => Number(stages.includes(stage)));
      return { passId: floor, times, sweepTimes: sweeps, awards };
    },
  },

  daily: {
    reset: (player) => void Object.assign(templeOf(player), { times: 0, sweeps: 0 }),
    views: [MsgId.skytowerInfo],
  },
};
