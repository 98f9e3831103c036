import { Matrix, RenderTexture as PixiRenderTexture } from "pixi.js";
import { Pool } from "../core/pool";
import type { Node2D } from "./node";
import { renderer } from "./render";
import { Texture } from "./texture";

const transparent = [0, 0, 0, 0] as const;

/**
 * A texture that nodes are drawn into; shown like any other. After a lost graphics context it is empty: the stage event
 * `Events.Restored` asks to draw it again.
 */
export class RenderTexture extends Texture {
  /** `resolution`: pixels for each unit. */
  constructor(width: number, height: number, resolution = 1) {
    super(PixiRenderTexture.create({ width, height, resolution }));
  }

  /** From a pool keyed by size; its content is undefined. */
  static take(width: number, height: number): RenderTexture {
    return Pool.take(sign(width, height), () => new RenderTexture(width, height));
  }

  static give(texture: RenderTexture): void {
    Pool.give(sign(texture.width, texture.height), texture);
  }

  /** For good: nobody may show it any more. Until then the renderer keeps what it has drawn into, memory and all. */
  override destroy(): void {
    super.destroy();
    this.pixi.destroy(true);
  }

  /** Draws a node and all below it, its top left corner at x and y, over what is there or over nothing. */
  draw(node: Node2D, x = 0, y = 0, clear = true): void {
    const { view } = node;
    const { visible, isRenderGroup } = view;
    view.visible = true;
    renderer()?.render({
      container: view,
      target: this.pixi,
      clear,
      clearColor: [...transparent],
      transform: new Matrix(1, 0, 0, 1, Math.round(x), Math.round(y)),
    });
    view.visible = visible;
    // Off the stage it keeps its group: its children would still stand in a group that is handed out again.
    if (!isRenderGroup && view.parentRenderGroup) view.disableRenderGroup();
  }
}

const sign = (width: number, height: number) => `RenderTexture ${width} x ${height}`;
