type Predicate<T> = (item: T, index: number, list: readonly T[]) => unknown;

/** The first element for which the predicate holds. */
export function FindItem<T>(list: readonly T[], predicate: Predicate<T>): T | undefined {
  return list.find(predicate);
}

/** Index of the first that fits, -1 without one. */
export function FindItemIndex<T>(list: readonly T[], predicate: Predicate<T>): number {
  return list.findIndex(predicate);
}

/** Removes the first element for which the predicate holds; tells whether there was one. */
export function RemoveItem<T>(list: T[], predicate: Predicate<T>): boolean {
  const index = list.findIndex(predicate);
  if (index < 0) return false;
  list.splice(index, 1);
  return true;
}

/** Removes and returns the element at the index. */
export function RemoveIndex<T>(list: T[], index: number): T | undefined {
  return list.splice(index, 1)[0];
}

/** Empties the list itself: every holder of it sees it empty. */
export function Clear(list: unknown[]): void {
  list.length = 0;
}

/** Exchanges two elements. */
export function Switch<T>(list: T[], first: number, second: number): void {
  const item = list[first];
  list[first] = list[second];
  list[second] = item;
}
