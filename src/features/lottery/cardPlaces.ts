/** A drawn card among others. */
export const drawCard = { width: 166, height: 220, gap: 12 };

/** The part of the reveal in which all happens; rare heroes arrive at the middle of the picture. */
export const drawStage = { width: 704, height: 1020, x: 352, y: 400 };

/** Cards in each row, by how many there are. */
const rows: Readonly<Record<number, readonly number[]>> = {
  2: [2],
  3: [3],
  4: [2, 2],
  5: [2, 3],
  6: [3, 3],
  7: [2, 3, 2],
  8: [3, 2, 3],
  9: [3, 3, 3],
  10: [3, 4, 3],
};

/** Few cards lie larger: three of them still stand side by side. */
export const cardScale = (count: number): number => (count > 6 ? 1 : 1.25);

/** The middles of so many cards, which lie about the middle of the picture. */
export function cardPlaces(count: number): { x: number; y: number }[] {
  const lines = rows[count] ?? [count];
  const { width, height, gap } = drawCard;
  return lines.flatMap((line, row) =>
    Array.from({ length: line }, (_, index) => ({
      x: drawStage.x + (index - (line - 1) / 2) * (width + gap),
      y: drawStage.y + (row - (lines.length - 1) / 2) * (height + gap),
    })),
  );
}
