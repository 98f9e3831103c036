import { afterAll, beforeAll, expect, it } from "vitest";
import { GamePage } from "./page";

let game: GamePage;
beforeAll(async () => {
  game = await GamePage.open("", undefined, true);
});
afterAll(() => game.close());

it("shows a stranger the opening film, lets him leave it, and hands him the first board", async () => {
  await game.type("AccinputLabel", "stranger");
  await game.page.keyboard.press("Enter");
  await game.tap("EnterGame");
  await game.find("AnimOpenState1");
  await game.tap("ClipBtn");
  await game.find("GameUI");
  expect(await game.page.evaluate(() => localStorage.getItem("isPlayAnim"))).toBe("1");
  expect(game.errors).toEqual([]);
});
