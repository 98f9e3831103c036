import { ID } from "../../src/shared/battle";
import type { TablePart } from "../../src/shared/tables";
import type { CommanderSkillRow } from "../../src/shared/tables/commanderSkills";
import { Buff, CellTime } from "./skills/ids";
import {
  AreaPart,
  add,
  area,
  BuffPart,
  ChangePart,
  card,
  cast,
  change,
  changeBattle,
  give,
  hurt,
  run,
  type Skill,
  skillRows,
} from "./skills/rows";

/** A pair of toys gives its skill; with its stars it grows. */
interface Plan {
  name: string;
  desc: string;
  /** Rows 0 to 4; 0 is what the bar casts. */
  rows: (own: (step: number) => number) => Record<number, Skill>;
  /** What the second star adds; the third adds it twice, the last one three times. */
  star: [desc: string, row: number, parameter: number, value: number];
}

const allBugs = { within: "everywhere", around: "hero" } as const;

/** By job, as the toys. */
const plans: Plan[] = [
  {
    name: "鞭炮专列",
    desc: "[6@0]串鞭炮落在虫子头上，每串造成[7@1:P0]伤害。下一站，噼里啪啦。",
    rows: (own) => ({
      0: area({ ...allBugs, skill: own(1), random: 5 }),
      1: cast({ shot: -own(1), from: "bug", hits: 20, end: 250, rate: 100 }),
    }),
    star: ["鞭炮多{0}串。", 0, AreaPart.random, 1],
  },
  {
    name: "小黄鸭洪水",
    desc: "大水冲过所有虫子，造成[1@2:P0]伤害，还全都淋湿。鸭子很满意。",
    rows: (own) => ({
      0: area({ ...allBugs, skill: own(1) }),
      1: run(own(2), own(3)),
      2: hurt(Buff.ExtraHit, 100),
      3: give(Buff.Wet, 7500, 3),
    }),
    star: ["伤害再高{0}%。", 2, BuffPart.value, 2000],
  },
  {
    name: "发条大风",
    desc: "所有虫子被吹回2格。回去重新排队。",
    rows: (own) => ({
      0: area({ ...allBugs, skill: own(1) }),
      1: give(Buff.ThrownBack, 2 * CellTime, 1),
    }),
    star: ["再多吹回{0}格。", 1, BuffPart.value, CellTime],
  },
  {
    name: "磁铁弹弓",
    desc: "所有虫子发懵[2@1]秒。啪，吸住了。",
    rows: (own) => ({ 0: area({ ...allBugs, skill: own(1) }), 1: give(Buff.Stunned, 0, 2) }),
    star: ["多发懵{0}秒。", 1, BuffPart.seconds, 1],
  },
  {
    name: "积木堡垒",
    desc: "围墙外多[3@0]点护盾。搭得歪，站得稳。",
    rows: () => ({ 0: changeBattle(add(ID.ShieldMax, 20)) }),
    star: ["护盾多{0}点。", 0, ChangePart.value, 5],
  },
  {
    name: "万花筒",
    desc: "[2@1]秒内所有虫子多受[1@1:P0]伤害。转一转，眼花了吧。",
    rows: (own) => ({ 0: area({ ...allBugs, skill: own(1) }), 1: give(Buff.Dazzled, 3000, 5) }),
    star: ["再多受{0}%伤害。", 1, BuffPart.value, 500],
  },
];

const toys = plans.map(({ name, desc, rows, star }, index) => {
  const id = 14010 + 10 * index;
  const own = (step: number) => id + step;
  const skills = Object.fromEntries(
    Object.entries(rows(own)).map(([step, row]) => [own(Number(step)), row]),
  ) as Record<number, Skill>;
  const face = { name, icon: id, color: 3, max: -2 };
  skills[id] = card(skills[id], { ...face, desc });
  const [more, row, parameter, value] = star;
  const shown = value >= 500 ? (value === CellTime ? 1 : value / 100) : value;
  for (const times of [1, 2, 3])
    skills[own(4 + times)] = card(change(own(row), add(parameter, times * value)), {
      ...face,
      desc: desc + more.replace("{0}", `${times * shown}`),
    });
  const config: CommanderSkillRow = {
    id,
    type: 2,
    skillType: index + 1,
    cd: 12,
    unlockCond: [
      [44, 2 * index + 1],
      [44, 2 * index + 2],
    ],
  };
  return { config, skills: skillRows(skills, own) };
});

export default {
  commanderSkillConfig: { 2: Object.fromEntries(toys.map(({ config }) => [config.id, config])) },
  skillCnf: Object.assign({}, ...toys.map(({ skills }) => skills)),
} satisfies TablePart;
