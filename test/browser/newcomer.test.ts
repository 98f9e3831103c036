import { afterAll, beforeAll, expect, it } from "vitest";
import type { Inspected } from "../../src/engine";
import { playBattle } from "./hand";
import { GamePage } from "./page";

/** Global of developer pages. */
declare const inspect: (path: string) => Inspected | null;

let game: GamePage;
beforeAll(async () => {
  game = await GamePage.open("", undefined, true);
  await game.type("AccinputLabel", "newcomer");
  await game.page.keyboard.press("Enter");
  await game.tap("EnterGame");
  await game.tap("ClipBtn");
});
afterAll(() => game.close());

const number = async (node: string) => Number((await game.find(node)).text);

/** A developer's. */
const command = (msg: string) =>
  game.page.evaluate((msg) => {
    (globalThis as unknown as { SendMsgTest(id: number, message: object): void }).SendMsgTest(29, { msg });
  }, msg);

/** Waits until the hand points at one of them, and does what it says. */
async function follow(...nodes: string[]): Promise<string> {
  const pointed = await game.page.waitForFunction((nodes) => {
    const hand = inspect("GuideFinger");
    const isMeant = (target: Inspected | null) =>
      hand?.visible &&
      target?.visible &&
      hand.x < target.x + target.width &&
      target.x < hand.x + hand.width &&
      hand.y < target.y + target.height &&
      target.y < hand.y + hand.height;
    return nodes.find((node) => isMeant(inspect(node)));
  }, nodes);
  const node = (await pointed.jsonValue())!;
  await game.tap(node);
  return node;
}

/** Taps the hero on whom the hand lies, then what his card offers: whether he was called. */
async function followOnCard(): Promise<boolean> {
  const card = (index: number) => `unLockList.item${index}`;
  await game.find(card(0));
  const hand = await game.find("GuideFinger");
  let index = 0;
  for (;;) {
    const { x, y, width, height } = await game.find(card(index));
    if (hand.x < x + width && hand.y < y + height) break;
    index++;
  }
  await follow(card(index));
  return (await follow("SummonBtn", "UseBtn")) === "SummonBtn";
}

it("is led from the first swap through a won chapter to a gift, a stronger hero and a letter", async () => {
  await game.find("GuideView.ContentBg");
  // Three of one, and coins: the first board is laid for both.
  await playBattle(game, 2);
  await game.tap("ResultSuccess.btnContinue");
  await game.tapAway("PlayerUpLevelView.GetAwardBtn");
  await game.tapAway("SystemOpenView.NextBtn");
  await game.find("ChapterName", "第2章 萝卜地");
  expect(await number("MoneyView.Item2.Count")).toBeGreaterThan(0);

  await game.tap("taskObjNode.bg");
  await game.tap("CommGetAwardsView.NextBtn");
  const power = await number("BpTxt");
  await game.find("GuideView.ContentBg");
  await game.tap("battle0");
  await follow("HeroInfoView.UpLevelBtn");
  await expect.poll(() => number("MainLevelView.BpTxt")).toBeGreaterThan(power);
  await game.tap("HeroInfoView.CloseBtn");
  await game.find("battle0.LevelTxt", "Lv.2");

  for (const node of ["TabNode.MailAndSelView", "MailBtn", "MailList.item0"]) await follow(node);
  await game.tap("MailDetailView.GetBtn");
  await game.tap("CommGetAwardsView.NextBtn");
  await game.tap("MailView.CloseBtn");

  const diamonds = await number("MoneyView.Item3.Count");
  await game.tap("LeftBtn");
  await game.tap("Box0");
  await game.tap("CommGetAwardsView.NextBtn");
  await expect.poll(() => number("MoneyView.Item3.Count")).toBeGreaterThan(diamonds);
});

it("loses a battle, and is led to what would help", async () => {
  await game.tap("StartBtn");
  await game.tap("btnPause");
  await game.tap("PauseUI.btnHome");
  await game.tapAway("CheckBoxView.OkBtn");
  await game.tap("listGrowUp");
  await game.find("MainHeroView");
  await game.tap("MainBtn0");
  await game.find("StartBtn");
});

it("draws ten times, calls the new hero, and sends him to fight", async () => {
  await command("@chapter 2");
  await game.tapAway("SystemOpenView.NextBtn");
  await command("@award 6 10002 10");
  await game.tap("CommGetAwardsView.NextBtn");
  const power = await number("MainLevelView.BpTxt");
  for (const node of ["MainBtn4", "lotteryBtn2"]) await follow(node);
  await game.tapAway("LotteryShowView.Tips");
  await follow("MainBtn2");
  // Ten draws may bring more than one.
  while (await followOnCard()) await game.tapAway("HeroSummonView.CloseBtn");
  // Of equals the slowest makes room.
  await follow("MainHeroView.battle2");
  await game.tap("MainBtn0");
  await expect.poll(() => number("MainLevelView.BpTxt")).toBeGreaterThan(power);
  expect(game.errors).toEqual([]);
});
