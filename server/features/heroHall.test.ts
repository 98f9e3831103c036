/*
 * Tests the spring with a server player and the client's models side by side. The starters 1, 4, 8
 * and 10 are the four strongest, and the weakest of them, hero 4 with level 20, sets the level of
 * the spring. Heroes 7 and 2 are far below it and have something to gain. The refusals are
 * compared by their text, and undefined means success.
 */
import { expect, it } from "vitest";
import { HeroModel } from "../../src/features/hero/HeroModel";
import { HeroHallModel } from "../../src/features/heroHall/HeroHallModel";
import { PlayerPropType } from "../../src/features/player/PlayerData";
import { PlayerModel } from "../../src/features/player/PlayerModel";
import { MsgId } from "../../src/net/schema/ProtoDict";
import { Deed } from "../../src/shared/deeds";
import { MoneyType } from "../../src/shared/money";
import { serverTime } from "../clock";
import { standing } from "../deeds";
import { grant } from "../goods";
import { onBothSides } from "../test/bothSides";
import { lineUp } from "./heroes";

/** Own levels of the starters, and of two who stand by. */
const levels = { 1: 30, 4: 20, 8: 25, 10: 22, 2: 3, 7: 5 };

const sides = onBothSides((player) => {
  Object.assign(player.state, { level: 20 });
  // The money that the tests measure against: 100 diamonds for ending a rest, gold for opening a
  // place.
  grant(player, [
    { type: MoneyType.AWARD_GOLD, id: 0, count: 100_000 },
    { type: MoneyType.AWARD_DIAMOND, id: 0, count: 100 },
  ]);
  for (const [id, level] of Object.entries(levels))
    player.state.heroes[Number(id)] = { status: 1, level, star: 2, maxStar: 2, buff: [0, 0] };
});

const { ask, again } = sides;
const place = (index: number, id: number) => ask(MsgId.heroHallHero, { index, id });

/** What the server, the home screen and the heroes' own pages say. */
const powers = () => [
  sides.player.state.power,
  PlayerModel.Ins.playerData.GetPropValue(PlayerPropType.P_Actor_Power),
  HeroModel.Ins.heroBattles.reduce((sum, id) => sum + HeroModel.Ins.GetHeroFightPower(id), 0),
];
/**
 * A set keeps equal numbers once, so its size is 1 only if all three powers are the same.
 */
const agree = () => expect(new Set(powers()).size).toBe(1);

it("lends its level to whoever stands in it, on both sides and in battle", async () => {
  expect([sides.player.state.spring.level, HeroHallModel.Ins.minLevel]).toEqual([20, 20]);
  // Hero 7 has to be in the line-up, or lending him a level wouldn't change the player's power.
  await ask(MsgId.heroBattle, { pos: 1, id: 7 });
  await again();
  const [before] = powers();
  expect(await place(1, 7)).toBeUndefined();
  agree();
  expect(powers()[0]).toBeGreaterThan(Number(before));
  expect(lineUp(sides.player)[0]).toMatchObject({ id: 7, level: 20 });
  // The client shows the lent level 20 as level and keeps his own 5 as realLevel.
  expect([HeroModel.Ins.GetHeroData(7)!.level, HeroModel.Ins.GetHeroData(7)!.realLevel]).toEqual([20, 5]);
  expect(standing(sides.player, Deed.SpringHeroes)).toBe(1);
  await place(1, 0);
  agree();
  expect(powers()[0]).toBe(before);
});

it("lets nobody in who has no need of it, and changes no levels", async () => {
  // The entries are awaited one after another, and their order matters: the fourth puts hero 7
  // into place 1, and the four after it are refused because he stands there.
  const refusals = [
    [await place(1, 1), "等级最高的四位英雄不需要共鸣"],
    [await place(1, 3), "尚未召唤该英雄"],
    [await place(5, 7), "这个位子还没有开放"],
    [await place(1, 7), undefined],
    [await place(1, 2), "这个位子已经有英雄了"],
    [await place(2, 7), "英雄已经在共鸣之泉中"],
    [await ask(MsgId.heroLevelUp, { id: 7, flag: 0 }), expect.stringContaining("共鸣之泉")],
    [await ask(MsgId.heroReborn, { id: 7 }), expect.stringContaining("共鸣之泉")],
  ];
  // Compares all texts at once, so a failure shows which entries differ.
  expect(refusals.map(([told]) => told)).toEqual(refusals.map(([, wanted]) => wanted));
});

it("rests after somebody has left, until the time or diamonds end it", async () => {
  await place(1, 7);
  await place(1, 0);
  // A precision of -1 allows a difference of less than 5 seconds, enough for the time that passes
  // between the request and this line.
  expect(sides.player.state.spring.places[0].until - serverTime()).toBeCloseTo(600, -1);
  expect(await place(1, 2)).toBe("泉水正在恢复，请稍等");
  await ask(MsgId.heroHallCd, { index: 1, flag: 0 });
  // Ending the whole rest costs 5 of the 100 diamonds. The place takes hero 2 right away, although
  // 600 seconds haven't passed.
  expect([sides.player.state.money[MoneyType.AWARD_DIAMOND], await place(1, 2)]).toEqual([95, undefined]);
});

it("opens further places in their order, each at its price", async () => {
  // Four places are open at the start, so the next one is number 5 and number 6 is out of turn.
  expect(await ask(MsgId.heroHallUnlock, { index: 6 })).toBe("请先解锁前一个位子");
  const gold = sides.player.state.money[MoneyType.AWARD_GOLD];
  await ask(MsgId.heroHallUnlock, { index: 5 });
  expect([sides.player.state.spring.places.length, HeroHallModel.Ins.unLockIndex]).toEqual([5, 5]);
  expect(sides.player.state.money[MoneyType.AWARD_GOLD]).toBe(gold - 5000);
});

it("lets go of somebody who has become one of the strongest: its water would weaken him", async () => {
  await ask(MsgId.heroBattle, { pos: 1, id: 7 });
  await again();
  await place(1, 7);
  // Hero 4 falls from level 20 to 1, so hero 7 with his own level 5 becomes the fourth strongest.
  await ask(MsgId.heroReborn, { id: 4 });
  agree();
  // He has left without a request of his own and is back at level 5, which is now the level of the
  // spring as well.
  expect([sides.player.state.spring.places[0].hero, HeroModel.Ins.GetHeroData(7)!.level]).toEqual([0, 5]);
  expect(sides.player.state.spring).toMatchObject({ level: 5, top: [1, 8, 10, 7] });
  expect(HeroHallModel.Ins.minLevel).toBe(5);
});
