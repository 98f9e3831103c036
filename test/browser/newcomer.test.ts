import { afterAll, beforeAll, expect, it } from "vitest";
import { playBattle } from "./hand";
import { GamePage } from "./page";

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

/** Waits until the hand points there, and does what it says. */
async function follow(node: string): Promise<void> {
  const isThere = async () => {
    const [hand, target] = [await game.find("GuideFinger"), await game.find(node)];
    const isOver = (at: "x" | "y", size: "width" | "height") =>
      hand[at] < target[at] + target[size] && target[at] < hand[at] + hand[size];
    return isOver("x", "width") && isOver("y", "height");
  };
  await expect.poll(isThere, { timeout: 20_000 }).toBe(true);
  await game.tap(node);
}

it("is led from the first swap through a won chapter to a gift, a stronger hero and a letter", async () => {
  await game.find("GuideView.ContentBg");
  // Three of one, coins, and slantwise.
  expect((await playBattle(game)).size).toBe(3);
  await game.tap("ResultSuccess.btnContinue");
  await game.tap("PlayerUpLevelView.GetAwardBtn");
  await game.tap("SystemOpenView.NextBtn");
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
  await game.find("battle0.LevelTxt", "等级2");

  for (const node of ["TabNode.MailAndSelView", "MailBtn", "MailList.item0"]) await follow(node);
  await game.tap("MailDetailView.GetBtn");
  await game.tap("CommGetAwardsView.NextBtn");
  await game.tap("MailView.CloseBtn");

  const diamonds = await number("MoneyView.Item3.Count");
  await game.tap("LeftBtn");
  await game.tap("Box0");
  await game.tap("CommGetAwardsView.NextBtn");
  expect(await number("MoneyView.Item3.Count")).toBeGreaterThan(diamonds);
}, 300_000);

it("loses a battle, and is led to what would help", async () => {
  await game.tap("StartBtn");
  await game.tap("btnPause");
  await game.tap("PauseUI.btnHome");
  await game.tap("CheckBoxView.OkBtn");
  await game.tap("listGrowUp");
  await game.find("MainHeroView");
  await game.tap("MainBtn0");
  await game.find("StartBtn");
  expect(game.errors).toEqual([]);
}, 120_000);
