import { MsgId } from "../../src/net/schema/ProtoDict";
import { gifts, setDays, step } from "../../src/shared/tables/signIn";
import { mustBeOpen } from "../doors";
import type { Feature } from "../feature";
import { grant, showAwards } from "../goods";
import { type Player, refuse } from "../player";

declare module "../player" {
  interface PlayerState {
    signIn: SignIn;
  }
}

interface SignIn {
  /** A key of `dailySignAwardConfig`. */
  set: number;
  /** Days signed of the set's seven. */
  day: number;
  isToday: boolean;
  /** Days signed in all. */
  total: number;
  /** Where the present row of gifts for all days begins, and which of its gifts were taken. */
  row: { from: number; taken: boolean[] };
}

const newRow = (from: number) => ({ from, taken: Array<boolean>(gifts).fill(false) });

/** The last gifts of the table repeat for ever. */
function giftAt({ game }: Player, place: number) {
  const rows = game.tables.dailySignRewardConfig;
  return (rows[place] ?? rows[rows.length - gifts + (place % gifts)]).awards;
}

export const signIn: Feature = {
  start: () => ({ signIn: { set: 1, day: 0, isToday: false, total: 0, row: newRow(0) } }),

  requests: {
    [MsgId.dailySignSign](player) {
      mustBeOpen(player, "DailySignInView");
      const { signIn } = player.state;
      if (signIn.isToday) refuse("今天已经签到过了");
      signIn.isToday = true;
      signIn.day += 1;
      signIn.total += 1;
      const { awards } = player.game.tables.dailySignAwardConfig[signIn.set][signIn.day];
      showAwards(player, grant(player, awards));
      return { day: signIn.day };
    },

    [MsgId.dailySignAward](player, { days }) {
      const { total, row } = player.state.signIn;
      const place = (days - row.from) / step - 1;
      if (days > total || row.taken[place] !== false) refuse("领取条件不足");
      row.taken[place] = true;
      showAwards(player, grant(player, giftAt(player, days / step - 1)));
      if (row.taken.includes(false)) return { days };
      player.state.signIn.row = newRow(row.from + gifts * step);
      // The page ticks the gift off in the row that it shows: the next one may only come after that.
      player.send(MsgId.dailySignAward, { days });
      player.push(MsgId.dailySignInfo);
      return undefined;
    },
  },

  views: {
    [MsgId.dailySignInfo]: ({ state: { signIn } }) => ({
      id: signIn.set,
      day: signIn.day,
      today: Number(signIn.isToday),
      awardbegDay: signIn.row.from,
      awardDays: signIn.total,
      award: signIn.row.taken.map(Number),
    }),
  },

  daily: {
    reset({ game, state: { signIn } }) {
      signIn.isToday = false;
      if (signIn.day < setDays) return;
      signIn.day = 0;
      signIn.set = (signIn.set % Object.keys(game.tables.dailySignAwardConfig).length) + 1;
    },
    views: [MsgId.dailySignInfo],
  },
};
