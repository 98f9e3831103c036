import type { Battle } from "../Battle";

// Boards as text, for tests: "a1" is the first hero at stage 1, "b3" the second at stage 3; "." a coin, "#2" a box,
// "_" a cell that its piece has left.
const heroes = "abcdefgh";

export function read(text: string): number[][] {
  const key = (piece: string) => {
    if (piece === ".") return 1;
    const stage = Number(piece[1]);
    return piece[0] === "#" ? stage : (heroes.indexOf(piece[0]) + 1) * 100 + stage;
  };
  return lines(text).map((line) => line.split(" ").map(key));
}

export function write({ board, grid }: Battle): string {
  const pieces = board.List.map(({ data: { removed, type, stage } }) =>
    removed ? "_" : type > 0 ? heroes[type - 1] + stage : stage === 1 ? "." : `#${stage}`,
  );
  return Array.from({ length: grid.row }, (_, row) =>
    pieces.slice(row * grid.column, (row + 1) * grid.column).join(" "),
  ).join(" / ");
}

/** Rows end with "/". */
const lines = (text: string) => text.split("/").map((line) => line.trim().replace(/\s+/g, " "));
