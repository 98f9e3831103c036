import type { TablePart } from "../../src/shared/tables";
import { fieldBugs } from "./battle/fields";
import { AroundBug, Buff, bugSkill, CellTime } from "./skills/ids";
import {
  area,
  bears,
  call,
  every,
  give,
  judgeAny,
  list,
  once,
  rearing,
  run,
  type Skill,
  skillRows,
  timed,
  triggers,
} from "./skills/rows";

/** Taken off the damage: nothing gets through. */
const Safe = -100_000;

/** Skill 0 runs when the bug appears. `own` numbers its skills, `other` names a bug of another kind from its field. */
type Trick = (own: (skill: number) => number, other: (kind: number) => number) => Record<number, Skill>;

/** By kind of bug; most have none. */
const tricks: Record<number, Trick> = {
  // 甲虫: its shell holds until half of its hit points
  3: (own) => ({
    0: triggers(once(own(1), "seconds", 1), once(own(2), "hp", 50)),
    1: give(Buff.BugTakes, -3000),
    2: give(Buff.BugTakesToo, 3000),
  }),
  // 蟋蟀 leaps
  4: (own) => ({ 0: triggers(every(4, own(1))), 1: give(Buff.BugSpeed, 22000, 1) }),
  // 蜗牛 hides in its house
  5: (own) => ({ 0: triggers(once(own(1), "hp", 50)), ...hide(own, 1) }),
  // 毛毛虫 leaves aphids
  6: (own, other) => ({ 0: triggers(once(own(1), "hp", 0)), 1: call(other(2), 3, AroundBug) }),
  // 蜜蜂 hurries its neighbours
  10: (own) => ({
    0: triggers(every(2, own(1))),
    1: area({ skill: own(2), within: { radius: 150 } }),
    2: give(Buff.Hurried, 13000, 2),
  }),
  // 臭虫: all run from where it was
  11: (own) => ({
    0: triggers(once(own(1), "hp", 0)),
    1: area({ skill: own(2), within: { radius: 200 } }),
    2: give(Buff.HurriedToo, 14000, 3),
  }),
  // 萤火虫 shields its neighbours half of the time
  12: (own) => ({
    0: triggers(every(4, own(1))),
    1: area({ skill: own(2), within: { radius: 150 } }),
    2: give(Buff.Guarded, -5000, 2),
  }),
  // 蜘蛛 pulls one ahead
  13: (own) => ({
    0: triggers(every(4, own(1))),
    1: area({ skill: own(2), within: { radius: 300 }, random: 1 }),
    2: give(Buff.Pulled, -CellTime, 1),
  }),
  // 飞蛾 is out of reach before the board, but not for ever: whoever is thrown back again and again never comes there
  14: (own) => ({
    0: triggers(once(own(1), "seconds", 1), once(own(2), "row", 5)),
    1: timed([0, own(3)], [30, own(2)]),
    2: give(Buff.BugTakesToo, -Safe),
    3: give(Buff.BugTakes, Safe),
  }),
  // 蝼蛄 digs
  15: (own) => ({ 0: triggers(once(own(1), "row", 7)), 1: give(Buff.BugPushed, -3 * CellTime, 1) }),
  // 螳螂 grows angry
  16: (own) => ({
    0: triggers(once(own(1), "hp", 75), once(own(2), "hp", 50), once(own(3), "hp", 25)),
    1: give(Buff.BugSpeed, 12000),
    2: give(Buff.BugSpeedToo, 12000),
    3: give(Buff.BugSpeedThree, 12000),
  }),
  // 蚁后 calls ants
  21: (own, other) => ({ 0: rearing(every(8, own(1))), 1: call(other(1), 3, AroundBug) }),
  // 独角仙将军 stands, then charges
  22: (own) => ({
    0: rearing(every(2, own(1))),
    1: timed([0, own(2)], [1, own(3)]),
    2: give(Buff.BugSpeed, 0, 1),
    3: give(Buff.BugSpeedToo, 20000, 1),
  }),
  // 蜗牛旅馆 closes its shutters three times
  23: (own) => ({
    0: rearing(once(own(1), "hp", 75), once(own(4), "hp", 50), once(own(5), "hp", 25)),
    ...hide(own, 1, 4, 5),
  }),
  // 千足虫 breaks in pieces
  24: (own, other) => ({ 0: rearing(once(own(1), "hp", 50)), 1: call(other(6), 4, AroundBug) }),
  // 蜂王: only a mark makes her vulnerable
  25: (own) => ({
    0: triggers(once(own(1), "seconds", 1), every(1, own(2))),
    1: give(Buff.BugTakes, -6000),
    2: judgeAny(own(3), bears(Buff.Spores), bears(Buff.Wet), bears(Buff.Cracked)),
    3: give(Buff.BugTakesToo, 6000, 1),
  }),
  // 月蛾女王 protects three
  26: (own) => ({
    0: rearing(every(6, own(1))),
    1: area({ skill: own(2), within: "everywhere", random: 3 }),
    2: give(Buff.Guarded, Safe, 2),
  }),
};

/** Safe and still for two seconds; `starts` are the skills that begin it. */
function hide(own: (skill: number) => number, ...starts: number[]): Record<number, Skill> {
  return {
    ...Object.fromEntries(starts.map((start) => [start, run(own(2), own(3))])),
    2: give(Buff.BugTakes, Safe, 2),
    3: give(Buff.BugSpeed, 0, 2),
  };
}

const rows = fieldBugs.flatMap((bug) => {
  const other = (kind: number) => bug.id - bug.kind + kind;
  const trick = tricks[bug.kind]?.((skill) => bugSkill(bug, skill), other) ?? {};
  return Object.entries(trick).map(([skill, row]) => [bugSkill(bug, Number(skill)), row]);
});

export default {
  skillCnf: skillRows({
    [AroundBug]: list(-1, 0, 0, 0, 1, 0, 0, 1, -1, 1, 1, 1),
    ...Object.fromEntries(rows),
  }),
} satisfies TablePart;
