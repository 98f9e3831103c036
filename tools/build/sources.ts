import { readdir, readFile } from "node:fs/promises";
import { join } from "node:path";

/** The text of all source files in a folder, without tests; none if there is no such folder. */
export async function sourceText(folder: string): Promise<string> {
  const files = await readdir(folder, { recursive: true }).catch(() => []);
  const sources = files.filter((file) => /(?<!\.test)\.(tsx?|txt)$/.test(file)).sort();
  return (await Promise.all(sources.map((file) => readFile(join(folder, file), "utf8")))).join("\n");
}
