import type { Browser } from "playwright-core";
import { enter, momentOf, takesTaps } from "./player";

/** How long a new player waits, and one who comes back: milliseconds from opening the page. */
export async function measureLogin(browser: Browser, address: string): Promise<Record<string, number>> {
  const context = await browser.newContext({ viewport: { width: 375, height: 667 }, hasTouch: true });
  const page = await context.newPage();
  const visit = async () => {
    await page.goto("about:blank");
    await page.goto(address, { waitUntil: "commit" });
    const script = await momentOf(page, "globalThis.inspect");
    const loading = await momentOf(page, `inspect("LoadingWin")?.visible`);
    const login = await momentOf(page, takesTaps("LoginButton"));
    const picture = await page.evaluate(
      () => performance.getEntriesByName("first-contentful-paint")[0]!.startTime,
    );
    return { picture, script, loading, login };
  };
  const first = await visit();
  // The browser keeps compiled code from the third visit on.
  for (let visits = 0; visits < 2; visits++) await visit();
  const { script, loading, login } = await visit();

  const [entered, home] = await enter(page, "bench");
  await context.close();
  return {
    "first picture, cold cache": first.picture,
    "login window that takes taps, cold cache": first.login,
    "scripts ready, warm cache": script,
    "loading window, warm cache": loading,
    "login window that takes taps, warm cache": login,
    "from the tap on enter to the home screen": home - entered,
  };
}
