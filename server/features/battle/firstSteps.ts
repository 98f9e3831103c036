import { candidates, type Situation } from "../../../src/battle/rules/offers/offers";

/**
 * The first chapter's board: 0 a coin, 1 to 4 a hero by its place in the line-up. Pulled down, the first hero in the
 * middle makes three in a row; a coin pulled up below them opens the first box.
 */
const firstBoard = [
  [2, 3, 4, 2, 1, 4, 3],
  [4, 2, 3, 4, 2, 0, 1],
  [3, 4, 2, 1, 3, 4, 2],
  [4, 1, 1, 2, 4, 3, 0],
  [0, 3, 0, 0, 2, 4, 1],
  [2, 0, 4, 3, 1, 2, 3],
].flat();

export const firstBoardOf = (heroes: readonly number[]): number[] =>
  firstBoard.map((place) => (place === 0 ? 1 : heroes[place - 1] * 100 + 1));

/** Cards of the first offers by chapter, for those who play it for the first time; 0 stands for any. */
const firstOffers: Record<number, number[][]> = {
  1: [
    [1000013, 12003, 4000011],
    [10000012, 1000011, 12001],
    [8000015, 12002, 10000011],
  ],
  // Wet bugs conduct.
  2: [[10000016, 0, 0]],
};

/** The cards that stand for an offer from the beginning, as far as they are of use now; the rest is `drawn`. */
export function withFirstCards(situation: Situation, kind: number, index: number, drawn: number[]): number[] {
  const left = candidates(situation, kind).map(({ id }) => id);
  const wanted = firstOffers[situation.chapter]?.[index]?.filter((id) => left.includes(id)) ?? [];
  return [...wanted, ...drawn.filter((id) => !wanted.includes(id))].slice(0, drawn.length);
}
