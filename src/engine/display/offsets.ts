/** Distances from the edges and the centre of the parent; null or absent: unset. */
export interface Offsets {
  left?: number | null;
  right?: number | null;
  top?: number | null;
  bottom?: number | null;
  centerX?: number | null;
  centerY?: number | null;
}

export const offsetNames = ["left", "right", "top", "bottom", "centerX", "centerY"] as const;

type Offset = number | null | undefined;

/** The size between two edges along one axis; null when it is free. */
export function sizeBetween(near: Offset, far: Offset, room: number): number | null {
  return near == null || far == null ? null : Math.max(0, room - near - far);
}

/** Where a box of that size begins along one axis; null when it is free. */
export function startWithin(
  near: Offset,
  far: Offset,
  centre: Offset,
  room: number,
  size: number,
): number | null {
  if (near != null) return near;
  if (far != null) return room - far - size;
  return centre == null ? null : (room - size) / 2 + centre;
}
