import type { Texture } from "./texture";

export interface Matrix {
  a: number;
  b: number;
  c: number;
  d: number;
  tx: number;
  ty: number;
}

/** A list of drawing commands that any number of nodes may show, each at its own place. */
export declare class DrawList {
  clear(): void;
  drawImage(texture: Texture, x?: number, y?: number, width?: number, height?: number, colour?: number): void;
  /** Repeated at its own size over the area. */
  fillImage(texture: Texture, x: number, y: number, width: number, height: number): void;
  drawRect(x: number, y: number, width: number, height: number, colour: string, share?: boolean): void;
  drawTriangles(
    texture: Texture | null,
    x: number,
    y: number,
    vertices: Float32Array,
    uvs: Float32Array,
    indices: Uint16Array,
    matrix?: Matrix | null,
    alpha?: number,
    blend?: string | null,
    colour?: number,
  ): void;
  /** Raised at every change. */
  readonly version: number;
}

/** Passes each triangle call on after its own, each clear before its own. */
export declare class CloneGraphics extends DrawList {
  drawTrianglesHandler: ((...args: Parameters<DrawList["drawTriangles"]>) => void) | null;
  clearHandler: (() => void) | null;
}
