import { expect, it } from "vitest";
import { type MsgId as Id, MsgId } from "../../src/net/schema/ProtoDict";
import { Deed } from "../../src/shared/deeds";
import { did } from "../deeds";
import { paid, sell } from "../payments";
import { Refusal } from "../player";
import { guest } from "../test/guest";

const { player, diamonds, later, ask, bot, login } = guest({ level: 36 });
const does = (deed: Deed, count = 1) => player().run(() => did(player(), deed, count));
const letter = (title: string) => player().state.letters.find((one) => one.title === title)?.awards;
const recharge = (id: number) => ask(MsgId.commGM, { msg: `@recharge ${id}` });
const done = undefined;
const no = "领取条件不足";
const sold = "已购买";

it("fills the piggy bank with a tenth of the diamonds spent, and opens it once for its price", async () => {
  const claim = () => ask(MsgId.goldPigAward, {});
  does(Deed.DiamondsSpent, 2999);
  expect([await recharge(311), await claim()]).toEqual(["存钱罐还没有存够", no]);
  does(Deed.DiamondsSpent, 5000);
  expect([await recharge(312), await recharge(311), await recharge(311)]).toEqual([sold, done, sold]);
  // It is full at 360; the next one goes on from there.
  expect([await claim(), await claim(), diamonds()]).toEqual([done, no, 360]);
  does(Deed.DiamondsSpent, 4400);
  expect([await recharge(312), await claim(), diamonds()]).toEqual([done, done, 800]);
});

it("closes the piggy bank after the last gear", async () => {
  for (const product of [311, 312, 313, 314]) {
    does(Deed.DiamondsSpent, 50_000);
    await recharge(product);
    await ask(MsgId.goldPigAward, {});
  }
  does(Deed.DiamondsSpent, 50_000);
  expect([diamonds(), await recharge(314), player().state.pig.state]).toEqual([4540, sold, 1]);
});

it("pays the growth fund by level, each column only to who has bought it", async () => {
  const claim = (id: number, awardType: number) => ask(MsgId.gFAward, { id, awardType });
  expect([await claim(1, 0), await claim(1, 0), await claim(14, 0), await claim(1, 1)]).toEqual([
    done,
    no,
    no,
    no,
  ]);
  expect([await recharge(301), await recharge(301)]).toEqual([done, sold]);
  // The next gear has products of its own.
  expect([await claim(1, 1), await claim(1, 2), await claim(11, 1), diamonds()]).toEqual([done, no, no, 370]);
  expect([await claim(1, 3), await claim(99, 0)]).toEqual(["奖励不存在", "奖励不存在"]);
});

it("pays the hero fund by days won, and sends by letter what is left", async () => {
  const claim = (index: number, awardType: number) => ask(MsgId.heroRecAward, { id: 2001, index, awardType });
  does(Deed.DayWon, 50);
  expect([await claim(1, 0), await claim(1, 0), await claim(3, 0), await claim(1, 1)]).toEqual([
    done,
    no,
    no,
    no,
  ]);
  expect([await recharge(321), await recharge(321), await claim(1, 1), diamonds()]).toEqual([
    done,
    sold,
    done,
    120,
  ]);
  later(21);
  expect(letter("英雄基金结束了")).toEqual([
    { type: 8, id: 14, count: 6 },
    { type: 3, id: 0, count: 120 },
  ]);
  expect([await claim(2, 0), await recharge(322)]).toEqual(["活动已结束", "活动已结束"]);
});

it("opens a day of each gear of the first recharge with each midnight", async () => {
  const claim = (gear: number, day: number) => ask(MsgId.fRAward, { gear, day });
  expect(await claim(1, 1)).toBe("请先购买");
  expect([await recharge(401), await recharge(401), await recharge(404)]).toEqual([done, sold, sold]);
  expect([await claim(1, 1), await claim(1, 1), await claim(1, 2), diamonds()]).toEqual([done, no, no, 60]);
  expect(player().state.fragments[16]).toBe(30);
  later(5);
  // Days that were missed wait, the first one first.
  expect([await claim(1, 3), await claim(1, 2), await claim(1, 3), await claim(1, 4)]).toEqual([
    no,
    done,
    done,
    no,
  ]);
});

