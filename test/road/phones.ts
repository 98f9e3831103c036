// "npx tsx test/road/phones.ts": takes the picture that README shows: the home screen, the board and a fight.
import { chromium } from "playwright-core";
import sharp from "sharp";
import { goHome, momentOf, signIn, tap } from "../../bench/player";
import { makeVeteran } from "../../bench/veteran";
import type { Inspected } from "../../src/engine";
import type { WindowTools } from "../../src/ui";
import { browserPath, knowTheGame } from "../../tools/browser";
import { launchGame } from "../../tools/launch";
import { type Player, playBattle } from "../browser/hand";

/** Global of pages that can be looked through. */
declare const windows: WindowTools;

const phone = { width: 390, height: 844 };
const gap = 24;

const game = await launchGame("measurements");
const browser = await chromium.launch({ executablePath: browserPath() });
const context = await browser.newContext({ viewport: phone, hasTouch: true });
context.setDefaultTimeout(180_000);
await knowTheGame(context);
// Functions of these scripts call "__name" for whatever they define.
await context.addInitScript("globalThis.__name = (it) => it");
const page = await context.newPage();
const pictures: Buffer[] = [];
const take = async (pause: number) => {
  await page.waitForTimeout(pause);
  pictures.push(await page.screenshot());
};

await makeVeteran(game.address, "gardener", "@chapter 4", "@award 1 0 20000", "@award 2 0 64000");
await page.goto(game.address);
await signIn(page, "gardener");
await goHome(page);
await take(2000);

await tap(page, "StartBtn");
await momentOf(page, `inspect("Cell0")?.reached`);
await take(2000);

const player: Player = {
  page,
  tap: async (node) => void (await tap(page, node)),
  find: async (node) => (await page.waitForFunction<Inspected>(`inspect("${node}")`)).jsonValue(),
  async dragFrom({ x, y }, right, down) {
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.mouse.move(x + right, y + down, { steps: 3 });
    await page.waitForTimeout(50);
    await page.mouse.up();
  },
  frame: (count = 1) => page.waitForTimeout(16 * count),
};
// He plays until the page is closed.
playBattle(player).catch(() => {});
// By the third day the beans have grown.
for (const are of [true, false, true, false, true])
  await momentOf(page, `(inspect("Monster")?.visible ?? false) === ${are}`);
await page.evaluate(() => windows.hurry(1));
await take(4000);

const { width, height } = phone;
await sharp({ create: { width: 3 * width + 2 * gap, height, channels: 4, background: "#0000" } })
  .composite(pictures.map((input, index) => ({ input, left: index * (width + gap), top: 0 })))
  .webp({ quality: 75 })
  .toFile("docs/phones.webp");
await browser.close();
await game.stop();
