import { afterAll, expect, it, vi } from "vitest";
import { type MsgId as Id, MsgId, type Request } from "../../src/net/schema/ProtoDict";
import type { Fields } from "../../src/net/schema/schema.js";
import { draws } from "../../src/shared/chance";
import { MoneyType } from "../../src/shared/money";
import type { PlayerState } from "../player";
import { content } from "../test/content";
import { guest } from "../test/guest";
import { drawOne } from "./lottery";

const { AWARD_DIAMOND, AWARD_HERO, AWARD_HeroExp, AWARD_ITEM, AWARD_TOY_FRAG } = MoneyType;
const [invitation, toyBag] = [10002, 10003];
const drawAd = 21;
const { tables } = content;

const { player, give, held, later, bot, ask: send, last } = guest();
const change = (state: Partial<PlayerState>) => player().run(() => void Object.assign(player().state, state));

/** Gives the refusal, and what came back. */
const ask = async <I extends Id>(id: I, message: Fields<Request<I>>) => ({
  refusal: await send(id, message),
  last,
});
const draw = (type: number, times: number) => ask(MsgId.lotteryLottery, { type, times });

afterAll(() => void vi.restoreAllMocks());

/** Always the same luck. */
const seed = () => void vi.spyOn(Math, "random").mockImplementation(draws(7));

it("keeps to the odds that the help promises, in 12,000 draws of each hero pool", () => {
  seed();
  const promised = [...tables.ruleTextConfig[101].content.matchAll(/(精良|史诗|传说|药水)(\d+)%/g)];
  const odds = Object.fromEntries(promised.map(([, name, percent]) => [name, Number(percent)]));
  const names: Record<number, string> = { 2: "精良", 3: "史诗", 6: "传说" };
  expect(Object.keys(odds)).toHaveLength(4);
  for (const pool of [1, 2, 3, 4, 5]) {
    const seen: Record<string, number> = {};
    const heroes: Record<number, number> = {};
    const draws = 12_000;
    for (let count = 1; count <= draws; count++) {
      const { award, isHighlight } = drawOne(tables, pool, count, 2);
      const quality = tables.heroConfig[award.id]?.quality;
      if (count % 60 === 0) expect([quality, award.count, isHighlight]).toEqual([6, 60, true]);
      else if (count % 10 === 0) expect([quality, award.count, isHighlight]).toEqual([3, 30, true]);
      else if (award.type === AWARD_HeroExp) seen.药水 = (seen.药水 ?? 0) + 1;
      else {
        expect(award).toMatchObject({ type: AWARD_HERO, count: 5 });
        seen[names[quality]] = (seen[names[quality]] ?? 0) + 1;
        heroes[award.id] = (heroes[award.id] ?? 0) + 1;
      }
    }
    for (const [name, percent] of Object.entries(odds))
      expect(Math.abs((100 * seen[name]) / (0.9 * draws) - percent), `${name} of pool ${pool}`).toBeLessThan(
        1.5,
      );
    // All of a quality are as likely.
    const fine = Object.values(tables.heroConfig).filter(({ quality }) => quality === 2);
    for (const { id } of fine)
      expect(Math.abs(heroes[id] / (seen.精良 / fine.length) - 1)).toBeLessThan(0.15);
  }
  const sixtieth = (pool: number, wish = 0) => drawOne(tables, pool, 60, wish).award.id;
  expect([3, 4, 5].map((pool) => sixtieth(pool))).toEqual([3, 9, 14]);
  expect(sixtieth(2, 2)).toBe(tables.lotterytypeConfig[2].list![2].id);
  expect(drawOne(tables, 1, 10).award).toMatchObject({ id: 7 });
});

it("gives each toy as often as the others", () => {
  seed();
  const toys: Record<number, number> = {};
  for (let count = 1; count <= 10_000; count++) {
    const { award } = drawOne(tables, 7, count);
    expect(award).toMatchObject({ type: AWARD_TOY_FRAG, count: 5 });
    toys[award.id] = (toys[award.id] ?? 0) + 1;
  }
  expect(Object.keys(toys)).toHaveLength(12);
  for (const count of Object.values(toys)) expect(Math.abs(count / 100 - 8.33)).toBeLessThan(1);
});

