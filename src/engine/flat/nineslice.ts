import { nineSlice } from "../display/drawlist";
import { BaseMeshRenderer } from "./mesh";
import type { Size } from "./quad";

/** Nine quads over four rows of four corners. */
const indices = Uint16Array.from(
  [0, 1, 2].flatMap((column) =>
    [0, 1, 2].flatMap((row) => {
      const a = row * 4 + column;
      return [a, a + 1, a + 4, a + 5, a + 4, a + 1];
    }),
  ),
);

/** A picture as a rectangle about its node's place: its borders keep their size, the rest stretches. */
export class Scale9GridRenderer extends BaseMeshRenderer {
  #width = 0;
  #height = 0;

  get size(): Size {
    return { width: this.#width, height: this.#height };
  }
  set size(size: Size | null) {
    this.#width = size?.width ?? 0;
    this.#height = size?.height ?? 0;
    this.draw();
  }

  override draw(): void {
    if (this.texture) {
      const { xs, ys, us, vs } = nineSlice(this.texture, this.#width, this.#height);
      const corners = <T>(make: (row: number, column: number) => T[]) =>
        Float32Array.from(
          [0, 1, 2, 3].flatMap((row) => [0, 1, 2, 3].flatMap((column) => make(row, column))) as number[],
        );
      this.mesh = {
        positions: corners((row, column) => [xs[column] - this.#width / 2, this.#height / 2 - ys[row]]),
        uvs: corners((row, column) => [us[column], vs[row]]),
        indices,
      };
    }
    super.draw();
  }
}
