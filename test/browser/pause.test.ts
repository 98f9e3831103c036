import { afterAll, beforeAll, expect, it } from "vitest";
import { GamePage } from "./page";

let game: GamePage;
beforeAll(async () => {
  game = await GamePage.open();
});
afterAll(() => game.close());

it("a battle can be paused, taken up again, and left for good", async () => {
  await game.signIn("leaver");
  await game.tap("StartBtn");
  await game.tap("btnPause");
  await game.find("PauseUI.TitleTxt", "菜园小路 第1天");
  await game.tap("PauseUI.btnContinue");
  await game.tap("btnPause");
  await game.tap("PauseUI.btnHome");
  await game.tapAway("CheckBoxView.OkBtn");
  await game.find("ResultFail");
  expect(game.errors).toEqual([]);
});
