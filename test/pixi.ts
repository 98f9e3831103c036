import { existsSync } from "node:fs";
import { dirname, join } from "node:path";
import { build } from "vite";
import packages from "../package.json" with { type: "json" };

const version = packages.dependencies["pixi.js"];

/** What the engine imports of the renderer. */
const parts = `export * from "pixi.js"; import "pixi.js/filters"; import "pixi.js/graphics"; import "pixi.js/text";`;

/** The renderer as one file: it has 757, and every test file would load them all. */
export async function pixiInOneFile(): Promise<string> {
  const file = join(import.meta.dirname, `../node_modules/.cache/pixi-${version}.mjs`);
  if (existsSync(file)) return file;
  await build({
    configFile: false,
    publicDir: false,
    logLevel: "warn",
    ssr: { noExternal: true },
    plugins: [
      {
        name: "renderer",
        resolveId: (id) => (id === "renderer" ? id : null),
        load: (id) => (id === "renderer" ? parts : null),
      },
    ],
    build: {
      ssr: true,
      minify: false,
      outDir: dirname(file),
      emptyOutDir: false,
      rolldownOptions: {
        input: "renderer",
        output: { codeSplitting: false, entryFileNames: `pixi-${version}.mjs` },
      },
    },
  });
  return file;
}
