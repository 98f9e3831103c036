import { AttrID } from "../../src/shared/attributes";
import type { Tables } from "../../src/shared/tables";
import { type AttributeRow, AttrShowType } from "../../src/shared/tables/attributes";

const { IntType, PercentType } = AttrShowType;

const single: [id: AttrID, name: string, attr: AttrID, showType?: AttrShowType][] = [
  [AttrID.HeroAtk, "攻击力", AttrID.HeroAtk, IntType],
  [AttrID.HeroAtkSpeed, "攻击速度", AttrID.HeroAtkSpeed],
  [AttrID.AtkRate, "全体英雄攻击力", AttrID.HeroAtk],
  [AttrID.DmgRate, "全体英雄伤害", AttrID.DmgRate],
  [AttrID.AtkSpeedRate, "全体英雄攻击速度", AttrID.HeroAtkSpeed],
  [AttrID.Atk, "全体英雄额外攻击力", AttrID.HeroAtk, IntType],
  [AttrID.CommanderAtkRate, "指挥官攻击力", AttrID.CommanderAtkRate],
  [AttrID.HeroCritChance, "暴击率", AttrID.HeroCritChance],
  [AttrID.HeroCritRate, "暴击伤害", AttrID.HeroCritRate],
  [AttrID.CritChance, "全体英雄暴击率", AttrID.HeroCritChance],
  [AttrID.CritRate, "全体英雄暴击伤害", AttrID.HeroCritRate],
];

const jobs = ["火", "水", "木", "雷", "土", "光"];

/** One for each job: the first of the six ids, what it is called, and what it raises. */
const byJob: [first: AttrID, name: string, attr: AttrID][] = [
  [AttrID.AtkRate_Job_1, "攻击力", AttrID.HeroAtk],
  [AttrID.DmgRate_Job_1, "伤害", AttrID.DmgRate],
  [AttrID.AtkSpeedRate_Job_1, "攻击速度", AttrID.HeroAtkSpeed],
  [AttrID.CritChance_Job_1, "暴击率", AttrID.HeroCritChance],
  [AttrID.CritRate_Job_1, "暴击伤害", AttrID.HeroCritRate],
];

const rows: [AttrID, Omit<AttributeRow, "icon">][] = [
  ...single.map(([id, name, attr, showType = PercentType]): (typeof rows)[0] => [
    id,
    { name, attr, showType },
  ]),
  ...byJob.flatMap(([first, name, attr]) =>
    jobs.map((job, index): (typeof rows)[0] => [
      first + index,
      { name: `${job}系英雄${name}`, attr, showType: PercentType, job: index + 1 },
    ]),
  ),
];

/** Number of the picture, by the attribute that is raised. */
const icons: Readonly<Partial<Record<AttrID, number>>> = {
  [AttrID.HeroAtk]: 1,
  [AttrID.HeroAtkSpeed]: 2,
  [AttrID.DmgRate]: 3,
  [AttrID.CommanderAtkRate]: 5,
  [AttrID.HeroCritChance]: 6,
  [AttrID.HeroCritRate]: 7,
};

export default {
  fightAttrConfig: Object.fromEntries(rows.map(([id, row]) => [id, { ...row, icon: icons[row.attr]! }])),
} satisfies Partial<Tables>;
