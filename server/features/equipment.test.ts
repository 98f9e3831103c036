import { expect, it } from "vitest";
import { type MsgId as Id, MsgId, type Request } from "../../src/net/schema/ProtoDict";
import type { Fields } from "../../src/net/schema/schema.js";
import { AttrID, SystemAttrType } from "../../src/shared/attributes";
import { dice } from "../../src/shared/chance";
import { Deed } from "../../src/shared/deeds";
import { canServe, levelCosts, type Piece, partOf } from "../../src/shared/equipment";
import { BagType, ItemPropType } from "../../src/shared/items";
import { MoneyType } from "../../src/shared/money";
import { bonuses } from "../bonuses";
import { grant } from "../goods";
import { guest } from "../test/guest";
import type { Stack } from "./bag";
import { deedsInAll } from "./quests";

const [oakSword, sword, helmet, swordPlan] = [20107, 20207, 20208, 30001];

const { player, bot, login, ask: tried } = guest({ level: 5 });
const gold = () => player().state.money[MoneyType.AWARD_GOLD] ?? 0;
const spare = () => player().state.bags[BagType.Equip];
const worn = () => player().state.bags[BagType.CommanderEquip];
const look = ({ id, level, quality }: Stack) => [id, level, quality];

/** Gives pieces, and tells their series. */
function give(...pieces: [id: number, quality: number, level?: number][]): string[] {
  player().run(() => {
    const awards = pieces.map(([id, quality, level = 1]) => ({
      type: MoneyType.AWARD_ITEM,
      id,
      count: 1,
      attr: { [ItemPropType.ipEquipLevel]: level, [ItemPropType.ipEquipQuality]: quality },
    }));
    grant(player(), awards);
  });
  return spare()
    .slice(-pieces.length)
    .map(({ series }) => series);
}
const giveGold = (count: number) =>
  player().run(() => void grant(player(), [{ type: MoneyType.AWARD_GOLD, id: 0, count }]));

/** Sends a request; gives what came back, up to the answer of a heartbeat behind it. */
async function ask<I extends Id>(id: I, message: Fields<Request<I>> = {}) {
  await tried(id, message);
  return bot().received.splice(0);
}

const compose = (...series: string[]) =>
  tried(MsgId.bagEquipQuality, { flag: 1, list: series.map((one) => ({ series: one })) });

it("changes a worn piece for another, and empties the slot before it fills it", async () => {
  const [first, second] = give([sword, 2], [sword, 3]);
  await ask(MsgId.bagTakeOn, { series: first });
  const moves = (await ask(MsgId.bagTakeOn, { series: second })).flatMap(({ id, message }) => {
    const { bagType, series, item } = message as { bagType: number; series?: string; item?: Stack };
    const isMove = id === MsgId.bagDelItem || id === MsgId.bagAddItem;
    return isMove ? [[id, bagType, item?.series ?? series]] : [];
  });
  expect(moves).toEqual([
    [MsgId.bagDelItem, BagType.CommanderEquip, first],
    [MsgId.bagAddItem, BagType.Equip, first],
    [MsgId.bagDelItem, BagType.Equip, second],
    [MsgId.bagAddItem, BagType.CommanderEquip, second],
  ]);
  // 67 at the quality, 7 for its level, and one percent for everybody.
  const given = bonuses(player(), SystemAttrType.Equip);
  expect(given).toEqual({ [AttrID.Atk]: 67 + 7, [AttrID.AtkRate]: 100 });
  await ask(MsgId.bagTakeOff, { series: second });
  expect([worn(), spare().length, bonuses(player(), SystemAttrType.Equip)]).toEqual([[], 2, {}]);
});

it("raises levels as far as gold and quality reach, and pays all of it back", async () => {
  const [series] = give([sword, 2]);
  const before = gold();
  giveGold(1000);
  const level = (flag: number) => tried(MsgId.bagEquipLevel, { series, flag });
  expect([await level(1), spare()[0].level]).toEqual([undefined, 2]);
  await level(3);
  const reached = spare()[0].level!;
  expect(reached).toBeGreaterThan(5);
  expect([await level(3), await level(1)]).toEqual(["金币不足", "金币不足"]);
  expect([await level(2), await level(2)]).toEqual([undefined, "该装备还没有升级"]);
  expect([spare()[0].level, gold()]).toEqual([1, before + 1000]);
  giveGold(100_000);
  await level(3);
  expect([spare()[0].level, await level(3)]).toEqual([30, "已达当前品质最大等级"]);
  // What is reached or paid again is no new deed.
  const deeds = () => [Deed.EquipLevel, Deed.GoldSpent].map((deed) => deedsInAll(player(), deed));
  expect(deeds()).toEqual([29, before + 101_000 - gold()]);
  await level(2);
  await level(3);
  expect([spare()[0].level, ...deeds()]).toEqual([30, 29, before + 101_000 - gold()]);
});

