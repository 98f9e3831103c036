import { isDoorOpen } from "../../../server/doors";
import { runningOf } from "../../../server/features/activities";
import { heroPower, isSummoned } from "../../../server/features/heroes";
import { canPay } from "../../../server/goods";
import type { Player } from "../../../server/player";
import { springLevel, standsInSpring, topHeroes } from "../../../server/spring";
import { MsgId } from "../../../src/net/schema/ProtoDict";
import { canServe, partOf, pieceAttack } from "../../../src/shared/equipment";
import { heroAttack } from "../../../src/shared/heroPower";
import { BagType } from "../../../src/shared/items";
import { MoneyType } from "../../../src/shared/money";
import { ShopType } from "../../../src/shared/shop";
import type { AwardRecord } from "../../../src/shared/tables";
import { ActType } from "../../../src/shared/tables/activities";
import { ToyPool } from "../../../src/shared/tables/lottery";
import type { Phone } from "./Phone";

// What a sensible player does with all that has come in, without paying money.

const keys = (table: object = {}) => Object.keys(table).map(Number);
const Items = { invitation: 10002, toyBag: 10003 };

const held = (player: Player, type: MoneyType, id = 0) =>
  player.game.goods.get(type)?.count?.(player, id) ?? 0;
export const summoned = (player: Player) => keys(player.state.heroes).filter((id) => isSummoned(player, id));

/** Without the player's bonuses, at the level that the spring would lend him. */
function attackOf(player: Player, id: number, level = springLevel(player, topHeroes(player))): number {
  const { heroUpConfig, heroStarConfig } = player.game.tables;
  const star = player.state.heroes[id]?.star ?? 1;
  return heroAttack(heroUpConfig[id][level], heroStarConfig[id][star]);
}

/** Of gifts that let him choose he takes what is nearest to being whole, then whoever has the fewest stars. */
function openGifts(phone: Phone): void {
  const { player } = phone;
  const { pickawardsConfig } = player.game.tables;
  const rank = ({ type, id }: AwardRecord) => {
    if (type !== MoneyType.AWARD_HERO) return 0;
    const { heroes, fragments } = player.state;
    return isSummoned(player, id) ? -heroes[id].star : 1 + (fragments[id] ?? 0);
  };
  for (const { series, id, count } of [...player.state.bags[BagType.Bag]])
    for (let gift = 0; gift < (pickawardsConfig[id] ? count : 0); gift++) {
      const { list } = pickawardsConfig[id];
      const index = list.indexOf(list.toSorted((a, b) => rank(b) - rank(a))[0]) + 1;
      phone.ask(MsgId.bagSelectPackage, { list: [{ series, index }] });
    }
}

function draw(phone: Phone): void {
  const { player } = phone;
  if (!isDoorOpen(player, "LotteryView")) return;
  for (const [type, item, price] of [
    [player.state.level < 19 ? 1 : 2, Items.invitation, 100],
    [ToyPool, Items.toyBag, Number.POSITIVE_INFINITY],
  ]) {
    const left = () =>
      held(player, MoneyType.AWARD_ITEM, item) + Math.floor(held(player, MoneyType.AWARD_DIAMOND) / price);
    while (left() > 0) phone.ask(MsgId.lotteryLottery, { type, times: left() >= 10 ? 10 : 1 });
  }
  for (const id of [3, 2, 1])
    while (held(player, MoneyType.AWARD_BOXKEY, id) > 0)
      if (!phone.ask(MsgId.storeBuy, { storeType: ShopType.BoxShop, id })) break;
}

const coinShops = [
  ShopType.BossFightShop,
  ShopType.ExchangeShop,
  ShopType.ImpendingTowerShop,
  ShopType.FallenRelicShop,
];

function spendCoins(phone: Phone): void {
  const { player } = phone;
  for (const { id, type, price, quota = 0 } of Object.values(player.game.tables.shopGoodsConfig))
    if (coinShops.includes(type) && quota > 0)
      while (canPay(player, price) && phone.ask(MsgId.storeBuy, { storeType: type, id }));
}

/** Fragments of those who have all their stars become badges. Stamps are saved for what the shop names first. */
function exchange(phone: Phone): void {
  const { player } = phone;
  const { redeemActConfig } = player.game.tables;
  if (isDoorOpen(player, "ExchangeShopView")) phone.ask(MsgId.heroDisassembly);
  for (const id of runningOf(player, ActType.ActExchangeShop))
    for (const index of keys(redeemActConfig[id])) {
      while (phone.ask(MsgId.operActExchangeItem, { id, index }));
      if (!canPay(player, redeemActConfig[id][index].compose)) break;
    }
}

