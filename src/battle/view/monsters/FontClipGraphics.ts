import { DrawList, type Texture } from "../../../engine";

export type Glyphs = Record<string, Texture>;

const untinted = 0xffffffff;

/** Text whose characters are pictures. It stands on y 0, about x 0. */
export class FontClipGraphics extends DrawList {
  #text = "";
  #color = 0;

  /**
   * `color` tints all but the characters in `ignoreColor`; `charConvert` gives some characters the pictures of others.
   */
  setText(
    value: string,
    spaceX: number,
    color: number,
    ignoreColor: ReadonlySet<string>,
    charToTexture: Glyphs,
    charConvert: Record<string, string> | null = null,
  ): void {
    if (value === this.#text && color === this.#color) return;
    const glyph = (char: string) => charToTexture[charConvert?.[char] ?? char];
    this.#text = value;
    this.#color = color;
    let width = -spaceX;
    for (const char of value) {
      const image = glyph(char);
      if (image) {
        width += image.sourceWidth + spaceX;
        continue;
      }
      console.warn("美术字图集找不到", char, charConvert);
      // The text is drawn anew when its pictures may be there.
      this.#text = "";
    }
    this.clear();
    let x = -Math.trunc(width / 2);
    for (const char of value) {
      const image = glyph(char);
      if (!image) continue;
      const tint = ignoreColor.has(charConvert?.[char] ?? char) ? untinted : color;
      this.drawImage(image, x, -image.sourceHeight, image.sourceWidth, image.sourceHeight, tint);
      x += image.sourceWidth + spaceX;
    }
  }
}
