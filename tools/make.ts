import { createHash } from "node:crypto";
import { existsSync, readdirSync, readFileSync, renameSync, rmSync } from "node:fs";
import { join, resolve } from "node:path";
import { build, mergeConfig } from "vite";
import { type BuildReport, buildContent } from "./build";
import { commits, notePrint, printOf } from "./made";
import { packFiles } from "./packed";
import { type Audience, pageConfig, pages } from "./page";
import { root } from "./project";
import { buildSchema } from "./schema";

/** The first build draws everything, which takes a while. Only a terminal can show how it goes on. */
function tellHowFar(done: number, asked: number): void {
  if (process.stdout.isTTY) process.stdout.write(`\rDrawing pictures and sounds: ${done} of ${asked} `);
  else if (done === 1) console.log("Drawing pictures and sounds");
}

/** Makes the message codecs and all that the game loads, and says what is wrong with it. */
export async function makeContent(developer: boolean): Promise<BuildReport> {
  await buildSchema();
  const report = await buildContent({ root, developer, told: tellHowFar });
  if (report.changed && process.stdout.isTTY) console.log();
  for (const problem of report.problems) console.error(problem);
  if (report.missing.length > 0) console.warn(`Pictures still to be drawn: ${report.missing.join(", ")}`);
  return report;
}

/** Puts the whole page into a folder, ready for any web server. */
export async function makePage(folder: string, audience: Audience): Promise<BuildReport> {
  // They lie among the sources.
  await buildSchema();
  const number = commits();
  const print = printOf(audience, number);
  const report = await makeContent(audience === "developers");
  const made = `${resolve(folder)}.new`;
  const edition = { content: contentHash(join(root, "generated")), number };
  for (const [index, input] of pages[audience].entries()) {
    const isFirst = index === 0;
    const place = { outDir: made, emptyOutDir: isFirst, copyPublicDir: isFirst };
    const change = { build: { ...place, rolldownOptions: { input } } };
    await build(mergeConfig(pageConfig(root, audience, edition), change));
  }
  await packFiles(made);
  // What is wrong is told again at each start.
  if (report.problems.length + report.missing.length === 0) notePrint(made, print);
  replace(folder, made);
  return report;
}

/** The old page is there until the new one is whole: somebody may be playing on it. */
function replace(folder: string, made: string): void {
  const old = `${made}.old`;
  rmSync(old, { recursive: true, force: true });
  if (existsSync(folder)) renameSync(folder, old);
  renameSync(made, folder);
  rmSync(old, { recursive: true, force: true });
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
