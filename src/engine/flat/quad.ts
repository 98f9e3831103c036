import { BaseMeshRenderer } from "./mesh";

export interface Size {
  width: number;
  height: number;
}

/** Two triangles over the corners top left, top right, bottom left, bottom right. */
export const QuadMeshIndex = new Uint16Array([0, 1, 2, 3, 2, 1]);

/** A picture as a rectangle about its node's place. */
export class QuadMeshRenderer extends BaseMeshRenderer {
  readonly #corners = new Float32Array(8);
  readonly #uvs = new Float32Array([0, 0, 1, 0, 0, 1, 1, 1]);
  #width = 0;
  #height = 0;

  get size(): Size {
    return { width: this.#width, height: this.#height };
  }
  set size(size: Size | null) {
    this.setSize(size?.width ?? 0, size?.height ?? 0);
  }

  setSize(width: number, height: number): void {
    if (width === this.#width && height === this.#height) return;
    this.#width = width;
    this.#height = height;
    const [x, y] = [width / 2, height / 2];
    this.setPositions([-x, y, x, y, -x, -y, x, -y]);
  }

  /** x and y of each corner, in the order of the indices. */
  setPositions(positions: readonly number[]): void {
    this.#corners.set(positions);
    this.mesh ??= { positions: this.#corners, uvs: this.#uvs, indices: QuadMeshIndex };
    this.draw();
  }

  /** The part of the picture that shows, as fractions of it; beyond 0 and 1 its edge goes on, or the picture repeats. */
  setUV(left: number, top: number, right: number, bottom: number): void {
    const uvs = this.#uvs;
    uvs[0] = uvs[4] = left;
    uvs[2] = uvs[6] = right;
    uvs[1] = uvs[3] = top;
    uvs[5] = uvs[7] = bottom;
    this.draw();
  }
}
