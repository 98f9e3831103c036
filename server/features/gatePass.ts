import { MsgId } from "../../src/net/schema/ProtoDict";
import { DiamondsOfYuan, MoneyType } from "../../src/shared/money";
import type { AwardRecord } from "../../src/shared/tables";
import { ActType } from "../../src/shared/tables/activities";
import { ChestAfterLast, PassColumn, PassKind, type PassRow } from "../../src/shared/tables/gatePass";
import type { Feature } from "../feature";
import { grant, pay, showAwards } from "../goods";
import { type Player, refuse } from "../player";
import { mustRun, runningOf, sendLeftovers } from "./activities";

/** A pass pays back its price in diamonds; the gold one adds two gifts of legends. */
const gift = (yuan: number, isGold: boolean): AwardRecord[] => [
  { type: MoneyType.AWARD_DIAMOND, id: 0, count: DiamondsOfYuan * yuan },
  ...(isGold ? [{ type: MoneyType.AWARD_ITEM, id: 50003, count: 2 }] : []),
];

declare module "../player" {
  interface PlayerState {
    /** Battle passes by activity. */
    passes: Record<number, Pass>;
  }
}

interface Pass {
  /** Awards up to this one are reached. */
  level: number;
  /** Gathered in the level; after the last one towards chests. */
  exp: number;
  /** What is bought: a bit for each `PassKind`. */
  buy: number;
  /** By level, what is claimed: a bit for each `PassColumn`. */
  awards: number[];
}

const Ordinary = 1 << PassKind.Ordinary;
const Gold = 1 << PassKind.Gold;

const rowOf = ({ game }: Player, id: number) => game.tables.passCheckConfig[id];
const lastLevel = ({ levelUpExp }: PassRow) => levelUpExp.length - 1;

const passesOf = (player: Player): [id: number, pass: Pass][] =>
  runningOf(player, ActType.GatePass).map((id) => [id, player.state.passes[id]]);

export const hasPass = (player: Player): boolean => passesOf(player).some(([, { buy }]) => buy > 0);

function pushUpdate(player: Player, id: number): void {
  const { level, exp, buy } = player.state.passes[id];
  player.send(MsgId.passportUpdate, { id, level, exp, buy });
}

function gain(row: PassRow, pass: Pass, exp: number): void {
  pass.exp += exp;
  while (pass.level < lastLevel(row) && pass.exp >= row.levelUpExp[pass.level]) {
    pass.exp -= row.levelUpExp[pass.level];
    pass.level += 1;
  }
}

/** For the pass that runs; without one it comes to nothing. */
export function addPassExperience(player: Player, count: number): void {
  for (const [id, pass] of passesOf(player)) {
    gain(rowOf(player, id), pass, count);
    pushUpdate(player, id);
  }
}

/** The experience of so many levels: what leads beyond the last one counts for chests. */
function gainLevels(row: PassRow, pass: Pass, count: number): void {
  for (let level = 0; level < count; level++) gain(row, pass, row.levelUpExp[pass.level]);
}

const awardsOf = (row: PassRow, column: PassColumn) =>
  column === PassColumn.Free ? row.awards : row.exAwards;

const isOpen = ({ buy, awards }: Pass, level: number, column: PassColumn) =>
  (column === PassColumn.Free || buy > 0) && !(((awards[level] ?? 0) >> column) & 1);

/** What is reached and not claimed, the chests after the last level among it. */
function unclaimed(row: PassRow, pass: Pass): AwardRecord[] {
  const columns = [PassColumn.Free, PassColumn.Pass].flatMap((column) =>
    awardsOf(row, column).flatMap((awards, level) =>
      level <= pass.level && isOpen(pass, level, column) ? awards : [],
    ),
  );
  const chests = pass.level < lastLevel(row) ? 0 : Math.floor(pass.exp / row.cycleAwardCode);
  const cycle = (row.cycleAward ?? []).map((award) => ({ ...award, count: award.count * chests }));
  return [...columns, ...(chests > 0 ? cycle : [])];
}

