import { MsgId } from "../../src/net/schema/ProtoDict";
import { BroughtBy } from "../../src/shared/brought";
import { commanderSkills } from "../../src/shared/commanders";
import { skillConditionsMet } from "../../src/shared/skillConditions";
import type { CommanderSkillRow } from "../../src/shared/tables/commanderSkills";
import { canSkillRise } from "../../src/shared/toys";
import type { Feature } from "../feature";
import { type Player, refuse } from "../player";
import { cleared } from "./chapters";
import { commandersOf } from "./commanders";
import { isDoorOpen, mustBeOpen } from "./doors";

declare module "../player" {
  interface PlayerState {
    /** Stars of the activated skills of commanders and toys. Only those of toys gain more than one. */
    battleSkills: Record<number, number>;
    /** What goes into battle: three skills of each kind, 0 = empty. */
    skillSlots: Record<Kind, number[]>;
  }
}

enum Kind {
  Commander = 1,
  Toy = 2,
}

const doors: Readonly<Record<Kind, string>> = {
  [Kind.Commander]: "MainViewCommander",
  [Kind.Toy]: "ToySkillToyView",
};

function rowOf(player: Player, kind: number, id: number): CommanderSkillRow {
  const row = kind in Kind && player.game.tables.commanderSkillConfig[kind as Kind][id];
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
  const toys = game.tables.commanderSkillConfig[Kind.Toy];
  return {
    skillList: Object.entries(state.battleSkills).map(([key, star]) => {
      const id = Number(key);
      return { id, star, flag: id in toys ? Kind.Toy : Kind.Commander };
    }),
    bSkill: state.skillSlots[Kind.Commander],
    tSkill: state.skillSlots[Kind.Toy],
  };
}

/** The skills that every commander knows are there, and in their slots, as soon as he comes along. */
function giveFirstSkills(player: Player): void {
  const { battleSkills, skillSlots } = player.state;
  const first = Object.values(player.game.tables.commanderSkillConfig[Kind.Commander]).filter(
    ({ id, defaultUse }) => defaultUse && !(id in battleSkills),
  );
  if (first.length === 0 || !isDoorOpen(player, doors[Kind.Commander])) return;
  for (const { id } of first) battleSkills[id] = 1;
  skillSlots[Kind.Commander] = skillSlots[Kind.Commander].map((id) => id || (first.shift()?.id ?? 0));
  player.push(MsgId.commanderInfo);
}

export const skillSlots: Feature = {
  start: () => ({ battleSkills: {}, skillSlots: { [Kind.Commander]: [0, 0, 0], [Kind.Toy]: [0, 0, 0] } }),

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
      const kind = flag as Kind;
      const config = player.game.tables.commanderSkillConfig[kind];
      const slots = player.state.skillSlots[kind].map((other) => (other === id ? 0 : other));
      if (!(index - 1 in slots)) refuse("技能栏不存在");
      slots[index - 1] = id;
      const isDouble =
        kind === Kind.Commander &&
        slots.some((other) => other > 0 && other !== id && config[other].skillType === skillType);
      if (isDouble) refuse("同类技能只能带一个");
      player.state.skillSlots[kind] = slots;
      return { flag, skill: slots };
    },

    [MsgId.toySkillStar](player, { skillId }) {
      const row = rowOf(player, Kind.Toy, skillId);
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
        commander: skillSlots[Kind.Commander],
        toys: skillSlots[Kind.Toy],
        starsOf: (skill) => battleSkills[skill],
      });
    },
  },

  settle: giveFirstSkills,
};
