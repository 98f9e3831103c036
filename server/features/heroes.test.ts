/*
 * Tests the heroes' requests on a guest of the server, and at the end compares the power with the
 * client's own models. The helpers build awards, hand them out or change a hero directly, each
 * inside run, so that a test can begin at the level or star it needs. Requests go through ask,
 * which yields the text of a refusal. Expectations often put an ask between two readings of the
 * state: array entries are evaluated from left to right, so the readings show the state before and
 * after it.
 */
import { beforeAll, expect, it, vi } from "vitest";
import { CfgMgr, ports } from "../../src/base";
import { CommanderModel } from "../../src/features/commander/CommanderModel";
import { AttrModel } from "../../src/features/hero/AttrModel";
import { HeroModel } from "../../src/features/hero/HeroModel";
import { MsgId } from "../../src/net/schema/ProtoDict";
import type { hero, other } from "../../src/net/schema/schema.js";
import { Deed } from "../../src/shared/deeds";
import { MoneyType } from "../../src/shared/money";
import type { AwardRecord } from "../../src/shared/tables";
import { grant, pay } from "../goods";
import { guest } from "../test/guest";
import type { HeroState } from "./heroes";
import { deedsInAll } from "./quests";

const { player, held: count, ask, bot } = guest();
beforeAll(() => void vi.spyOn(console, "warn").mockReturnValue());

const heroOf = (id: number) => player().state.heroes[id];
const gold = (count: number): AwardRecord => ({ type: MoneyType.AWARD_GOLD, id: 0, count });
const fragments = (id: number, count: number): AwardRecord => ({ type: MoneyType.AWARD_HERO, id, count });
const potions = (count: number): AwardRecord => ({ type: MoneyType.AWARD_HeroExp, id: 0, count });
const give = (...awards: AwardRecord[]) => player().run(() => grant(player(), awards));
/**
 * Writes the fields straight into the state, so no price is paid and no deed is counted for them.
 */
const set = (id: number, change: Partial<HeroState>) =>
  player().run(() => void Object.assign(heroOf(id)!, change));
/**
 * Looks only at type and id. The count of the award passed in doesn't matter, hence calls such as
 * gold(0).
 */
const held = ({ type, id }: AwardRecord) => count(type, id);

it("raises a hero by one level, or up to the next breakthrough, which takes potions", async () => {
  expect(await ask(MsgId.heroLevelUp, { id: 1, flag: 0 })).toBe("金币不足");
  give(gold(100_000), fragments(1, 50));
  await ask(MsgId.heroLevelUp, { id: 1, flag: 0 });
  // The first level costs 176 gold and one fragment of the hero, so 49 of 50 remain.
  expect([heroOf(1)?.level, held(gold(0)), held(fragments(1, 0))]).toEqual([2, 100_000 - 176, 49]);
  // Flag 1 stops at level 10, where the breakthrough is. The single step that follows asks for
  // potions and is refused.
  await ask(MsgId.heroLevelUp, { id: 1, flag: 1 });
  expect([heroOf(1)?.level, await ask(MsgId.heroLevelUp, { id: 1, flag: 0 }), heroOf(1)?.level]).toEqual([
    10,
    "道具不足",
    10,
  ]);
  give(potions(20));
  // Now the potions are there, but flag 1 still stops in front of the breakthrough and leaves all
  // 20. Only a single step, with flag 0, spends them.
  await ask(MsgId.heroLevelUp, { id: 1, flag: 1 });
  expect([heroOf(1)?.level, held(potions(0))]).toEqual([10, 20]);
  await ask(MsgId.heroLevelUp, { id: 1, flag: 0 });
  expect([heroOf(1)?.level, held(potions(0))]).toEqual([11, 0]);
  expect(await ask(MsgId.heroLevelUp, { id: 2, flag: 0 })).toBe("尚未召唤该英雄");
});

