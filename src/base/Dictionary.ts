/** A map in order of insertion, whose lists of keys and values are only rebuilt after a change. */
export class Dictionary<K, V> {
  private readonly map = new Map<K, V>();
  private readonly _values: V[] = [];
  private readonly _keys: K[] = [];
  private _valueState = true;
  private _keyState = true;

  Set(key: K, value: V): void {
    this.changed();
    this.map.set(key, value);
  }

  Get(key: K): V | undefined {
    return this.map.get(key);
  }

  ContainsKey(key: K): boolean {
    return this.map.has(key);
  }

  Count(): number {
    return this.map.size;
  }

  Remove(key: K): boolean {
    this.changed();
    return this.map.delete(key);
  }

  Clear(): void {
    this.changed();
    this.map.clear();
    this._values.length = 0;
    this._keys.length = 0;
  }

  /** The dictionary's own list: the same object at every call, refilled after a change. */
  Values(): V[] {
    if (this._valueState) refill(this._values, this.map.values());
    this._valueState = false;
    return this._values;
  }

  /** As `Values`. */
  Keys(): K[] {
    if (this._keyState) refill(this._keys, this.map.keys());
    this._keyState = false;
    return this._keys;
  }

  /** Walks the live map: entries may be removed on the way. */
  ForEach(visit: (value: V, key: K) => void): void {
    this.map.forEach((value, key) => {
      visit(value, key);
    });
  }

  private changed(): void {
    this._valueState = true;
    this._keyState = true;
  }
}

function refill<T>(list: T[], items: Iterable<T>): void {
  list.length = 0;
  for (const item of items) list.push(item);
}
