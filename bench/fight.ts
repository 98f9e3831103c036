import type { Browser, Page } from "playwright-core";
import type { WindowTools } from "../src/ui";
import { knowTheGame } from "../tools/browser";
import { goHome, middleOf, momentOf, signIn, tap } from "./player";
import { framesOn, noteFrames } from "./slowPhone";
import { makeVeteran } from "./veteran";

/** Global of pages that can be looked through. */
declare const windows: WindowTools;

/** Swaps the first two pieces until the board has taken it; tells when. */
async function swap(page: Page): Promise<number> {
  const steps = await page.evaluate<string>(`inspect("txtStep")?.text`);
  const input = await page.context().newCDPSession(page);
  for (;;) {
    const [from, to] = [await middleOf(page, "Cell0"), await middleOf(page, "Cell1")];
    await input.send("Input.dispatchTouchEvent", { type: "touchStart", touchPoints: [from] });
    await input.send("Input.dispatchTouchEvent", { type: "touchMove", touchPoints: [to] });
    await input.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [] });
    const taken = page.waitForFunction(
      `inspect("txtStep")?.text !== "${steps}" && performance.now()`,
      {},
      { timeout: 100 },
    );
    const time = await taken.then((moment) => moment.jsonValue()).catch(() => null);
    if (time) return time as number;
  }
}

/** How long a player waits for a battle with a warm cache, and what its frames cost on a slow phone. */
export async function measureFight(browser: Browser, address: string): Promise<Record<string, number>> {
  const context = await browser.newContext({ viewport: { width: 375, height: 667 }, hasTouch: true });
  await knowTheGame(context);
  await context.addInitScript(noteFrames);
  const start = async (account: string) => {
    await makeVeteran(address, account);
    const page = await context.newPage();
    await page.goto(address);
    await signIn(page, account);
    await goHome(page);
    const tapped = await tap(page, "StartBtn");
    const fall = await momentOf(page, `inspect("Cell0")?.visible`);
    return { page, tapped, fall };
  };
  const first = await start("warmer");
  await first.page.close();
  const { page, tapped, fall } = await start("fighter");
  const taken = await swap(page);

  await page.evaluate(() => windows.hurry(8));
  while ((await page.evaluate<string>(`inspect("txtStep")?.text`)) !== "0") await swap(page);
  await momentOf(page, `inspect("Monster")?.visible`);
  await page.evaluate(() => windows.hurry(1));
  const { usual, slow } = await framesOn(page, 8);
  await context.close();
  return {
    "from the tap on start to falling beans": fall - tapped,
    "from the tap on start to the first swap": taken - tapped,
    "frame of a fight, slow phone": usual,
    "the slower frames of it (95th percentile)": slow,
  };
}
