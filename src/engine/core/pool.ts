const free = new Map<string, object[]>();
const pooled = new WeakSet<object>();

/** Free objects kept by a sign. Giving back what already lies in the pool does nothing. */
export class Pool {
  static take<T extends object>(sign: string, make: () => T): T {
    const item = free.get(sign)?.pop();
    if (!item) return make();
    pooled.delete(item);
    return item as T;
  }

  static give(sign: string, item: object): void {
    if (pooled.has(item)) return;
    pooled.add(item);
    const items = free.get(sign);
    if (items) items.push(item);
    else free.set(sign, [item]);
  }

  static list(sign: string): readonly object[] {
    return free.get(sign) ?? [];
  }

  static empty(sign: string): void {
    for (const item of Pool.list(sign)) pooled.delete(item);
    free.delete(sign);
  }
}
