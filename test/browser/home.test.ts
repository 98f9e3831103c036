import { afterAll, beforeAll, expect, it } from "vitest";
import { GamePage } from "./page";

let game: GamePage;
beforeAll(async () => {
  game = await GamePage.open();
});
afterAll(() => game.close());

/** Sends a developer command, as the page's console can. */
const command = (msg: string) =>
  game.page.evaluate((msg) => {
    (globalThis as unknown as { SendMsgTest(id: number, message: object): void }).SendMsgTest(29, { msg });
  }, msg);

it("lets a new chapter take the place of the last one when nothing lies over the garden", async () => {
  const climber = await GamePage.open();
  await climber.signIn("climber");
  await climber.find("ChapterName", "第1章 菜园小路");
  await climber.page.evaluate(() => {
    (globalThis as unknown as { SendMsgTest(id: number, message: object): void }).SendMsgTest(29, {
      msg: "@chapter 1",
    });
  });
  await climber.find("SystemOpenView.AnimNode.NextBtn");
  await climber.find("ChapterName", "第1章 菜园小路");
  await climber.tapAway("SystemOpenView.AnimNode.NextBtn");
  await climber.find("ChapterName", "第2章 萝卜地");
  expect(climber.errors).toEqual([]);
  await climber.close();
});

it("shows the player's level and money as they change, and nothing of them to the next account", async () => {
  await game.signIn("rich");
  await game.find("Item2.Count", "0");
  // What is being celebrated counts once it has been taken.
  await command("@award 2 0 12345");
  await game.tap("CommGetAwardsView.NextBtn");
  await game.find("Item2.Count", "12.3K");
  await command("@award 1 0 80");
  await game.find("LvTxt", "Lv.2");
  await game.find("Item1.Count", "[color=#ffffff]70[/color]/60");
  await game.tapAway("PlayerUpLevelView.GetAwardBtn");
  await game.find("CommGetAwardsView.AnimNode1.AwardsList.item0.BatchingNode.Count", "80");
  await game.tap("CommGetAwardsView.NextBtn");
  await game.tap("MailAndSelView");
  await game.tap("SettingBtn");
  await game.tap("SoundBtn");
  const isMuted = () => game.page.evaluate(() => localStorage.getItem("SoundeMutedState"));
  await expect.poll(isMuted).toBe("1");
  await game.tap("LoginOutBtn");
  await game.signIn("poor");
  await game.find("Item2.Count", "0");
  await game.find("LvTxt", "Lv.1");
  expect(game.errors).toEqual([]);
});
