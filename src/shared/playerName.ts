/** What the name of a player may measure, by `nameWidth`. */
export const NameWidth = { min: 6, max: 12 };

/** Chinese characters count 2, letters and digits 1. */
export function nameWidth(name: string): number {
  let width = 0;
  for (const character of name) width += character.charCodeAt(0) > 127 ? 2 : 1;
  return width;
}