function wear(phone: Phone): void {
  const { player } = phone;
  if (!isDoorOpen(player, "EquipMainView")) return;
  const { tables } = player.game;
  const { craftItemConfig, equipQualityConfig } = tables;
  for (const id of keys(craftItemConfig)) {
    const { count } = craftItemConfig[id];
    const uses = Math.floor(held(player, MoneyType.AWARD_ITEM, id) / count);
    if (uses > 0) phone.ask(MsgId.bagConsumePackage, { id, count: uses * count });
  }
  while (phone.ask(MsgId.bagOneKeyQuality));
  const lying = (bag: BagType) =>
    player.state.bags[bag].map(({ series, id, level = 1, quality = 0 }) => ({ series, id, level, quality }));
  for (const piece of lying(BagType.Equip)) {
    const before = lying(BagType.CommanderEquip).find(
      ({ id }) => partOf(tables, id) === partOf(tables, piece.id),
    );
    const attack = (one: typeof piece) => pieceAttack(tables, { ...one, level: 1 });
    if (before && attack(before) >= attack(piece)) continue;
    phone.ask(MsgId.bagTakeOn, { series: piece.series });
    if (before && before.level > 1) phone.ask(MsgId.bagEquipLevel, { series: before.series, flag: 2 });
  }
  for (const { series } of lying(BagType.CommanderEquip))
    for (;;) {
      const main = lying(BagType.CommanderEquip).find((one) => one.series === series)!;
      const needed = equipQualityConfig[main.quality]?.consume?.[2];
      const materials = lying(BagType.Equip).filter((one) => canServe(tables, main, one));
      if (!needed || materials.length < needed) break;
      const list = [main, ...materials.slice(0, needed)].map((one) => ({ series: one.series }));
      if (!phone.ask(MsgId.bagEquipQuality, { list, flag: 1 })) break;
    }
}

interface Step {
  gain: number;
  gold: number;
  take(): boolean;
}

const goldOf = (costs: readonly AwardRecord[]) =>
  costs.find(({ type }) => type === MoneyType.AWARD_GOLD)?.count ?? 0;

/** What gold can buy next: levels of those who carry them, and of what they wear. */
function steps(phone: Phone): Step[] {
  const { player } = phone;
  const { heroUpConfig, heroStarConfig, equipLevelConfig, equipQualityConfig } = player.game.tables;
  const top = topHeroes(player);
  // Where one of them has come to his last level, the others follow.
  const isEnd = top.some((id) => !heroUpConfig[id][player.state.heroes[id].level + 1]);
  const others = summoned(player).filter((id) => !top.includes(id) && !standsInSpring(player, id));
  const heroes = [...top, ...(isEnd ? others : [])].flatMap((id): Step[] => {
    const { level, star } = player.state.heroes[id];
    const { comsume } = heroUpConfig[id][level];
    const isOpen = comsume && heroUpConfig[id][level + 1] && level < heroStarConfig[id][star].lvlimit;
    const goods = comsume?.filter(({ type }) => type !== MoneyType.AWARD_GOLD);
    if (!isOpen || !canPay(player, goods)) return [];
    const gain = attackOf(player, id, level + 1) - attackOf(player, id, level);
    return [{ gain, gold: goldOf(comsume), take: () => phone.ask(MsgId.heroLevelUp, { id, flag: 0 }) }];
  });
  if (!isDoorOpen(player, "EquipMainView")) return heroes;
  const pieces = player.state.bags[BagType.CommanderEquip].flatMap(
    ({ series, id, level = 1, quality = 0 }): Step[] => {
      const { tables } = player.game;
      const costs = equipLevelConfig[partOf(tables, id)]?.[level]?.consume;
      if (!costs || level >= equipQualityConfig[quality].levelLimit) return [];
      const attack = (reached: number) => pieceAttack(tables, { id, level: reached, quality });
      const gain = 4 * (attack(level + 1) - attack(level));
      return [{ gain, gold: goldOf(costs), take: () => phone.ask(MsgId.bagEquipLevel, { series, flag: 1 }) }];
    },
  );
  return [...heroes, ...pieces];
}

function raise(phone: Phone): void {
  const { player } = phone;
  const { heroStarConfig, heroConfig } = player.game.tables;
  for (const id of keys(player.state.heroes)) {
    const { actConsume } = heroConfig[id];
    if (!isSummoned(player, id) && actConsume && canPay(player, [actConsume]))
      phone.ask(MsgId.heroSummon, { id });
  }
  // A level takes a fragment too.
  const spare = topHeroes(player);
  for (const id of summoned(player))
    for (;;) {
      const [cost] = heroStarConfig[id][player.state.heroes[id].star].comsume ?? [];
      if (!cost || held(player, cost.type, cost.id) < cost.count + (spare.includes(id) ? 5 : 0)) break;
      if (!phone.ask(MsgId.heroStarUp, { id })) break;
    }
  for (;;) {
    const [best] = steps(phone).sort((a, b) => b.gain / b.gold - a.gain / a.gold);
    if (!best || best.gold > held(player, MoneyType.AWARD_GOLD) || !best.take()) break;
  }
}

