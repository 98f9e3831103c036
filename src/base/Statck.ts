/** A stack; its top is the end of the list. */
export class Statck<T> {
  private readonly _store: T[] = [];

  get Length(): number {
    return this._store.length;
  }

  Push(value: T): void {
    this._store.push(value);
  }

  Pop(): T | undefined {
    return this._store.pop();
  }

  /** Counted from the bottom. */
  Get(index: number): T | undefined {
    return this._store[index];
  }

  RemoveIndex(index: number): T | undefined {
    return this._store.splice(index, 1)[0];
  }

  /** Removes the first match from the bottom; tells whether there was one. */
  RemoveItem(predicate: (value: T) => unknown): boolean {
    const index = this._store.findIndex(predicate);
    if (index < 0) return false;
    this._store.splice(index, 1);
    return true;
  }

  Insert(index: number, value: T): void {
    this._store.splice(index, 0, value);
  }

  Clear(): void {
    this._store.length = 0;
  }
}
