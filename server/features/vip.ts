import { MsgId } from "../../src/net/schema/ProtoDict";
import { BroughtBy } from "../../src/shared/brought";
import { MoneyType } from "../../src/shared/money";
import { privilegeSkills } from "../../src/shared/privileges";
import { System } from "../../src/shared/systems";
import type { Feature } from "../feature";
import { grant, pay, showAwards } from "../goods";
import { type Player, refuse } from "../player";
import { activePrivileges } from "../privileges";
import { pushProperties } from "./level";

/** Of a VIP level. */
const dailyGift = (level: number) => [{ type: MoneyType.AWARD_DIAMOND, id: 0, count: 5 * (level + 1) }];

declare module "../player" {
  interface PlayerState {
    /** Today's gift is claimed. */
    isVipGiftClaimed: boolean;
    /** Levels whose gift was bought. */
    vipGifts: number[];
  }
}

function addExperience(player: Player, count: number): void {
  const { state } = player;
  const { vipConfig } = player.game.tables;
  state.vipExp += count;
  while (vipConfig[state.vipLevel + 1] && state.vipExp >= vipConfig[state.vipLevel].exp) state.vipLevel += 1;
  pushProperties(player, "vipLevel", "vipExp");
}

export const vip: Feature = {
  start: () => ({ isVipGiftClaimed: false, vipGifts: [] }),

  goods: {
    [MoneyType.AWARD_Vip]: { add: (player, { count }) => addExperience(player, count) },
  },

  requests: {
    [MsgId.actorVipLevelAward](player) {
      const { state } = player;
      if (!state.systems.includes(System.Vip)) refuse("皇室特权尚未开启");
      if (state.isVipGiftClaimed) refuse("今天已经领取过了");
      state.isVipGiftClaimed = true;
      const awards = dailyGift(state.vipLevel);
      showAwards(player, grant(player, awards));
      return {};
    },

    [MsgId.actorVipBuy](player, { level }) {
      const { state } = player;
      const row = player.game.tables.vipConfig[level];
      if (!row || level > state.vipLevel) refuse("VIP等级不足");
      if (state.vipGifts.includes(level)) refuse("礼包已购买");
      pay(player, [row.consume]);
      state.vipGifts.push(level);
      showAwards(player, grant(player, row.gift));
      return { level };
    },
  },

  views: {
    [MsgId.actorVipInfo]: ({ game, state }) => ({
      award: Number(state.isVipGiftClaimed),
      buy: game.tables.vipConfig.map(({ id }) => Number(state.vipGifts.includes(id))),
    }),
  },

  privileges: ({ game, state }) => game.tables.vipConfig[state.vipLevel]?.privilege ?? [],

  battle: {
    [BroughtBy.Privileges]: (player) => privilegeSkills(player.game.tables, activePrivileges(player)),
  },

  daily: {
    reset({ state }) {
      state.isVipGiftClaimed = false;
    },
    views: [MsgId.actorVipInfo],
  },
};
