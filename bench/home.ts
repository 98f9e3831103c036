import type { Browser } from "playwright-core";
import { knowTheGame } from "../tools/browser";
import { goHome, signIn } from "./player";
import { framesOn, noteFrames } from "./slowPhone";

/** Global of developer pages. */
declare const SendMsgTest: (id: number, message: { msg: string }) => void;

const chat = 29;
/** Opens every door: the last chapter, and all the experience that there is. */
const commands = ["@chapter 30", "@award 1 0 100000000"];

/** What the home screen costs while nobody touches it, with every menu that a player can have. */
export async function measureHome(browser: Browser, address: string): Promise<Record<string, number>> {
  const context = await browser.newContext({ viewport: { width: 375, height: 667 }, hasTouch: true });
  await knowTheGame(context);
  await context.addInitScript(noteFrames);
  const enter = async () => {
    const page = await context.newPage();
    await page.goto(address);
    await signIn(page, "homebody");
    await goHome(page);
    await page.waitForTimeout(4000);
    return page;
  };
  const first = await enter();
  for (const msg of commands) {
    await first.evaluate(([id, msg]) => SendMsgTest(id as number, { msg: msg as string }), [chat, msg]);
  }
  await first.waitForTimeout(2000);
  await first.close();
  const { usual, slow } = await framesOn(await enter(), 6);
  await context.close();
  return {
    "frame of the home screen at rest, slow phone": usual,
    "the slower frames of it (95th percentile)": slow,
  };
}
