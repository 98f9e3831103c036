import { createHash } from "node:crypto";
import { readdirSync, readFileSync, statSync, writeFileSync } from "node:fs";
import { join } from "node:path";

/** Whatever a page is made of. */
const sources = ["content", "server", "src", "test/gallery", "tools", "index.html", "package-lock.json"];

/** Lies in the page's folder, which every build empties: half a page has none. */
const record = ".made";

/** Changes with any of the sources, and with what else the page depends on. */
export function printOf(root: string, ...more: unknown[]): string {
  const hash = createHash("sha1").update(JSON.stringify(more));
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

export function readPrint(page: string): string | null {
  try {
    return readFileSync(join(page, record), "utf8");
  } catch {
    return null;
  }
}
