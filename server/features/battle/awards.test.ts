import { expect, it } from "vitest";
import { MoneyType } from "../../../src/shared/money";
import { System } from "../../../src/shared/systems";
import { useServer } from "../../test/world";
import { awardsOf } from "./awards";

const server = useServer();

it("brings what opens the next doors with the first clear, plain equipment with each win and a fine piece once a day", () => {
  const player = server.game.createPlayer("awards");
  const { state } = player;
  const sets: Record<number, string> = { 201: "oak", 202: "knight" };
  const items = (chapter: number, isWon = true) =>
    awardsOf(player, chapter, 3, isWon)
      .filter(({ type }) => type === MoneyType.AWARD_ITEM)
      .map(({ id, count }) => [sets[Math.floor(id / 100)] ?? id, count]);

  expect([items(2, false), items(2)]).toEqual([[], [[10002, 10]]]);
  Object.assign(state, { chapter: 2, chapterDays: 9, systems: [System.Equipment] });
  expect([items(2, false), items(2), items(2)]).toEqual([
    [],
    [
      ["oak", 1],
      ["knight", 1],
    ],
    [["oak", 1]],
  ]);
  Object.assign(state, { chapter: 13, chapterDays: 9, day: state.day + 1 });
  expect(items(13)).toEqual([
    ["oak", 1],
    ["knight", 1],
    [60002, 10],
  ]);
});
