import type { Page } from "playwright-core";

/** The sum that the page keeps for us, in bytes, at its largest. */
declare const texturesAtMost: number;

/** For pages that are to be measured: counts the pictures in the graphics memory. */
export const countTextures = `{
  const flat = 3553;
  const sizes = new Map();
  const bound = new WeakMap();
  globalThis.texturesAtMost = 0;
  const { bindTexture, texImage2D, deleteTexture } = WebGL2RenderingContext.prototype;
  Object.assign(WebGL2RenderingContext.prototype, {
    bindTexture(target, texture) {
      if (target === flat) bound.set(this, texture);
      bindTexture.call(this, target, texture);
    },
    texImage2D(...values) {
      texImage2D.apply(this, values);
      const [width, height] = values.length < 9 ? [values[5].width, values[5].height] : values.slice(3);
      if (values[0] === flat) sizes.set(bound.get(this), 4 * width * height);
      texturesAtMost = Math.max(texturesAtMost, [...sizes.values()].reduce((sum, size) => sum + size, 0));
    },
    deleteTexture(texture) {
      sizes.delete(texture);
      deleteTexture.call(this, texture);
    },
  });
}`;

/** In MB, the most that there has been. */
export const largestTextures = async (page: Page): Promise<number> =>
  (await page.evaluate(() => texturesAtMost)) / 2 ** 20;
