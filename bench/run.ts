// "npm run bench": one figure a line, with its unit.
import { chromium } from "playwright-core";
import type { WindowTools } from "../src/ui";
import { browserPath } from "../tools/browser";
import { launchGame } from "../tools/launch";

/** Global of developer pages. */
declare const windows: WindowTools;

const say = (name: string, value: number, unit: string) =>
  console.log(`${name}: ${value.toFixed(2)} ${unit}`);

const game = await launchGame();
const browser = await chromium.launch({ executablePath: browserPath() });
const open = async (path: string) => {
  const page = await browser.newPage({ viewport: { width: 375, height: 667 } });
  const network = await page.context().newCDPSession(page);
  await network.send("Network.enable");
  let bytes = 0;
  network.on("Network.loadingFinished", ({ encodedDataLength }) => {
    bytes += encodedDataLength;
  });
  await page.goto(game.address + path);
  return { page, bytes: () => bytes };
};

try {
  const start = await open("");
  const firstFrame = await start.page.waitForFunction(
    () => performance.getEntriesByName("first frame")[0]?.startTime,
  );
  say("first frame of the game", (await firstFrame.jsonValue())!, "ms");
  await start.page.waitForFunction("inspect('LoginWin')?.visible");
  say("loaded up to the login screen", start.bytes() / 1024, "KB");
  const rates = await start.page.evaluate(async () => {
    const { UIMgr } = windows;
    const name = "ShiLingView";
    const rates: number[] = [];
    for (let round = 0; round < 10; round++) {
      await new Promise<void>((opened) => UIMgr.OpenWin(name, undefined, opened));
      const start = await new Promise(requestAnimationFrame);
      let now = start;
      let frames = 0;
      for (; UIMgr.GetWin(name)!.GetIsRunAnim(); frames++) now = await new Promise(requestAnimationFrame);
      rates.push((frames * 1000) / (now - start));
      UIMgr.CloseWin(name);
      while (UIMgr.CheckViewIsOpen(name)) await new Promise(requestAnimationFrame);
    }
    return rates;
  });
  // Other work on the machine only takes frames away.
  say("frames while a pop-up springs open", Math.max(...rates), "a second");
  await start.page.close();

  const { page } = await open("bench.html");
  const costs = await page.evaluate(
    () => (globalThis as unknown as { frameCosts: Promise<{ engine: number; bare: number }> }).frameCosts,
  );
  say("frame of 1,000 moving sprites and 200 texts", costs.engine, "ms");
  say("the same frame by the bare renderer", costs.bare, "ms");
  say("engine to bare renderer", costs.engine / costs.bare, "times");
} finally {
  await Promise.all([browser.close(), game.stop()]);
}
