import { MsgId } from "../../src/net/schema/ProtoDict";
import type { Fields, bag as messages } from "../../src/net/schema/schema.js";
import { SystemAttrType } from "../../src/shared/attributes";
import { BroughtBy } from "../../src/shared/brought";
import { Deed } from "../../src/shared/deeds";
import {
  ComposeKind,
  canServe,
  demotionGoods,
  EquipLevel,
  EquipQuality,
  equipBonuses,
  equipSkills,
  isPiece,
  JoinedByHand,
  levelCosts,
  type Piece,
  partOf,
} from "../../src/shared/equipment";
import { BagType } from "../../src/shared/items";
import { System } from "../../src/shared/systems";
import { did } from "../deeds";
import type { Feature } from "../feature";
import { canPay, pay, refund, showAwards } from "../goods";
import { type Player, refuse } from "../player";
import { putStack, removeStack, type Stack, tellStack } from "./bag";

type Gear = Stack & Piece;

/** A piece or material with the bag in which it lies. */
interface Found {
  bagType: BagType;
  gear: Gear;
}

const bagOf = ({ state }: Player, bagType: BagType) => state.bags[bagType] as Gear[];

const worn = (player: Player): readonly Gear[] => bagOf(player, BagType.CommanderEquip);

/** Wherever it lies by now: it may have been put on or taken off since the player looked. */
function find(player: Player, series: string): Found {
  if (!player.state.systems.includes(System.Equipment)) refuse("装备尚未开启");
  for (const bagType of [BagType.CommanderEquip, BagType.Equip]) {
    const gear = bagOf(player, bagType).find((one) => one.series === series);
    if (gear) return { bagType, gear };
  }
  return refuse("装备不存在");
}

function findPiece(player: Player, series: string): Found {
  const found = find(player, series);
  return isPiece(player.game.tables, found.gear.id) ? found : refuse("图纸不能这样使用");
}

/** The order in which the page can follow: a slot is empty before its new piece comes. */
function move(player: Player, { bagType, gear }: Found, to: BagType): void {
  removeStack(player, bagType, gear);
  putStack(player, to, gear);
}

/** Back to level 1. `maxLevel` stays, so that climbing again counts for no quest. */
function fall(gear: Gear, quality = gear.quality): void {
  Object.assign(gear, { level: 1, quality, maxLevel: Math.max(gear.level, gear.maxLevel ?? 0) });
}

/** One level, or all that can be paid; the first has to be. */
function levelUp(player: Player, { bagType, gear }: Found, isAll: boolean): void {
  const { tables } = player.game;
  const costs = Object.values(tables.equipLevelConfig[partOf(tables, gear.id)] ?? {});
  const limit = tables.equipQualityConfig[gear.quality]?.levelLimit ?? 0;
  const first = gear.level;
  do {
    const { consume } = (gear.level < limit && costs[gear.level - 1]) || refuse("已达当前品质最大等级");
    pay(player, consume);
    gear.level += 1;
  } while (isAll && gear.level < limit && canPay(player, costs[gear.level - 1]?.consume));
  did(player, Deed.EquipLevel, gear.level - Math.max(first, gear.maxLevel ?? 0));
  tellStack(player, bagType, gear);
}

/** The levels of what is consumed are paid back: nothing that was put into a piece gets lost. */
function consume(player: Player, materials: readonly Found[]): void {
  const costs = materials.flatMap(({ gear }) => levelCosts(player.game.tables, gear));
  for (const { bagType, gear } of materials) removeStack(player, bagType, gear);
  if (costs.length === 0) return;
  refund(player, costs);
  player.tell("材料的升级花费已全部返还");
}

function raise(player: Player, { bagType, gear }: Found): void {
  gear.quality += 1;
  tellStack(player, bagType, gear);
}

function compose(player: Player, [main, ...materials]: readonly Found[]): void {
  const { tables } = player.game;
  const { consume: cost } = tables.equipQualityConfig[main.gear.quality] ?? {};
  if (!cost) refuse("该装备已达到最高品质");
  const isRight = materials.every(({ gear }) => canServe(tables, main.gear, gear));
  if (materials.length !== cost[2] || !isRight) refuse("合成材料不符");
  consume(player, materials);
  raise(player, main);
}