it("sells the first recharge of the event for a week, and sends by letter what is left", async () => {
  expect([await recharge(414), await recharge(411)]).toEqual([done, sold]);
  expect(await ask(MsgId.operActFCAward, { id: 7001, gear: 1, day: 1 })).toBe(done);
  later(10);
  // The whole of the two larger packs, and what remains of the first.
  expect(letter("限时豪礼结束了")).toEqual([
    { type: 6, id: 10002, count: 9 },
    { type: 3, id: 0, count: 680 + 1280 },
    { type: 7, id: 3, count: 9 },
    { type: 6, id: 50003, count: 7 },
  ]);
  later(112 + 7);
  expect(await recharge(411)).toBe("活动已结束");
});

it("leads each tower pass on with every try, and gives all that can be claimed at once", async () => {
  const claim = (index: number, awardType = 0) => ask(MsgId.skytowerActAward, { index, awardType, type: 4 });
  does(Deed.Relic, 5);
  does(Deed.Tower, 30);
  const keys = () => player().state.chestKeys[2];
  expect([await claim(2), await claim(-2), await claim(-2), keys()]).toEqual([no, done, no, 1]);
  does(Deed.Relic);
  expect([await recharge(704), await recharge(704), await claim(2, 1), await claim(-2), keys()]).toEqual([
    done,
    sold,
    done,
    done,
    6,
  ]);
});

it("begins the next gear of a tower pass with its first step, and sends what is left of the last by letter", async () => {
  const claimAll = () => ask(MsgId.skytowerActAward, { index: -2, awardType: 0, type: 2 });
  const { skyTowerActConfig } = player().game.tables;
  // All of the first is reached, and can still be bought.
  does(Deed.Tower, 32);
  expect([await recharge(712), await recharge(702)]).toEqual(["这一期已经走到头了", done]);
  does(Deed.Tower);
  const { freeAwards, awards } = skyTowerActConfig[2][1];
  const bags = 10 * (freeAwards[0].count + awards[0].count);
  expect(letter("天空塔通行证走到头了")).toEqual([{ ...awards[0], count: bags }]);
  expect([await claimAll(), await claimAll()]).toEqual([done, no]);
  expect([await recharge(712), await claimAll(), await claimAll()]).toEqual([done, done, no]);
});

it("sells every product once", () => {
  const products = [
    301, 302, 303, 304, 305, 306, 311, 321, 322, 401, 402, 403, 404, 411, 412, 413, 414, 701, 702, 704,
  ];
  does(Deed.DiamondsSpent, 3600);
  /** What a second payment hears, for a player who keeps nothing of either. */
  const second = (product: number) => {
    let heard = "";
    player().run(() => {
      sell(player(), product);
      try {
        sell(player(), product);
      } catch (reason) {
        heard = (reason as Error).message;
      }
      throw new Refusal("It was only a try.");
    });
    return heard;
  };
  expect(products.filter((product) => second(product) !== sold)).toEqual([]);
});

it("keeps for a player who is away what was paid meanwhile", async () => {
  bot().socket.close();
  await bot().closed;
  player().run(() => {
    for (const product of [302, 322, 402, 702]) paid(player(), product);
  });
  await login();
  const { received } = bot();
  const told = (id: Id) => received.filter((entry) => entry.id === id).map(({ message }) => message);
  expect(told(MsgId.gFInfo)).toMatchObject([{ charge: [4, 0, 0] }]);
  expect(told(MsgId.heroRecInfo)).toMatchObject([{ id: 2001, buy: 2 }]);
  expect(told(MsgId.fRInfo)).toMatchObject([{ list: [{ gear: 2, status: 1, dayIndex: 1 }] }]);
  expect(told(MsgId.skytowerActInfo)).toMatchObject([{ buy: 0 }, { type: 2, buy: 1 }, { buy: 0 }]);
});
