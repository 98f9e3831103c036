import { execFileSync } from "node:child_process";
import { createHash } from "node:crypto";
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import type { Audience } from "./page";
import { root } from "./project";

/** Whatever a page is made of. */
const sources = ["content", "server", "src", "test/gallery", "tools", "index.html", "package-lock.json"];

/** Lies in the page's folder. */
const record = ".made";

/** Changes with any of the sources, and with what else the page depends on. */
export function printOf(audience: Audience, number: number): string {
  const hash = createHash("sha1").update(JSON.stringify([audience, number]));
  for (const source of sources) {
    const place = join(root, source);
    const isFolder = statSync(place).isDirectory();
    const files = isFolder ? readdirSync(place, { recursive: true, encoding: "utf8" }).sort() : [""];
    for (const file of files) {
      const { mtimeMs, size } = statSync(join(place, file));
      hash.update(`${source}/${file} ${size} ${mtimeMs}\n`);
    }
  }
  return hash.digest("hex");
}

export const notePrint = (page: string, print: string): void => writeFileSync(join(page, record), print);

/** Whether a page is there and would be the same again. */
export function isMade(page: string, audience: Audience): boolean {
  const place = join(page, record);
  return existsSync(place) && readFileSync(place, "utf8") === printOf(audience, commits());
}

/** Builds are counted by the project's history; a copy without one has none. */
export function commits(): number {
  try {
    return Number(execFileSync("git", ["rev-list", "--count", "HEAD"], { cwd: root, stdio: "pipe" }));
  } catch {
    return 0;
  }
}
