/*
 * Draws a full ring as background and over it an arc that grows from the top with the time since
 * start(). The owner has to pass the elapsed milliseconds to update(), which builds both shapes
 * anew. A whole ring stays until stop() is called.
 */
import { Node3D, Texture } from "../../../engine";

const parts = 40;
const inner = 40;
const outer = 50;
/** Alpha, blue, green, red. */
const colour = 0xff3d52f5;
const ground = 0x66451f3f;

/** A ring that closes around a piece while a finger rests on it: when it is whole the piece is thrown out. */
export class PressRing extends Node3D {
  #time = 0;
  #duration = 0;

  constructor(z: number) {
    super();
    this.z = z;
    this.mouseEnabled = false;
    this.active = false;
  }

  start(x: number, y: number, duration: number): void {
    this.pos(x, y);
    this.#time = 0;
    this.#duration = duration;
    this.active = true;
  }

  stop(): void {
    this.active = false;
  }

  update(ms: number): void {
    if (!this.active) return;
    this.#time += ms;
    this.graphics.clear();
    this.#arc(1, ground);
    this.#arc(Math.min(1, this.#time / this.#duration), colour);
  }

  #arc(share: number, paint: number): void {
    // A quarter takes 10 parts of 9 degrees. At least one, or the division by steps below would
    // fail at share 0.
    const steps = Math.max(1, Math.ceil(parts * share));
    const corners = new Float32Array((steps + 1) * 4);
    const triangles = new Uint16Array(steps * 6);
    for (let step = 0; step <= steps; step++) {
      const turn = (2 * Math.PI * share * step) / steps;
      const [x, y] = [Math.sin(turn), Math.cos(turn)];
      corners.set([x * inner, y * inner, x * outer, y * outer], step * 4);
      // Two triangles to each part, on corners shared with its neighbours: part 1 uses 2, 3, 4 and
      // 3, 5, 4.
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
