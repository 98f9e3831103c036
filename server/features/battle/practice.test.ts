import { rmSync } from "node:fs";
import { afterAll, beforeAll, expect, it } from "vitest";
import { MsgId } from "../../../src/net/schema/ProtoDict";
import { ID } from "../../../src/shared/battle";
import { quiet } from "../../../test/quiet";
import { Clock } from "../../../tools/play/life/Clock";
import { LiveBattle } from "../../../tools/play/life/LiveBattle";
import { Phone } from "../../../tools/play/life/Phone";
import { Game } from "../../game";
import { content } from "../../test/content";
import { makeFolder } from "../../test/folder";
import { winDays } from "../chapters";

const folder = makeFolder();
let clock: Clock;
let phone: Phone;

beforeAll(() => {
  quiet();
  clock = new Clock(new Date(2026, 4, 1, 12));
  phone = new Phone(new Game(folder, content.tables, { ver: 1, num: [...content.num] }), "apprentice");
});
afterAll(async () => {
  await phone.game.saves.done();
  clock.stop();
  rmSync(folder, { recursive: true });
});

it("makes a chapter easier with each wall that has fallen there, and easiest once it is won", () => {
  const { player } = phone;
  const reach = (chapter: number) =>
    player.run(() => winDays(player, chapter, content.tables.mainlineconfig[chapter].chaptMaxNum));
  /** Damage of a battle that begins there, in hundredths. */
  const damage = (id: number) => {
    expect(phone.ask(MsgId.fubenBattle, { id, isNew: 0 })).toBe(true);
    return phone.told(MsgId.fubenBattle)!.attr![ID.DamageRate] / 100;
  };
  /** Heroes of level 1 do. */
  const lose = (id: number) => {
    damage(id);
    expect(new LiveBattle(phone, clock, content, id).finish()).toBe(false);
  };

  reach(14);
  expect([damage(15), damage(14)]).toEqual([100, 200]);
  // Who goes home early has seen nothing.
  expect(damage(15)).toBe(100);
  for (const id of [15, 14, 15]) lose(id);
  expect(damage(15)).toBe(130);
  reach(15);
  // Everybody has slept.
  clock.toNextDay(12);
  expect([damage(16), damage(15)]).toEqual([100, 200]);
});
