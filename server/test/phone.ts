import { rmSync } from "node:fs";
import { afterAll, beforeAll } from "vitest";
import { Clock } from "../../tools/play/life/Clock";
import { Phone } from "../../tools/play/life/Phone";
import { Game } from "../game";
import { content } from "./content";
import { makeFolder } from "./folder";

/** Tests of whole battles: a player's phone on a server of this process, and the clock that his battles turn. */
export function onPhone(account: string) {
  const folder = makeFolder();
  const here = { clock: undefined as unknown as Clock, phone: undefined as unknown as Phone };

  beforeAll(() => {
    here.clock = new Clock(new Date(2026, 4, 1, 12));
    here.phone = new Phone(new Game(folder, content.tables, { ver: 1, num: [...content.num] }), account);
  });
  afterAll(async () => {
    await here.phone.game.saves.done();
    here.clock.stop();
    rmSync(folder, { recursive: true });
  });
  return here;
}
