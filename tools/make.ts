import { execFileSync } from "node:child_process";
import { createHash } from "node:crypto";
import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { build, mergeConfig } from "vite";
import { type BuildReport, buildContent } from "./build";
import { packFiles } from "./packed";
import { pageConfig } from "./page";
import { buildSchema } from "./schema";

export const root = join(import.meta.dirname, "..");

export const port = Number(process.env.PORT ?? 8090);

/** Makes the message codecs and all that the game loads, and says what is wrong with it. */
export async function makeContent(developer: boolean): Promise<BuildReport> {
  await buildSchema();
  const report = await buildContent({ root, developer });
  for (const problem of report.problems) console.error(problem);
  if (report.missing.length > 0) console.warn(`Pictures still to be drawn: ${report.missing.join(", ")}`);
  return report;
}

/** Puts the whole page into a folder, ready for any web server. */
export async function makePage(folder: string, developer: boolean): Promise<BuildReport> {
  const report = await makeContent(developer);
  const edition = { content: contentHash(join(root, "generated")), number: commits() };
  await build(mergeConfig(pageConfig(root, developer, edition), { build: { outDir: folder } }));
  await packFiles(folder);
  return report;
}

function contentHash(folder: string): string {
  const hash = createHash("sha1");
  const entries = readdirSync(folder, { recursive: true, withFileTypes: true });
  const files = entries
    .filter((entry) => entry.isFile())
    .map(({ parentPath, name }) => join(parentPath, name));
  for (const file of files.sort()) hash.update(file.slice(folder.length)).update(readFileSync(file));
  return hash.digest("hex").slice(0, 8);
}

/** Builds are counted by the project's history; a copy without one has none. */
function commits(): number {
  try {
    return Number(execFileSync("git", ["rev-list", "--count", "HEAD"], { cwd: root, stdio: "pipe" }));
  } catch {
    return 0;
  }
}
