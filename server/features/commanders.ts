import { MsgId } from "../../src/net/schema/ProtoDict";
import { AttrID, SystemAttrType } from "../../src/shared/attributes";
import {
  type Commander,
  commanderBonuses,
  commanderRateSources,
  FirstCommander,
} from "../../src/shared/commanders";
import { Deed } from "../../src/shared/deeds";
import { bonuses } from "../bonuses";
import { did } from "../deeds";
import { mustBeOpen } from "../doors";
import type { Feature } from "../feature";
import { grant, pay, showAwards } from "../goods";
import { type Player, refuse } from "../player";
import { skillLists } from "./skillSlots";

declare module "../player" {
  interface PlayerState {
    /** Levels of those who serve. */
    commanders: Record<number, number>;
    /** He stands beside the board. */
    deployedCommander: number;
    /** Ads watched for notes today. */
    commanderAds: number;
  }
}

const door = "MainViewCommander";

export const commandersOf = ({ state }: Player): Commander[] =>
  Object.entries(state.commanders).map(([id, level]) => ({ id: Number(id), level }));

const levelOf = ({ state }: Player, id: number) => state.commanders[id] ?? refuse("指挥官尚未激活");

/** Levels since the last breakthrough. */
function steps({ game }: Player, { id, level }: Commander): number {
  const rows = game.tables.commanderupConfig[id];
  let first = level;
  while (first > 1 && (first === 2 || !rows[first - 1].upMaxLevel)) first--;
  return level - first;
}

const message = (player: Player, commander: Commander) => ({
  id: commander.id,
  lv: commander.level,
  exp: steps(player, commander),
});

function setLevel(player: Player, id: number, level: number): void {
  player.state.commanders[id] = level;
  player.send(MsgId.commanderUpdate, message(player, { id, level }));
}

export const commanders: Feature = {
  start: () => ({ commanders: { [FirstCommander]: 1 }, deployedCommander: FirstCommander, commanderAds: 0 }),

  requests: {
    [MsgId.commanderActive](player, { id }) {
      mustBeOpen(player, door);
      const row = player.game.tables.commanderConfig[id] ?? refuse("指挥官不存在");
      if (player.state.commanders[id]) refuse("指挥官已激活");
      pay(player, row.consume);
      setLevel(player, id, 1);
    },

    [MsgId.commanderLevel](player, { id }) {
      mustBeOpen(player, door);
      const level = levelOf(player, id);
      const { upConsume } = player.game.tables.commanderupConfig[id]?.[level] ?? {};
      if (!upConsume) refuse("已达到最高等级");
      pay(player, upConsume);
      did(player, Deed.CommanderLevel);
      setLevel(player, id, level + 1);
    },

    [MsgId.commanderBattle](player, { battle }) {
      levelOf(player, battle);
      player.state.deployedCommander = battle;
      return { battle };
    },
  },

  watched(player, ad) {
    const settings = player.game.tables.commanderGlobalConfig;
    if (ad !== settings.ad.id || player.state.commanderAds >= settings.adTimes) return false;
    player.state.commanderAds += 1;
    player.push(MsgId.commanderADUpdate);
    showAwards(player, grant(player, [settings.adAward]));
    return true;
  },

  views: {
    [MsgId.commanderInfo]: (player) => ({
      battle: player.state.deployedCommander,
      list: commandersOf(player).map((commander) => message(player, commander)),
      ad: player.state.commanderAds,
      ...skillLists(player),
    }),
    [MsgId.commanderADUpdate]: ({ state }) => ({ ad: state.commanderAds }),
  },

  bonuses: {
    [SystemAttrType.Commander](player) {
      const otherRate = bonuses(player, commanderRateSources)[AttrID.CommanderAtkRate] ?? 0;
      return commanderBonuses(player.game.tables, commandersOf(player), otherRate);
    },
  },

  daily: {
    reset({ state }) {
      state.commanderAds = 0;
    },
    views: [MsgId.commanderADUpdate],
  },
};
