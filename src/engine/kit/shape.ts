import type { Fill } from "../../shared/layout/format";

/** Triangles of a picture: places in its box and in the image, the latter from 0 to 1. */
export interface Shape {
  vertices: Float32Array;
  uvs: Float32Array;
  indices: Uint16Array;
}

export interface Picture {
  width: number;
  height: number;
  /** Size of the image as drawn by code. */
  sourceWidth: number;
  sourceHeight: number;
  /** Top, right, bottom, left. */
  borders?: readonly [number, number, number, number] | null;
  tile?: boolean;
  flipX?: boolean;
  flipY?: boolean;
  fill?: Fill;
  /** 0 to 1 */
  amount?: number;
}

/** A stretch of one axis: from and to in the box, from and to in the image. */
type Span = [from: number, to: number, imageFrom: number, imageTo: number];

const EMPTY: Shape = { vertices: new Float32Array(0), uvs: new Float32Array(0), indices: new Uint16Array(0) };

export function pictureShape(picture: Picture): Shape {
  const { width, height, fill, amount = 1 } = picture;
  const method = amount < 1 && fill ? fill.method : "none";
  if (width <= 0 || height <= 0 || (method !== "none" && amount <= 0)) return EMPTY;
  if (method.startsWith("radial")) return sectorShape(picture, fill!, amount);

  const [top, right, bottom, left] = picture.borders ?? [0, 0, 0, 0];
  let columns = spans(width, picture.sourceWidth, left, right, picture.tile, picture.flipX);
  let rows = spans(height, picture.sourceHeight, top, bottom, picture.tile, picture.flipY);
  const fromEnd = fill?.origin === 1;
  if (method === "horizontal") columns = cut(columns, width, amount, fromEnd);
  if (method === "vertical") rows = cut(rows, height, amount, fromEnd);
  return gridShape(columns, rows);
}

function spans(
  size: number,
  source: number,
  before: number,
  after: number,
  tile = false,
  flip = false,
): Span[] {
  const result: Span[] = [];
  if (tile && source > 0) {
    for (let at = 0; at < size; at += source) {
      const end = Math.min(size, at + source);
      result.push([at, end, 0, (end - at) / source]);
    }
  } else if (before + after > 0) {
    // Borders that do not fit shrink by the same factor, and never grow.
    const scale = Math.min(1, size / (before + after));
    const inner = before * scale;
    const outer = size - after * scale;
    result.push([0, inner, 0, before / source]);
    result.push([inner, outer, before / source, 1 - after / source]);
    result.push([outer, size, 1 - after / source, 1]);
  } else {
    result.push([0, size, 0, 1]);
  }
  return flip ? result.map(([from, to, a, b]): Span => [size - to, size - from, b, a]) : result;
}

/** What of the spans lies in the filled share of the axis. */
function cut(all: Span[], size: number, amount: number, fromEnd: boolean): Span[] {
  const start = fromEnd ? size * (1 - amount) : 0;
  const end = fromEnd ? size : size * amount;
  return all.flatMap(([from, to, a, b]): Span[] => {
    const low = Math.max(from, start);
    const high = Math.min(to, end);
    if (high <= low) return [];
    const along = (at: number) => a + ((at - from) / (to - from)) * (b - a);
    return [[low, high, along(low), along(high)]];
  });
}

function gridShape(columns: Span[], rows: Span[]): Shape {
  const vertices: number[] = [];
  const uvs: number[] = [];
  const indices: number[] = [];
  for (const [y0, y1, v0, v1] of rows) {
    if (y1 <= y0) continue;
    for (const [x0, x1, u0, u1] of columns) {
      if (x1 <= x0) continue;
      const first = vertices.length / 2;
      vertices.push(x0, y0, x1, y0, x1, y1, x0, y1);
      uvs.push(u0, v0, u1, v0, u1, v1, u0, v1);
      indices.push(first, first + 1, first + 2, first, first + 2, first + 3);
    }
  }
  return shape(vertices, uvs, indices);
}

function shape(vertices: number[], uvs: number[], indices: number[]): Shape {
  return {
    vertices: new Float32Array(vertices),
    uvs: new Float32Array(uvs),
    indices: new Uint16Array(indices),
  };
}

/** Centre of a sector as shares of the box, and the direction of its first edge when it turns clockwise, in quarters from the top. */
type Origin = [x: number, y: number, quarter: number];

const SECTORS: Record<string, { quarters: number; origins: Origin[] }> = {
  // Corners: top left, top right, bottom left, bottom right.
  radial90: {
    quarters: 1,
    origins: [
      [0, 0, 1],
      [1, 0, 2],
      [0, 1, 0],
      [1, 1, 3],
    ],
  },
  // Middles of the edges: top, bottom, left, right.
  radial180: {
    quarters: 2,
    origins: [
      [0.5, 0, 1],
      [0.5, 1, 3],
      [0, 0.5, 0],
      [1, 0.5, 2],
    ],
  },
  // Round the centre, starting upwards, downwards, to the left, to the right.
  radial360: {
    quarters: 4,
    origins: [
      [0.5, 0.5, 0],
      [0.5, 0.5, 2],
      [0.5, 0.5, 3],
      [0.5, 0.5, 1],
    ],
  },
};

const CORNERS = [
  [0, 0],
  [1, 0],
  [1, 1],
  [0, 1],
] as const;

/** A fan round the origin, from its first edge over the corners that it sweeps. */
function sectorShape(picture: Picture, fill: Fill, amount: number): Shape {
  const { width, height } = picture;
  const { quarters, origins } = SECTORS[fill.method];
  const [shareX, shareY, quarter] = origins[fill.origin ?? 0];
  const clockwise = fill.clockwise !== false;
  const sweep = (quarters * Math.PI) / 2;
  const first = (quarter * Math.PI) / 2 + (clockwise ? 0 : sweep);
  const turn = clockwise ? 1 : -1;
  const x = shareX * width;
  const y = shareY * height;

  const turned = CORNERS.map(([cornerX, cornerY]) => {
    const angle = Math.atan2(cornerX * width - x, y - cornerY * height);
    const away = ((angle - first) * turn) % (2 * Math.PI);
    return away < 0 ? away + 2 * Math.PI : away;
  }).filter((angle) => angle > 1e-6 && angle < sweep * amount - 1e-6);

  const vertices = [x, y];
  for (const angle of [0, ...turned.sort((a, b) => a - b), sweep * amount]) {
    vertices.push(...onEdge(x, y, first + angle * turn, width, height));
  }
  const uvs = vertices.map((at, i) => {
    const share = at / (i % 2 ? height : width);
    return (i % 2 ? picture.flipY : picture.flipX) ? 1 - share : share;
  });
  const indices: number[] = [];
  for (let i = 2; i < vertices.length / 2; i++) indices.push(0, i - 1, i);
  return shape(vertices, uvs, indices);
}

/** Where a ray from within the box, or from its edge, leaves it. */
function onEdge(x: number, y: number, angle: number, width: number, height: number): [number, number] {
  const alongX = Math.sin(angle);
  const alongY = -Math.cos(angle);
  const reachX = Math.abs(alongX) < 1e-9 ? Infinity : ((alongX > 0 ? width : 0) - x) / alongX;
  const reachY = Math.abs(alongY) < 1e-9 ? Infinity : ((alongY > 0 ? height : 0) - y) / alongY;
  const reach = Math.min(reachX, reachY);
  return [x + alongX * reach, y + alongY * reach];
}
