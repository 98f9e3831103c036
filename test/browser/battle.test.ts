import { afterAll, beforeAll, expect, it } from "vitest";
import { playBattle } from "./hand";
import { GamePage } from "./page";

let game: GamePage;
beforeAll(async () => {
  game = await GamePage.open();
});
afterAll(() => game.close());

it("plays a chapter from the home screen to its result and back, with one finger", async () => {
  await game.signIn("hero");
  await game.tap("StartBtn");
  await playBattle(game);
  await game.tap("btnContinue");
  await game.find("StartBtn");
  expect(game.errors).toEqual([]);
});
