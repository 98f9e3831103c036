/** The table of all nodes and trees. */
export const globalScope = 0;

/** The values of one scope. */
export class DataTable {
  readonly #values = new Map<string, unknown>();

  Contains(key: string): boolean {
    return this.#values.has(key);
  }

  Remove(key: string): void {
    this.#values.delete(key);
  }

  SetValue(key: string, value: unknown): void {
    this.#values.set(key, value);
  }

  /** 0, false and the empty text are no values. */
  GetValue<Value>(key: string): Value | undefined {
    return (this.#values.get(key) as Value) || undefined;
  }
}

/** What the nodes of a tree know: each has a table under its number, the tree has one, and one is for all. */
export class BlackBoard {
  readonly #tables = new Map<number, DataTable>([[globalScope, new DataTable()]]);

  Contains(key: string, id = globalScope): boolean {
    return this.GetDataTable(id).Contains(key);
  }

  Remove(key: string, id = globalScope): void {
    this.GetDataTable(id).Remove(key);
  }

  GetValue<Value>(key: string, id = globalScope): Value | undefined {
    return this.GetDataTable(id).GetValue<Value>(key);
  }

  SetValue(key: string, value: unknown, id = globalScope): void {
    this.GetDataTable(id).SetValue(key, value);
  }

  /** Made when it is first asked for. */
  GetDataTable(id = globalScope): DataTable {
    const scope = Math.max(globalScope, id);
    const table = this.#tables.get(scope) ?? new DataTable();
    this.#tables.set(scope, table);
    return table;
  }
}
