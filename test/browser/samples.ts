import type { Page } from "playwright-core";
import { transformWithOxc } from "vite";

declare global {
  /** Developers' pages offer all models by name. */
  // biome-ignore lint/suspicious/noExplicitAny: any model of the game
  const models: Record<string, { Ins: any }>;
}

/**
 * What windows are opened with, by name, in `samples/<feature>.ts`. The file runs in the page: it imports nothing but
 * types, and knows `models`. false: the window closes itself as long as it has nothing to tell.
 */
export type Samples = Record<string, (() => unknown) | false>;

/** Gives the page all samples, as its global `openedWith`. */
export async function bringSamples(page: Page): Promise<void> {
  const files = import.meta.glob<string>("./samples/*.ts", { query: "?raw", import: "default", eager: true });
  const scripts = Object.entries(files).map(async ([file, source]) => {
    const { code } = await transformWithOxc(source, file);
    return `(() => { ${code.replace("export default", "return")} })()`;
  });
  await page.evaluate(`globalThis.openedWith = Object.assign({}, ${await Promise.all(scripts)}); 0`);
}
