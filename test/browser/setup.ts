import { chromium } from "playwright-core";
import type { TestProject } from "vitest/node";
import { browserPath } from "../../tools/browser";
import { launchGame } from "../../tools/launch";

declare module "vitest" {
  interface ProvidedContext {
    /** Where the one browser of all test files takes connections. */
    browser: string;
    /** Address of the page. */
    game: string;
  }
}

export default async function setup({ provide }: TestProject): Promise<() => Promise<unknown>> {
  const executablePath = browserPath();
  const [browser, game] = await Promise.all([
    chromium.launchServer({ executablePath }),
    launchGame("developers"),
  ]);
  provide("browser", browser.wsEndpoint());
  provide("game", game.address);
  return () => Promise.all([browser.close(), game.stop()]);
}
