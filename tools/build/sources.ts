import { readdir, readFile } from "node:fs/promises";
import { join } from "node:path";

/** The text of all source files in a folder, without tests; none if there is no such folder. */
export async function sourceText(folder: string): Promise<string> {
  const files = await readdir(folder, { recursive: true }).catch(() => []);
  const sources = files.filter((file) => /(?<!\.test)\.(tsx?|txt)$/.test(file)).sort();
  const texts: string[] = [];
  // One after the other: a process may not open as many as there are.
  for (const file of sources) texts.push(await readFile(join(folder, file), "utf8"));
  return texts.join("\n");
}
