import { page } from "../page";
import { hitNode } from "./hit";
import type { Node2D } from "./node";
import { renderer } from "./render";
import { stage } from "./stage";

export interface Inspected {
  /** The node's rectangle in page pixels. */
  x: number;
  y: number;
  width: number;
  height: number;
  visible: boolean;
  /** A finger on its middle touches it, a part of it, or what it is a part of. */
  reached: boolean;
  text: string;
}

/**
 * Finds a node for browser tests by its name, or by a dotted path of names, each somewhere below the one before. Of
 * several the first that can be seen counts, else the first.
 */
export function inspect(path: string): Inspected | null {
  let hidden: Node2D | null = null;
  for (const node of anywhere(stage, path.split("."))) {
    if (canBeSeen(node)) return describe(node, true);
    hidden ??= node;
  }
  return hidden && describe(hidden, false);
}

/** In developer builds: `inspect` as a global of the page. */
export function offerInspect(): void {
  page.setGlobal("inspect", inspect);
}

/** All nodes that the path leads to from here. */
function* anywhere(from: Node2D, names: readonly string[]): Generator<Node2D> {
  for (const child of childrenOf(from)) {
    if (child.name === names[0]) {
      if (names.length > 1) yield* anywhere(child, names.slice(1));
      else yield child;
    }
    yield* anywhere(child, names);
  }
}

const childrenOf = (node: Node2D) =>
  Array.from({ length: node.numChildren }, (_, index) => node.getChildAt(index)).filter(
    (child) => child !== null,
  );

function canBeSeen(node: Node2D): boolean {
  for (let at: Node2D | null = node; at; at = at.parent) if (!at.view.visible || at.alpha <= 0) return false;
  return true;
}

function describe(node: Node2D, visible: boolean): Inspected {
  const { minX, minY, maxX, maxY } = node.width && node.height ? boxOf(node) : node.view.getBounds();
  const canvas = renderer()?.canvas as HTMLCanvasElement | undefined;
  const area = canvas?.getBoundingClientRect() ?? { left: 0, top: 0, width: stage.width };
  const scale = area.width / stage.width;
  const { text } = (node.uiObject ?? {}) as { text?: unknown };
  return {
    x: area.left + minX * scale,
    y: area.top + minY * scale,
    width: (maxX - minX) * scale,
    height: (maxY - minY) * scale,
    visible,
    reached: visible && isTouched(node, (minX + maxX) / 2, (minY + maxY) / 2),
    text: typeof text === "string" ? text : "",
  };
}

/** Whether a finger there touches the node, a part of it, or what it is a part of: nothing else lies over it. */
export function isTouched(node: Node2D, x: number, y: number): boolean {
  const hit = hitNode(stage, x, y);
  return hit !== null && (isWithin(hit, node) || isWithin(node, hit));
}

function isWithin(node: Node2D, outer: Node2D): boolean {
  for (let at: Node2D | null = node; at; at = at.parent) if (at === outer) return true;
  return false;
}

/** The outer edges of the node's box on the stage. */
function boxOf(node: Node2D) {
  const left = -node.anchorX * node.width;
  const top = -node.anchorY * node.height;
  const corners = [0, 1, 2, 3].map((corner) =>
    node.localToGlobal({
      x: left + (corner & 1) * node.width,
      y: top + (corner >> 1) * node.height,
    }),
  );
  const xs = corners.map(({ x }) => x);
  const ys = corners.map(({ y }) => y);
  return { minX: Math.min(...xs), minY: Math.min(...ys), maxX: Math.max(...xs), maxY: Math.max(...ys) };
}
