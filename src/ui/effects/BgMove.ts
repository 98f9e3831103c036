import { Component, type Node3D, registerScript, stage, type Texture } from "../../engine";
import { Adaptive } from "./Adaptive";

const corners = Float32Array.of(-0.5, 0.5, 0.5, 0.5, -0.5, -0.5, 0.5, -0.5);
const triangles = Uint16Array.of(0, 1, 2, 3, 2, 1);

/** Fills the unit square of its node with a still picture, and with tiles that drift across it. */
export class BgMove extends Component {
  /** Tiles a second, to the right and down. */
  u_OffsetSpeedX = 0;
  u_OffsetSpeedY = 0;
  /** Size of a tile on a screen of the design's shape; it shrinks as the screen grows taller. */
  moveImageWidth = 256;
  moveImageHeight = 256;
  mainTexture: Texture | null = null;
  addTexture: Texture | null = null;
  readonly #still = Float32Array.of(0, 0, 1, 0, 0, 1, 1, 1);
  readonly #moving = new Float32Array(8);

  override onStart(): void {
    if (this.addTexture) this.addTexture.repeat = true;
  }

  override onUpdate(): void {
    const height = Adaptive.GetRealHight();
    const scale = height / stage.designHeight;
    const seconds = this.owner.timer.currTimer / 1000;
    const left = -(seconds * this.u_OffsetSpeedX) % 1;
    const top = -(seconds * this.u_OffsetSpeedY) % 1;
    const right = left + (stage.designWidth * scale) / this.moveImageWidth;
    const bottom = top + (height * scale) / this.moveImageHeight;
    this.#moving.set([left, top, right, top, left, bottom, right, bottom]);
    const { graphics } = this.owner as Node3D;
    graphics.clear();
    graphics.drawTriangles(this.mainTexture, 0, 0, corners, this.#still, triangles);
    graphics.drawTriangles(this.addTexture, 0, 0, corners, this.#moving, triangles);
  }
}

registerScript("2UAihRl7Rt6epf3EOGSrmQ", BgMove);
