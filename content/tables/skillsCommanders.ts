import { ID, Period } from "../../src/shared/battle";
import type { TablePart } from "../../src/shared/tables";
import type { CommanderSkillRow } from "../../src/shared/tables/commanderSkills";
import { Buff } from "./skills/ids";
import {
  add,
  area,
  at,
  BuffPart,
  ChangePart,
  card,
  change,
  changeBattle,
  give,
  off,
  PiecesPart,
  pieces,
  run,
  type Skill,
  set,
  skillRows,
  switchOff,
  switchOn,
  toggle,
} from "./skills/rows";

/** Two of one kind don't fit into the slots together. */
const Kind = { Board: 1, Wall: 2, Fight: 3 };

interface Plan {
  name: string;
  desc: string;
  kind: number;
  /** Chapter after which it can be chosen; without one it is in its slot from the start. */
  chapter?: number;
  /** Rows by distance from the skill's own, which is 0. */
  rows: (own: (step: number) => number) => Record<number, Skill>;
}

/** Changes the battle until the day's fight is over. Whoever uses it twice has it twice. */
const forToday =
  (attribute: ID, value: number): Plan["rows"] =>
  (own) => ({
    0: toggle([own(40), "on"], [own(10), "run"], [own(20), "run"]),
    10: changeBattle(add(attribute, value)),
    // What is to be taken back adds up in 30.
    20: change(own(30), add(ChangePart.value, -value)),
    30: changeBattle(add(attribute, 0)),
    40: at(off(run(own(30), own(50))), Period.P_FightEnd),
    50: change(own(30), set(ChangePart.value, 0)),
  });

const everybody = { within: "everywhere", around: "hero", find: "heroes", itself: true } as const;

const plans: Record<number, Plan> = {
  13101: {
    name: "浇水",
    desc: "[4]颗小豆升一阶。喝饱了，长得快。",
    kind: Kind.Board,
    rows: () => ({ 0: pieces({ stages: 1, count: 3, stage: 1 }) }),
  },
  13102: {
    name: "换种",
    desc: "中间一列变成同一位英雄。种子撒多了，都一样。",
    kind: Kind.Board,
    chapter: 5,
    rows: () => ({ 0: pieces({ become: -2, line: 23 }) }),
  },
  13103: {
    name: "松土",
    desc: "今天多走[3]步。脚下软，走得远。",
    kind: Kind.Board,
    chapter: 8,
    rows: () => ({ 0: changeBattle(add(ID.Step, 2)) }),
  },
  13104: {
    name: "补墙",
    desc: "围墙恢复[3]点生命。泥巴还是热的。",
    kind: Kind.Wall,
    rows: () => ({ 0: changeBattle(add(ID.HP, 15)) }),
  },
  13105: {
    name: "篱笆",
    desc: "围墙外多[3]点护盾。先挠篱笆，再挠墙。",
    kind: Kind.Wall,
    chapter: 6,
    rows: () => ({ 0: changeBattle(add(ID.ShieldMax, 20)) }),
  },
  13106: {
    name: "警铃",
    desc: "今天的虫子走慢15%。叮铃铃，都愣住了。",
    kind: Kind.Wall,
    chapter: 9,
    rows: forToday(ID.MonsterSpeed, -1500),
  },
  13107: {
    name: "鼓劲",
    desc: "今天全队伤害提高[3@13117:P0]。喊得越响，打得越疼。",
    kind: Kind.Fight,
    rows: forToday(ID.DamageRate, 2000),
  },
  13108: {
    name: "急令",
    desc: "今天全队攻速提高[3@13118:P0]。快快快，饭要凉了。",
    kind: Kind.Fight,
    chapter: 7,
    rows: forToday(ID.AtkSpeed, 2000),
  },
  13109: {
    name: "集火",
    desc: "今天对首领伤害提高[1@13129:P0]。都看我手指的那只！",
    kind: Kind.Fight,
    chapter: 10,
    rows: (own) => ({
      0: switchOn(own(10), own(30)),
      10: at(off(area({ ...everybody, skill: own(20) })), Period.P_FightStart),
      20: give(Buff.HeroBossDamage, 4000),
      30: at(off(switchOff(own(10))), Period.P_FightEnd),
    }),
  },
};

