import { Node3D, type Point, Texture } from "../../../engine";
import type { Hero } from "../../rules/board/Hero";
import { paint } from "./paint";

const parts = 40;
const ring = { inner: 42, outer: 55 };
/** Two to each edge between parts; all are filled with the middle of the white picture. */
const corners = new Float32Array((parts + 1) * 4);
const middles = new Float32Array(corners.length).fill(0.5);
const triangles = Uint16Array.from(
  { length: parts * 6 },
  (_, index) => [0, 1, 2, 1, 3, 2][index % 6] + 2 * Math.floor(index / 6),
);
/** Alpha, blue, green, red. */
const colour = 0xff3d52f5;
const ground = 0xb045203f;
/** Over the middle of the cell: a fingertip covers what lies lower. */
const above = 122;
/** Of the words, over the bin. Over the uppermost row of a larger board the moves stand there: then beside it. */
const wordsAbove = 78;
const wordsBeside = 150;
const highest = 400;
/** Milliseconds in which the bin takes a piece in. */
const gulp = 320;

type State = "away" | "press" | "pull" | "gulp";

/**
 * A bin over the finger that is about to throw a piece out, with what letting go will do. Around a resting finger's a
 * ring closes; a pulled piece's is open once the piece is lost.
 */
export class LeavingSign extends Node3D {
  readonly #bin = this.addChild(new Node3D());
  readonly #words = this.addChild(new Node3D());
  #state: State = "away";
  #time = 0;
  #duration = 0;
  #share = 0;

  constructor(z: number) {
    super();
    this.z = z;
    this.mouseEnabled = false;
    this.active = false;
  }

  /** Where the bin of a cell stands. */
  static placeOf({ x, y }: Hero): Point {
    return { x, y: y + above };
  }

  /** The ring is whole after so many milliseconds. */
  press(hero: Hero, duration: number): void {
    this.#show("press", hero);
    this.#duration = duration;
    this.#say("board_keep");
    this.update(0);
  }

  /** `share`: of the way that throws the piece out. Nobody is pulled out: the sign goes. */
  pull(hero: Hero | null, share: number): void {
    if (!hero) {
      if (this.#state === "pull") this.stop();
      return;
    }
    if (this.#state !== "pull") this.#show("pull", hero);
    if (share >= 1 !== this.#share >= 1 || this.#share === 0) this.#say(share >= 1 ? "board_drop" : null);
    this.#share = share;
  }

  /** The piece flies in. */
  swallow(hero: Hero): void {
    this.#show("gulp", hero);
    this.#say(null);
  }

  stop(): void {
    this.#state = "away";
    this.active = false;
  }

  #show(state: State, hero: Hero): void {
    const { x, y } = LeavingSign.placeOf(hero);
    this.pos(x, y);
    this.#state = state;
    this.#time = this.#share = 0;
    if (this.#bin.graphics.callCount === 0) paint(this.#bin, "Garden/board_bin");
    this.active = true;
    this.graphics.clear();
  }

  #say(picture: string | null): void {
    this.#words.active = picture !== null;
    if (!picture) return;
    this.#words.graphics.clear();
    const width = paint(this.#words, `Garden/${picture}`);
    if (this.y > highest) {
      this.#words.pos(this.x > 0 ? -wordsBeside : wordsBeside, 0);
      return;
    }
    // Not over the edge of the screen.
    const most = 370 - width / 2;
    this.#words.pos(Math.max(-most, Math.min(most, this.x)) - this.x, wordsAbove);
  }

  update(ms: number): void {
    if (this.#state === "away") return;
    this.#time += ms;
    const size = this.#size();
    this.#bin.scale(size, size);
    if (this.#state === "press") this.#close(Math.min(1, this.#time / this.#duration));
    else if (this.#state === "gulp" && this.#time >= gulp) this.stop();
  }

  #size(): number {
    if (this.#state === "press") return 1;
    if (this.#state === "pull") return this.#share >= 1 ? 1.3 : 0.75 + 0.25 * this.#share;
    const share = this.#time / gulp;
    return share < 0.6 ? 1.3 - 0.3 * share : Math.max(0, 1.12 * (1 - (share - 0.6) / 0.4));
  }

  #close(share: number): void {
    this.graphics.clear();
    this.#arc(1, ground);
    this.#arc(share, colour);
  }

  /** Always of as many parts: while it closes only their corners move. */
  #arc(share: number, tint: number): void {
    const { inner, outer } = ring;
    for (let step = 0, at = 0; step <= parts; step++) {
      const turn = (2 * Math.PI * share * step) / parts;
      const x = Math.sin(turn);
      const y = Math.cos(turn);
      corners[at++] = x * inner;
      corners[at++] = y * inner;
      corners[at++] = x * outer;
      corners[at++] = y * outer;
    }
    this.graphics.drawTriangles(Texture.white, 0, 0, corners, middles, triangles, null, 1, null, tint);
  }
}
