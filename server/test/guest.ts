import { beforeEach, vi } from "vitest";
import { type MsgId as Id, MsgId, type Request, type Response } from "../../src/net/schema/ProtoDict";
import type { Fields } from "../../src/net/schema/schema.js";
import { MoneyType } from "../../src/shared/money";
import { winDays } from "../features/chapters";
import { grant } from "../goods";
import { Bot } from "./bot";
import { useServer } from "./world";

const Day = 86_400_000;
/** A Friday. */
export const noon = new Date(2026, 4, 1, 12).getTime();

/** Tests of a feature on a server whose clock stands still: each begins `at` the same time, with a new player. */
export function guest({ at = noon, level = 1 } = {}) {
  const server = useServer(at);
  let bot: Bot;
  let account = "";

  beforeEach(async (test) => {
    vi.setSystemTime(at);
    // The test before may have ended on a later day.
    server.game.tick();
    account = `guest ${test.task.id}`;
    await login();
    player().run(() => {
      player().state.level = level;
    });
  });

  /** Also once more, when the player has left. */
  const login = async () => {
    bot = await Bot.login(server.port, account, server.password);
  };
  const player = () => server.game.playerOf(account)!;
  const held = (type: MoneyType, id = 0) => server.game.goods.get(type)!.count!(player(), id);

  return {
    login,
    player,
    held,
    bot: () => bot,
    diamonds: () => held(MoneyType.AWARD_DIAMOND),
    give: (type: MoneyType, count: number, id = 0) =>
      player().run(() => void grant(player(), [{ type, id, count }])),
    clear: (chapter: number) =>
      player().run(() =>
        winDays(player(), chapter, player().game.tables.mainlineconfig[chapter].chaptMaxNum),
      ),

    /** Goes to so many days after the beginning of the test. */
    later(days: number): void {
      vi.setSystemTime(at + days * Day);
      player().run(() => {});
    },

    /** Sends a request; gives the refusal, if there was one. */
    async ask<I extends Id>(id: I, message: Fields<Request<I>> = {}): Promise<string | undefined> {
      bot.received.length = 0;
      bot.send(id, message);
      await bot.ask(MsgId.actorBeatTime);
      // More tips may follow the reason.
      const tip = bot.received.find((entry) => entry.id === MsgId.commTipmsg);
      return (tip?.message as { msg: string } | undefined)?.msg;
    },
    last,
  };

  /** The last message of an id since the last request. */
  function last<I extends Id>(id: I): Response<I> | undefined {
    return bot.received.findLast((entry) => entry.id === id)?.message as Response<I> | undefined;
  }
}
