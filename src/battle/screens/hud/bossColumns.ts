import { DamageStats } from "../../../shared/battle";
import type { Tables } from "../../../shared/tables";
import type { DayRow } from "../../../shared/tables/chapters";
import type { MonsterRow } from "../../../shared/tables/monsters";

/** Entries of a wave: monster, count, position set, delay. */
const waveSize = 4;

/** Where the bosses of a day come, as runs of neighbouring columns from the left. */
export function bossColumns(
  day: DayRow | undefined,
  monsters: Tables["monsterCnf"],
): [first: number, last: number][] {
  const columns = new Set<number>();
  for (let i = 0; i < (day?.monster.length ?? 0); i += waveSize) {
    const row = monsters[day!.monster[i]];
    for (let column = row?.bossColL ?? 0; column <= (row?.bossColR ?? -1); column++) columns.add(column);
  }
  const runs: [first: number, last: number][] = [];
  for (const column of [...columns].sort((a, b) => a - b)) {
    const run = runs.at(-1);
    if (run && run[1] === column - 1) run[1] = column;
    else runs.push([column, column]);
  }
  return runs;
}

/** The first boss of a day. */
export function bossOf(day: DayRow | undefined, monsters: Tables["monsterCnf"]): MonsterRow | undefined {
  const first =
    day?.monster.findIndex((id, at) => at % waveSize === 0 && monsters[id]?.type === DamageStats.Boss) ?? -1;
  return first < 0 ? undefined : monsters[day!.monster[first]];
}

/** A bug's description begins with its name. */
export const nameOf = ({ desc }: MonsterRow): string => desc.split("：")[0];
