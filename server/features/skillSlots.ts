import { MsgId } from "../../src/net/schema/ProtoDict";
import { BroughtBy } from "../../src/shared/brought";
import { commanderSkills } from "../../src/shared/commanders";
import { skillConditionsMet } from "../../src/shared/skillConditions";
import { type CommanderSkillRow, SkillType } from "../../src/shared/tables/commanderSkills";
import { canSkillRise } from "../../src/shared/toys";
import { isDoorOpen, mustBeOpen } from "../doors";
import type { Feature } from "../feature";
import { type Player, refuse } from "../player";
import { cleared } from "./chapters";
import { commandersOf } from "./commanders";

declare module "../player" {
  interface PlayerState {
    /** Stars of the activated skills of commanders and toys. Only those of toys gain more than one. */
    battleSkills: Record<number, number>;
    /** What goes into battle: three skills of each kind, 0 = empty. */
    skillSlots: Record<SkillType, number[]>;
  }
}

const doors: Readonly<Record<SkillType, string>> = {
  [SkillType.CommanderSkill]: "MainViewCommander",
  [SkillType.ToySkill]: "ToySkillToyView",
};

function rowOf(player: Player, kind: number, id: number): CommanderSkillRow {
  const row = kind in SkillType && player.game.tables.commanderSkillConfig[kind as SkillType][id];
  if (!row) refuse("技能不存在");
  mustBeOpen(player, doors[row.type]);
  return row;
}

const isReady = (player: Player, { unlockCond = [] }: CommanderSkillRow) =>
  skillConditionsMet(player.game.tables, unlockCond, {
    chapters: cleared(player),
    level: player.state.level,
    commanders: commandersOf(player),
    hasToy: (toy) => toy in player.state.toys,
  }).every(Boolean);

/** The skills as the list of the commanders tells them. */
export function skillLists({ game, state }: Player) {
  const toys = game.tables.commanderSkillConfig[SkillType.ToySkill];
  return {
    skillList: Object.entries(state.battleSkills).map(([key, star]) => {
      const id = Number(key);
      return { id, star, flag: id in toys ? SkillType.ToySkill : SkillType.CommanderSkill };
    }),
    bSkill: state.skillSlots[SkillType.CommanderSkill],
    tSkill: state.skillSlots[SkillType.ToySkill],
  };
}

/** The skills that every commander knows are there, and in their slots, as soon as he comes along. */
function giveFirstSkills(player: Player): void {
  const { battleSkills, skillSlots } = player.state;
  const first = Object.values(player.game.tables.commanderSkillConfig[SkillType.CommanderSkill]).filter(
    ({ id, defaultUse }) => defaultUse && !(id in battleSkills),
  );
  if (first.length === 0 || !isDoorOpen(player, doors[SkillType.CommanderSkill])) return;
  for (const { id } of first) battleSkills[id] = 1;
  skillSlots[SkillType.CommanderSkill] = skillSlots[SkillType.CommanderSkill].map(
    (id) => id || (first.shift()?.id ?? 0),
  );
  player.push(MsgId.commanderInfo);
}

export const skillSlots: Feature = {
  start: () => ({
    battleSkills: {},
    skillSlots: { [SkillType.CommanderSkill]: [0, 0, 0], [SkillType.ToySkill]: [0, 0, 0] },
  }),

  requests: {
    [MsgId.commanderSkillAct](player, { id, flag }) {
      const row = rowOf(player, flag, id);
      if (id in player.state.battleSkills) refuse("技能已激活");
      if (!isReady(player, row)) refuse("条件未满足");
      player.state.battleSkills[id] = 1;
      return { id, flag };
    },

    /** A skill that is in another slot moves. Of the commander's, no two are of one kind. */
    [MsgId.commanderSkillUpdate](player, { index, id, flag }) {
      const { skillType } = rowOf(player, flag, id);
      if (!(id in player.state.battleSkills)) refuse("技能尚未激活");
      const kind = flag as SkillType;
      const config = player.game.tables.commanderSkillConfig[kind];
      const slots = player.state.skillSlots[kind].map((other) => (other === id ? 0 : other));
      if (!(index - 1 in slots)) refuse("技能栏不存在");
      slots[index - 1] = id;
      const isDouble =
        kind === SkillType.CommanderSkill &&
        slots.some((other) => other > 0 && other !== id && config[other].skillType === skillType);
      if (isDouble) refuse("同类技能只能带一个");
      player.state.skillSlots[kind] = slots;
      return { flag, skill: slots };
    },

    [MsgId.toySkillStar](player, { skillId }) {
      const row = rowOf(player, SkillType.ToySkill, skillId);
      const { battleSkills, toys } = player.state;
      const stars = battleSkills[skillId] ?? refuse("技能尚未激活");
      if (!canSkillRise(player.game.tables, row, stars, (toy) => toys[toy] ?? 0)) refuse("条件未满足");
      battleSkills[skillId] = stars + 1;
      return { skillId, star: stars + 1 };
    },
  },

  battle: {
    [BroughtBy.Commanders](player) {
      const { battleSkills, skillSlots } = player.state;
      return commanderSkills(player.game.tables, commandersOf(player), {
        commander: skillSlots[SkillType.CommanderSkill],
        toys: skillSlots[SkillType.ToySkill],
        starsOf: (skill) => battleSkills[skill],
      });
    },
  },

  settle: giveFirstSkills,
};
