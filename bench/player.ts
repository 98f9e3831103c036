// What a player does, with the moments at which the game answers.
import type { Page } from "playwright-core";

/** The page's time at which the expression first holds in a frame. */
export async function momentOf(page: Page, holds: string): Promise<number> {
  const moment = await page.waitForFunction(`(${holds}) && performance.now()`);
  return (await moment.jsonValue()) as number;
}

/** Whether a tap on a node would reach the game's picture, and the node in it. */
export const takesTaps = (node: string) => `(() => {
  const place = globalThis.inspect?.("${node}");
  if (!place?.reached) return false;
  return document.elementFromPoint(place.x + place.width / 2, place.y + place.height / 2)?.localName === "canvas";
})()`;

export async function middleOf(page: Page, node: string): Promise<{ x: number; y: number }> {
  const { x, y, width, height } = await page.evaluate<DOMRect>(`inspect("${node}")`);
  return { x: x + width / 2, y: y + height / 2 };
}

/** The page's time of the tap. */
export async function tap(page: Page, node: string): Promise<number> {
  await page.waitForFunction(takesTaps(node));
  const { x, y } = await middleOf(page, node);
  const time = await page.evaluate(() => performance.now());
  await page.touchscreen.tap(x, y);
  return time;
}

/** Signs in, up to the button that leads into the game. */
export async function signIn(page: Page, account: string): Promise<void> {
  await tap(page, "AccinputLabel");
  await page.fill("input:focus", account);
  await tap(page, "LoginButton");
  await page.waitForTimeout(2000);
}

/** From there to the home screen; tells both moments. */
export async function goHome(page: Page): Promise<[tapped: number, home: number]> {
  const tapped = await tap(page, "EnterGame");
  return [tapped, await momentOf(page, `inspect("MainView")?.visible`)];
}
