import { BlurFilter, ColorMatrixFilter } from "pixi.js";

/** Turns what a node shows into its outline in one colour, blurred: drawn under the node itself it shines. */
export class GlowFilter {
  readonly #fill = new ColorMatrixFilter();
  readonly #blur: BlurFilter;
  /** The renderer's own filters, one after the other; only this layer touches them. */
  readonly pixi: readonly [ColorMatrixFilter, BlurFilter];

  /** `colour`: 0xrrggbb; `radius` in units of the node. */
  constructor(colour: number, radius: number) {
    const parts = [colour >> 16, colour >> 8, colour].map((part) => (part & 255) / 255);
    this.#fill.matrix = [...parts.flatMap((part) => [0, 0, 0, 0, part]), 0, 0, 0, 1, 0] as never;
    this.#blur = new BlurFilter({ strength: radius, quality: 3 });
    this.pixi = [this.#fill, this.#blur];
  }
}
