import { expect, test, vi } from "vitest";
import type { Battle } from "../Battle";
import { run, type Small, smallBattle } from "../fixture";

/** A board as text: two digits type and stage, "." a coin, "#2" a box. */
const read = (text: string) =>
  text
    .trim()
    .split("\n")
    .map((line) =>
      line
        .trim()
        .split(/\s+/)
        .map((piece) => (piece === "." ? 1 : Number(piece.replace("#", "0").replace(/^(\d)(\d)$/, "$10$2")))),
    );

const write = ({ board, grid }: Battle) => {
  const keys = board.List.map(({ data }) => (data.removed ? 0 : data.key));
  return Array.from({ length: grid.row }, (_, row) => keys.slice(row * grid.column, (row + 1) * grid.column));
};

const open = (text: string, small: Small = {}) => smallBattle({ board: read(text), ...small });

test("try", () => {
  const battle = open(`
    11 21 11
    21 11 31`);
  const log = vi.spyOn(battle.log, "Cache");
  expect(battle.board.mouseEnabled).toBe(true);
  battle.board.swap(1, 4);
  run(battle, 250);
  console.log(write(battle), log.mock.calls);
  run(battle, 3000);
  console.log(write(battle), log.mock.calls, battle.board.mouseEnabled, battle.attr.Step);
});
