import { expect, test } from "vitest";
import { run, type SmallEnv, smallBattle } from "../../src/battle/rules/fixture";
import { Class } from "../../src/battle/rules/skills/classes";
import type { Tables } from "../../src/shared/tables";
import { Attributes, heroOfSkill } from "../../src/shared/tables/skills";
import { collectOpcodes, type JoinedTables, joinTables } from "../../tools/build/tables";

const files = import.meta.glob<JoinedTables>(["./*.ts", "!./*.test.ts"], { import: "default", eager: true });
const problems: string[] = [];
const joined = joinTables(
  Object.entries(files).map(([file, value]) => ({ file, value })),
  problems,
);
collectOpcodes(joined);
const tables = joined as unknown as Tables;

/** Opcodes that need nobody to work on: changes of numbers, switches, risen heroes. */
const certain = [2, 9, 98];
const heroes = Object.keys(tables.heroConfig).map(Number);

/** The four heroes in turn, with stages from 1 to 3 and coins between them. */
function open(line: number[]) {
  const pieces = [...line.flatMap((hero) => [hero * 100 + 3, hero * 100 + 2, hero * 100 + 1]), 1];
  return smallBattle({
    tables,
    start: {
      heroMap: Array.from(
        { length: 42 },
        (_, cell) => pieces[(cell * 5 + Math.floor(cell / 7)) % pieces.length],
      ),
      hero: line.map((id) => ({ id, power: 1000, level: 1 })),
    },
  });
}

/** Everything that a player can be given, of a hero or, for 0, of all others. */
const cardsOf = (hero: number) =>
  Object.values(tables.skillCnf).filter(({ id, color }) => color && heroOfSkill(id) === hero);

test.each([0, ...heroes])("cards of hero %i: each does something, before a fight and in it", (hero) => {
  const line = [...new Set([hero || 1, 8, 4, 10, 14])].slice(0, 4);
  for (const { id, name, desc } of cardsOf(hero)) {
    expect([id, name, desc], `${id}`).not.toContain(undefined);
    const battle = open(line);
    const { Deal } = battle.log;
    battle.actions.Use(id, false);
    if (certain.includes(tables.skillBaseCnf.typeMap[id]) && !tables.skillCnf[id].period)
      expect(battle.log.Deal, `${id} does nothing`).toBeGreaterThan(Deal);
    run(battle, 1000, 50);
    battle.days.Fighting = true;
    battle.actions.Use(id, false);
    run(battle, 4000, 50);
    expect([id, (battle.env as SmallEnv).notices]).toEqual([id, []]);
  }
});

test("a skill keeps its colour, or gets a finer one, as it gets better", () => {
  const colors = Object.values(tables.heroConfig).flatMap(({ skillId }) =>
    skillId.map((chain) => chain.map(([, id]) => tables.skillCnf[id].color ?? 0)),
  );
  expect(colors.filter((chain) => chain.some((color, index) => color < chain[index - 1]))).toEqual([]);
});

test("skills and bugs name only skills, shots and buffs that exist", () => {
  const { skillCnf, skillBaseCnf, skillPrefabCnf, buffCnf, monsterCnf } = tables;
  const lost: string[] = [];
  const check = (who: string | number, id: number | undefined, rows: object) => {
    if (id && !(id in rows)) lost.push(`${who} names ${id}`);
  };
  for (const { id, param = [] } of Object.values(skillCnf)) {
    const opcode = skillBaseCnf.typeMap[id];
    const { Runs, Reads } = Class[opcode]!;
    for (const places of [Runs, Reads])
      for (const place of places?.(param.length) ?? []) check(id, param[place], skillCnf);
    if (opcode === 7) check(id, param[0], skillPrefabCnf);
    if (opcode === 4 || opcode === 5) check(id, param[0], buffCnf);
  }
  for (const { desc, ai } of Object.values(monsterCnf)) check(desc, ai, skillCnf);
  expect(lost).toEqual([]);
});

test("a card's numbers are those of its skill, where it changes the battle's", () => {
  const wrong = Object.values(tables.skillCnf).filter(({ desc = "", param = [] }) => {
    const told = [...desc.replace(/\{.*?\}/g, "").matchAll(/\d+/g)].map(Number);
    return (
      param[0] === Attributes && !told.every((n) => param.some((is) => [n, 100 * n].includes(Math.abs(is))))
    );
  });
  expect(wrong.map(({ id, desc }) => [id, desc])).toEqual([]);
});
