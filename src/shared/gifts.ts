/** Bags, chests and carts of gold hold more for those who are further: how many times as much. */
export function giftFactor(gift: number, clearedChapter: number): number {
  if (gift < 6 || gift > 8) return 1;
  if (clearedChapter >= 25) return 6;
  return clearedChapter >= 15 ? 3 : 1;
}
