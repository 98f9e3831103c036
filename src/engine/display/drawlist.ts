import type { BLEND_MODES } from "pixi.js";
import { Texture } from "./texture";

export interface Matrix {
  a: number;
  b: number;
  c: number;
  d: number;
  tx: number;
  ty: number;
}

/** Whoever shows a list and wants to hear that it changed. */
export interface DrawListViewer {
  listChanged(): void;
}

/** One run of triangles with the same texture, blend and colour. */
export interface DrawCall {
  texture: Texture;
  /** Null: that of the node. */
  blend: BLEND_MODES | null;
  /** Alpha in bits 24-31, then blue, green, red. */
  colour: number;
  vertexStart: number;
  vertexCount: number;
  indexStart: number;
  indexCount: number;
}

const opaqueWhite = 0xffffffff;
const quadIndices = new Uint16Array([0, 1, 2, 0, 2, 3]);
const quadVertices = new Float32Array(8);
const quadUvs = new Float32Array(8);
const identity: Matrix = { a: 1, b: 0, c: 0, d: 1, tx: 0, ty: 0 };

/** A list of drawing commands that any number of nodes may show, each at its own place. */
export class DrawList {
  /** Raised at every change. */
  version = 0;
  /** Raised when more changed than places, texture coordinates and colours. */
  structure = 0;
  callCount = 0;
  /** Only the first `callCount` count; the others wait for reuse. */
  readonly calls: DrawCall[] = [];
  vertices = new Float32Array(8);
  uvs = new Float32Array(8);
  indices = new Uint16Array(6);
  readonly #viewers = new Set<DrawListViewer>();
  /** Viewers know already that something changed since they last looked. */
  #told = false;

  clear(): void {
    if (this.callCount === 0) return;
    this.callCount = 0;
    this.changed();
  }

  /** At its source size unless told otherwise. */
  drawImage(
    texture: Texture,
    x = 0,
    y = 0,
    width = texture.sourceWidth,
    height = texture.sourceHeight,
    colour = opaqueWhite,
  ): void {
    this.#quad(texture, x, y, x + width, y + height, 0, 0, 1, 1, colour);
  }

  /** Repeated at its own size over the area. */
  fillImage(texture: Texture, x: number, y: number, width: number, height: number): void {
    const { sourceWidth: stepX, sourceHeight: stepY } = texture;
    if (stepX <= 0 || stepY <= 0) return;
    for (let top = 0; top < height; top += stepY) {
      const bottom = Math.min(top + stepY, height);
      for (let left = 0; left < width; left += stepX) {
        const right = Math.min(left + stepX, width);
        const u = (right - left) / stepX;
        const v = (bottom - top) / stepY;
        this.#quad(texture, x + left, y + top, x + right, y + bottom, 0, 0, u, v, opaqueWhite);
      }
    }
  }

  /** From the origin. Its borders keep their size, the rest stretches; borders that do not fit shrink alike. */
  drawNineSlice(texture: Texture, width: number, height: number, colour = opaqueWhite): void {
    if (!texture.borders) {
      this.drawImage(texture, 0, 0, width, height, colour);
      return;
    }
    const { xs, ys, us, vs } = nineSlice(texture, width, height);
    for (let i = 0; i < 3; i++) {
      for (let j = 0; j < 3; j++) {
        if (xs[j] >= xs[j + 1] || ys[i] >= ys[i + 1]) continue;
        this.#quad(texture, xs[j], ys[i], xs[j + 1], ys[i + 1], us[j], vs[i], us[j + 1], vs[i + 1], colour);
      }
    }
  }

  /** Filled with "#rrggbb" or "#aarrggbb". */
  drawRect(x: number, y: number, width: number, height: number, colour: string): void {
    this.#quad(Texture.white, x, y, x + width, y + height, 0, 0, 1, 1, packColour(colour));
  }

  /**
   * Texture coordinates count over the whole atlas page. The matrix, with x and y added to its translation, comes
   * before the node's own. A blend holds for this call only. The colour may be a signed number.
   */
  drawTriangles(
    texture: Texture | null,
    x: number,
    y: number,
    vertices: Float32Array,
    uvs: Float32Array,
    indices: Uint16Array,
    matrix: Matrix | null = null,
    alpha = 1,
    blend: string | null = null,
    colour = opaqueWhite,
  ): void {
    if (!texture) return;
    const whole = alpha === 1 ? colour : fade(colour, alpha);
    const m = matrix ?? identity;
    const { length } = vertices;
    this.#add(texture, vertices, length, uvs, indices, indices.length, m, x + m.tx, y + m.ty, whole, blend);
  }

  /** Triangles that fill only the first part of their arrays: as many coordinates and indices as told. */
  drawPart(
    texture: Texture | null,
    vertices: Float32Array,
    coordinates: number,
    uvs: Float32Array,
    indices: Uint16Array,
    indexCount: number,
    blend: string | null,
    colour: number,
  ): void {
    if (texture)
      this.#add(texture, vertices, coordinates, uvs, indices, indexCount, identity, 0, 0, colour, blend);
  }

  addViewer(viewer: DrawListViewer): void {
    this.#viewers.add(viewer);
  }

  removeViewer(viewer: DrawListViewer): void {
    this.#viewers.delete(viewer);
  }

  /** A viewer has drawn the present state and wants to hear of the next change. */
  seen(): void {
    this.#told = false;
  }

