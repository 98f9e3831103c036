import { AlphaMask, Bounds, type Container, getLocalBounds, Matrix } from "pixi.js";
import { type Box, ClipEffect } from "./clip";

/** Cut off on every side, so that no seam of the mask's edge shows. */
const seam = 0.1;

/** Shows a view only where another view, its mask, is painted. */
export class Mask {
  readonly #clip: ClipEffect;
  readonly #alpha: AlphaMask;

  constructor(
    private readonly masked: Container,
    private readonly mask: Container,
  ) {
    this.#clip = new ClipEffect(masked, (box) => this.measure(box));
    this.#alpha = new AlphaMask({ mask });
    masked.setMask({ channel: "alpha" });
    masked.addEffect(this.#clip);
    masked.addEffect(this.#alpha);
  }

  /** The part of the masked view that can show, in its own coordinates: the mask's bounds in whole units. */
  measure(box: Box): void {
    const { minX, minY, maxX, maxY } = boundsIn(this.masked, this.mask);
    const width = Math.round(maxX - minX);
    const height = Math.round(maxY - minY);
    const empty = width <= 0 || height <= 0;
    box.x = Math.round(minX) + seam;
    box.y = Math.round(minY) + seam;
    box.width = empty ? 0 : width - 2 * seam;
    box.height = empty ? 0 : height - 2 * seam;
  }

  remove(): void {
    this.masked.removeEffect(this.#clip);
    this.masked.removeEffect(this.#alpha);
    this.#alpha.destroy();
    this.mask.includeInBuild = true;
  }
}

const bounds = new Bounds();
const way = new Matrix();
const down = new Matrix();

/** The bounds of what one view paints, in the coordinates of another. */
function boundsIn(target: Container, view: Container): Bounds {
  way.identity();
  let at: Container | null = view;
  for (; at && at !== target; at = at.parent) {
    at.updateLocalTransform();
    way.prepend(at.localTransform);
  }
  // The view does not stand below the target: down again from the top.
  if (!at) way.prepend(target.getGlobalTransform(down, false).invert());
  return getLocalBounds(view, bounds, way);
}