/** Back to the first quality of its colour; what its steps and its levels have cost comes back. */
function demote(player: Player, { bagType, gear }: Found): void {
  const { tables } = player.game;
  const lowest = tables.equipQualityConfig[gear.quality]?.qualityLimit ?? gear.quality;
  if (gear.quality <= lowest) refuse("该装备无法再降级");
  const goods = demotionGoods(tables, gear);
  fall(gear, lowest);
  tellStack(player, bagType, gear);
  showAwards(player, refund(player, goods));
}

/**
 * Joins all spare pieces and materials that find enough of their own kind and quality. Where a worn piece is among
 * them it is the one that rises, else the one with the highest level.
 */
function composeAll(player: Player): Found[] {
  const { tables } = player.game;
  const lying = (bagType: BagType) => bagOf(player, bagType).map((gear): Found => ({ bagType, gear }));
  const spare = lying(BagType.Equip);
  const all = [...spare, ...lying(BagType.CommanderEquip)];
  const used = new Set<Found>();
  const risen: Found[] = [];
  for (const first of spare) {
    const { id, quality } = first.gear;
    const cost = tables.equipQualityConfig[quality]?.consume;
    if (!cost || quality >= JoinedByHand || used.has(first)) continue;
    const [kind, , count] = cost;
    const typeOf = ({ gear }: Found) => tables.itemConfig[gear.id]?.type;
    const fits = (other: Found) =>
      kind === ComposeKind.Same
        ? other.gear.id === id
        : other.bagType === BagType.Equip && typeOf(other) === typeOf(first);
    const others = all.filter(
      (other) => other !== first && !used.has(other) && other.gear.quality === quality && fits(other),
    );
    if (others.length < count) continue;
    // Worn ones first, or they might be left out.
    others.sort((a, b) => b.bagType - a.bagType);
    const group = [first, ...others.slice(0, count)].sort(
      (a, b) => b.bagType - a.bagType || b.gear.level - a.gear.level,
    );
    for (const one of group) used.add(one);
    risen.push(group[0]);
  }
  consume(
    player,
    [...used].filter((one) => !risen.includes(one)),
  );
  for (const one of risen) raise(player, one);
  return risen;
}

const toMaterial = ({ bagType, gear: { series } }: Found): Fields<messages.Material> => ({ bagType, series });

export const equipment: Feature = {
  requests: {
    [MsgId.bagTakeOn](player, { series }) {
      const piece = findPiece(player, series);
      if (piece.bagType === BagType.CommanderEquip) return;
      const { tables } = player.game;
      const part = partOf(tables, piece.gear.id);
      const before = worn(player).find(({ id }) => partOf(tables, id) === part);
      if (before) move(player, { bagType: BagType.CommanderEquip, gear: before }, BagType.Equip);
      move(player, piece, BagType.CommanderEquip);
    },

    [MsgId.bagTakeOff](player, { series }) {
      const piece = findPiece(player, series);
      if (piece.bagType === BagType.CommanderEquip) move(player, piece, BagType.Equip);
    },

    [MsgId.bagEquipLevel](player, { series, flag }) {
      const piece = findPiece(player, series);
      if (flag !== EquipLevel.Reset) {
        levelUp(player, piece, flag === EquipLevel.UpAll);
        return;
      }
      const costs = levelCosts(player.game.tables, piece.gear);
      if (piece.gear.level <= 1) refuse("该装备还没有升级");
      fall(piece.gear);
      tellStack(player, piece.bagType, piece.gear);
      showAwards(player, refund(player, costs));
    },

    [MsgId.bagEquipQuality](player, { list, flag }) {
      const series = list.map((one) => one.series);
      if (series.length === 0 || new Set(series).size < series.length) refuse("合成材料不符");
      const main = findPiece(player, series[0]);
      if (flag === EquipQuality.Demote) demote(player, main);
      else compose(player, [main, ...series.slice(1).map((one) => find(player, one))]);
    },

    [MsgId.bagOneKeyQuality](player) {
      if (!player.state.systems.includes(System.Equipment)) refuse("装备尚未开启");
      const risen = composeAll(player);
      return risen.length > 0 ? { list: risen.map(toMaterial) } : refuse("没有可以一键合成的装备");
    },
  },

  bonuses: {
    [SystemAttrType.Equip]: (player) => equipBonuses(player.game.tables, worn(player)),
  },
  battle: {
    [BroughtBy.Equipment]: (player) => equipSkills(player.game.tables, worn(player)),
  },
};
