import type { Browser } from "playwright-core";
import { knowTheGame } from "../tools/browser";
import { goHome, signIn } from "./player";
import { framesOn, noteFrames } from "./slowPhone";
import { countTextures, largestTextures } from "./textures";
import { makeVeteran } from "./veteran";

/** Opens every door: the last chapter, and all the experience that there is. */
const commands = ["@chapter 30", "@award 1 0 100000000"];

/** What the home screen costs while nobody touches it, with every menu that a player can have. */
export async function measureHome(browser: Browser, address: string) {
  const context = await browser.newContext({ viewport: { width: 375, height: 667 }, hasTouch: true });
  await knowTheGame(context);
  await context.addInitScript(noteFrames);
  await context.addInitScript(countTextures);
  await makeVeteran(address, "homebody", ...commands);
  const page = await context.newPage();
  await page.goto(address);
  await signIn(page, "homebody");
  await goHome(page);
  await page.waitForTimeout(4000);
  const { usual, slow } = await framesOn(page, 6);
  const textures = await largestTextures(page);
  await context.close();
  return { usual, slow, textures };
}