it("stops a hero at the level that its star allows", async () => {
  give(gold(1_000_000), fragments(1, 100), potions(1000));
  // One level below the limit of the first star, so that flag 1 has a single level to go.
  set(1, { level: 29 });
  await ask(MsgId.heroLevelUp, { id: 1, flag: 1 });
  expect([heroOf(1)?.level, await ask(MsgId.heroLevelUp, { id: 1, flag: 0 })]).toEqual([
    30,
    "已达到等级上限",
  ]);
  // The second star raises the limit, and the level that was refused before can be bought.
  await ask(MsgId.heroStarUp, { id: 1 });
  await ask(MsgId.heroLevelUp, { id: 1, flag: 0 });
  expect(heroOf(1)).toMatchObject({ level: 31, star: 2, maxStar: 2 });
});

it("finds a hero with its first fragment and summons it with enough of them", async () => {
  // One short of the price of 30: the hero is found, status 2, but can't be summoned. With two
  // more there are 31, and one is left after the summoning, which sets status 1.
  give(fragments(2, 29));
  expect([heroOf(2)?.status, await ask(MsgId.heroSummon, { id: 2 })]).toEqual([2, "道具不足"]);
  give(fragments(2, 2));
  await ask(MsgId.heroSummon, { id: 2 });
  expect([heroOf(2)?.status, held(fragments(2, 0)), await ask(MsgId.heroSummon, { id: 2 })]).toEqual([
    1,
    1,
    "无法召唤该英雄",
  ]);
});

it("changes the line-up, with nobody in it twice", async () => {
  // Hero 10 already stands in another slot, slot 5 doesn't exist, and hero 7 isn't summoned. The
  // line-up is still the starters' afterwards.
  expect([
    await ask(MsgId.heroBattle, { pos: 1, id: 10 }),
    await ask(MsgId.heroBattle, { pos: 5, id: 1 }),
    await ask(MsgId.heroBattle, { pos: 1, id: 7 }),
  ]).toEqual(["英雄已上阵", "阵位不存在", "尚未召唤该英雄"]);
  const before = player().state.power;
  await ask(MsgId.heroBattle, { pos: 1, id: 0 });
  expect([player().state.lineUp, player().state.power < before]).toEqual([[0, 8, 4, 10], true]);
});

it("puts a skill into one slot only, once hero and skill are far enough", async () => {
  const [attack, mark] = [1_000_022, 1_000_025];
  expect(await ask(MsgId.heroSetBuff, { id: 1, pos: 1, buffId: 1_000_001 })).toBe("技能尚未解锁");
  set(1, { level: 40 });
  // The same slot takes the attack skill two lines below, so it is the skill that isn't reached at
  // level 40, not the slot.
  expect(await ask(MsgId.heroSetBuff, { id: 1, pos: 1, buffId: mark })).toBe("技能尚未解锁");
  await ask(MsgId.heroSetBuff, { id: 1, pos: 1, buffId: attack });
  await ask(MsgId.heroSetBuff, { id: 1, pos: 2, buffId: attack });
  // Choosing the skill for the second slot has emptied the first.
  expect(heroOf(1)?.buff).toEqual([0, attack]);
  // It stays the same skill when the hero grows, or begins anew.
  set(1, { level: 50 });
  await ask(MsgId.heroSetBuff, { id: 1, pos: 1, buffId: attack + 1 });
  // At level 50 the chain has moved on by one skill. The older skill in slot 2 belongs to the same
  // chain, so it makes way although its number differs.
  expect(heroOf(1)?.buff).toEqual([attack + 1, 0]);
  await ask(MsgId.heroReborn, { id: 1 });
  // Read from the message, not from the state: the chosen skill is translated for the level only
  // when the hero is sent. At level 1 the chain gives 1,000,001.
  const told = bot().received.findLast(({ id }) => id === MsgId.heroHeroUpdate)!.message as hero.Hero;
  expect(told.buff).toEqual([1_000_001, 0]);
});

