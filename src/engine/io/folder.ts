import { readFileSync } from "node:fs";
import { join } from "node:path";
import { type Fetcher, Missing } from "./loader";

/**
 * For tests and tools in Node.js: files of a folder in place of a server's, as in `setFetcher(fromFolder("generated"))`.
 * Read at once, so that a few awaited turns are enough for whole windows.
 */
export function fromFolder(folder: string): Fetcher {
  return async (fullUrl) => {
    try {
      return new Uint8Array(readFileSync(join(folder, decodeURI(fullUrl))));
    } catch (error) {
      throw new Missing(String(error));
    }
  };
}