const bars = Object.entries(plans).map(([key, { name, desc, kind, chapter, rows }]) => {
  const id = Number(key);
  const own = (step: number) => id + step;
  const skills = Object.entries(rows(own)).map(([step, row]) => [own(Number(step)), row]);
  skills[0][1] = card(skills[0][1] as Skill, { name, desc, icon: id, color: 3, max: -2 });
  const config: CommanderSkillRow = {
    id,
    type: 1,
    skillType: kind,
    cd: 0,
    ...(chapter ? { unlockCond: [[1, chapter]] } : { defaultUse: 1 }),
  };
  return { config, skills: Object.fromEntries(skills) as Record<number, Skill> };
});

/** Natural skills: each commander gains four, at its levels 1, 10, 20 and 30. */
const natural: Record<number, [name: string, ...steps: [desc: string, skill: Skill][]]> = {
  13010: [
    "熟路",
    ["第一天多走[3]步。这片地他闭着眼都认得。", changeBattle(add(ID.Step, 1))],
    ["第一天再多走[3]步。", changeBattle(add(ID.Step, 1))],
    ["第一天再多走[3]步。", changeBattle(add(ID.Step, 1))],
    ["每天多走[3]步。", changeBattle(add(ID.StepDaily, 1))],
  ],
  13020: [
    "开场炮",
    ["开打后[2@13026]秒内，全队伤害提高[1@13026:P0]。先声夺虫。", switchOn(13025)],
    ["开场炮再提高[3:P0]。", change(13026, add(BuffPart.value, 300))],
    ["开场炮再提高[3:P0]。", change(13026, add(BuffPart.value, 300))],
    ["开场炮再提高[3:P0]。", change(13026, add(BuffPart.value, 300))],
  ],
  13030: [
    "向阳墙",
    ["围墙生命加[3]。晒过太阳的泥更结实。", changeBattle(add(ID.HPMax, 8))],
    ["围墙生命再加[3]。", changeBattle(add(ID.HPMax, 8))],
    ["围墙生命再加[3]。", changeBattle(add(ID.HPMax, 8))],
    ["围墙生命再加[3]。", changeBattle(add(ID.HPMax, 8))],
  ],
  13040: [
    "站岗",
    ["虫子走慢2%。他不动，虫子也不敢动。", changeBattle(add(ID.MonsterSpeed, -200))],
    ["他靠着的围墙，生命加[3]。", changeBattle(add(ID.HPMax, 4))],
    ["围墙生命再加[3]。", changeBattle(add(ID.HPMax, 4))],
    ["虫子再走慢2%。", changeBattle(add(ID.MonsterSpeed, -200))],
  ],
  13050: [
    "晨练",
    ["每天早上，[4@13055]颗小豆升一阶。老将起得比鸡早。", switchOn(13055)],
    ["练完顺手修墙，围墙生命加[3]。", changeBattle(add(ID.HPMax, 5))],
    ["围墙生命再加[3]。", changeBattle(add(ID.HPMax, 5))],
    ["每天早上再多[3]颗小豆升一阶。", change(13055, add(PiecesPart.count, 1))],
  ],
};

const naturalRows = Object.entries(natural).flatMap(([first, [name, ...steps]]) =>
  steps.map(([desc, skill], step) => {
    const id = Number(first) + 1 + step;
    return [id, card(skill, { name, desc, icon: id, color: 3, max: -2 })];
  }),
);

export default {
  commanderSkillConfig: { 1: Object.fromEntries(bars.map(({ config }) => [config.id, config])) },
  skillCnf: skillRows({
    ...Object.assign({}, ...bars.map(({ skills }) => skills)),
    ...Object.fromEntries(naturalRows),
    13025: at(off(area({ ...everybody, skill: 13026 })), Period.P_FightStart),
    13026: give(Buff.HeroDamage, 300, 15),
    // He tells of it each morning.
    13055: card(at(off(pieces({ stages: 1, count: 1, stage: 1 })), Period.P_Day, Period.P_Commander), {
      name: "晨练",
      icon: 13050,
      color: 3,
      max: -2,
      desc: `{${PiecesPart.count}}颗小豆升一阶。老将起得比鸡早。`,
    }),
  }),
} satisfies TablePart;
