import { MsgId } from "../../src/net/schema/ProtoDict";
import { sumAwards } from "../../src/shared/award";
import { CondType } from "../../src/shared/conditions";
import { Deed } from "../../src/shared/deeds";
import type { Feature } from "../feature";
import { grant, showAwards } from "../goods";
import { type Player, refuse } from "../player";

declare module "../player" {
  interface PlayerState {
    /** The highest chapter with a day won, and the most days won in it; 0 before the first. */
    chapter: number;
    chapterDays: number;
    /** Levels of the claimed chests by chapter. */
    chests: Record<number, number[]>;
  }
}

const daysOf = ({ game }: Player, chapter: number) => game.tables.mainlineconfig[chapter]?.chaptMaxNum ?? 0;

/** Gold that a chapter yields in a minute of rest. */
export const idleGold = ({ game }: Player, chapter: number): number =>
  game.tables.hookChaptUpConfig[chapter].defaultItem[1].count;

/** The last chapter that is cleared; 0 = none. */
export function cleared(player: Player): number {
  const { chapter, chapterDays } = player.state;
  return chapter > 0 && chapterDays >= daysOf(player, chapter) ? chapter : Math.max(0, chapter - 1);
}

/** A chapter can be played once the one before is cleared. */
export const canPlay = (player: Player, chapter: number) =>
  daysOf(player, chapter) > 0 && chapter <= cleared(player) + 1;

/** Days won in a battle. Only progress counts. */
export function winDays(player: Player, chapter: number, days: number): void {
  const { state } = player;
  if (days <= 0 || chapter < state.chapter || (chapter === state.chapter && days <= state.chapterDays))
    return;
  Object.assign(state, { chapter, chapterDays: days });
  player.push(MsgId.fubenInfo);
}

const reached = (player: Player, chapter: number, day: number) =>
  chapter < player.state.chapter || (chapter === player.state.chapter && day <= player.state.chapterDays);

export const chapters: Feature = {
  start: () => ({ chapter: 0, chapterDays: 0, chests: {} }),

  requests: {
    /** All chests of the chapter that are reached and not claimed. */
    [MsgId.fubenLevelAward](player, { id }) {
      const claimed = player.state.chests[id] ?? [];
      const chests = player.game.tables.mainlineconfig[id]?.chaptChestAward ?? refuse("章节不存在");
      const open = chests.filter(([day]) => reached(player, id, day) && !claimed.includes(day));
      if (open.length === 0) refuse("没有可领取的宝箱");
      const awards = sumAwards(open.flatMap(([, awards]) => awards));
      const days = open.map(([day]) => day);
      player.state.chests[id] = [...claimed, ...days];
      grant(player, awards);
      showAwards(player, awards);
      return { id, lvId: days };
    },
  },

  views: {
    [MsgId.fubenInfo]: ({ state }) => ({
      id: state.chapter,
      lvId: state.chapterDays,
      list: Object.entries(state.chests).map(([id, lvId]) => ({ id: Number(id), lvId })),
    }),
  },

  standings: { [Deed.Chapter]: cleared },
  conditions: {
    [CondType.Chapter]: (player, chapter) => cleared(player) >= chapter,
  },
};
