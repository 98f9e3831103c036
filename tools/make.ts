import { join } from "node:path";
import { build, mergeConfig } from "vite";
import { type BuildReport, buildContent } from "./build";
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
  await build(mergeConfig(pageConfig(root, developer), { build: { outDir: folder } }));
  return report;
}