it("refuses what does not belong together", async () => {
  const [main, copy, other, part, plan, better, top] = give(
    [sword, 2],
    [sword, 2],
    [oakSword, 2],
    [helmet, 2],
    [swordPlan, 2],
    [sword, 3],
    [sword, 14],
  );
  const wrong = [
    [main, copy],
    [main, copy, copy],
    [main, main, copy],
    [main, copy, other],
    [main, copy, part],
    [main, copy, better],
    [plan, main, copy],
    [top, copy],
    [main, copy, "0x999"],
    [],
  ];
  for (const series of wrong) expect(await compose(...series), `${series}`).toBeTruthy();
  expect(spare()).toHaveLength(7);
  // Copies or the plan of the part serve.
  expect(await compose(main, copy, plan)).toBeUndefined();
  expect(spare().find(({ series }) => series === main)!.quality).toBe(3);
});

it("joins all that fit with one tap: of worn pieces it raises the worn one, and high levels are not lost", async () => {
  const [on] = give([sword, 2]);
  await ask(MsgId.bagTakeOn, { series: on });
  const pieces: [number, number, number?][] = [
    [sword, 2, 5],
    [sword, 2],
    [oakSword, 0],
    [oakSword, 0, 4],
    [oakSword, 0],
    [swordPlan, 0],
    [swordPlan, 0],
  ];
  give(...pieces);
  const before = gold();
  const reply = (await ask(MsgId.bagOneKeyQuality)).find(({ id }) => id === MsgId.bagOneKeyQuality)!;
  expect((reply.message as { list: object[] }).list).toHaveLength(2);
  expect([worn().map(look), spare().map(look)]).toEqual([
    [[sword, 1, 3]],
    [
      [oakSword, 4, 1],
      [swordPlan, 1, 0],
      [swordPlan, 1, 0],
    ],
  ]);
  const paidBack = levelCosts(player().game.tables, { id: sword, level: 5, quality: 2 });
  expect(gold() - before).toBe(paidBack[0].count);
  expect(await tried(MsgId.bagOneKeyQuality)).toBe("没有可以一键合成的装备");
});

it("loses nothing, whatever is asked for, also while another line takes over", async () => {
  const { tables } = player().game;
  const parts = [oakSword, sword, 20307, 20407, helmet, swordPlan];
  const roll = dice(7);
  give(...Array.from({ length: 60 }, (): [number, number] => [parts[roll(parts.length)], roll(5)]));
  giveGold(60_000);
  const all = () => [...spare(), ...worn()] as (Stack & Piece)[];
  /** How many pieces of the first quality are in one of another. */
  const weight = (quality: number): number => {
    if (quality === 0) return 1;
    const [, needed, count] = tables.equipQualityConfig[quality - 1].consume!;
    return weight(quality - 1) + count * weight(needed);
  };
  const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);
  const goods = () => ({
    weights: [7, 8].map((part) =>
      sum(all().flatMap(({ id, quality }) => (partOf(tables, id) === part ? weight(quality) : []))),
    ),
    gold: gold() + sum(all().flatMap((piece) => levelCosts(tables, piece).map(({ count }) => count))),
  });
  const before = goods();
  const sizes = new Set<number>();
  for (let round = 0; round < 400; round++) {
    if (round % 50 === 49) await login();
    const main = all()[roll(all().length)];
    const { series } = main;
    // Mostly what fits, in whatever order.
    const others = all().filter((one) => roll(9) === 0 || canServe(tables, main, one));
    const list = [main, ...others.slice(0, 1 + roll(2))].map((one) => ({ series: one.series }));
    const requests = [
      () => bot().send(MsgId.bagTakeOn, { series }),
      () => bot().send(MsgId.bagTakeOff, { series }),
      () => bot().send(MsgId.bagEquipLevel, { series, flag: 1 + roll(3) }),
      () => bot().send(MsgId.bagEquipQuality, { list: [{ series }], flag: 2 }),
      () => bot().send(MsgId.bagEquipQuality, { list, flag: 1 }),
      () => roll(9) === 0 && bot().send(MsgId.bagOneKeyQuality),
    ];
    requests[roll(requests.length)]();
    if (round % 5 > 0) continue;
    await bot().ask(MsgId.actorBeatTime);
    sizes.add(all().length);
    expect(goods()).toEqual(before);
  }
  expect(new Set(worn().map(({ id }) => partOf(tables, id))).size).toBe(worn().length);
  // Pieces were joined, and taken apart again.
  expect(sizes.size).toBeGreaterThan(8);
});
