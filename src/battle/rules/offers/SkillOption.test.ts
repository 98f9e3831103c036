import { expect, test, vi } from "vitest";
import { View } from "../../../shared/battle";
import { type Small, type SmallEnv, smallBattle } from "../fixture";
import type { Offer } from "../types";
import { candidates, drawOffer } from "./offers";

const card = (color: number, max: number) => ({ op: 1, color, max });
const small: Small = {
  board: [
    [101, 3, 201],
    [201, 101, 1],
  ],
  skills: {
    11001: { op: 1, param: [12001, 12002, 12003, 1000011, 1000013, 9000011] },
    1000013: { op: 98, param: [0, 2, 1, 0], color: 3, max: 0 },
    12001: card(2, 1),
    12002: card(3, 0),
    12003: card(6, 1),
    1000011: card(2, 1),
    9000011: card(2, 1),
  },
  tables: { skillBaseCnf: { playGroupBase: [[11001, 11001, 0, 0, 11001]] } },
};
const answer = { skill: [12001], selectSkill: [], curTimes: 0, allTimes: 0 };

test("one offer is open at a time; the others wait with the level they were asked at", () => {
  const battle = smallBattle(small);
  const { offers, data, env } = battle;
  const asked = vi.spyOn(env, "askOffer");
  offers.ProtoEnable = true;
  const closed = vi.fn();
  expect(offers.Open(-4, closed)).toBe(true);
  data.level = 5;
  expect(offers.Open(-4, closed)).toBe(true);
  data.level = 9;
  expect([asked.mock.calls, offers.Level]).toEqual([[[-4]], 1]);
  offers.Receive({ ...answer, pos: -4 });
  // The answer is there: a reconnect asks for nothing.
  offers.Require();
  expect(asked).toHaveBeenCalledOnce();

  (env as SmallEnv).answer();
  expect([closed.mock.calls.length, asked.mock.calls.length, offers.Level]).toEqual([1, 2, 5]);
  offers.Require();
  expect(asked).toHaveBeenCalledTimes(3);
  (env as SmallEnv).answer();
  offers.Receive({ ...answer, pos: -4 } as Offer);
  expect(offers.ProtoDataS).toBeNull();
  expect((env as SmallEnv).opened.slice(-2)).toEqual([View.PassRouletteUI, View.PassRouletteUI]);
});

test.each([
  ["a kind that the mode has none of", -2],
  ["a level outside of fights", -1],
  ["a coin", 5],
  ["a cell beyond the board", 40],
  ["a kind that nobody knows", -5],
])("refuses %s", (_name, pos) => {
  expect(smallBattle(small).offers.Open(pos, () => {})).toBe(false);
});

test("offers what is of use: no foreign heroes, nothing used up, none to raise where nobody stands, the rarest from chapter 3 on", () => {
  const { tables } = smallBattle(small).env;
  const situation = (chapter: number, used: number, stage = 1) => ({
    tables,
    chapter,
    playType: 0,
    heroes: [1, 2],
    uses: (id: number) => (id === used ? 1 : 0),
    stands: (hero: number, at: number) => hero === 1 && at === stage,
  });
  const ids = (chapter: number, used = 0, stage = 1) =>
    candidates(situation(chapter, used, stage), 0).map(({ id }) => id);
  expect(ids(1)).toEqual([12001, 12002, 1000011]);
  expect(ids(3)).toEqual([12001, 12002, 12003, 1000011]);
  expect(ids(1, 12001)).toEqual([12002, 1000011]);
  expect(ids(1, 0, 2)).toEqual([12001, 12002, 1000011, 1000013]);
  expect(new Set(drawOffer(situation(1, 0), 0, Math.random)).size).toBe(3);
});
