import type { Place } from "../../shared/layout/format";
import type { Placed } from "./placed";

/** Distances from the parent's edges and centre. */
export type Offsets = Pick<Place, "left" | "right" | "top" | "bottom" | "centerX" | "centerY">;

/** Gives a node its place and size within a parent; what the offsets leave open stays. */
export function placeWithin(parent: Placed, node: Placed, offsets: Offsets): void {
  const { left, right, top, bottom, centerX, centerY } = offsets;
  const width = sizeBetween(left, right, parent.width) ?? node.width;
  const height = sizeBetween(top, bottom, parent.height) ?? node.height;
  node.size(width, height);
  const x = startWithin(left, right, centerX, parent.width, width);
  const y = startWithin(top, bottom, centerY, parent.height, height);
  if (x !== undefined) node.x = x + node.anchorX * width;
  if (y !== undefined) node.y = y + node.anchorY * height;
}

type Offset = number | undefined;

/** Two opposite edges stretch. */
function sizeBetween(near: Offset, far: Offset, room: number): number | undefined {
  return near === undefined || far === undefined ? undefined : Math.max(0, room - near - far);
}

/** Where a box of that size begins along one axis. */
function startWithin(near: Offset, far: Offset, centre: Offset, room: number, size: number): Offset {
  if (near !== undefined) return near;
  if (far !== undefined) return room - far - size;
  return centre === undefined ? undefined : (room - size) / 2 + centre;
}
