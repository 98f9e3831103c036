import { readLayouts } from "../../src/battle/rules/layouts";
import type { PrefabLayout } from "../../src/shared/layout/elements";
import { seededNumbers } from "../../src/shared/seededNumbers";
import { collectOpcodes, type JoinedTables, joinTables } from "../../tools/build/tables";
import type { Content } from "../../tools/play/games";

/** The game's own content as it is written, without a build. */
const parts = import.meta.glob<JoinedTables>(["/content/tables/*.ts", "!**/*.test.ts"], {
  import: "default",
  eager: true,
});
const clips = import.meta.glob<object>(["/content/clips/*.ts", "!**/*.test.ts"], {
  import: "default",
  eager: true,
});
const prefabs = import.meta.glob<PrefabLayout | PrefabLayout[]>(
  ["/content/**/*.prefab.tsx", "/src/battle/**/*.prefab.tsx"],
  { import: "default", eager: true },
);

const tables = joinTables(
  Object.entries(parts).flatMap(([file, value]) => (value ? { file, value } : [])),
  [],
);
collectOpcodes(tables);
const layouts = Object.values(prefabs).flat();
Object.assign(tables, { battleLayouts: readLayouts(layouts, Object.assign({}, ...Object.values(clips))) });
const files = new Map<string, unknown>([
  ...Object.values(clips).flatMap((all) => Object.entries(all)),
  ...layouts.map((layout): [string, unknown] => [layout.address, layout]),
]);

export const content = { tables, num: seededNumbers().num, files } as unknown as Content & {
  files: ReadonlyMap<string, unknown>;
};
