import type { Container } from "pixi.js";
import type { Node2D, Point } from "./node";

/** The node under a point given in the coordinates of the node's parent: the foremost that takes taps, or null. */
export function hitNode(node: Node2D, x: number, y: number): Node2D | null {
  const { view } = node;
  if (!node.mouseEnabled || !view.visible || !node.visible) return null;
  view.updateLocalTransform();
  const { a, b, c, d, tx, ty } = view.localTransform;
  const area = a * d - b * c;
  if (area === 0) return null;
  const localX = (d * (x - tx) - c * (y - ty)) / area;
  const localY = (a * (y - ty) - b * (x - tx)) / area;
  if (!node.showsAt(localX, localY)) return null;
  view.sortChildren();
  const hit = node.pickChild ? node.pickChild(localX, localY) : hitChild(view.children, localX, localY);
  return hit ?? (takes(node, localX, localY) ? node : null);
}

function hitChild(views: readonly Container[], x: number, y: number): Node2D | null {
  for (let i = views.length - 1; i >= 0; i--) {
    const { node } = views[i];
    const hit = node && hitNode(node, x, y);
    if (hit) return hit;
  }
  return null;
}

const point: Point = { x: 0, y: 0 };

function takes(node: Node2D, x: number, y: number): boolean {
  if (node.hitMode === "box") return within(x, node.width, node) && within(y, node.height, node);
  if (node.hitMode === "children") return false;
  point.x = x;
  point.y = y;
  const view = node.view as { containsPoint?(point: Point): boolean };
  return view.containsPoint?.(point) ?? false;
}

const within = (place: number, size: number, { hitMargin }: Node2D) =>
  place >= -hitMargin * size && place < (1 + hitMargin) * size;
