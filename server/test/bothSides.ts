import { rmSync } from "node:fs";
import { afterAll, beforeAll, beforeEach, vi } from "vitest";
import type { MsgId, Request } from "../../src/net/schema/ProtoDict";
import { Game } from "../game";
import type { Player } from "../player";
import { content } from "./content";
import { makeFolder } from "./folder";
import { Page } from "./page";

/** Tests of a feature on both sides: each begins with a new player, whose page is open. `prepare` changes his state first. */
export function onBothSides(prepare: (player: Player) => void) {
  const folder = makeFolder();
  let game: Game;
  let accounts = 0;
  const sides = {
    page: undefined as unknown as Page,
    player: undefined as unknown as Player,

    /** The page learns all from a new login. */
    async again(): Promise<void> {
      sides.page.close();
      sides.page.open();
      await sides.page.until(() => sides.page.isFree);
    },

    /** Sends a request as the page would; gives the refusal, if there was one. */
    async ask<Id extends MsgId>(id: Id, message: Partial<Request<Id>>): Promise<string | undefined> {
      const { player, page } = sides;
      const tell = vi.spyOn(player, "tell");
      player.run(() => {
        const reply = game.requests.get(id)!(player, message);
        if (reply) player.send(id, reply as never);
      });
      const told = tell.mock.calls[0]?.[0];
      tell.mockRestore();
      // To the disk, and to the page.
      for (let frame = 0; frame < 4; frame++) await page.step();
      return told;
    },
  };

  beforeAll(() => {
    vi.useFakeTimers({ toFake: ["Date", "performance", "setTimeout", "clearTimeout"] });
    Page.start();
    game = new Game(folder, content.tables, { ver: 1, num: content.num });
  });
  beforeEach(async () => {
    sides.page?.close();
    sides.page = new Page(game, `both ${accounts++}`);
    sides.page.open();
    await sides.page.until(() => sides.page.isFree);
    sides.player = game.playerOf(sides.page.account)!;
    sides.player.run(() => prepare(sides.player));
    await sides.again();
  });
  afterAll(async () => {
    sides.page.close();
    await game.saves.done();
    vi.useRealTimers();
    rmSync(folder, { recursive: true, force: true });
  });
  return sides;
}
