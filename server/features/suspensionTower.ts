import { MsgId } from "../../src/net/schema/ProtoDict";
import { PlayType } from "../../src/shared/battle";
import { bonuses } from "../bonuses";
import { mustBeOpen } from "../doors";
import type { Feature } from "../feature";
import { canPay, grant, holds, pay, showAwards } from "../goods";
import { type Player, refuse } from "../player";
import { setOut } from "./battle/setOut";
import { heroPower, isSummoned } from "./heroes";

declare module "../player" {
  interface PlayerState {
    suspensionTower: {
      /** The highest floor that was won; 0 before the first. Floors count on from tower to tower. */
      floor: number;
      /** Towers whose chest was opened. */
      chests: number[];
      /** Of today: sweeps that were used, free tries that are left. */
      sweeps: number;
      tries: number;
      /** Hero ids by cell; 0: nobody. */
      grid: number[];
    };
    /** What the twelve were worth when they were last looked at: rankings ask for everybody's. */
    towerPower: number;
  }
}

const door = "SuspensionTowerView";

const towerOf = ({ state }: Player) => state.suspensionTower;
const settings = ({ game }: Player) => game.tables.impendingTowerGlobalConfig;
const floorsOf = ({ game }: Player, tower: number) =>
  Object.values(game.tables.impendingTowerconfig).filter(({ towerId }) => towerId === tower);

/** What heroes are worth together. */
function powerOf(player: Player, heroes: readonly number[]): number {
  const sums = bonuses(player);
  return [...new Set(heroes)].reduce((power, id) => power + heroPower(player, id, sums), 0);
}

export function noteTowerPower(player: Player): void {
  player.state.towerPower = powerOf(player, towerOf(player).grid);
}

/** Everybody is his own, stands once, and in a cell that is open. */
function isGrid(player: Player, grid: readonly number[]): boolean {
  const cells = player.game.tables.impendingTowerLineupconfig;
  const placed = grid.filter((id) => id !== 0);
  return (
    grid.length === cells.length &&
    placed.length <= settings(player).limitHeroCount &&
    new Set(placed).size === placed.length &&
    placed.every((id) => isSummoned(player, id)) &&
    cells.every(({ cond }, cell) => grid[cell] === 0 || holds(player, cond))
  );
}

/** A free try, else a ticket, else diamonds. */
function takeTry(player: Player): void {
  const tower = towerOf(player);
  const { playConsume1, playConsume2 } = settings(player);
  if (tower.tries > 0) tower.tries -= 1;
  else pay(player, [canPay(player, [playConsume1]) ? playConsume1 : playConsume2]);
}

/** The goods of the highest floor, without a fight. */
function sweep(player: Player, times: number): number {
  mustBeOpen(player, door);
  const tower = towerOf(player);
  const { reward } = player.game.tables.impendingTowerconfig[tower.floor] ?? refuse("请先通关第1层");
  if (tower.sweeps >= settings(player).dailyPastCount) refuse("今日扫荡次数已用完");
  tower.sweeps += 1;
  const awards = reward.map((award) => ({ ...award, count: award.count * times }));
  showAwards(player, grant(player, awards));
  return tower.sweeps;
}

/** The floating tower: a battle a floor, fought by twelve who have a grid of their own. */
export const suspensionTower: Feature = {
  start(player) {
    const grid = player.game.tables.impendingTowerLineupconfig.map(() => 0);
    return {
      suspensionTower: { floor: 0, chests: [], sweeps: 0, tries: settings(player).allCount, grid },
      towerPower: 0,
    };
  },

  requests: {
    [MsgId.floatTowerAward](player, { index }) {
      const tower = towerOf(player);
      const { awards } = player.game.tables.impendingTowerChestAwardsconfig[index] ?? refuse("宝箱不存在");
      const top = floorsOf(player, index).at(-1)?.selfId ?? Number.POSITIVE_INFINITY;
      if (tower.floor < top) refuse("登上塔顶才能打开宝箱");
      if (tower.chests.includes(index)) refuse("宝箱已经打开过了");
      tower.chests.push(index);
      const got = grant(player, awards);
      player.push(MsgId.floatTowerInfo);
      showAwards(player, got);
      return { index };
    },

    [MsgId.floatTowerGetFighter]: (player) => ({ fighters: towerOf(player).grid, flag: 1 }),

    [MsgId.floatTowerSetFighter](player, { fighters }) {
      const isTaken = isGrid(player, fighters);
      if (isTaken) {
        towerOf(player).grid = fighters;
        noteTowerPower(player);
      }
      return { fighters: towerOf(player).grid, flag: Number(isTaken) };
    },

    [MsgId.floatTowerFighterFv](player, { fighters }) {
      if (fighters.length > player.game.tables.impendingTowerLineupconfig.length) refuse("阵容有误");
      return { fv: powerOf(player, fighters) };
    },

    [MsgId.floatTowerBattleInit]: (player, { id }) =>
      void setOut(player, PlayType.SuspensionTower, id, {
        door,
        info: MsgId.floatTowerInfo,
        otherwise: "现在不能挑战这一层",
        isNext: () => id === towerOf(player).floor + 1 && id in player.game.tables.impendingTowerconfig,
        checkTeam() {
          const { limitHeroCount } = settings(player);
          if (towerOf(player).grid.filter(Boolean).length < limitHeroCount)
            refuse(`请先上阵${limitHeroCount}位英雄`);
        },
        takeTry: () => takeTry(player),
      }),

    [MsgId.floatTowerSweep]: (player) => ({ sweepTimes: sweep(player, 1) }),
  },

  watched(player, ad) {
    if (ad !== settings(player).doubleSweepCons.id) return false;
    player.send(MsgId.floatTowerSweep, { sweepTimes: sweep(player, 2) });
    return true;
  },

  modes: {
    [PlayType.SuspensionTower]: {
      lineUp: (player) => towerOf(player).grid,

      settle(player, floor, { isWon }) {
        const tower = towerOf(player);
        // Developers fight on any floor.
        if (!isWon || floor !== tower.floor + 1) return { awards: [] };
        tower.floor = floor;
        noteTowerPower(player);
        player.push(MsgId.floatTowerInfo);
        return { awards: [], firstAwards: player.game.tables.impendingTowerconfig[floor].fristReward };
      },
    },
  },

  views: {
    [MsgId.floatTowerInfo](player) {
      const { floor, chests, sweeps, tries } = towerOf(player);
      const towers = Object.keys(player.game.tables.impendingTowerChestAwardsconfig).map(Number);
      const awards = towers.map((tower) => Number(chests.includes(tower)));
      return { id: floor, awards, sweepTimes: sweeps, freeTimes: tries };
    },
  },

  daily: {
    reset(player) {
      Object.assign(towerOf(player), { sweeps: 0, tries: settings(player).allCount });
    },
    views: [MsgId.floatTowerInfo],
  },
};
