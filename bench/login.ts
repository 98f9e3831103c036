import type { Browser } from "playwright-core";
import { knowTheGame } from "../tools/browser";
import { goHome, momentOf, signIn, takesTaps } from "./player";
import { makeVeteran } from "./veteran";

/** How long a new player waits, and one who comes back: milliseconds from opening the page. */
export async function measureLogin(browser: Browser, address: string): Promise<Record<string, number>> {
  const context = await browser.newContext({ viewport: { width: 375, height: 667 }, hasTouch: true });
  await knowTheGame(context);
  await makeVeteran(address, "bench");
  const page = await context.newPage();
  const meter = await context.newCDPSession(page);
  await meter.send("Performance.enable", { timeDomain: "threadTicks" });
  /** Milliseconds that the page's main thread has worked since it opened: a busy machine changes them little. */
  const worked = async () => {
    const { metrics } = await meter.send("Performance.getMetrics");
    return metrics.find(({ name }) => name === "TaskDuration")!.value * 1000;
  };
  const visit = async () => {
    await page.goto("about:blank");
    await page.goto(address, { waitUntil: "commit" });
    const script = await momentOf(page, "globalThis.inspect");
    const loading = await momentOf(page, `inspect("LoadingWin")?.visible`);
    const login = await momentOf(page, takesTaps("LoginButton"));
    const picture = await page.evaluate(
      () => performance.getEntriesByName("first-contentful-paint")[0].startTime,
    );
    return { picture, script, loading, login };
  };
  const first = await visit();
  // The browser keeps compiled code from the third visit on.
  for (let visits = 0; visits < 2; visits++) await visit();
  const { script, loading, login } = await visit();
  const atLogin = await worked();
  await signIn(page, "bench");
  const atTap = await worked();
  const [tapped, home] = await goHome(page);
  const atHome = await worked();
  await context.close();
  return {
    "first picture, cold cache": first.picture,
    "login window that takes taps, cold cache": first.login,
    "scripts ready, warm cache": script,
    "loading window, warm cache": loading,
    "login window that takes taps, warm cache": login,
    "work of the page up to it": atLogin,
    "from the tap on enter to the home screen": home - tapped,
    "work of the page meanwhile": atHome - atTap,
  };
}
