import { expect, it } from "vitest";
import { run } from "../fixture";
import type { Battle, Hero, Monster } from "../types";
import { Damage } from "./damage";
import { field } from "./field";

type Change = (battle: Battle, hero: Hero, bug: Monster) => void;

/** The knight's power is 1000, and nothing else counts unless a case says so. */
it.each<[string, number, number, Change?]>([
  ["a rate of 150 %", 15000, 1500],
  ["a fraction, which counts as a whole", 15001, 1501],
  [
    "attack and damage multiply, what raises the same adds up",
    10000,
    1800,
    (battle, hero) => {
      Object.assign(battle.attacks.Main[1], { atkEx: 1000, dmgEx: 2000, sysDmg: 1000 });
      hero.attr[3] = 1000;
      hero.attr[2] = 2000;
    },
  ],
  [
    "a bug that takes more",
    10000,
    1200,
    (_, _hero, bug) => {
      bug.attr[2] = 2000;
    },
  ],
  [
    "a bug that resists the job",
    10000,
    800,
    (_, hero, bug) => {
      bug.config = { ...bug.config, resistant: { [hero.job]: 0.8 } };
    },
  ],
  [
    "no use against a boss",
    10000,
    1000,
    (_, hero) => {
      hero.attr[6] = 5000;
    },
  ],
  [
    "a boss",
    10000,
    1500,
    (_, hero, bug) => {
      hero.attr[6] = 5000;
      bug.config = { ...bug.config, type: 2 };
    },
  ],
  [
    "a lucky hit",
    10000,
    2000,
    (battle, hero) => {
      hero.attr[4] = 99999;
      hero.attr[5] = 5000;
      Object.assign(battle, { random: () => 0.79 });
    },
  ],
  [
    "luck has its limit",
    10000,
    1000,
    (battle, hero) => {
      hero.attr[4] = 99999;
      Object.assign(battle, { random: () => 0.81 });
    },
  ],
  [
    "a wall that has fallen",
    10000,
    0,
    (battle) => {
      battle.attr.updateParam(3, 0, 0);
    },
  ],
])("damage with %s", (_, rate, damage, change) => {
  const { battle, hero, bugs } = field({}, [[0, 900]], { attr: { CritRate: 15000 } });
  run(battle, 64);
  const [bug] = bugs as [Monster];
  change?.(battle, hero, bug);
  Damage(battle, bug, hero, hero.power, rate, 1000002, 1);
  expect(bug.hpMax - bug.hp).toBe(damage);
  const group = 100 * bug.config.type;
  const { HeroDamage } = battle;
  expect([0, 1, group, group + 1].map((key) => HeroDamage[key])).toEqual(Array(4).fill(damage));
});
