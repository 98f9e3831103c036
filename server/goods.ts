import { MsgId } from "../src/net/schema/ProtoDict";
import { awardKey, ShowWay, sumAwards } from "../src/shared/award";
import { allHold } from "../src/shared/conditions";
import { Deed } from "../src/shared/deeds";
import { MoneyType } from "../src/shared/money";
import type { AwardRecord, Condition } from "../src/shared/tables";
import { did, undid } from "./deeds";
import { type Player, refuse } from "./player";

/** Prices that quests count. */
const spending: Readonly<Record<number, Deed>> = {
  [MoneyType.AWARD_GOLD]: Deed.GoldSpent,
  [MoneyType.AWARD_DIAMOND]: Deed.DiamondsSpent,
  [MoneyType.AWARD_ENERGY]: Deed.StaminaSpent,
};

/** Whether the player holds each of the costs by itself. */
export const canPay = (player: Player, costs: readonly AwardRecord[] = []): boolean =>
  costs.every(({ type, id, count }) => (player.game.goods.get(type)?.count?.(player, id) ?? 0) >= count);

/** Takes a price; refuses the whole request when the player does not hold it. */
export function pay(player: Player, costs: readonly AwardRecord[]): void {
  for (const cost of costs) {
    const goods = player.game.goods.get(cost.type);
    const held = goods?.count?.(player, cost.id) ?? 0;
    if (held < cost.count) refuse(`${nameOf(player, cost)}不足`);
    if (cost.count <= 0) continue;
    goods?.add?.(player, { ...cost, count: -cost.count });
    if (spending[cost.type]) did(player, spending[cost.type], cost.count);
  }
}

/** Tells what the player really got: gifts and chests are opened at once, so their contents stand in their place. */
export function grant(player: Player, awards: readonly AwardRecord[]): AwardRecord[] {
  return awards.flatMap((award) => {
    const goods = player.game.goods.get(award.type) ?? refuse(`${nameOf(player, award)}尚未开放`);
    goods.add?.(player, award);
    return goods.open?.(player, award) ?? [award];
  });
}

/** Gives back what something has cost, as if it had never been spent. */
export function refund(player: Player, costs: readonly AwardRecord[]): AwardRecord[] {
  const awards = sumAwards(costs);
  for (const { type, count } of awards) if (spending[type]) undid(player, spending[type], count);
  return grant(player, awards);
}

/** Call it last and once: the next one replaces what is shown. `id` names the chest they come from. */
export function showAwards(
  player: Player,
  awards: readonly AwardRecord[],
  way = ShowWay.Plain,
  id = 0,
): void {
  if (awards.length === 0) return;
  player.send(MsgId.commShowAward, { way, id, list: awards.map(toMessage) });
}

/** An award of the tables as the messages carry it. */
export function toMessage({ type, id, count, attr }: AwardRecord) {
  const prop = Object.entries(attr ?? {}).map(([kind, value]) => ({ type: Number(kind), value }));
  return { type, id, count, prop };
}

export function holds(player: Player, conditions: readonly Condition[]): boolean {
  return allHold(conditions, (type, a, b) => player.game.conditions.get(type)?.(player, a, b) ?? false);
}

function nameOf({ game: { tables } }: Player, { type, id }: AwardRecord): string {
  const row = type === MoneyType.AWARD_ITEM ? tables.itemConfig?.[id] : tables.hbconfig?.[awardKey(type, id)];
  return row?.name ?? "道具";
}
