import { AttrID } from "../../src/shared/attributes";
import { ID, Period } from "../../src/shared/battle";
import type { TablePart } from "../../src/shared/tables";
import attributes from "./attributes";
import { Buff, equipmentBonus, equipmentSkill } from "./skills/ids";
import {
  add,
  area,
  at,
  BuffPart,
  card,
  change,
  changeBattle,
  give,
  list,
  off,
  type Skill,
  skillRows,
  switchOn,
} from "./skills/rows";

const stone = 12;
/** Runs as each fight begins, and what it gives to everybody. */
const [charm, charmed] = [equipmentSkill(stone, 5), equipmentSkill(stone, 6)];

/** What each part can do in battle, from its third, sixth and tenth quality on; all of them count together. */
const parts: Record<number, [name: string, ...steps: [desc: string, skill: Skill][]]> = {
  7: [
    "锋利",
    ["全队伤害提高[3:P0]", changeBattle(add(ID.DamageRate, 300))],
    ["全队伤害再提高[3:P0]", changeBattle(add(ID.DamageRate, 400))],
    ["全队伤害再提高[3:P0]", changeBattle(add(ID.DamageRate, 500))],
  ],
  8: [
    "眼尖",
    ["暴击率提高[3:P0]", changeBattle(add(ID.CritChance, 300))],
    ["暴击率再提高[3:P0]", changeBattle(add(ID.CritChance, 400))],
    ["暴击伤害提高[3:P0]", changeBattle(add(ID.CritRate, 2000))],
  ],
  9: [
    "厚实",
    ["围墙生命加[3]", changeBattle(add(ID.HPMax, 5))],
    ["围墙生命再加[3]", changeBattle(add(ID.HPMax, 8))],
    ["围墙生命再加[3]", changeBattle(add(ID.HPMax, 12))],
  ],
  10: [
    "轻快",
    ["第一天多走[3]步", changeBattle(add(ID.Step, 2))],
    ["第一天再多走[3]步", changeBattle(add(ID.Step, 3))],
    ["以后每天也多走[3]步", changeBattle(add(ID.StepDaily, 1))],
  ],
  11: [
    "招财",
    ["五颗豆子连成一排时，多留下[3]枚金币", changeBattle(add(ID.Mix5ExtCoin, 1))],
    ["战斗经验增加[3:P0]", changeBattle(add(ID.ExpRate, 1000))],
    ["五枚金币连成一排时，多送一个宝箱", changeBattle(add(ID.Mix5ExtBox, 1))],
  ],
  [stone]: [
    "镇宅",
    [`对首领伤害提高[1@${charmed}:P0]`, switchOn(charm)],
    ["对首领伤害再提高[3:P0]", change(charmed, add(BuffPart.value, 800))],
    ["对首领伤害再提高[3:P0]", change(charmed, add(BuffPart.value, 1000))],
  ],
};

/** What one quality of a piece gives to the heroes, in ten-thousandths. */
export const bonusValues: Readonly<Partial<Record<AttrID, number>>> = {
  [AttrID.AtkRate]: 100,
  [AttrID.DmgRate]: 100,
  [AttrID.AtkSpeedRate]: 100,
  [AttrID.CommanderAtkRate]: 300,
  [AttrID.CritRate]: 300,
  ...Object.fromEntries([0, 1, 2, 3, 4, 5].map((job) => [AttrID.AtkSpeedRate_Job_1 + job, 300])),
};

/** Its picture is that of the piece. */
const face = (name: string, desc: string) => ({ name, desc, icon: 0, color: 3, max: -2 });

const rows = Object.entries(parts).flatMap(([part, [name, ...steps]]) =>
  steps.map(([desc, skill], index) => [
    equipmentSkill(Number(part), index + 1),
    card(skill, face(name, desc)),
  ]),
);

const bonuses = Object.entries(bonusValues).map(([id, value]) => {
  const text = `${attributes.fightAttrConfig[Number(id)].name}提高${value / 100}%`;
  return [equipmentBonus(Number(id)), card(list(), face("齐心", text))];
});

export default {
  skillCnf: skillRows({
    ...Object.fromEntries([...bonuses, ...rows]),
    [charm]: at(
      off(area({ within: "everywhere", around: "hero", find: "heroes", itself: true, skill: charmed })),
      Period.P_FightStart,
    ),
    [charmed]: give(Buff.HeroCharm, 800),
  }),
} satisfies TablePart;
