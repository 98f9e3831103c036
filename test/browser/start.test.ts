import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import { GamePage } from "./page";

/** A page whose faults are arranged before it opens. */
async function openWith(fault: (page: Page) => Promise<unknown>): Promise<GamePage> {
  const game = await GamePage.open("gallery.html");
  await fault(game.page);
  await game.page.goto(new URL("./", game.page.url()).href);
  return game;
}

const withoutGraphics = () => {
  HTMLCanvasElement.prototype.getContext = () => null;
};
const withoutRights = () => {
  const refuse = () => {
    throw new Error("not allowed");
  };
  Object.assign(Storage.prototype, { getItem: refuse, setItem: refuse });
  Object.assign(globalThis, { AudioContext: refuse });
};

it.each<[string, (page: Page) => Promise<unknown>, string]>([
  ["a script is missing", (page) => page.route("**/assets/index*", (route) => route.abort()), "点击重试"],
  ["nothing can be drawn", (page) => page.addInitScript(withoutGraphics), "无法显示游戏画面"],
])("shows a way on when %s", async (_, fault, text) => {
  const game = await openWith(fault);
  await game.page.getByText(text).waitFor();
  // One of them, not the page's own over the game's.
  expect(await game.page.locator("button").count()).toBe(1);
  await game.close();
});

const impatiently = () => {
  const wait = setTimeout;
  Object.assign(globalThis, {
    setTimeout: (work: () => void, time: number) => wait(work, time === 20_000 ? 2000 : time),
  });
};

it("shows a way on when a script that the game needs later never comes", async () => {
  const game = await openWith(async (page) => {
    await page.addInitScript(impatiently);
    await page.route("**/assets/features*", () => {});
  });
  await game.find("LoginWin");
  await game.page.getByText("点击重试").waitFor();
  await game.close();
});

it("plays where the page may neither store nor sound", async () => {
  const game = await openWith((page) => page.addInitScript(withoutRights));
  await game.signIn("guest");
  expect(game.errors).toEqual([]);
  await game.close();
});
