import { expect, it } from "vitest";
import { MsgId } from "../../../src/net/schema/ProtoDict";
import { ID } from "../../../src/shared/battle";
import { LiveBattle } from "../../../tools/play/life/LiveBattle";
import { content } from "../../test/content";
import { onPhone } from "../../test/phone";
import { winDays } from "../chapters";

const here = onPhone("apprentice");

it("makes a chapter easier with each wall that has fallen there, and easiest once it is won", () => {
  const { clock, phone } = here;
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
