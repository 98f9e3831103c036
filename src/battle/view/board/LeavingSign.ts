import { Node3D, Texture, UiPackage } from "../../../engine";
import type { HeroView } from "./HeroView";

const parts = 40;
const ring = { inner: 38, outer: 50 };
/** Alpha, blue, green, red. */
const colour = 0xff3d52f5;
const ground = 0x8045203f;
/** Milliseconds in which the bin pops up over a piece that is pulled off the board. */
const popTime = 120;

/** A bin over the piece that is about to be thrown out: a held finger closes a ring around it, and it grows with that. */
export class LeavingSign extends Node3D {
  readonly #bin = this.addChild(new Node3D());
  #piece: HeroView | null = null;
  #time = 0;
  #duration = 0;
  #isPress = false;

  constructor(z: number) {
    super();
    this.z = z;
    this.mouseEnabled = false;
    this.active = false;
  }

  /** The ring is whole after so many milliseconds. */
  press(piece: HeroView, duration: number): void {
    this.#show(piece, duration, true);
  }

  /** Whoever lets go now loses the piece; nobody: the sign goes. A press under way stays. */
  pull(piece: HeroView | null): void {
    if (piece === this.#piece || (!piece && this.#isPress)) return;
    if (piece) this.#show(piece, popTime, false);
    else this.stop();
  }

  #show(piece: HeroView, duration: number, isPress: boolean): void {
    this.#piece = piece;
    this.#isPress = isPress;
    this.#time = 0;
    this.#duration = duration;
    this.#paintBin();
    this.active = true;
    this.update(0);
  }

  #paintBin(): void {
    const picture = UiPackage.findImage("Garden/board_bin", null)?.texture;
    if (!picture || this.#bin.graphics.callCount > 0) return;
    const { sourceWidth: width, sourceHeight: height } = picture;
    this.#bin.graphics.drawImage(picture, -width / 2, height / 2, width, -height);
  }

  stop(): void {
    this.#piece = null;
    this.#isPress = false;
    this.active = false;
  }

  update(ms: number): void {
    if (!this.#piece) return;
    const { hero, motion } = this.#piece;
    this.pos(hero.x + motion.x, hero.y + motion.y);
    this.#time += ms;
    const share = Math.min(1, this.#time / this.#duration);
    const size = this.#isPress ? 0.35 + 0.65 * share : 0.5 + 0.5 * share;
    this.#bin.scale(size, size);
    this.graphics.clear();
    if (!this.#isPress) return;
    this.#arc(1, ground);
    this.#arc(share, colour);
  }

  #arc(share: number, paint: number): void {
    const { inner, outer } = ring;
    const steps = Math.max(1, Math.ceil(parts * share));
    const corners = new Float32Array((steps + 1) * 4);
    const triangles = new Uint16Array(steps * 6);
    for (let step = 0; step <= steps; step++) {
      const turn = (2 * Math.PI * share * step) / steps;
      const [x, y] = [Math.sin(turn), Math.cos(turn)];
      corners.set([x * inner, y * inner, x * outer, y * outer], step * 4);
      if (step < steps)
        triangles.set(
          [0, 1, 2, 1, 3, 2].map((corner) => corner + step * 2),
          step * 6,
        );
    }
    const whole = new Float32Array(corners.length).fill(0.5);
    this.graphics.drawTriangles(Texture.white, 0, 0, corners, whole, triangles, null, 1, null, paint);
  }
}
