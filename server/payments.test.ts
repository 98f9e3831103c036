import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { MoneyType } from "../src/shared/money";
import { paid } from "./payments";
import type { Player } from "./player";
import { useServer } from "./test/world";

const server = useServer();
let player: Player;

beforeAll(() => {
  player = server.game.createPlayer("payer");
  player.run(() => void Object.assign(player.state, { level: 60, chapter: 30, chapterDays: 8 }));
});
afterAll(() => void vi.restoreAllMocks());

const { AWARD_DIAMOND } = MoneyType;
/** What a payment brings: diamonds at hand, diamonds by letter, VIP experience. */
function pay(product: number): number[] {
  const count = () => [
    player.state.money[AWARD_DIAMOND] ?? 0,
    player.state.letters.flatMap(({ awards }) => awards).reduce((sum, award) => sum + award.count, 0),
    player.state.vipExp,
  ];
  const before = count();
  player.run(() => paid(player, product));
  return count().map((now, index) => now - before[index]);
}

it("gives the price in diamonds for what cannot be had any more, and keeps nothing of it besides", () => {
  expect([pay(101), pay(101)]).toEqual([
    [60, 0, 60],
    [0, 60, 60],
  ]);
  // Of the gears one is bought already: the others are not to come with all of them.
  expect([pay(401), pay(404)]).toEqual([
    [0, 0, 60],
    [0, 880, 880],
  ]);
  expect(Object.keys(player.state.topup)).toEqual(["1"]);
});

it("puts payments that come too late into one letter, until it is read", () => {
  player.run(() => void player.state.letters.splice(0));
  const late = () => player.state.letters.filter(({ title }) => title === "付的钱，换成钻石了");
  for (let times = 0; times < 3; times++) expect(pay(101)).toEqual([0, 60, 60]);
  expect(late()).toMatchObject([
    { text: expect.stringContaining("18元，换成180钻石"), awards: [{ count: 180 }] },
  ]);
  player.run(() => {
    late()[0].isRead = true;
  });
  pay(101);
  expect(late().map(({ awards: [{ count }] }) => count)).toEqual([180, 60]);
});

it("loses no money when the goods fail", () => {
  const fault = vi.spyOn(console, "error").mockReturnValue();
  const pack = server.game.features.find(({ paid }) => paid)!;
  vi.spyOn(pack, "paid").mockImplementation(({ state }) => {
    state.level = 1;
    throw new Error("a fault");
  });
  expect([pay(4), player.state.level, fault.mock.calls.length]).toEqual([[0, 300, 300], 60, 1]);
});