it("gives back what a hero has cost, free once a day", async () => {
  give(gold(1000), fragments(1, 10));
  await ask(MsgId.heroLevelUp, { id: 1, flag: 1 });
  expect(held(gold(0))).toBeLessThan(300);
  await ask(MsgId.heroReborn, { id: 1 });
  const told = bot().received.map(({ id }) => id);
  // The hero's message has to come after the one about the fragments.
  expect(told.lastIndexOf(MsgId.heroHeroUpdate)).toBeGreaterThan(told.lastIndexOf(MsgId.heroFragUpdate));
  expect([heroOf(1)?.level, held(gold(0)), held(fragments(1, 0))]).toEqual([1, 1000, 10]);
  // A hero of level 1 can't be reborn, so it needs a level before the second attempt can fail for
  // the diamonds.
  await ask(MsgId.heroLevelUp, { id: 1, flag: 0 });
  expect(await ask(MsgId.heroReborn, { id: 1 })).toBe("钻石不足");
});

it("counts levels, stars and the gold for them once, however often they are given back", async () => {
  const counts = () =>
    [Deed.HeroLevel, Deed.HeroStar, Deed.GoldSpent].map((deed) => deedsInAll(player(), deed));
  give(gold(5000), fragments(7, 200), { type: MoneyType.AWARD_DIAMOND, id: 0, count: 5000 });
  player().run(() => {
    // A copy of the untouched hero 1 serves as a summoned hero 7 with one star. The spread keeps
    // later changes of level and star away from hero 1.
    player().state.heroes[7] = { ...heroOf(1) };
  });
  // One round buys a star and some levels, notes the counts, and then gives everything back with
  // heroStarDown.
  const round = async (levels: number) => {
    await ask(MsgId.heroStarUp, { id: 7 });
    for (let level = 0; level < levels; level++) await ask(MsgId.heroLevelUp, { id: 7, flag: 0 });
    const reached = counts();
    expect(await ask(MsgId.heroStarDown, { id: 7 })).toBeUndefined();
    return reached;
  };
  const first = await round(2);
  // The last entry compares first[2] with itself plus 5000 minus the gold held, so it holds only
  // if all 5000 gold came back.
  expect(first).toEqual([2, 1, 5000 - held(gold(0)) + first[2]]);
  // Repeating one or two levels and the star leaves the counts as they were.
  expect([await round(1), await round(2)]).toEqual([first, first]);
  // The third level is new, so exactly one level is added, and the gold spent goes beyond the
  // first round.
  const [levels, stars, spent] = await round(3);
  expect([levels, stars, spent > first[2]]).toEqual([3, 1, true]);
  // Gold that buys something else counts once it goes beyond what came back.
  player().run(() => pay(player(), [gold(spent + 100)]));
  expect(counts()).toEqual([3, 1, spent + 100]);
});

it("resolves what is left of fine heroes at their top star", async () => {
  give(fragments(1, 7), fragments(8, 7));
  set(1, { star: 5, maxStar: 5 });
  await ask(MsgId.heroDisassembly, {});
  // Hero 1 is at his top star and loses his fragments at one exchange coin each. Hero 8 was left
  // as he began, and his seven stay.
  expect([held(fragments(1, 0)), held(fragments(8, 0))]).toEqual([0, 7]);
  expect(held({ type: MoneyType.AWARD_HeroExChange, id: 0, count: 0 })).toBe(7);
});

it("knows the same power as the player's own page", async () => {
  // Stars, levels and commanders away from their starting values, so that the bonuses take part in
  // the comparison.
  set(8, { level: 25, star: 3, maxStar: 3 });
  player().run(() => Object.assign(player().state.commanders, { 1: 12, 3: 5 }));
  // The client's models need the same tables as the server before they can take in the lists
  // below.
  CfgMgr.Ins.SetTables(player().game.tables);
  ports.attributes = AttrModel.Ins;
  for (const model of [HeroModel.Ins, CommanderModel.Ins]) model.OnPlayerInit();
  const list = player().game.views.get(MsgId.heroList)!(player()) as hero.SHeroList;
  HeroModel.Ins.SHeroListSort(list);
  CommanderModel.Ins.SCommanderList(
    player().game.views.get(MsgId.commanderInfo)!(player()) as other.SCommanderList,
  );
  const powers = HeroModel.Ins.heroBattles.map((id) => HeroModel.Ins.GetHeroFightPower(id));
  // The client adds up its own power for each hero in battle; the server's number is the one that
  // settle has stored.
  expect(powers.reduce((sum, power) => sum + power)).toBe(player().state.power);
});
