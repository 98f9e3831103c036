/** Coins of the first stage. */
const Coin = 1;

/** What a board is filled with. */
export interface Mix {
  columns: number;
  rows: number;
  heroes: readonly number[];
  /** Stage of new heroes; 0: the one at which the battle deals them. */
  stage: number;
  /** Share of coins. */
  coins: number;
  random?: () => number;
}

/** Deals piece keys by cell, row by row. No three equal ones stand in a line: the player makes the first move. */
export function dealBoard({ columns, rows, heroes, stage, coins, random = Math.random }: Mix): number[] {
  const board: number[] = [];
  const pieces = heroes.map((hero) => hero * 100 + stage);
  for (let cell = 0; cell < columns * rows; cell++) {
    const fits = (piece: number) =>
      !(cell % columns >= 2 && board[cell - 1] === piece && board[cell - 2] === piece) &&
      !(board[cell - columns] === piece && board[cell - 2 * columns] === piece);
    const choice = pieces.filter(fits);
    const isCoin = (random() < coins || choice.length === 0) && fits(Coin);
    board.push(isCoin ? Coin : choice[Math.floor(random() * choice.length)]);
  }
  return board;
}
