import type { Browser, Page } from "playwright-core";

/** The page's time at which the expression first holds in a frame. */
async function momentOf(page: Page, holds: string): Promise<number> {
  const moment = await page.waitForFunction(`(${holds}) && performance.now()`);
  return (await moment.jsonValue()) as number;
}

/** Whether a tap on a node would reach the game's picture, and the node in it. */
const takesTaps = (node: string) => `(() => {
  const place = globalThis.inspect?.("${node}");
  if (!place?.reached) return false;
  return document.elementFromPoint(place.x + place.width / 2, place.y + place.height / 2)?.localName === "canvas";
})()`;

async function tap(page: Page, node: string): Promise<number> {
  await page.waitForFunction(takesTaps(node));
  const { x, y, width, height } = await page.evaluate<DOMRect>(`inspect("${node}")`);
  const time = await page.evaluate(() => performance.now());
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  return time;
}

/** How long a player who comes back waits: milliseconds from opening the page, then from the tap on enter. */
export async function measureLogin(browser: Browser, address: string): Promise<Record<string, number>> {
  const context = await browser.newContext({ viewport: { width: 375, height: 667 }, hasTouch: true });
  const page = await context.newPage();
  const visit = async () => {
    await page.goto("about:blank");
    await page.goto(address, { waitUntil: "commit" });
    const script = await momentOf(page, "globalThis.inspect");
    const loading = await momentOf(page, `inspect("LoadingWin")?.visible`);
    const login = await momentOf(page, takesTaps("LoginButton"));
    return { script, loading, login };
  };
  // The browser keeps compiled code from the third visit on.
  for (let visits = 0; visits < 3; visits++) await visit();
  const { script, loading, login } = await visit();

  await tap(page, "AccinputLabel");
  await page.fill("input:focus", "bench");
  await tap(page, "LoginButton");
  await page.waitForTimeout(2000);
  const entered = await tap(page, "EnterGame");
  const home = await momentOf(page, `inspect("MainView")?.visible`);
  await context.close();
  return {
    "scripts ready, warm cache": script,
    "loading window, warm cache": loading,
    "login window that takes taps, warm cache": login,
    "from the tap on enter to the home screen": home - entered,
  };
}
