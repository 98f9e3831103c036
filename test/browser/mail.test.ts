import { afterAll, beforeAll, expect, it } from "vitest";
import { GamePage } from "./page";

let game: GamePage;
beforeAll(async () => {
  game = await GamePage.open();
});
afterAll(() => game.close());

it("leads a new player to his first letter, and from there to the gift that it tells of", async () => {
  await game.signIn("reader");
  await game.tap("MailAndSelView");
  await game.tap("MailBtn");
  await game.tap("MailList.item0");
  await game.find("ContentText");
  await game.tap("GetBtn");
  await game.tap("CommGetAwardsView.NextBtn");
  await game.find("Item3.Count", "100");
  // What was taken is gone.
  await game.find("MailView.AnimNode.Empty");
  await game.tap("MailView.AnimNode.TcTitleNode.CloseBtn");

  await game.tap("MailAndSelView");
  await game.tap("SettingBtn");
  await game.tap("GiftBtn");
  await game.tap("InputText");
  await game.page.fill("input:focus", "三豆成兵");
  await game.tap("GiftExchangeView.AnimNode.OkBtn");
  await game.tap("CommGetAwardsView.NextBtn");
  await game.find("Item3.Count", "200");
  expect(game.errors).toEqual([]);
});
