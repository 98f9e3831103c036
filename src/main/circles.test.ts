import { readdirSync, readFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { expect, it } from "vitest";

const folder = join(import.meta.dirname, "../features");
const files = readdirSync(folder, { recursive: true, encoding: "utf8" }).filter((file) =>
  /(?<!\.test)\.ts$/.test(file),
);

/** Files of features whose values this one uses. Types tie nothing together. */
function importsOf(file: string): string[] {
  const lines = readFileSync(join(folder, file), "utf8").matchAll(
    /^(?:import|export) (?!type )([^;]*?) from "(\..*?)"/gm,
  );
  return [...lines]
    .filter(([, names]) => !/^\{(\s*type \w+,?)+\s*\}$/.test(names!))
    .map(([, , path]) => `${join(dirname(file), path!)}.ts`)
    .filter((path) => files.includes(path));
}

it("a model can be read and tested without most others: no circle of imports has more than seven files", () => {
  const imports = new Map(files.map((file) => [file, importsOf(file)]));
  const reach = (file: string, found = new Set<string>()): Set<string> => {
    for (const next of imports.get(file)!) if (!found.has(next)) reach(next, found.add(next));
    return found;
  };
  const reached = new Map(files.map((file) => [file, reach(file)]));
  const circles = files.map((file) =>
    [...reached.get(file)!].filter((other) => reached.get(other)!.has(file)).sort(),
  );
  expect(circles.flat()).toContain(join("hero", "HeroModel.ts"));
  expect(circles.filter(({ length }) => length > 7)).toEqual([]);
});
