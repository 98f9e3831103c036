import { MsgId } from "../../src/net/schema/ProtoDict";
import { SystemAttrType } from "../../src/shared/attributes";
import { BroughtBy } from "../../src/shared/brought";
import { CondType } from "../../src/shared/conditions";
import { Deed } from "../../src/shared/deeds";
import { System } from "../../src/shared/systems";
import { Branch, talentBonuses, talentNode, talentSkills } from "../../src/shared/talents";
import { did } from "../deeds";
import type { Feature } from "../feature";
import { holds, pay } from "../goods";
import { type Player, refuse } from "../player";

declare module "../player" {
  interface PlayerState {
    /** Number of the highest lit node: of the plain branch, and of the extra one. */
    talents: [number, number];
  }
}

/** The node above the lit ones; rows that have none on the branch are passed over. */
function nextOf({ game, state }: Player, branch: Branch): number | undefined {
  return Object.entries(game.tables.talentConfig)
    .map(([key, row]) => (talentNode(row, branch).effect ? Number(key) : 0))
    .find((number) => number > state.talents[branch]);
}

export const talents: Feature = {
  start: () => ({ talents: [0, 0] }),

  requests: {
    [MsgId.talentActive](player, { index, flag }) {
      const { state, game } = player;
      if (!holds(player, [[CondType.System, System.Talent, 0]])) refuse("尚未开放");
      if (!(flag in Branch) || index !== nextOf(player, flag)) refuse("请先点亮前一个天赋");
      if (flag === Branch.Extra && state.talents[Branch.Normal] < index) refuse("请先点亮前一个天赋");
      const row = game.tables.talentConfig[index];
      if (state.level < row.level) refuse(`达到${row.level}级才能点亮`);
      const { consume } = talentNode(row, flag);
      pay(player, consume ? [consume] : []);
      state.talents[flag as Branch] = index;
      did(player, Deed.Talent);
      return { index, flag };
    },
  },

  views: {
    [MsgId.talentInfo]: ({ state: { talents } }) => ({ index: talents[0], exIndex: talents[1] }),
  },

  bonuses: {
    [SystemAttrType.Talent]: ({ game, state }) => talentBonuses(game.tables, state.talents),
  },

  battle: {
    [BroughtBy.Talents]: ({ game, state }) => ({ skills: talentSkills(game.tables, state.talents) }),
  },
};
