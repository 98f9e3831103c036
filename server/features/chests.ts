import { MsgId } from "../../src/net/schema/ProtoDict";
import { ShowWay, sumAwards } from "../../src/shared/award";
import { Deed } from "../../src/shared/deeds";
import { MoneyType } from "../../src/shared/money";
import type { AwardRecord } from "../../src/shared/tables";
import { did } from "../deeds";
import type { Feature } from "../feature";
import { grant, toMessage } from "../goods";
import { type Player, refuse } from "../player";

declare module "../player" {
  interface PlayerState {
    /** All hero chests share one level and its experience. */
    chestLevel: number;
    chestExp: number;
    /** By kind of chest. */
    chestKeys: Record<number, number>;
  }
}

/** Each chest that is opened brings the next level nearer. */
function addExperience(player: Player): void {
  const { state } = player;
  const needs = player.game.tables.chestGlobalConfig.chestLevelUpExp;
  if (state.chestLevel >= needs.length) return;
  state.chestExp += 1;
  if (state.chestExp < needs[state.chestLevel - 1]) return;
  state.chestExp = 0;
  state.chestLevel += 1;
}

/** Grants what so many chests hold at the player's chest level, and tells it. */
export function openChests(player: Player, id: number, count: number): AwardRecord[] {
  const row = player.game.tables.chestConfig[id] ?? refuse("宝箱不存在");
  const awards: AwardRecord[] = [];
  for (let chest = 0; chest < count; chest++) {
    const level = player.state.chestLevel - 1;
    awards.push(...grant(player, [...row.chestAward[level], ...(row.chestExtAward[level] ?? [])]));
    addExperience(player);
  }
  player.push(MsgId.heroHeroBox);
  did(player, Deed.Chest, count);
  return awards;
}

/** Chests that were won: the player opens them to see who was in them. What else they held is shown with the rest. */
function openWon(player: Player, id: number, count: number): AwardRecord[] {
  const awards = openChests(player, id, count);
  const isHero = ({ type }: AwardRecord) => type === MoneyType.AWARD_HERO;
  const list = sumAwards(awards.filter(isHero)).map(toMessage);
  player.send(MsgId.commShowAward, { way: ShowWay.Chest, id, list });
  return awards.filter((award) => !isHero(award));
}

export const chests: Feature = {
  start: () => ({ chestLevel: 1, chestExp: 0, chestKeys: {} }),

  views: {
    [MsgId.heroHeroBox]: ({ state }) => ({ level: state.chestLevel, exp: state.chestExp }),
    [MsgId.heroBoxKey]: ({ state }) => ({
      list: Object.entries(state.chestKeys).map(([id, count]) => ({ id: Number(id), count })),
    }),
  },

  goods: {
    [MoneyType.AWARD_BOXKEY]: {
      count: ({ state }, id) => state.chestKeys[id] ?? 0,
      add(player, { id, count }) {
        const { chestKeys } = player.state;
        chestKeys[id] = (chestKeys[id] ?? 0) + count;
        player.send(MsgId.heroUpdateBoxKey, { id, count: chestKeys[id] });
      },
    },
    [MoneyType.AWARD_HERO_BOX]: { open: (player, { id, count }) => openWon(player, id, count) },
  },
};
