import { createRequire } from "node:module";
import { join } from "node:path";
import { compileFunction } from "node:vm";
import { build, type Rolldown } from "vite";

type Modules = Record<string, () => Promise<unknown>>;
type Kind = keyof typeof import("./content");

/** What one content file exports. */
export interface Loaded<T> {
  file: string;
  value: T;
}

/** What files that each export a map hold together. An entry has one file. */
export function merge<T extends object>(files: Loaded<T>[], problems: string[]): T {
  const all = {} as T;
  for (const { file, value } of files) {
    for (const key of Object.keys(value)) if (key in all) problems.push(`${file}: "${key}" exists already`);
    Object.assign(all, value);
  }
  return all;
}

/**
 * Runs the content files afresh. A file that cannot be read or run is left out and told of in `problems`;
 * files without the asked export (shared helpers) are left out too.
 */
export async function loadContent(root: string, problems: string[]) {
  const modules = await run(root);
  return async <T>(kind: Kind): Promise<Loaded<T>[]> => {
    const loaded: Loaded<T>[] = [];
    for (const [file, load] of Object.entries(modules[kind])) {
      try {
        const value = (await load()) as T | undefined;
        if (value !== undefined) loaded.push({ file: file.slice(1), value });
      } catch (error) {
        const [reason] = (error instanceof Error ? error.message : `${error}`).split("\n");
        problems.push(`${file.slice(1)}: ${reason}`);
      }
    }
    return loaded;
  };
}

/** What the bundler says of a broken module. */
interface Fault {
  id?: string;
  message: string;
  loc?: { line: number };
}

/** Bundling fails as a whole, so each broken module is replaced by one that throws its error when it is used. */
async function run(root: string, broken = new Map<string, string>()): Promise<Record<Kind, Modules>> {
  try {
    const result = (await build({
      root,
      configFile: false,
      publicDir: false,
      logLevel: "silent",
      plugins: [
        {
          name: "broken-modules",
          enforce: "pre",
          load: (id) =>
            broken.has(id) ? `throw new Error(${JSON.stringify(broken.get(id))}); export {}` : null,
        },
      ],
      build: {
        ssr: join(import.meta.dirname, "content.ts"),
        write: false,
        minify: false,
        rolldownOptions: { output: { format: "cjs", codeSplitting: false } },
      },
    })) as Rolldown.RolldownOutput;
    const exports = {};
    compileFunction(result.output[0].code, ["exports", "require"], { filename: "content.js" })(
      exports,
      createRequire(import.meta.url),
    );
    return exports as Record<Kind, Modules>;
  } catch (error) {
    const known = broken.size;
    for (const { id, message, loc } of (error as { errors?: Fault[] }).errors ?? [])
      if (id) broken.set(id, `${message.split("\n")[0]}${loc ? ` (line ${loc.line})` : ""}`);
    if (broken.size === known) throw error;
    return run(root, broken);
  }
}