it("takes keys first and diamonds for those that are missing, and tells the counts before it reveals", async () => {
  give(AWARD_ITEM, 3, invitation);
  give(AWARD_DIAMOND, 750);
  const { last } = await draw(1, 10);
  expect([held(AWARD_ITEM, invitation), held(AWARD_DIAMOND)]).toEqual([0, 50]);
  const reply = last(MsgId.lotteryLottery)!;
  expect(reply).toMatchObject({ type: 1, times: 10, flag: 1, typeTimes: [10, 0, 10] });
  expect(reply.list.at(-1)).toMatchObject({ awardtype: 2, award: { type: AWARD_HERO, id: 7, count: 30 } });
  expect(player().state.fragments[7]).toBeGreaterThanOrEqual(30);
  // One count for all hero pools.
  expect(last(MsgId.lotteryLotteryInfo)!.list.map(({ typeTimes }) => typeTimes[2])).toEqual([
    10,
    0,
    10,
    10,
    10,
    undefined,
  ]);
  const ids = bot().received.map(({ id }) => id);
  expect(ids.lastIndexOf(MsgId.lotteryLotteryInfo)).toBeLessThan(ids.indexOf(MsgId.lotteryLottery));
});

it.each([
  ["more or fewer than one or ten", 1, 3, "无法召唤"],
  ["what the player cannot pay", 1, 10, "钻石不足"],
  ["a pool that is still locked", 2, 1, "召唤尚未开放"],
  ["a pool whose event does not run", 3, 1, "召唤尚未开放"],
  ["no pool", 6, 1, "召唤池不存在"],
])("refuses %s, and takes nothing", async (_what, pool, times, text) => {
  give(AWARD_ITEM, 9, invitation);
  const { refusal, last } = await draw(pool, times);
  expect(refusal).toBe(text);
  expect([last(MsgId.lotteryLottery), held(AWARD_ITEM, invitation)]).toEqual([undefined, 9]);
});

it("brings the wish with the sixtieth draw, wherever the others were made", async () => {
  change({ level: 19, heroDraws: 58 });
  give(AWARD_ITEM, 3, invitation);
  expect((await ask(MsgId.lotterySelect, { type: 2, select: 6 })).refusal).toBe("无法许愿");
  const chosen = await ask(MsgId.lotterySelect, { type: 2, select: 4 });
  expect(chosen.last(MsgId.lotterySelect)).toEqual({ type: 2, select: 4 });
  const info = (await draw(1, 1)).last(MsgId.lotteryLotteryInfo)!;
  expect(info.list[1]).toMatchObject({ type: 2, bless: 59, select: 4 });
  const { last } = await draw(2, 1);
  const wished = tables.lotterytypeConfig[2].list![4];
  expect(last(MsgId.lotteryLottery)!.list).toMatchObject([{ awardtype: 2, award: wished }]);
  expect(last(MsgId.lotteryLotteryInfo)!.list[1]).toMatchObject({ bless: 0 });
});

it("gives a draw for a watched ad every five days", async () => {
  const watch = () => ask(MsgId.commGM, { msg: `@award 10 ${drawAd} 1` });
  expect((await watch()).last(MsgId.lotteryLottery)).toMatchObject({ type: 1, times: 1, flag: 0 });
  later(4.9);
  expect((await watch()).refusal).toBe("免费召唤还没准备好");
  later(5);
  expect((await watch()).last(MsgId.lotteryLotteryInfo)!.list[0]).toMatchObject({ adTimes: 2 });
});

it("opens bags of toys, which bring no hero nearer", async () => {
  give(AWARD_ITEM, 10, toyBag);
  const { last } = await draw(7, 10);
  expect(last(MsgId.lotteryLottery)!.list).toHaveLength(10);
  const fragments = Object.values(player().state.toyFragments).reduce((sum, count) => sum + count, 0);
  expect([fragments, player().state.heroDraws]).toEqual([50, 0]);
});
