const units = [
  [1e9, "B"],
  [1e6, "M"],
  [1e3, "K"],
] as const;

/** Large numbers in few letters: 12345 is "12.3K". Digits are cut, so that nobody reads more than there is. */
export const NumTOKMA = (num: number | undefined): string => shorten(num, 1e3);

/** The same from ten millions on; smaller numbers show all their digits. */
export const NumTOMA = (num: number | undefined): string => shorten(num, 1e6);

/** A unit serves from ten times itself on. */
function shorten(num = 0, smallestUnit: number): string {
  const [unit, letter] = units.find(([unit]) => unit >= smallestUnit && num >= 10 * unit) ?? [1, ""];
  if (unit === 1) return String(num);
  const tenths = Math.floor(num / (unit / 10));
  return (tenths < 1000 ? (tenths / 10).toFixed(1) : Math.floor(tenths / 10)) + letter;
}
