import type { Inspected } from "../../src/engine";
import type { WindowTools } from "../../src/ui";
import type { GamePage } from "./page";

/** Whose page the hand plays on: the tests' own, or that of another browser. */
export type Player = Pick<GamePage, "find" | "tap" | "dragFrom" | "frame"> & {
  page: Pick<GamePage["page"], "evaluate">;
};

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

const straight = [1, columns];
const allWays = [...straight, columns - 1, columns + 1];

/** Swaps as [cell, way to its neighbour], the one that merges most first. Cells without a text cannot be touched. */
function bestSwaps(board: readonly string[], ways = straight): [cell: number, step: number][] {
  const swaps = board.flatMap((_, cell) =>
    ways.flatMap((step): { swap: [number, number]; length: number }[] => {
      const other = cell + step;
      const aside = Math.abs((other % columns) - (cell % columns));
      if (!board[cell] || !board[other] || aside > 1) return [];
      const after = [...board];
      [after[cell], after[other]] = [board[other], board[cell]];
      return [{ swap: [cell, step], length: Math.max(line(after, cell), line(after, other)) }];
    }),
  );
  return swaps.sort((a, b) => b.length - a.length).map(({ swap }) => swap);
}

/** What a player taps who reads on, takes a card, a revive for an advert, what the wheel brings, and a day's award. */
const answers = ["midArea", "optionArea", "btnFree", "btnStart", "btnSkip", "btnClose", "btnOK"];

/** What is to be done: a tap or a swap, or nothing while others play. */
const look = (game: Player) =>
  game.page.evaluate((answers) => {
    const { inspect } = globalThis as unknown as { inspect(path: string): Inspected | null };
    const cells: Inspected[] = [];
    for (let cell = inspect("Cell0"); cell; cell = inspect(`Cell${cells.length}`)) cells.push(cell);
    const shows = (name: string) => inspect(name)?.visible ?? false;
    const isOver = shows("ResultSuccess") || shows("ResultFail");
    const isMyTurn = inspect("Cell0")?.reached === true && inspect("txtStep")?.text !== "0";
    const answer = answers.find((name) => inspect(name)?.reached);
    // A hand slides over the board.
    const words = shows("GuideView.ShowZhi") ? inspect("GuideView.Content")?.text : undefined;
    return { cells, isOver, isMyTurn, words, answer };
  }, answers);

async function swap(game: Player, from: Inspected, to: Inspected): Promise<void> {
  await game.dragFrom(
    { x: from.x + from.width / 2, y: from.y + from.width / 2 },
    to.x - from.x,
    to.y - from.y,
    3,
  );
}

/** Only what is lit can be touched, and only one piece moves: tries until the hand is content. */
async function followHand(game: Player, cells: readonly Inspected[], words: string): Promise<void> {
  const lit = cells.map(({ text, reached }) => (reached ? text : ""));
  for (const [cell, step] of bestSwaps(lit, allWays))
    for (const [from, to] of [
      [cell, cell + step],
      [cell + step, cell],
    ]) {
      await swap(game, cells[from], cells[to]);
      await game.frame(5);
      if ((await look(game)).words !== words) return;
    }
}

/**
 * Plays the battle that is about to open up to its result, as a player does who takes the longest runs and follows the
 * hand. He waits for so many `lessons` before he swaps by himself; whether more come depends on his boards.
 */
export async function playBattle(game: Player, lessons = 0): Promise<void> {
  const heard = new Set<string>();
  await game.find("Cell0");
  await game.page.evaluate(() => (globalThis as unknown as { windows: WindowTools }).windows.hurry(8));
  // Whoever swaps as soon as he can meets no lesson: those wait until the board lies still. So he looks three times.
  let board = "";
  let looks = 0;
  for (;;) {
    const { cells, isOver, isMyTurn, words, answer } = await look(game);
    if (isOver) return;
    const before = board;
    board = cells.map(({ text }) => text).join();
    looks = isMyTurn && board === before ? looks + 1 : 0;
    if (words) {
      heard.add(words);
      await followHand(game, cells, words);
    } else if (answer) await game.tap(answer);
    else if (looks >= 2 && heard.size >= lessons) {
      const [[cell, step]] = bestSwaps(cells.map(({ text }) => text));
      await swap(game, cells[cell], cells[cell + step]);
      looks = 0;
    }
    await game.frame(6);
  }
}
