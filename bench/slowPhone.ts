import type { Page } from "playwright-core";

/** The costs that the page notes for us. */
declare const frameTimes: number[];

/** For pages that are to be measured: notes what each frame takes on the main thread, all callbacks together. */
export const noteFrames = `{
  const ask = requestAnimationFrame.bind(globalThis);
  let last = 0;
  globalThis.frameTimes = [];
  globalThis.requestAnimationFrame = (call) => ask((time) => {
    if (time !== last) frameTimes.push(0);
    last = time;
    const start = performance.now();
    call(time);
    frameTimes[frameTimes.length - 1] += performance.now() - start;
  });
}`;

const slowdown = 4;

/** Milliseconds of the usual frame and of the slower ones, on a phone with a quarter of this machine's speed. */
export async function framesOn(page: Page, seconds: number): Promise<{ usual: number; slow: number }> {
  const device = await page.context().newCDPSession(page);
  await device.send("Emulation.setCPUThrottlingRate", { rate: slowdown });
  await page.evaluate(() => frameTimes.splice(0));
  await page.waitForTimeout(seconds * 1000);
  const times = await page.evaluate(() => frameTimes.sort((a, b) => a - b));
  const share = (part: number) => times[Math.floor(times.length * part)] ?? 0;
  return { usual: share(0.5), slow: share(0.95) };
}
