import { expect, it, vi } from "vitest";

const files = import.meta.glob(["../{base,net,ui,features,battle}/**/*.ts", "!**/*.{test,d}.ts"]);

// Models call each other in circles. That is fine as long as no file needs another one to be there first.
it("any file can be the first one to load", async () => {
  const broken: string[] = [];
  for (const [file, load] of Object.entries(files)) {
    vi.resetModules();
    await load().catch((error) => broken.push(`${file}: ${error.message}`));
  }
  expect(broken).toEqual([]);
}, 120_000);
