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
});

// Whoever needs one of them at the login brings them all: most features lean on the heroes.
it.each(["../net/schema/schema.js", "../features/hero/HeroModel", "./features"])(
  "the page's first script does without %s",
  async (file) => {
    vi.resetModules();
    const asked = vi.fn(() => ({}));
    vi.doMock(file, asked);
    await Promise.all([import("./bindings"), import("./Main")]);
    vi.doUnmock(file);
    expect(asked).not.toHaveBeenCalled();
  },
);
