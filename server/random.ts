/** An entry of the list, each as likely as the others. */
export const draw = <T>(list: readonly T[]): T => list[Math.floor(Math.random() * list.length)];

export function shuffled<T>(list: readonly T[]): T[] {
  const left = [...list];
  return list.map(() => left.splice(Math.floor(Math.random() * left.length), 1)[0]);
}

/** One of them by its chance; nothing for what the chances leave out of `whole`. */
export function drawByChance<T>(
  list: readonly (readonly [value: T, chance: number])[],
  whole = list.reduce((sum, [, chance]) => sum + chance, 0),
): T | undefined {
  let luck = whole * Math.random();
  for (const [value, chance] of list) {
    if (luck < chance) return value;
    luck -= chance;
  }
  return undefined;
}
