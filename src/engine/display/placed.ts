import type { Container } from "pixi.js";
import { EventDispatcher, Events } from "../core/events";
import type { Point } from "./node";
import { type Offsets, placeWithin } from "./offsets";

/** Points of the box that mean something, as fractions of its size. */
interface Origin {
  anchorX: number;
  anchorY: number;
  /** What scaling and turning leave in place where there is no anchor. */
  centreX: number;
  centreY: number;
  pivotX?: number;
  pivotY?: number;
}

/** The origin of most nodes. */
const corner: Origin = { anchorX: 0, anchorY: 0, centreX: 0, centreY: 0 };

const radians = Math.PI / 180;

/**
 * Where a node lies, and how large it is. y grows downwards. Children and drawings count from the top left corner of
 * its box; x and y place its anchor.
 */
export abstract class Placed extends EventDispatcher {
  #width = 0;
  #height = 0;
  #origin = corner;
  #offsets: Offsets | null = null;

  /** The view is the renderer's own object; only this layer touches it. */
  constructor(public view: Container) {
    super();
  }

  get x(): number {
    return this.view.x;
  }
  set x(value: number) {
    this.view.x = value;
  }

  get y(): number {
    return this.view.y;
  }
  set y(value: number) {
    this.view.y = value;
  }

  pos(x: number, y: number): this {
    this.view.position.set(x, y);
    return this;
  }

  get width(): number {
    return this.#width;
  }
  set width(value: number) {
    this.size(value, this.#height);
  }

  get height(): number {
    return this.#height;
  }
  set height(value: number) {
    this.size(this.#width, value);
  }

  size(width: number, height: number): this {
    if (width === this.#width && height === this.#height) return this;
    this.#width = width;
    this.#height = height;
    this.#placeOrigin();
    this.place();
    for (const { node } of this.view.children) node?.place();
    this.onResize();
    this.event(Events.Resize);
    return this;
  }

  /** For node classes that draw to their size. */
  protected onResize(): void {}

  get scaleX(): number {
    return this.view.scale.x;
  }
  set scaleX(value: number) {
    this.scale(value, this.scaleY);
  }

  get scaleY(): number {
    return this.view.scale.y;
  }
  set scaleY(value: number) {
    this.scale(this.scaleX, value);
  }

  scale(x: number, y: number): this {
    this.view.scale.set(x, y);
    return this;
  }

  /** Degrees, clockwise. */
  get rotation(): number {
    return this.view.rotation / radians;
  }
  set rotation(value: number) {
    this.view.rotation = value * radians;
  }

  get skewX(): number {
    return this.view.skew.x / radians;
  }
  set skewX(value: number) {
    this.view.skew.x = value * radians;
  }

  get skewY(): number {
    return this.view.skew.y / radians;
  }
  set skewY(value: number) {
    this.view.skew.y = value * radians;
  }

  /** Fractions of the size: the point that x and y place, also the centre of scaling and turning. */
  get anchorX(): number {
    return this.#origin.anchorX;
  }
  set anchorX(anchorX: number) {
    this.#changeOrigin({ anchorX });
  }

  get anchorY(): number {
    return this.#origin.anchorY;
  }
  set anchorY(anchorY: number) {
    this.#changeOrigin({ anchorY });
  }

  /** Where x lies in the box, as a fraction. Setting it moves nothing: it only becomes the centre of scaling. */
  get pivotX(): number {
    return this.#origin.pivotX ?? this.anchorX;
  }
  set pivotX(pivotX: number) {
    this.#changeOrigin({ pivotX, centreX: pivotX });
  }

  get pivotY(): number {
    return this.#origin.pivotY ?? this.anchorY;
  }
  set pivotY(pivotY: number) {
    this.#changeOrigin({ pivotY, centreY: pivotY });
  }

  /** Fractions of the size: the centre of scaling and turning of a node without an anchor. */
  setCentre(centreX: number, centreY: number): void {
    this.#changeOrigin({ centreX, centreY });
  }

  #changeOrigin(change: Partial<Origin>): void {
    this.#origin = { ...this.#origin, ...change };
    this.#placeOrigin();
    this.place();
  }

  #placeOrigin(): void {
    if (this.#origin === corner) return;
    const { anchorX, anchorY, centreX, centreY } = this.#origin;
    const anchored = anchorX !== 0 || anchorY !== 0;
    this.view.pivot.set(anchorX * this.#width, anchorY * this.#height);
    this.view.origin.set(anchored ? 0 : centreX * this.#width, anchored ? 0 : centreY * this.#height);
  }

  /** Distances from the parent's edges and centre that the node keeps. Two opposite edges stretch it. */
  get offsets(): Offsets | null {
    return this.#offsets;
  }
  set offsets(offsets: Offsets | null) {
    this.#offsets = offsets;
    this.place();
  }

  /** The parent, or something that its offsets count with, has changed. */
  protected place(): void {
    const parent = this.view.parent?.node;
    if (parent && this.#offsets) placeWithin(parent, this, this.#offsets);
  }

  /** From here to the stage. (0, 0) is the anchor, else the top left corner. */
  localToGlobal(point: Point): Point {
    const at = { x: point.x + this.anchorX * this.#width, y: point.y + this.anchorY * this.#height };
    for (let view: Container | null = this.view; view; view = view.parent) {
      view.updateLocalTransform();
      view.localTransform.apply(at, at);
    }
    return at;
  }

  globalToLocal(point: Point): Point {
    const at = { x: point.x, y: point.y };
    toLocal(this.view, at);
    at.x -= this.anchorX * this.#width;
    at.y -= this.anchorY * this.#height;
    return at;
  }
}

function toLocal(view: Container, at: Point): void {
  if (view.parent) toLocal(view.parent, at);
  view.updateLocalTransform();
  view.localTransform.applyInverse(at, at);
}
