import { MsgId } from "../../src/net/schema/ProtoDict";
import type { Fields, bag as messages } from "../../src/net/schema/schema.js";
import { sumAwards } from "../../src/shared/award";
import { wordsToId } from "../../src/shared/id64";
import { BagType, ItemPropType, isOfEquipment, summonKeys, VoucherId } from "../../src/shared/items";
import { MoneyType } from "../../src/shared/money";
import type { AwardRecord } from "../../src/shared/tables";
import type { Feature } from "../feature";
import { grant, pay, showAwards } from "../goods";
import { ores } from "../ores";
import { sell } from "../payments";
import { type Player, refuse } from "../player";
import { draw } from "../random";

declare module "../player" {
  interface PlayerState {
    /** By `BagType`, in the order in which they came. */
    bags: Record<number, Stack[]>;
    /** Number of the last series: none is used twice. */
    lastSeries: number;
    /** Pieces of equipment forged from each kind of ore. */
    forged: Record<number, number>;
  }
}

/** Items of one kind; of equipment one piece. */
export interface Stack {
  /** Its own for good, in whatever bag it lies. */
  series: string;
  id: number;
  count: number;
  /** Of equipment. */
  level?: number;
  quality?: number;
  /** Of a piece whose levels were taken back: the highest one before. */
  maxLevel?: number;
}

/** Nobody gains more at once but a developer who mistypes. */
const MostPieces = 1000;

const rowOf = ({ game }: Player, id: number) => game.tables.itemConfig[id] ?? refuse("道具不存在");

const toMessage = ({ series, id, count, level, quality }: Stack): Fields<messages.Item> => ({
  series,
  id,
  count,
  // Both or none: of a piece with one property alone the client reads 0 for the other.
  prop:
    level === undefined
      ? []
      : [
          { type: ItemPropType.ipEquipLevel, value: level },
          { type: ItemPropType.ipEquipQuality, value: quality },
        ],
});

/** The stack must lie there. */
export const stackOf = ({ state }: Player, bagType: BagType, series: string): Stack =>
  state.bags[bagType]?.find((stack) => stack.series === series) ?? refuse("道具不存在");

export function putStack(player: Player, bagType: BagType, stack: Stack): void {
  player.state.bags[bagType].push(stack);
  player.send(MsgId.bagAddItem, { bagType, item: toMessage(stack) });
}

export function removeStack(player: Player, bagType: BagType, stack: Stack): void {
  const { bags } = player.state;
  bags[bagType] = bags[bagType].filter((other) => other !== stack);
  player.send(MsgId.bagDelItem, { bagType, series: stack.series });
}

/** To be called when a stack has changed. */
export function tellStack(player: Player, bagType: BagType, stack: Stack): void {
  player.send(MsgId.bagChangeItem, { bagType, item: toMessage(stack) });
}

const newSeries = ({ state }: Player) => wordsToId({ low: ++state.lastSeries, high: 0 });

/** What is worn can be neither spent nor counted as spare. */
const spare = ({ state }: Player, id: number) =>
  [BagType.Bag, BagType.Equip].flatMap((bagType) =>
    state.bags[bagType].filter((stack) => stack.id === id).map((stack) => ({ bagType, stack })),
  );

const countOf = (player: Player, id: number) =>
  spare(player, id).reduce((sum, { stack }) => sum + stack.count, 0);

function take(player: Player, id: number, count: number): void {
  let left = count;
  for (const { bagType, stack } of spare(player, id)) {
    if (left === 0) return;
    const taken = Math.min(left, stack.count);
    left -= taken;
    stack.count -= taken;
    if (stack.count > 0) tellStack(player, bagType, stack);
    else removeStack(player, bagType, stack);
  }
}

function add(player: Player, { id, count, attr = {} }: AwardRecord): void {
  const { type, quality } = rowOf(player, id);
  if (!isOfEquipment(type)) {
    const [held] = spare(player, id);
    if (held) {
      held.stack.count += count;
      tellStack(player, held.bagType, held.stack);
    } else putStack(player, BagType.Bag, { series: newSeries(player), id, count });
    return;
  }
  if (count > MostPieces) refuse("数量无效");
  for (let piece = 0; piece < count; piece++)
    putStack(player, BagType.Equip, {
      series: newSeries(player),
      id,
      count: 1,
      level: attr[ItemPropType.ipEquipLevel] ?? 1,
      quality: attr[ItemPropType.ipEquipQuality] ?? quality,
    });
}

const keyMessage = (player: Player, key: number) => ({ key, count: countOf(player, key) });

/** Grants what came out of packages, and shows it. */
function open(player: Player, contents: readonly AwardRecord[]): void {
  showAwards(player, sumAwards(grant(player, contents)));
}

function forge(player: Player, id: number): AwardRecord {
  const { pieces, best } = ores[id] ?? refuse("道具无法使用");
  const { forged } = player.state;
  forged[id] = (forged[id] ?? 0) + 1;
  const isBest = best && forged[id] % best.every === 0;
  return { type: MoneyType.AWARD_ITEM, id: draw(isBest ? best.pieces : pieces), count: 1 };
}

export const bag: Feature = {
  start: () => ({
    bags: { [BagType.Bag]: [], [BagType.Equip]: [], [BagType.CommanderEquip]: [] },
    lastSeries: 0,
    forged: {},
  }),

  requests: {
    /** Vouchers pay for what is sold for real money: as many as it costs, from whatever stack. */
    [MsgId.bagUseItem](player, { bagType, series, params: [recharge = 0] }) {
      if (stackOf(player, bagType, series).id !== VoucherId) refuse("道具无法使用");
      const { money } = player.game.tables.zhigouRechargeConfig[recharge] ?? refuse("商品不存在");
      pay(player, [{ type: MoneyType.AWARD_ITEM, id: VoucherId, count: money }]);
      sell(player, recharge);
    },

    /** One entry for each package, with what was chosen from it. */
    [MsgId.bagSelectPackage](player, { list }) {
      if (list.length === 0) refuse("请选择礼包再提交");
      const contents = list.map(({ series, index }) => {
        const { id } = stackOf(player, BagType.Bag, series);
        const chosen = player.game.tables.pickawardsConfig[id]?.list[index - 1] ?? refuse("礼包内没有该道具");
        pay(player, [{ type: MoneyType.AWARD_ITEM, id, count: 1 }]);
        return chosen;
      });
      open(player, contents);
    },

    [MsgId.bagConsumePackage](player, { id, count }) {
      const { count: size } = player.game.tables.craftItemConfig[id] ?? refuse("道具无法使用");
      const uses = count / size;
      if (!(uses > 0 && Number.isInteger(uses) && uses <= MostPieces)) refuse("数量无效");
      pay(player, [{ type: MoneyType.AWARD_ITEM, id, count }]);
      open(
        player,
        Array.from({ length: uses }, () => forge(player, id)),
      );
    },
  },

  views: {
    [MsgId.bagList]: ({ state }) =>
      [BagType.Bag, BagType.Equip, BagType.CommanderEquip].map((bagType) => ({
        bagType,
        items: state.bags[bagType].map(toMessage),
      })),
    [MsgId.lotteryKeyUpdate]: (player) => summonKeys.map((key) => keyMessage(player, key)),
  },

  goods: {
    [MoneyType.AWARD_ITEM]: {
      count: countOf,
      add(player, award) {
        if (award.count < 0) take(player, award.id, -award.count);
        else add(player, award);
        // Draws are bought with a count of their own.
        if (summonKeys.includes(award.id)) player.send(MsgId.lotteryKeyUpdate, keyMessage(player, award.id));
      },
    },
  },
};
