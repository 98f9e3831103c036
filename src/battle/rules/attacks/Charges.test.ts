import { expect, it, vi } from "vitest";
import { run, type Small, smallBattle } from "../fixture";

const extra = { toyPower: 1000.6, display: {}, refEquip: {} };
const withSkills = ({ attr, ...more }: Small = {}) =>
  smallBattle({
    ...more,
    attr: { MixSkillExpMax: 100, ToySkillExpMax: 100, ...attr },
    skills: {
      13001: { op: 1, level: 0 },
      13002: { op: 1, level: 0 },
      14001: { op: 4, level: 0, param: [1, 10000] },
    },
    start: { actionExtra: { ...extra, mixSkill: [13001, 13002], toySkill: [14001] } },
    tables: { commanderSkillConfig: { 1: {}, 2: { 14001: { id: 14001, type: 2, skillType: 1, cd: 2.5 } } } },
    num: [6000, 1000, 9000],
  });

it("experience fills charges of skills that the seeded numbers pick, and each is written down", () => {
  const battle = withSkills({ attr: { MixSkillExp: 90 } });
  battle.data.randomIndex = 0;
  const log = vi.spyOn(battle.log, "Cache");
  expect(battle.charges.addExp("mix", 150)).toBe(true);
  expect(battle.actions.MixSkillRemain).toEqual([1, 1]);
  expect(log.mock.calls).toEqual([
    [11, 0, 13002],
    [11, 1, 13001],
  ]);
  expect(battle.attr.MixSkillExp).toBe(40);
});

it.each([
  ["a cross of 3 and 5", 0x35, 40],
  ["a run of 6", 0x60, 30],
  ["a pair", 0x20, 0],
])("%s gives experience", (_, runs, exp) => {
  const battle = withSkills();
  const before = battle.attr.MixSkillExp;
  battle.board.MixCount.send(runs);
  expect(battle.attr.MixSkillExp - before).toBe(exp);
});

it("the commander's skill costs its charge when it is played, and can't be asked for twice", () => {
  const battle = withSkills();
  const { charges, actions } = battle;
  actions.MixSkillRemain = [1, 0];
  expect([charges.useSkill("mix", 1), charges.useSkill("mix", 0)]).toEqual([false, true]);
  expect([charges.count("mix", 0), charges.useSkill("mix", 0)]).toEqual([0, false]);
  run(battle, 3000);
  expect(actions.MixSkillRemain).toEqual([0, 0]);
  // Skills that the commander plays by himself cost nothing.
  actions.MixSkillRemain = [1, 0];
  actions.UseByCommander(13001);
  run(battle, 3000);
  expect(actions.MixSkillRemain).toEqual([1, 0]);
});

it("toys act in a fight, each again after its cooldown, by a caster whom nobody meets", () => {
  const battle = withSkills();
  const { charges, actions, board } = battle;
  actions.ToySkillRemain = [2];
  expect(charges.useSkill("toy", 0)).toBe(false);
  battle.days.Fighting = true;
  expect(board.List[-1]).toMatchObject({ uid: -1, type: 0, power: 1000, maskX: -1 });
  expect([...board.List]).toHaveLength(6);
  expect([charges.useSkill("toy", 0), charges.useSkill("toy", 0)]).toEqual([true, false]);
  run(battle, 2550, 10);
  expect([charges.useSkill("toy", 0), charges.useSkill("toy", 0)]).toEqual([true, false]);
  battle.days.Fighting = false;
  expect(board.List[-1]).toBeUndefined();
});
