import { stage } from "../display/stage";
import { Component } from "../scene/component";
import type { Node3D } from "./node3d";
import { Scene3D } from "./scene3d";

/** How one node follows the shape of the screen. */
export interface ParticleLayoutParam {
  node: Node3D;
  /** 1 moves with the factor, 2 keeps its distance from the left or top edge, 3 from the right or bottom one. */
  x?: 0 | 1 | 2 | 3;
  y?: 0 | 1 | 2 | 3;
  /** 1 per axis by `width` and `height`, 2 the larger factor, 3 the smaller, 4 their mean. */
  scale?: 0 | 1 | 2 | 3 | 4;
  /** 1 the width's factor, 2 the height's. */
  width?: 0 | 1 | 2;
  /** 1 the height's factor, 2 the width's. */
  height?: 0 | 1 | 2;
}

interface Authored {
  x: number;
  y: number;
  scaleX: number;
  scaleY: number;
}

/** Fits an effect that was made for one frame to the frame that the scene's camera shows now. */
export class ParticleLayout extends Component {
  defaultWidth = 1110;
  defaultHeight = 2350;
  adaptive: ParticleLayoutParam[] = [];
  #authored: Authored[] = [];
  #stageWidth = 0;
  #stageHeight = 0;

  override onAfterDeserialize(): void {
    this.#authored = this.adaptive.map(({ node: { x, y, scaleX, scaleY } }) => ({ x, y, scaleX, scaleY }));
  }

  override onEnable(): void {
    if (stage.width === this.#stageWidth && stage.height === this.#stageHeight) return;
    this.#stageWidth = stage.width;
    this.#stageHeight = stage.height;
    const { width, height } = this.#frame();
    const factorX = width / this.defaultWidth;
    const factorY = height / this.defaultHeight;
    for (const [i, param] of this.adaptive.entries()) {
      const { x, y, scaleX, scaleY } = this.#authored[i];
      const both = [0, 0, Math.max(factorX, factorY), Math.min(factorX, factorY), (factorX + factorY) / 2];
      const one = param.scale === 1;
      const byX = one ? [1, factorX, factorY][param.width ?? 0] : both[param.scale ?? 0] || 1;
      const byY = one ? [1, factorY, factorX][param.height ?? 0] : both[param.scale ?? 0] || 1;
      param.node.scale(scaleX * byX, scaleY * byY);
      const moreX = (width - this.defaultWidth) / 2;
      const moreY = (height - this.defaultHeight) / 2;
      param.node.x = [x, x * factorX, x - moreX, x + moreX][param.x ?? 0];
      param.node.y = [y, y * factorY, y + moreY, y - moreY][param.y ?? 0];
    }
  }

  /** What the camera shows, never wider than the design. */
  #frame(): { width: number; height: number } {
    const design = stage.designWidth / stage.designHeight;
    const ratio = stage.width / stage.height;
    const shrink = Math.min(1, ratio / design);
    const width = ratio < design ? stage.width * shrink : stage.height * design;
    const zoom = this.#cameraSize() / stage.designHeight;
    return { width: width * zoom, height: stage.height * shrink * zoom };
  }

  #cameraSize(): number {
    for (let node = this.owner.parent; node; node = node.parent)
      if (node instanceof Scene3D) return node.camera.orthographicVerticalSize;
    return stage.designHeight;
  }
}
