import type { Inspected } from "../../src/engine";
import type { WindowTools } from "../../src/ui";
import type { GamePage } from "./page";

const columns = 7;

/** Length of the longest line of equal pieces through a cell. */
function line(board: readonly string[], cell: number): number {
  const along = (step: number, room: number) => {
    let length = 0;
    while (length < room && board[cell + step * (length + 1)] === board[cell]) length++;
    return length;
  };
  const column = cell % columns;
  const across = along(1, columns - 1 - column) + along(-1, column);
  return 1 + Math.max(across, along(columns, board.length) + along(-columns, board.length));
}

/** The swap that merges most, else the first: as [cell, way to its neighbour]. */
function bestSwap(board: readonly string[]): [cell: number, step: number] {
  const swaps = board.flatMap((_, cell) =>
    [1, columns].flatMap((step): { swap: [number, number]; length: number }[] => {
      const other = cell + step;
      if (other >= board.length || (step === 1 && other % columns === 0)) return [];
      const after = [...board];
      [after[cell], after[other]] = [board[other], board[cell]];
      return [{ swap: [cell, step], length: Math.max(line(after, cell), line(after, other)) }];
    }),
  );
  return swaps.reduce((best, next) => (next.length > best.length ? next : best)).swap;
}

/** What a player taps who reads on, takes a card, a revive for an advert, what the wheel brings, and a day's award. */
const answers = ["midArea", "optionArea", "btnFree", "btnStart", "btnSkip", "btnClose", "btnOK"];

/** What is to be done: a tap or a swap, or nothing while others play. */
const look = (game: GamePage) =>
  game.page.evaluate((answers) => {
    const { inspect } = globalThis as unknown as { inspect(path: string): Inspected | null };
    const cells: Inspected[] = [];
    for (let cell = inspect("Cell0"); cell; cell = inspect(`Cell${cells.length}`)) cells.push(cell);
    const shows = (name: string) => inspect(name)?.visible ?? false;
    const isOver = shows("ResultSuccess") || shows("ResultFail");
    const isMyTurn = inspect("Cell0")?.reached === true && inspect("txtStep")?.text !== "0";
    const answer = answers.find((name) => inspect(name)?.reached);
    return { cells, isOver, isMyTurn, answer };
  }, answers);

/** Plays the battle that is about to open up to its result, as a player does who takes the longest runs. */
export async function playBattle(game: GamePage): Promise<void> {
  await game.find("Cell0");
  await game.page.evaluate(() => (globalThis as unknown as { windows: WindowTools }).windows.hurry(8));
  for (;;) {
    const { cells, isOver, isMyTurn, answer } = await look(game);
    if (isOver) break;
    if (answer) await game.tap(answer);
    else if (isMyTurn) {
      const [cell, step] = bestSwap(cells.map(({ text }) => text));
      const { x, y, width } = cells[cell];
      const middle = { x: x + width / 2, y: y + width / 2 };
      await game.dragFrom(middle, step === 1 ? width : 0, step === 1 ? 0 : width, 3);
    }
    await game.frame(10);
  }
}
