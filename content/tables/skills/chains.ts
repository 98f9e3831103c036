import { heroSkill } from "../../../src/shared/tables/skills";

// Which skills a hero gains outside battles.

/** Levels at which the attack, and the mark or its burst, become stronger. */
export const AttackSteps = [10, 30, 50, 70];
export const MarkSteps = [20, 40, 60];

/** `skillId` of a hero: chains of [level, skill]. */
export const levelSkills = (hero: number): [level: number, skill: number][][] => [
  [
    [1, heroSkill(hero, 1)],
    ...AttackSteps.map((level, i): [number, number] => [level, heroSkill(hero, 21 + i)]),
  ],
  [
    [1, heroSkill(hero, 16)],
    ...MarkSteps.map((level, i): [number, number] => [level, heroSkill(hero, 25 + i)]),
  ],
];

/** `starUpskillId` of a hero: cards that it holds from the start of a battle. */
export const starSkills = (hero: number, topStar: number): [star: number, skill: number][] =>
  [
    [3, 16],
    [5, 15],
    [8, 11],
    [10, 14],
    [15, 17],
  ]
    .filter(([star]) => star! <= topStar)
    .map(([star, skill]) => [star!, heroSkill(hero, skill!)]);
