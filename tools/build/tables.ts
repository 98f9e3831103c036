import type { AwardRecord } from "../../src/shared/tables";
import type { References } from "../../src/shared/tables/references";
import { format } from "../../src/shared/text";
import type { Loaded } from "./load";

type Table = Record<string, unknown> | unknown[];
export type JoinedTables = Record<string, Table>;

/** Tables by name. Several files may add rows to one: lists follow each other, keys must differ. */
export function joinTables(files: Loaded<JoinedTables>[], problems: string[]): JoinedTables {
  const tables: JoinedTables = {};
  for (const { file, value } of files)
    for (const [name, rows] of Object.entries(value)) {
      const table = tables[name];
      if (!table) tables[name] = Array.isArray(rows) ? [...rows] : { ...rows };
      else if (Array.isArray(table) && Array.isArray(rows)) table.push(...rows);
      else
        for (const [key, row] of Object.entries(rows)) {
          if (key in table) problems.push(`${file}: ${name} has two rows "${key}"`);
          (table as Record<string, unknown>)[key] = row;
        }
    }
  return tables;
}

/** The game looks opcodes up in one map; content writes each beside its skill. */
export function collectOpcodes(tables: JoinedTables): void {
  const typeMap: Record<string, number> = {};
  for (const [id, row] of Object.entries(tables.skillCnf ?? {})) {
    const { op, ...rest } = row as { op: number };
    typeMap[id] = op;
    Object.assign(tables.skillCnf!, { [id]: rest });
  }
  if (tables.skillBaseCnf) Object.assign(tables.skillBaseCnf, { typeMap });
}

/** Finds values that name a row or a file which does not exist; a line for each. Images are handed to `needImage`. */
export function checkReferences(
  tables: JoinedTables,
  references: References,
  files: ReadonlySet<string>,
  needImage: (name: string) => void,
): string[] {
  const problems = new Set<string>();
  for (const [table, columns] of Object.entries(references))
    for (const [column, target] of Object.entries(columns as Record<string, string>)) {
      const [kind, pattern = ""] = target.split(" ");
      const keys = kind === "image" || kind === "file" ? files : keysOf(tables, target);
      for (const value of valuesOf(tables[table], column))
        if (kind === "image") needImage(format(pattern, value));
        else if (!keys.has(format(pattern || "{0}", value)))
          problems.add(`${table}.${column}: no ${kind} ${format(pattern || "{0}", value)}`);
    }
  for (const [table, rows] of Object.entries(tables))
    for (const award of unknownAwards(tables, rows)) problems.add(`${table}: no ${award}`);
  return [...problems];
}

/** What a row of "table" or "table.column" is named by. Rows of a list go by their `id`. */
function keysOf(tables: JoinedTables, target: string): Set<string> {
  const [table, column = "id"] = target.split(".");
  const rows = tables[table] ?? {};
  const byKey = !target.includes(".") && !Array.isArray(rows);
  return new Set(byKey ? Object.keys(rows) : [...valuesOf(rows, column)].map(String));
}

/** All values of a column, wherever it stands in the rows; 0 and empty texts name nothing. */
function* valuesOf(rows: unknown, column: string): Generator<unknown> {
  if (typeof rows !== "object" || rows === null) return;
  for (const [key, value] of Object.entries(rows))
    if (key !== column) yield* valuesOf(value, column);
    else if (typeof value === "object")
      yield* Object.values(value ?? {})
        .flat()
        .filter(Boolean);
    else if (value) yield value;
}

/** Awards, prices and costs are told by their shape, wherever they stand. Bag items have a table, all others share one. */
function* unknownAwards(tables: JoinedTables, value: unknown): Generator<string> {
  if (typeof value !== "object" || value === null) return;
  const { type, id, count } = value as Partial<AwardRecord>;
  if (typeof type !== "number" || typeof id !== "number" || typeof count !== "number") {
    for (const part of Object.values(value)) yield* unknownAwards(tables, part);
    return;
  }
  const rows = tables[type === 6 ? "itemConfig" : "hbconfig"];
  const keys = type === 6 ? [id] : [type * 1000 + id, type * 1000];
  if (rows && !keys.some((key) => key in rows)) yield `award of type ${type} and id ${id}`;
}
