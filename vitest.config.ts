import { defineConfig } from "vitest/config";
import { pixiInOneFile } from "./test/pixi.ts";

export default defineConfig({
  publicDir: false,
  resolve: { alias: [{ find: /^pixi\.js(\/.*)?$/, replacement: await pixiInOneFile() }] },
  test: {
    reporters: ["default", "./test/closing.ts"],
    // What a test that passes has said is of no use to anybody.
    silent: "passed-only",
    // A busy machine is no fault of a test: these only end what hangs.
    testTimeout: 300_000,
    hookTimeout: 300_000,
    expect: { poll: { timeout: 120_000 } },
    projects: [
      {
        // Needs neither page nor engine.
        extends: true,
        test: {
          name: "rules",
          include: ["src/battle/rules/**/*.test.ts"],
          sequence: { groupOrder: 0 },
        },
      },
      {
        extends: true,
        test: {
          name: "unit",
          include: ["{src,server,content,tools}/**/*.test.{ts,tsx}"],
          exclude: ["src/battle/rules/**"],
          setupFiles: ["test/setup.ts"],
          sequence: { groupOrder: 0 },
        },
      },
      {
        extends: true,
        test: {
          name: "browser",
          include: ["test/browser/*.test.ts"],
          globalSetup: ["test/browser/setup.ts"],
          // Pages draw without a graphics card, each on several cores.
          maxWorkers: 3,
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
});
