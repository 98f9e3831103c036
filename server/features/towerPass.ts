import { MsgId } from "../../src/net/schema/ProtoDict";
import { sumAwards } from "../../src/shared/award";
import { Deed } from "../../src/shared/deeds";
import type { AwardRecord } from "../../src/shared/tables";
import { AllAwards, ModePass, type TowerPassRow } from "../../src/shared/tables/towerPass";
import type { Feature } from "../feature";
import { grant, showAwards } from "../goods";
import { sendLetter } from "../letters";
import { type Player, refuse } from "../player";

declare module "../player" {
  interface PlayerState {
    /** Passes of the challenge modes, by `ModePass`. */
    towerPasses: Record<number, TowerPass>;
  }
}

interface TowerPass {
  /** All tries. */
  exp: number;
  gear: number;
  /** The present gear is bought. */
  isBought: boolean;
  /** By award: a bit for each claimed column. */
  awards: number[];
}

/** Each try is a point for the pass of its mode. */
const passOf: Partial<Record<Deed, ModePass>> = {
  [Deed.Temple]: ModePass.Temple,
  [Deed.Tower]: ModePass.Tower,
  [Deed.Relic]: ModePass.Relic,
};

/** By column: free, paid. */
const columns = ["freeAwards", "awards"] as const satisfies (keyof TowerPassRow)[];

/** The steps of all gears. */
const rowsOf = ({ game }: Player, type: number): TowerPassRow[] =>
  Object.values(game.tables.skyTowerActConfig[type] ?? refuse("通行证不存在"));

const gearRows = (player: Player, type: number): TowerPassRow[] =>
  rowsOf(player, type).filter(({ gear }) => gear === passFor(player, type).gear);

function passFor({ state }: Player, type: number): TowerPass {
  state.towerPasses[type] ??= { exp: 0, gear: 1, isBought: false, awards: [] };
  const pass = state.towerPasses[type];
  // The first players had only one.
  pass.gear ??= 1;
  return pass;
}

function toMessage(player: Player, type: number) {
  const { exp, gear, isBought, awards } = passFor(player, type);
  const award = rowsOf(player, type).map(({ id1 }) => awards[id1 - 1] ?? 0);
  return { type, level: exp, buy: Number(isBought), award, gear };
}

const pushUpdate = (player: Player, type: number) =>
  player.send(MsgId.skytowerActUpdate, toMessage(player, type));

/** Takes what can be claimed of some rows, and marks it. */
function take(pass: TowerPass, rows: readonly TowerPassRow[], wanted: readonly number[]): AwardRecord[] {
  return rows.flatMap((row) =>
    wanted.flatMap((column) => {
      const claimed = pass.awards[row.id1 - 1] ?? 0;
      const isOpen = pass.exp >= row.exp && (column === 0 || pass.isBought);
      if (!isOpen || (claimed >> column) & 1) return [];
      pass.awards[row.id1 - 1] = claimed | (1 << column);
      return row[columns[column]];
    }),
  );
}

/**
 * The first step of the next gear ends the one before: until then its awards can still be bought. What is left of it
 * comes by letter.
 */
function turnGear(player: Player, type: number): void {
  const pass = passFor(player, type);
  const { gear = 1 } = rowsOf(player, type).findLast(({ exp }) => exp <= pass.exp) ?? {};
  if (gear <= pass.gear) return;
  const { skyTowerActGlobalConfig, zhigouRechargeConfig } = player.game.tables;
  const name = zhigouRechargeConfig[skyTowerActGlobalConfig.chargeId[type - 1][pass.gear - 1]].productName;
  const awards = sumAwards(take(pass, gearRows(player, type), [0, 1]));
  const text = "没来得及领的，都替你装好了。";
  if (awards.length > 0) sendLetter(player, { title: `${name}走到头了`, text, awards });
  Object.assign(pass, { gear, isBought: false });
}

/** A pass for each challenge mode: every try leads on, and one column is sold. */
export const towerPass: Feature = {
  start: () => ({ towerPasses: {} }),

  heard(player, deed, count) {
    const type = passOf[deed];
    if (type === undefined) return;
    passFor(player, type).exp += count;
    turnGear(player, type);
    pushUpdate(player, type);
  },

  paid(player, recharge) {
    const products = player.game.tables.skyTowerActGlobalConfig.chargeId;
    const type = products.findIndex((gears) => gears.includes(recharge)) + 1;
    if (type === 0) return false;
    const pass = passFor(player, type);
    if (products[type - 1][pass.gear - 1] !== recharge) refuse("这一期已经走到头了");
    if (pass.isBought) refuse("已购买");
    pass.isBought = true;
    pushUpdate(player, type);
    return true;
  },

  requests: {
    [MsgId.skytowerActAward](player, { index, awardType, type }) {
      const rows = gearRows(player, type);
      const pass = passFor(player, type);
      const isAll = index === AllAwards;
      if (!isAll && !columns[awardType]) refuse("奖励不存在");
      const awards = isAll
        ? take(pass, rows, [0, 1])
        : take(
            pass,
            rows.filter(({ id1 }) => id1 === index),
            [awardType],
          );
      if (awards.length === 0) refuse("领取条件不足");
      const got = grant(player, sumAwards(awards));
      pushUpdate(player, type);
      showAwards(player, got);
      return { index, type, award: isAll ? 0 : pass.awards[index - 1] };
    },
  },

  views: {
    [MsgId.skytowerActInfo]: (player) =>
      Object.keys(player.game.tables.skyTowerActConfig).map((type) => toMessage(player, Number(type))),
  },
};
