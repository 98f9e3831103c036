import { MsgId } from "../../src/net/schema/ProtoDict";
import { SystemAttrType } from "../../src/shared/attributes";
import type { Feature } from "../feature";
import { holds, pay } from "../goods";
import { refuse } from "../player";

declare module "../player" {
  interface PlayerState {
    /** In use, and all that are unlocked. Avatars and frames share one row of ids. */
    avatar: number;
    frame: number;
    avatars: number[];
  }
}

export const avatar: Feature = {
  start({ game }) {
    const { avatarDefault, avatarbgDefault } = game.tables.avatarGlobalConfig;
    return { avatar: avatarDefault, frame: avatarbgDefault, avatars: [avatarDefault, avatarbgDefault] };
  },

  bonuses: {
    [SystemAttrType.Head]: ({ game, state }) =>
      state.avatars.flatMap((id) => game.tables.avatarConfig[id]?.property ?? []),
  },

  requests: {
    [MsgId.actorAvatarUnlock](player, { id }) {
      const row = player.game.tables.avatarConfig[id] ?? refuse("头像不存在");
      if (player.state.avatars.includes(id)) refuse("头像已解锁");
      if (row.unlockCond && !holds(player, [row.unlockCond])) refuse("解锁条件未满足");
      if (row.price) pay(player, [row.price]);
      player.state.avatars.push(id);
      return { id };
    },

    [MsgId.actorAvatarUse]({ game, state }, { id }) {
      const row = game.tables.avatarConfig[id];
      if (!row || !state.avatars.includes(id)) refuse("头像未解锁");
      state[row.type === 1 ? "avatar" : "frame"] = id;
      return { id };
    },
  },

  views: {
    [MsgId.actorAvatarInfo]: ({ state }) => ({
      avatar: state.avatar,
      frame: state.frame,
      list: state.avatars,
    }),
  },
};
