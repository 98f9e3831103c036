import { afterAll, beforeAll, expect, it } from "vitest";
import { GamePage } from "./page";

let game: GamePage;
beforeAll(async () => {
  game = await GamePage.open();
});
afterAll(() => game.close());

const pieces = async () => {
  const texts: string[] = [];
  for (let cell = 0; cell < 42; cell++) texts.push((await game.find(`Cell${cell}`)).text);
  return texts;
};

it("lets a finger swap two beans: it costs a move, and the board is whole again", async () => {
  await game.signIn("gardener");
  await game.tap("StartBtn");
  const moves = Number((await game.find("txtStep")).text);
  // The board takes moves as soon as it is dealt.
  const swap = async () => {
    const { width } = await game.find("Cell0");
    await game.drag("Cell0", width, 0);
    return (await game.find("txtStep")).text;
  };
  await expect.poll(swap, { interval: 500 }).toBe(String(moves - 1));
  await expect.poll(async () => (await pieces()).includes("0")).toBe(false);
  expect(game.errors).toEqual([]);
});
