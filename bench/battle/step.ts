import { run, type SmallSkill, smallBattle } from "../../src/battle/rules/fixture";
import { heroSkill } from "../../src/shared/tables/skills";

/** A turning, an aimed, a straight and a standing shot: kind, shape, speed and way of each hero from 1. */
const shots = [
  ["AngularSkillCollider", { width: 40, height: 150, y: 75 }, 0.36, 1100],
  ["EmitSkillCollider", { radius: 25 }, 0.2, 600],
  ["LinearSkillCollider", { radius: 25 }, 0.2, 600],
  ["SkillCollider", { radius: 200 }, 1, 3000],
] as const;

const skills: Record<number, SmallSkill> = {};
for (const [index, [, , speed, end]] of shots.entries()) {
  const hero = index + 1;
  skills[heroSkill(hero, 1)] = { op: 0, level: 0, param: [100095, 0, 0, heroSkill(hero, 2), 0] };
  skills[heroSkill(hero, 2)] = { op: 7, level: 0, param: [hero, 0, 1, 1e6, 1, speed, end, 10000] };
}

const place = (bug: number) => ({ x: ((bug * 83) % 700) - 350, y: 500 - ((bug * 131) % 900) });

/** Milliseconds that a step of a full fight takes: 42 fighters, 100 bugs and some 60 shots that hit them. */
export function measureStep(): number {
  const waves = Array.from({ length: 13 }, () => [1, 8, 1, 0.05]).flat();
  const battle = smallBattle({
    board: Array.from({ length: 6 }, (_, row) =>
      Array.from({ length: 7 }, (_, column) => 100 * (((row * 7 + column) % shots.length) + 1) + 2),
    ),
    skills,
    monsters: { 1: { hp: [0, 1e12], pos: { 1: [-4, -3, -2, -1, 1, 2, 3, 4].flatMap((x) => [x, 12]) } } },
    days: { 1: { monster: [...waves, 0, 0, 0, 0] } },
    tables: {
      skillPrefabCnf: Object.fromEntries(shots.map((_, i) => [i + 1, Array(5).fill(`${i}`)])),
      battleLayouts: {
        shots: Object.fromEntries(shots.map(([kind, shape], i) => [i, { kind, fields: { cd: 300, shape } }])),
      },
    },
  });
  // No server takes the log away here.
  battle.log.Cache = () => {};
  battle.days.Fighting = true;
  run(battle, 6000);
  for (const [index, bug] of battle.monsters.List.entries()) Object.assign(bug, place(index));
  const steps = 1000;
  const rounds = Array.from({ length: 12 }, () => {
    const start = performance.now();
    run(battle, steps * 16);
    return (performance.now() - start) / steps;
  });
  return Math.min(...rounds);
}