  changed(): void {
    this.version++;
    if (this.#told) return;
    this.#told = true;
    for (const viewer of this.#viewers) viewer.listChanged();
  }

  /** The part of the picture between the given fractions, between the given edges. */
  #quad(
    texture: Texture,
    left: number,
    top: number,
    right: number,
    bottom: number,
    u0: number,
    v0: number,
    u1: number,
    v1: number,
    colour: number,
  ): void {
    const { x0, y0, x2, y2 } = texture.pixi.uvs;
    const w = x2 - x0;
    const h = y2 - y0;
    setCorners(quadVertices, left, top, right, bottom);
    setCorners(quadUvs, x0 + u0 * w, y0 + v0 * h, x0 + u1 * w, y0 + v1 * h);
    this.#add(texture, quadVertices, 8, quadUvs, quadIndices, 6, identity, 0, 0, colour, null);
  }

  #add(
    texture: Texture,
    vertices: Float32Array,
    coordinates: number,
    uvs: Float32Array,
    indices: Uint16Array,
    indexCount: number,
    matrix: Matrix,
    tx: number,
    ty: number,
    colour: number,
    blendName: string | null,
  ): void {
    const blend = blendName as BLEND_MODES | null;
    texture.awaited?.add(this);
    const before = this.callCount > 0 ? this.calls[this.callCount - 1] : null;
    const vertexStart = before ? before.vertexStart + before.vertexCount : 0;
    const indexStart = before ? before.indexStart + before.indexCount : 0;
    const vertexCount = coordinates >> 1;
    this.#makeRoom(vertexStart + vertexCount, indexStart + indexCount);

    const { a, b, c, d } = matrix;
    for (let i = 0, at = vertexStart * 2; i < coordinates; i += 2, at += 2) {
      const x = vertices[i];
      const y = vertices[i + 1];
      this.vertices[at] = a * x + c * y + tx;
      this.vertices[at + 1] = b * x + d * y + ty;
      this.uvs[at] = uvs[i];
      this.uvs[at + 1] = uvs[i + 1];
    }
    let same = true;
    for (let i = 0; i < indexCount; i++) {
      const index = vertexStart + indices[i];
      if (this.indices[indexStart + i] === index) continue;
      this.indices[indexStart + i] = index;
      same = false;
    }

    const call = this.calls[this.callCount];
    if (!call) {
      this.calls.push({
        texture,
        blend,
        colour: colour >>> 0,
        vertexStart,
        vertexCount,
        indexStart,
        indexCount,
      });
      same = false;
    } else {
      same &&=
        call.blend === blend &&
        call.vertexStart === vertexStart &&
        call.vertexCount === vertexCount &&
        call.indexStart === indexStart &&
        call.indexCount === indexCount;
      call.texture = texture;
      call.blend = blend;
      call.colour = colour >>> 0;
      call.vertexStart = vertexStart;
      call.vertexCount = vertexCount;
      call.indexStart = indexStart;
      call.indexCount = indexCount;
    }
    if (!same) this.structure++;
    this.callCount++;
    this.changed();
  }

  #makeRoom(vertexCount: number, indexCount: number): void {
    if (vertexCount * 2 > this.vertices.length) {
      const size = Math.max(vertexCount * 2, this.vertices.length * 2);
      this.vertices = grown(this.vertices, new Float32Array(size));
      this.uvs = grown(this.uvs, new Float32Array(size));
    }
    if (indexCount > this.indices.length) {
      this.indices = grown(this.indices, new Uint16Array(Math.max(indexCount, this.indices.length * 2)));
    }
  }
}

/** The edges of a picture's nine parts, between 0 and the size, and as fractions of the picture. */
export function nineSlice({ borders, sourceWidth, sourceHeight }: Texture, width: number, height: number) {
  const [top, right, bottom, left] = borders ?? [0, 0, 0, 0];
  const fitX = Math.min(1, width / (left + right || 1));
  const fitY = Math.min(1, height / (top + bottom || 1));
  return {
    xs: [0, left * fitX, width - right * fitX, width],
    ys: [0, top * fitY, height - bottom * fitY, height],
    us: [0, left / sourceWidth, 1 - right / sourceWidth, 1],
    vs: [0, top / sourceHeight, 1 - bottom / sourceHeight, 1],
  };
}

/** Passes each triangle call on after its own, each clear before its own. */
export class CloneGraphics extends DrawList {
  drawTrianglesHandler: ((...args: Parameters<DrawList["drawTriangles"]>) => void) | null = null;
  clearHandler: (() => void) | null = null;

  override clear(): void {
    this.clearHandler?.();
    super.clear();
  }

  override drawTriangles(...args: Parameters<DrawList["drawTriangles"]>): void {
    super.drawTriangles(...args);
    this.drawTrianglesHandler?.(...args);
  }
}

function setCorners(points: Float32Array, left: number, top: number, right: number, bottom: number): void {
  points[0] = points[6] = left;
  points[1] = points[3] = top;
  points[2] = points[4] = right;
  points[5] = points[7] = bottom;
}

function grown<T extends Float32Array | Uint16Array>(from: T, to: T): T {
  to.set(from);
  return to;
}

/** "#rrggbb" or "#aarrggbb" as alpha, blue, green, red. */
export function packColour(colour: string): number {
  const value = Number.parseInt(colour.slice(1), 16);
  const alpha = colour.length > 7 ? value >>> 24 : 255;
  const red = (value >> 16) & 255;
  const green = (value >> 8) & 255;
  const blue = value & 255;
  return ((alpha << 24) | (blue << 16) | (green << 8) | red) >>> 0;
}

function fade(colour: number, alpha: number): number {
  const part = Math.round((colour >>> 24) * Math.min(1, Math.max(0, alpha)));
  return ((part << 24) | (colour & 0xffffff)) >>> 0;
}
