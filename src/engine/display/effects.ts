import type { Container } from "pixi.js";
import { type Box, ClipEffect } from "./clip";
import type { ColorFilter } from "./filter";
import type { GlowFilter } from "./glow";
import { GreyEffect } from "./grey";
import { Mask } from "./mask";

/** What changes the look of a view beyond its place and alpha. Most nodes have none of it. */
export class Effects {
  #grey: GreyEffect | null = null;
  #clip: ClipEffect | null = null;
  #mask: Mask | null = null;
  #filters: readonly (ColorFilter | GlowFilter)[] | null = null;

  constructor(
    private readonly view: Container,
    private readonly node: { readonly width: number; readonly height: number },
  ) {}

  get grey(): boolean {
    return this.#grey !== null;
  }
  set grey(grey: boolean) {
    if (this.#grey) this.view.removeEffect(this.#grey);
    this.#grey = grey ? new GreyEffect() : null;
    if (this.#grey) this.view.addEffect(this.#grey);
  }

  get clip(): boolean {
    return this.#clip !== null;
  }
  set clip(clip: boolean) {
    if (this.#clip) this.view.removeEffect(this.#clip);
    this.#clip = clip ? new ClipEffect(this.view, (box) => this.#measureNode(box)) : null;
    if (this.#clip) this.view.addEffect(this.#clip);
  }

  set mask(mask: Container | null) {
    this.#mask?.remove();
    this.#mask = mask && new Mask(this.view, mask);
  }

  get filters(): readonly (ColorFilter | GlowFilter)[] | null {
    return this.#filters;
  }
  set filters(filters: readonly (ColorFilter | GlowFilter)[] | null) {
    this.#filters = filters;
    this.view.filters = filters?.flatMap(({ pixi }) => pixi) ?? [];
  }

  /** Whether clip and mask leave a point of the view's own coordinates to be seen. */
  showsAt(x: number, y: number): boolean {
    if (this.#clip) {
      this.#measureNode(box);
      if (!boxHolds(x, y)) return false;
    }
    if (!this.#mask) return true;
    this.#mask.measure(box);
    return boxHolds(x, y);
  }

  #measureNode(target: Box): void {
    target.x = 0;
    target.y = 0;
    target.width = this.node.width;
    target.height = this.node.height;
  }
}

const box: Box = { x: 0, y: 0, width: 0, height: 0 };

function boxHolds(x: number, y: number): boolean {
  return x >= box.x && y >= box.y && x < box.x + box.width && y < box.y + box.height;
}
