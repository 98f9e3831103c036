/** Leaves `count` of the items, in the order in which chance draws them; all, as they stand, when there are no more. */
export function draw<T>(items: T[], count: number, random: () => number): T[] {
  if (count >= items.length) return items;
  for (let i = 0; i < count; i++) {
    const other = i + Math.floor(random() * (items.length - i));
    [items[i], items[other]] = [items[other], items[i]];
  }
  items.length = count;
  return items;
}
