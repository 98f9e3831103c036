import type { Browser } from "playwright-core";
import { momentOf, signIn, tap } from "./player";

/** 1.6 Mbit a second, in bytes, and its delay in milliseconds. */
const slowLine = { offline: false, latency: 150, downloadThroughput: 200_000, uploadThroughput: 100_000 };

/** How long a new player on a slow line waits for the opening film, in milliseconds. */
export async function measureFilm(browser: Browser, address: string): Promise<number> {
  const context = await browser.newContext({ viewport: { width: 375, height: 667 }, hasTouch: true });
  const page = await context.newPage();
  const line = await context.newCDPSession(page);
  await line.send("Network.emulateNetworkConditions", slowLine);
  await page.goto(address, { waitUntil: "commit" });
  await signIn(page, "newcomer");
  const tapped = await tap(page, "EnterGame");
  const film = await momentOf(page, `inspect("AnimOpenState1")?.visible`);
  await context.close();
  return film - tapped;
}
