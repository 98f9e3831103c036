import { expect, it } from "vitest";
import { type MsgId as Id, MsgId, type Request, type Response } from "../../src/net/schema/ProtoDict";
import type { Fields } from "../../src/net/schema/schema.js";
import { BagType } from "../../src/shared/items";
import { MoneyType } from "../../src/shared/money";
import type { AwardRecord } from "../../src/shared/tables";
import { grant, pay } from "../goods";
import { guest } from "../test/guest";

const [invitation, notes, sword, fineGift, fineOre, epicOre, voucher] = [
  10002, 40101, 20207, 50001, 60001, 60002, 990000,
];

const { player, held: count, bot, login } = guest();
const award = (type: MoneyType, id: number, count: number): AwardRecord => ({ type, id, count });
const item = (id: number, count: number) => award(MoneyType.AWARD_ITEM, id, count);
const give = (...awards: AwardRecord[]) => player().run(() => void grant(player(), awards));
const held = (id: number, type = MoneyType.AWARD_ITEM) => count(type, id);
const bagOf = (bagType: BagType) => player().state.bags[bagType];

/** What the client is told while something happens, by message. */
async function told(act: () => void) {
  bot().received.length = 0;
  act();
  await bot().ask(MsgId.actorBeatTime);
  const all = bot().received.splice(0);
  return <I extends Id>(id: I) =>
    all.filter((entry) => entry.id === id).map(({ message }) => message as Response<I>);
}
const asking = <I extends Id>(id: I, message: Fields<Request<I>>) => told(() => bot().send(id, message));

it("keeps items of a kind together, and tells of a new stack, its changes and its end", async () => {
  const sent = await told(() => {
    give(item(notes, 5), item(notes, 2));
    player().run(() => pay(player(), [item(notes, 7)]));
  });
  const [{ item: stack, bagType }] = sent(MsgId.bagAddItem);
  expect([bagType, stack]).toMatchObject([BagType.Bag, { id: notes, count: 5, prop: [] }]);
  const { series } = stack!;
  expect(sent(MsgId.bagChangeItem)).toMatchObject([{ bagType, item: { series, count: 7 } }]);
  expect(sent(MsgId.bagDelItem)).toEqual([{ bagType, series }]);
  expect([held(notes), bagOf(BagType.Bag)]).toEqual([0, []]);
});

it("keeps each piece of equipment by itself, with its level and quality", async () => {
  const sent = await told(() => give(item(sword, 2), { ...item(sword, 1), attr: { 2: 6 } }));
  const pieces = sent(MsgId.bagAddItem);
  expect(pieces.map(({ bagType }) => bagType)).toEqual(Array(3).fill(BagType.Equip));
  expect(new Set(pieces.map(({ item }) => item!.series)).size).toBe(3);
  const properties = pieces.map(({ item }) => item!.prop.map(({ type, value }) => [type, value]));
  expect(properties).toEqual(
    [2, 2, 6].map((quality) => [
      [1, 1],
      [2, quality],
    ]),
  );
});

it("tells who buys draws how many invitations there are, at the login too", async () => {
  const sent = await told(() => give(item(invitation, 3)));
  expect(sent(MsgId.lotteryKeyUpdate)).toMatchObject([{ key: invitation, count: 3 }]);
  await login();
  const keys = bot().received.filter(({ id }) => id === MsgId.lotteryKeyUpdate);
  expect(keys.map(({ message }) => message)).toMatchObject([
    { key: invitation, count: 3 },
    { key: 10003, count: 0 },
  ]);
});

it("gives what was chosen from each package, once", async () => {
  give(item(fineGift, 2));
  const [{ series }] = bagOf(BagType.Bag);
  const choose = (...options: number[]) =>
    asking(MsgId.bagSelectPackage, { list: options.map((index) => ({ series, index })) });
  for (const refused of [[], [7], [0], [1, 1, 2]]) {
    expect((await choose(...refused))(MsgId.commTipmsg)).toHaveLength(1);
    expect(held(fineGift)).toBe(2);
  }
  const sent = await choose(1, 3);
  const won = [
    { type: MoneyType.AWARD_HERO, id: 1, count: 10 },
    { type: MoneyType.AWARD_HERO, id: 8, count: 10 },
  ];
  expect(sent(MsgId.commShowAward)).toMatchObject([{ list: won }]);
  expect([held(fineGift), held(1, MoneyType.AWARD_HERO), held(8, MoneyType.AWARD_HERO)]).toEqual([0, 10, 10]);
  expect((await choose(1))(MsgId.commTipmsg)).toHaveLength(1);
});

it("forges pieces from whole heaps of ore; every tenth from epic ore is of the best set", async () => {
  give(item(fineOre, 25), item(epicOre, 400));
  const sets = () => bagOf(BagType.Equip).map(({ id }) => Math.floor(id / 100) % 10);
  for (const count of [5, 15, 30, 0, -10])
    expect((await asking(MsgId.bagConsumePackage, { id: fineOre, count }))(MsgId.commTipmsg)).toHaveLength(1);
  await asking(MsgId.bagConsumePackage, { id: fineOre, count: 20 });
  expect([held(fineOre), sets()]).toEqual([5, [2, 2]]);
  await asking(MsgId.bagConsumePackage, { id: epicOre, count: 180 });
  await asking(MsgId.bagConsumePackage, { id: epicOre, count: 220 });
  const forged = sets().slice(2);
  expect(forged.flatMap((set, index) => (set === 4 ? index + 1 : []))).toEqual([10, 20]);
  expect(forged.filter((set) => set === 3)).toHaveLength(18);
});

it("takes vouchers for the price of what is sold for money, whatever count the client names", async () => {
  give(item(voucher, 10));
  const [{ series }] = bagOf(BagType.Bag);
  const buy = (recharge: number) =>
    asking(MsgId.bagUseItem, { bagType: BagType.Bag, series, count: 1, params: [recharge] });
  expect((await buy(4))(MsgId.commTipmsg)).toMatchObject([{ msg: "代金券不足" }]);
  await buy(2);
  // The first purchase is doubled.
  expect([held(voucher), held(0, MoneyType.AWARD_DIAMOND)]).toEqual([4, 120]);
});

it.each([
  [
    "fragments of one hero",
    1,
    5,
    0,
    (won: AwardRecord[]) => expect(won).toMatchObject([{ type: 8, count: 5 }]),
  ],
  ["a bag of gold", 6, 2, 0, (won: AwardRecord[]) => expect(won).toMatchObject([{ type: 2, count: 6000 }])],
  [
    "a bag of gold, later",
    6,
    1,
    25,
    (won: AwardRecord[]) => expect(won).toMatchObject([{ type: 2, count: 18_000 }]),
  ],
  [
    "two hours of rest",
    9,
    1,
    0,
    (won: AwardRecord[]) => expect(won).toMatchObject([{ type: 2, count: 1200 }]),
  ],
])("opens gifts at once: %s", (_, id, count, chapter, check) => {
  let won: AwardRecord[] = [];
  player().run(() => {
    Object.assign(player().state, { chapter, chapterDays: 99 });
    won = grant(player(), [award(MoneyType.AWARD_GIFT, id, count)]);
  });
  check(won);
});
