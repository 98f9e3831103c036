import { afterAll, beforeAll, expect, it } from "vitest";
import { GamePage } from "./page";

let game: GamePage;
beforeAll(async () => {
  game = await GamePage.open();
  await game.signIn("winner");
});
afterAll(() => game.close());

const award = (type: number, count: number) =>
  game.page.evaluate((msg) => {
    (globalThis as unknown as { SendMsgTest(id: number, message: object): void }).SendMsgTest(29, { msg });
  }, `@award ${type} 0 ${count}`);

const shown = "CommGetAwardsView.AnimNode1.AwardsList.item0.BatchingNode.Count";

it("celebrates what the server grants until the player takes it, time and again", async () => {
  for (const [first, second] of [
    [30, 123456],
    [40, 50],
  ] as const) {
    await award(3, first);
    await game.find(shown, `${first}`);
    await award(2, second);
    await game.find(shown, second === 50 ? "50" : "123K");
    await game.tap("NextBtn");
    await game.page.waitForFunction("!windows.UIMgr.CheckViewIsOpen('CommGetAwardsView')");
  }
  expect(game.errors).toEqual([]);
});
