// "npx tsx test/road/phones.ts": takes the picture that README shows: the home screen, the board and a fight.
import { join } from "node:path";
import { chromium } from "playwright-core";
import sharp from "sharp";
import { signIn, tap } from "../../bench/player";
import { makeVeteran } from "../../bench/veteran";
import type { Inspected } from "../../src/engine";
import type { WindowTools } from "../../src/ui";
import { browserPath, knowTheGame } from "../../tools/browser";
import { launchGame } from "../../tools/launch";
import { root } from "../../tools/project";
import { type Player, playBattle } from "../browser/hand";

/** Global of pages that can be looked through. */
declare const windows: WindowTools;

const phone = { width: 390, height: 844 };
const gap = 24;
const name = "gardener";

const game = await launchGame("measurements");
const browser = await chromium.launch({ executablePath: browserPath() });
try {
  const context = await browser.newContext({ viewport: phone, hasTouch: true });
  await knowTheGame(context);
  await makeVeteran(game.address, name, "@chapter 4", "@award 1 0 20000", "@award 2 0 64000");
  // Functions of these scripts call "__name" for whatever they define.
  await context.addInitScript("globalThis.__name = (it) => it");
  const page = await context.newPage();
  await page.goto(game.address);
  await signIn(page, name);
  await tap(page, "EnterGame");
  await page.waitForFunction(`inspect("MainView")?.visible`);
  // News of the day open over the garden.
  for (let seconds = 0; seconds < 8; seconds++) {
    await page.evaluate(() => {
      for (const news of ["TodayBlessView", "DailySignInView"] as const) windows.UIMgr.CloseWin(news);
    });
    await page.waitForTimeout(1000);
  }
  const pictures = [await page.screenshot()];

  await tap(page, "StartBtn");
  await page.waitForFunction(`inspect("Cell0")?.reached`);
  await page.waitForTimeout(2000);
  pictures.push(await page.screenshot());

  const player: Player = {
    page,
    tap: async (node) => void (await tap(page, node)),
    async find(node) {
      await page.waitForFunction(`inspect("${node}")?.visible`);
      return page.evaluate<Inspected>(`inspect("${node}")`);
    },
    async dragFrom({ x, y }, right, down) {
      await page.mouse.move(x, y);
      await page.mouse.down();
      await page.waitForTimeout(50);
      await page.mouse.move(x + right, y + down, { steps: 3 });
      await page.waitForTimeout(50);
      await page.mouse.up();
    },
    frame: (count = 1) => page.waitForTimeout(16 * count),
  };
  // He plays until the page is closed.
  playBattle(player).catch(() => {});
  // By the third day the beans have grown.
  const meetBugs = (are: boolean) =>
    page.waitForFunction(`(inspect("Monster")?.visible ?? false) === ${are}`, undefined, {
      timeout: 180_000,
    });
  for (const are of [true, false, true, false, true]) await meetBugs(are);
  await page.evaluate(() => windows.hurry(1));
  await page.waitForTimeout(4000);
  pictures.push(await page.screenshot());

  const { width, height } = phone;
  await sharp({
    create: { width: 3 * width + 2 * gap, height, channels: 4, background: { r: 0, g: 0, b: 0, alpha: 0 } },
  })
    .composite(pictures.map((input, index) => ({ input, left: index * (width + gap), top: 0 })))
    .webp({ quality: 75 })
    .toFile(join(root, "docs/phones.webp"));
} finally {
  await browser.close();
  await game.stop();
}
