import { expect, it } from "vitest";
import { type SmallEnv, smallBattle } from "./fixture";
import { type BattleInit, loadout, type Owned } from "./loadout";

const skill = (op: number) => ({ op, param: [] });
const { tables } = smallBattle({
  unopened: true,
  skills: { 11: skill(2), 12: skill(2), 13: skill(1), 14: skill(2), 15: skill(2), 16: skill(2) },
}).env as SmallEnv;

const init: BattleInit = {
  id: 3,
  bId: 8,
  bType: 2,
  isNew: 0,
  randomIdx: 5,
  attr: [],
  board: [1, 101],
  hero: [
    { id: 1, level: 4, star: 1 },
    { id: 2, level: 1, star: 1, power: 50 },
  ],
};
const owned: Owned = {
  power: (hero) => 100 * hero,
  brought: ([first]) => [
    {
      skills: [
        [11, 1],
        [13, 1],
        [99, 1],
      ],
    },
    {
      skills: [
        [14, 1],
        [12, first.level],
      ],
      display: { 20: 14, 21: 21 },
    },
    { skills: [[12, 2]] },
    { skills: [[15, 1]], refEquip: { 15: 1 } },
    { toySkill: [16] },
  ],
  lineUp: [1, 2],
  sysAttr: [0],
  record: 0,
  factor: 10000,
  bless: [],
};

it("joins what the player brings, in its order, and leaves out what is no skill to use", () => {
  const { data, hero, actionExtra } = loadout(tables, init, owned);
  expect(data).toMatchObject({ uid: 8, playType: 1, chapter: 3, newPlay: -1, randomIndex: 5 });
  expect(hero.map(({ power }) => power)).toEqual([100, 50]);
  expect([...actionExtra.initSkill!]).toEqual([
    [11, 1],
    [14, 1],
    [12, 6],
    [15, 1],
  ]);
  expect(actionExtra).toMatchObject({ toyPower: 300, refEquip: { 15: 1 }, display: { 20: 14, 21: 21 } });
});
