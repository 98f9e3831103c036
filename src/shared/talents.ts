import type { AttrID } from "./attributes";
import type { Tables } from "./tables";
import type { TalentRow } from "./tables/talents";

/** The ladder has two branches: the plain one, and beside it the extra one. */
export enum Branch {
  Normal = 0,
  Extra = 1,
}

/** Number of the highest lit node of each branch; 0 = none. */
export type TalentProgress = readonly [normal: number, extra: number];

/** What a row of the ladder holds on a branch. Without `effect` it has no node there. */
export function talentNode(row: TalentRow, branch: Branch) {
  return branch === Branch.Normal
    ? { effect: row.effect, attr: row.attr, consume: row.consume, name: row.name, desc: row.desc }
    : { effect: row.exEffect, attr: row.exAttr, consume: row.exConsume, name: row.exName, desc: row.exDesc };
}

/** The lit nodes, the highest first, and in a row the plain one before the extra one. */
function* lit({ talentConfig }: Pick<Tables, "talentConfig">, progress: TalentProgress) {
  const rows = Object.entries(talentConfig);
  for (const [key, row] of rows.reverse())
    for (const branch of [Branch.Normal, Branch.Extra]) {
      const node = talentNode(row, branch);
      if (node.effect && Number(key) <= progress[branch]) yield node;
    }
}

/** How often each skill of the lit nodes counts. */
export function talentSkills(
  tables: Pick<Tables, "talentConfig">,
  progress: TalentProgress,
): Map<number, number> {
  const skills = new Map<number, number>();
  for (const { effect } of lit(tables, progress)) skills.set(effect!, (skills.get(effect!) ?? 0) + 1);
  return skills;
}

export function talentBonuses(
  tables: Pick<Tables, "talentConfig">,
  progress: TalentProgress,
): Map<AttrID, number> {
  const sums = new Map<AttrID, number>();
  for (const { attr = [] } of lit(tables, progress))
    for (const [attribute, value] of attr) sums.set(attribute, (sums.get(attribute) ?? 0) + value);
  return sums;
}
