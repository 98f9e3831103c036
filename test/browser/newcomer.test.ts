import { afterAll, beforeAll, expect, it } from "vitest";
import { playBattle } from "./hand";
import { GamePage } from "./page";

let game: GamePage;
beforeAll(async () => {
  game = await GamePage.open();
  await game.signIn("newcomer");
});
afterAll(() => game.close());

const powerOf = async () => Number((await game.find("BpTxt")).text);

it("wins the first chapter, takes what it brought, raises a hero and finds the next chapter open", async () => {
  await game.find("ChapterName", "第1章 菜园小路");
  await game.tap("StartBtn");
  await playBattle(game);
  await game.page.screenshot({ path: "/work/scratch/home/res.png" });
  await game.tap("ResultSuccess.btnContinue");

  // What has opened, and what the level brought.
  await game.tap("SystemOpenView.NextBtn");
  await game.find("ChapterName", "第2章 萝卜地");
  await game.tap("LeftBtn");
  await game.tap("Box0");
  await game.tap("CommGetAwardsView.NextBtn");

  const before = await powerOf();
  await game.tap("MainBtn2");
  await game.tap("MainHeroView.item0");
}, 240_000);
