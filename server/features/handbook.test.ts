/*
 * Plays the handbook's requests against the server and compares the answers, the money and the
 * client's HandbookModel. A request that succeeds without text yields undefined, a refused one
 * yields its message, so both can stand in one list of expectations.
 */
import { expect, it } from "vitest";
import { HandbookModel } from "../../src/features/handbook/HandbookModel";
import { MsgId } from "../../src/net/schema/ProtoDict";
import { MoneyType } from "../../src/shared/money";
import { onBothSides } from "../test/bothSides";
import { noteStages } from "./handbook";

const sides = onBothSides((player) => void Object.assign(player.state, { level: 9 }));
const { ask } = sides;
const diamonds = () => sides.player.state.money[MoneyType.AWARD_DIAMOND] ?? 0;

it("gives points for each star once, and awards for the points in their order", async () => {
  // Hero 1 has one star to exchange at first, so the same request succeeds once and is then
  // refused.
  const star = { id: 1 };
  expect([await ask(MsgId.heroBookPoint, star), await ask(MsgId.heroBookPoint, star)]).toEqual([
    undefined,
    "升星后才能继续登记",
  ]);
  expect(await ask(MsgId.heroBookPoint, { id: 2 })).toBe("尚未召唤该英雄");
  expect(await ask(MsgId.heroBookAward, { index: 1 })).toBe("图鉴积分不足");
  // With five stars each, hero 1 has four steps left and hero 4 has five. The nine rounds use them
  // up: steps 0 to 3 go to hero 1, steps 4 to 8 to hero 4.
  for (const id of [1, 4]) sides.player.state.heroes[id].maxStar = 5;
  for (let step = 0; step < 9; step++) await ask(MsgId.heroBookPoint, { id: step < 4 ? 1 : 4 });
  expect([HandbookModel.Ins.allPoint, HandbookModel.Ins.GetHeroMapData(4)?.progress]).toEqual([50, 5]);
  const before = diamonds();
  // The order is checked before the points, so the second milestone is refused for its place in
  // the row. After the first one is claimed, asking for it again fails for the same reason.
  expect(await ask(MsgId.heroBookAward, { index: 2 })).toBe("请先领取前面的奖励");
  expect(await ask(MsgId.heroBookAward, { index: 1 })).toBeUndefined();
  expect(await ask(MsgId.heroBookAward, { index: 1 })).toBe("请先领取前面的奖励");
  expect([diamonds(), HandbookModel.Ins.awardIdx]).toEqual([before + 25, 1]);
});

it("gives the award of each stage once it was merged", async () => {
  const claim = (stage: number) => ask(MsgId.heroBookStageAward, { id: 1, stage });
  // Stage 1 is where a hero begins, so the entry for hero 4 changes nothing; only hero 1 rises, to
  // stage 3.
  sides.player.run(() => noteStages(sides.player, { 1: 3, 4: 1 }));
  const before = diamonds();
  const told = [await claim(1), await claim(4), await claim(3), await claim(3)];
  expect(told).toEqual(["这一阶没有奖励", "需在战中合成本阶英雄", undefined, "奖励已领取"]);
  expect(diamonds()).toBe(before + 10);
});

it("knows after a battle what was merged in it", async () => {
  const { page } = sides;
  page.begin();
  await page.until(() => page.results.length > 0 && page.isFree);
  const stages = HandbookModel.Ins.GetHeroMapValue().map(({ mixStage }) => mixStage);
  expect(Math.max(...stages)).toBeGreaterThan(1);
  const kept = sides.player.state.handbook.heroes;
  // The client lists the heroes from id 1 on, hence index + 1. A hero without a page on the server
  // counts as stage 1.
  expect(stages).toEqual(stages.map((_, index) => kept[index + 1]?.stage ?? 1));
});