function claimChest(player: Player, id: number): void {
  const row = rowOf(player, id);
  const pass = player.state.passes[id];
  if (!row.cycleAward || pass.level < lastLevel(row) || pass.exp < row.cycleAwardCode) refuse("领取条件不足");
  pass.exp -= row.cycleAwardCode;
  const awards = grant(player, row.cycleAward);
  pushUpdate(player, id);
  showAwards(player, awards);
}

function claim(player: Player, id: number, level: number, column: PassColumn): number {
  const pass = player.state.passes[id];
  const awards = awardsOf(rowOf(player, id), column)[level];
  if (!awards || level > pass.level || !isOpen(pass, level, column)) refuse("领取条件不足");
  pass.awards[level] = (pass.awards[level] ?? 0) | (1 << column);
  showAwards(player, grant(player, awards));
  return pass.awards[level];
}

/** What each recharge of a pass sells: the bit that it sets, and those under which it is for sale. */
const products = [
  { key: "chargeId", sets: Ordinary, from: 0 },
  { key: "goldChargeId", sets: Gold, from: 0 },
  { key: "priceGap", sets: Gold, from: Ordinary },
] as const;

function buy(player: Player, id: number, { sets, from }: (typeof products)[number], yuan: number): void {
  const pass = player.state.passes[id];
  const row = rowOf(player, id);
  if (pass.buy !== from) refuse("已购买");
  pass.buy |= sets;
  if (sets === Gold) gainLevels(row, pass, row.goldGotoLevel);
  const awards = grant(player, gift(yuan, sets === Gold));
  pushUpdate(player, id);
  showAwards(player, awards);
}

export const gatePass: Feature = {
  start: () => ({ passes: {} }),

  activities: {
    [ActType.GatePass]: {
      view: MsgId.passportInfo,
      begin({ state }, id) {
        state.passes[id] = { level: 0, exp: 0, buy: 0, awards: [] };
      },
      end(player, id) {
        sendLeftovers(player, id, unclaimed(rowOf(player, id), player.state.passes[id]));
        delete player.state.passes[id];
      },
    },
  },

  paid(player, recharge) {
    const { passCheckConfig, zhigouRechargeConfig } = player.game.tables;
    const product = products.find(({ key }) =>
      Object.values(passCheckConfig).some((row) => row[key] === recharge),
    );
    if (!product) return false;
    const [id] = runningOf(player, ActType.GatePass);
    if (id === undefined || rowOf(player, id)[product.key] !== recharge) refuse("活动已结束");
    buy(player, id, product, zhigouRechargeConfig[recharge].money);
    return true;
  },

  requests: {
    [MsgId.passportAward](player, { id, index, awardType }) {
      mustRun(player, id, ActType.GatePass);
      if (index === ChestAfterLast) {
        claimChest(player, id);
        return { id, index };
      }
      if (awardType !== PassColumn.Free && awardType !== PassColumn.Pass) refuse("奖励不存在");
      return { id, index, award: claim(player, id, index, awardType) };
    },

    /** The next level for diamonds. */
    [MsgId.passportLevel](player, { id, level }) {
      mustRun(player, id, ActType.GatePass);
      const row = rowOf(player, id);
      const pass = player.state.passes[id];
      if (level !== pass.level + 1 || level > lastLevel(row)) refuse("等级已解锁");
      pay(player, [row.unlockConsume[pass.level]]);
      pass.level = level;
      pushUpdate(player, id);
      return undefined;
    },
  },

  goods: {
    [MoneyType.AWARD_PASSPORT]: { add: (player, { count }) => addPassExperience(player, count) },
  },

  views: {
    [MsgId.passportInfo]: (player) =>
      passesOf(player).map(([id, { level, exp, buy, awards }]) => ({
        id,
        level,
        exp,
        buy,
        award: rowOf(player, id).awards.map((_, row) => awards[row] ?? 0),
      })),
  },
};
