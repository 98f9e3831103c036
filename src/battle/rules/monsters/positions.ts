import type { MonsterRow, MonsterSettings } from "../../../shared/tables/monsters";

/** Flat (column, row) pairs. */
export type Places = readonly number[];

/** Where a wave of these bugs comes in. */
export function entrances(row: MonsterRow, set: number, settings: MonsterSettings): Places {
  return row.pos?.[set] ?? settings.entrancePos;
}

/** `count` of the places, none twice; all of them when there are no more. */
export function pickPlaces(places: Places, count: number, random: () => number): number[] {
  const pairs = places.length >> 1;
  if (count >= pairs) return places.slice(0, pairs * 2);
  const order = Array.from({ length: pairs }, (_, index) => index);
  const picked: number[] = [];
  for (let i = 0; i < count; i++) {
    const other = i + Math.trunc(random() * (pairs - i));
    const index = order[other];
    order[other] = order[i];
    picked.push(places[2 * index], places[2 * index + 1]);
  }
  return picked;
}

/** Each bug at one of the places, several at one if need be; none without places. */
export function scatter(places: Places, count: number, random: () => number): number[] {
  const pairs = places.length >> 1;
  const picked: number[] = [];
  for (let i = 0; pairs > 0 && i < count; i++) {
    const index = Math.trunc(random() * pairs);
    picked.push(places[2 * index], places[2 * index + 1]);
  }
  return picked;
}

/**
 * Whether beginners can reach a column: a hero fights in it, or it lies beside the board. Nothing to choose when heroes
 * fight in every column or in none.
 */
export function reachable(
  fighting: ReadonlySet<number>,
  columns: number,
): ((column: number) => boolean) | null {
  if (fighting.size === 0 || fighting.size === columns) return null;
  const right = columns >> 1;
  const left = columns - right;
  return (column) => {
    if (column < -left || column > columns - left) return true;
    // The middle column of an odd board is both -1 and 0.
    return (column < 0 && fighting.has(column + left)) || (column >= 0 && fighting.has(column - 1 + left));
  };
}

export function keep(places: Places, allowed: (column: number) => boolean): number[] {
  const kept: number[] = [];
  for (let i = 0; i < places.length; i += 2) if (allowed(places[i])) kept.push(places[i], places[i + 1]);
  return kept;
}
