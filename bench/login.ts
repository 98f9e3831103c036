import type { Browser } from "playwright-core";
import { enter, momentOf, takesTaps } from "./player";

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

  const [entered, home] = await enter(page, "bench");
  await context.close();
  return {
    "scripts ready, warm cache": script,
    "loading window, warm cache": loading,
    "login window that takes taps, warm cache": login,
    "from the tap on enter to the home screen": home - entered,
  };
}
