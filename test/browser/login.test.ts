import { afterEach, expect, it } from "vitest";
import { GamePage } from "./page";

let game: GamePage;
afterEach(() => game.close());

const signIn = async (account: string) => {
  await game.type("AccinputLabel", account);
  await game.tap("LoginButton");
  await game.tap("EnterGame");
  return (await game.find("MainView.NameTxt")).text;
};

it("brings a new player from the open page to the home screen, and knows the player again", async () => {
  game = await GamePage.open();
  const name = await signIn("bean");
  expect(name).not.toBe("");
  expect(game.errors).toEqual([]);
  await game.close();
  game = await GamePage.open();
  expect(await signIn("bean")).toBe(name);
});
