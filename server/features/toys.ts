import { MsgId } from "../../src/net/schema/ProtoDict";
import { SystemAttrType } from "../../src/shared/attributes";
import { Deed } from "../../src/shared/deeds";
import { MoneyType } from "../../src/shared/money";
import { toyBonuses } from "../../src/shared/toys";
import { did } from "../deeds";
import { mustBeOpen } from "../doors";
import type { Feature } from "../feature";
import { pay } from "../goods";
import { type Player, refuse } from "../player";

declare module "../player" {
  interface PlayerState {
    /** By toy. */
    toyFragments: Record<number, number>;
    /** Levels of the toys that go. */
    toys: Record<number, number>;
  }
}

const levelsOf = ({ state }: Player) =>
  Object.entries(state.toys).map(([id, level]): [number, number] => [Number(id), level]);

function setLevel(player: Player, id: number, level: number): void {
  player.state.toys[id] = level;
  did(player, Deed.ToyLevel);
  player.send(MsgId.toyUpdate, { id, level });
}

export const toys: Feature = {
  start: () => ({ toyFragments: {}, toys: {} }),

  requests: {
    [MsgId.toyActive](player, { id }) {
      mustBeOpen(player, "ToyView");
      const { actConsume } = player.game.tables.toyConfig[id] ?? refuse("玩具不存在");
      if (id in player.state.toys) refuse("玩具已激活");
      pay(player, [actConsume]);
      setLevel(player, id, 1);
    },

    [MsgId.toyLevel](player, { id }) {
      mustBeOpen(player, "ToyView");
      const level = player.state.toys[id] ?? refuse("玩具尚未激活");
      const { comsume } = player.game.tables.toyUpConfig[id]?.[level] ?? {};
      if (!comsume) refuse("已达到最高等级");
      pay(player, [comsume]);
      setLevel(player, id, level + 1);
    },
  },

  views: {
    [MsgId.toyInfo]: (player) => ({ list: levelsOf(player).map(([id, level]) => ({ id, level })) }),
    [MsgId.toyFragList]: ({ state }) => ({
      list: Object.entries(state.toyFragments).map(([id, count]) => ({ id: Number(id), count })),
    }),
  },

  goods: {
    [MoneyType.AWARD_TOY_FRAG]: {
      count: ({ state }, id) => state.toyFragments[id] ?? 0,
      add(player, { id, count }) {
        const { toyFragments } = player.state;
        toyFragments[id] = (toyFragments[id] ?? 0) + count;
        player.send(MsgId.toyFragUpdate, { id, count: toyFragments[id] });
      },
    },
  },

  bonuses: {
    [SystemAttrType.Toy]: (player) => toyBonuses(player.game.tables, levelsOf(player)),
  },
};
