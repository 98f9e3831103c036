import type { Texture as PixiTexture } from "pixi.js";

/** A loaded picture, or a part of an atlas page. */
export declare class Texture {
  readonly url: string;
  readonly width: number;
  readonly height: number;
  readonly sourceWidth: number;
  readonly sourceHeight: number;
  readonly borders: readonly [number, number, number, number] | null;
  readonly pixi: PixiTexture;
  destroy(): void;
  static readonly count: number;
}

/** Drawn into by `drawTo`; shown by images like any texture. */
export declare class RenderTexture extends Texture {
  constructor(width: number, height: number);
  /** From a pool keyed by size. */
  static take(width: number, height: number): RenderTexture;
  static give(texture: RenderTexture): void;
}
