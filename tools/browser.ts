import { execFileSync } from "node:child_process";
import { accessSync, constants } from "node:fs";
import { delimiter, join } from "node:path";
import type { BrowserContext } from "playwright-core";

const names = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable", "chrome"];

/** Path of a browser for tests: the one in BROWSER_PATH, an installed one, or Debian's, which is installed if need be. */
export function browserPath(): string {
  const found = process.env.BROWSER_PATH ?? installed();
  if (found) return found;
  try {
    const rights = process.getuid?.() === 0 ? [] : ["sudo", "-n"];
    for (const command of ["update", "install -y --no-install-recommends chromium"]) {
      const [program, ...words] = [...rights, "apt-get", ...command.split(" ")];
      execFileSync(program!, words, { stdio: "inherit" });
    }
  } catch {
    // Not Debian, or not allowed.
  }
  const path = installed();
  if (!path)
    throw new Error("The browser tests need Chromium or Chrome: install it, or name it in BROWSER_PATH.");
  return path;
}

/** Whoever plays on these pages has seen the opening film, the first battle and all guides. */
export const knowTheGame = (context: BrowserContext): Promise<unknown> =>
  context.addInitScript(() => {
    Object.assign(globalThis, { isOpenGuide: false });
    if (location.host) localStorage.setItem("isPlayAnim", "1");
  });

function installed(): string | undefined {
  const folders = (process.env.PATH ?? "").split(delimiter);
  return names.flatMap((name) => folders.map((folder) => join(folder, name))).find(isProgram);
}

function isProgram(path: string): boolean {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}