function train(phone: Phone): void {
  const { player } = phone;
  const { tables } = player.game;
  const skills = (flag: 1 | 2) => keys(tables.commanderSkillConfig[flag]);
  if (isDoorOpen(player, "MainViewCommander")) {
    for (const id of keys(tables.commanderConfig))
      if (!player.state.commanders[id]) phone.ask(MsgId.commanderActive, { id });
    const next = () =>
      keys(player.state.commanders).sort(
        (a, b) => player.state.commanders[a] - player.state.commanders[b],
      )[0];
    while (phone.ask(MsgId.commanderLevel, { id: next() }));
    for (const id of skills(1)) phone.ask(MsgId.commanderSkillAct, { id, flag: 1 });
  }
  if (isDoorOpen(player, "TalentView"))
    for (const flag of [0, 1])
      while (
        phone.ask(MsgId.talentActive, {
          index: player.state.talents[flag as 0 | 1] + (flag === 0 ? 1 : 5),
          flag,
        })
      );
  if (isDoorOpen(player, "ToyView"))
    for (const id of keys(tables.toyConfig)) {
      if (!player.state.toys[id]) phone.ask(MsgId.toyActive, { id });
      while (player.state.toys[id] && phone.ask(MsgId.toyLevel, { id }));
    }
  if (isDoorOpen(player, "ToySkillToyView"))
    for (const id of skills(2)) {
      const isNew = phone.ask(MsgId.commanderSkillAct, { id, flag: 2 });
      const free = player.state.skillSlots[2].indexOf(0);
      if (isNew && free >= 0) phone.ask(MsgId.commanderSkillUpdate, { id, flag: 2, index: free + 1 });
      if (player.state.battleSkills[id]) phone.ask(MsgId.toySkillStar, { skillId: id });
    }
}

/** The strongest step into the spring, and the best four of all go into battle. */
function lineUp(phone: Phone): void {
  const { player } = phone;
  if (isDoorOpen(player, "HeroHallView")) {
    const top = topHeroes(player);
    const byAttack = (ids: number[]) => ids.sort((a, b) => attackOf(player, b) - attackOf(player, a));
    const price =
      player.game.tables.heroTrainingGlobalConfig.secondComsume[player.state.spring.places.length];
    if (price?.type === MoneyType.AWARD_GOLD)
      phone.ask(MsgId.heroHallUnlock, { index: player.state.spring.places.length + 1 });
    const best = byAttack(summoned(player).filter((id) => !top.includes(id))).slice(
      0,
      player.state.spring.places.length,
    );
    for (const [place, { hero }] of player.state.spring.places.entries()) {
      const next = best.find((id) => !standsInSpring(player, id));
      if (hero && !best.includes(hero)) phone.ask(MsgId.heroHallHero, { index: place + 1, id: 0 });
      else if (!hero && next) phone.ask(MsgId.heroHallHero, { index: place + 1, id: next });
    }
  }
  takeAlong(phone, strongest(player, 4));
}

/** Into battle, each in the place of somebody who stays at home. */
export function takeAlong(phone: Phone, heroes: readonly number[]): void {
  const { player } = phone;
  for (const [slot, id] of player.state.lineUp.entries()) {
    const next = heroes.find((one) => !player.state.lineUp.includes(one));
    if (!heroes.includes(id) && next) phone.ask(MsgId.heroBattle, { pos: slot + 1, id: next });
  }
}

export const strongest = (player: Player, count: number): number[] =>
  summoned(player)
    .sort((a, b) => heroPower(player, b) - heroPower(player, a))
    .slice(0, count);

function dig(phone: Phone): void {
  const { player } = phone;
  if (!isDoorOpen(player, "MiningView")) return;
  for (const pos of keys(player.game.tables.miningPitConfig)) {
    if (!player.state.mine.pits[pos - 1]) phone.ask(MsgId.miningActHero, { pos });
    const id = strongest(player, 12).find((one) => !player.state.mine.pits.includes(one));
    if (player.state.mine.pits[pos - 1] === -1 && id) phone.ask(MsgId.miningHero, { pos, id });
  }
}

export function spend(phone: Phone): void {
  for (const way of [openGifts, draw, spendCoins, wear, raise, exchange, train, lineUp, dig]) way(phone);
}
