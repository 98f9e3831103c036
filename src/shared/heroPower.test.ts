import { expect, test } from "vitest";
import { AttrID } from "./attributes";
import { fightPower, heroAttack, levelSkills, starSkills } from "./heroPower";

test("power is the hero's attack and its player's bonuses, each rounded up", () => {
  const level = { attr: [[AttrID.HeroAtk, 500]], attrEx: [[AttrID.HeroAtk, 12]], evolution: 0 } as const;
  const star = { atkGrowthCoef: 2500, attr: [1, 30], heroImg: 1, lvlimit: 30 } as const;
  const attack = heroAttack(structuredClone(level) as never, structuredClone(star) as never);
  const sums = { [AttrID.AtkRate_Job_2]: 700, [AttrID.AtkRate]: 1500, [AttrID.Atk]: 40 };
  expect([attack, fightPower(attack, 2, sums), fightPower(100, 2, { [AttrID.AtkRate_Job_2]: 700 })]).toEqual([
    667, 855, 108,
  ]);
  expect(heroAttack()).toBe(0);
});

test("each chain gives the skill that the hero's level has reached", () => {
  const hero = {
    skillId: [
      [
        [1, 11],
        [10, 12],
        [20, 13],
      ],
      [[15, 21]],
    ] as [number, number][][],
    starUpskillId: [
      [3, 31],
      [5, 32],
    ] as [number, number][],
  };
  expect([1, 10, 99].map((level) => levelSkills(hero, level))).toEqual([
    [[11, 11]],
    [[11, 12]],
    [
      [11, 13],
      [21, 21],
    ],
  ]);
  expect(starSkills(hero, 4)).toEqual([31]);
});
