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
  /** Positions are fractions of the node's size. */
  share: boolean;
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
    this.#quad(texture, x, y, width, height, 0, 0, 1, 1, colour, false);
  }

  /** Repeated at its own size over the area. */
  fillImage(texture: Texture, x: number, y: number, width: number, height: number): void {
    const { sourceWidth, sourceHeight } = texture;
    if (sourceWidth <= 0 || sourceHeight <= 0) return;
    for (let top = 0; top < height; top += sourceHeight) {
      const rowHeight = Math.min(sourceHeight, height - top);
      for (let left = 0; left < width; left += sourceWidth) {
        const columnWidth = Math.min(sourceWidth, width - left);
        const u = columnWidth / sourceWidth;
        const v = rowHeight / sourceHeight;
        this.#quad(texture, x + left, y + top, columnWidth, rowHeight, 0, 0, u, v, opaqueWhite, false);
      }
    }
  }

  /** Its borders keep their size, the rest stretches; borders that do not fit shrink alike. */
  drawNineSlice(texture: Texture, width: number, height: number, colour = opaqueWhite): void {
    const { borders, sourceWidth, sourceHeight } = texture;
    if (!borders) {
      this.drawImage(texture, 0, 0, width, height, colour);
      return;
    }
    const [top, right, bottom, left] = borders;
    const fitX = Math.min(1, width / (left + right || 1));
    const fitY = Math.min(1, height / (top + bottom || 1));
    const xs = [0, left * fitX, width - right * fitX, width];
    const ys = [0, top * fitY, height - bottom * fitY, height];
    const us = [0, left / sourceWidth, 1 - right / sourceWidth, 1];
    const vs = [0, top / sourceHeight, 1 - bottom / sourceHeight, 1];
    for (let row = 0; row < 3; row++) {
      for (let column = 0; column < 3; column++) {
        const w = xs[column + 1] - xs[column];
        const h = ys[row + 1] - ys[row];
        if (w <= 0 || h <= 0) continue;
        this.#quad(
          texture,
          xs[column],
          ys[row],
          w,
          h,
          us[column],
          vs[row],
          us[column + 1],
          vs[row + 1],
          colour,
          false,
        );
      }
    }
  }

  /** Filled with "#rrggbb" or "#aarrggbb"; a share is measured in fractions of the node's size. */
  drawRect(x: number, y: number, width: number, height: number, colour: string, share = false): void {
    this.#quad(Texture.white, x, y, width, height, 0, 0, 1, 1, packColour(colour), share);
  }

  /**
   * Texture coordinates count over the whole atlas page. The matrix, with x and y added to its translation, comes
   * before the node's own. A blend holds for this call only.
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
    this.#add(texture, vertices, uvs, indices, m, x + m.tx, y + m.ty, whole, blend as BLEND_MODES | null, false);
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

  #quad(
    texture: Texture,
    x: number,
    y: number,
    width: number,
    height: number,
    u0: number,
    v0: number,
    u1: number,
    v1: number,
    colour: number,
    share: boolean,
  ): void {
    quadVertices.set([x, y, x + width, y, x + width, y + height, x, y + height]);
    const page = texture.pixi.uvs;
    const w = page.x2 - page.x0;
    const h = page.y2 - page.y0;
    const left = page.x0 + u0 * w;
    const right = page.x0 + u1 * w;
    const top = page.y0 + v0 * h;
    const bottom = page.y0 + v1 * h;
    quadUvs.set([left, top, right, top, right, bottom, left, bottom]);
    this.#add(texture, quadVertices, quadUvs, quadIndices, identity, 0, 0, colour, null, share);
  }

  #add(
    texture: Texture,
    vertices: Float32Array,
    uvs: Float32Array,
    indices: Uint16Array,
    matrix: Matrix,
    tx: number,
    ty: number,
    colour: number,
    blend: BLEND_MODES | null,
    share: boolean,
  ): void {
    texture.awaited?.add(this);
    const before = this.callCount > 0 ? this.calls[this.callCount - 1] : null;
    const vertexStart = before ? before.vertexStart + before.vertexCount : 0;
    const indexStart = before ? before.indexStart + before.indexCount : 0;
    const vertexCount = vertices.length >> 1;
    const indexCount = indices.length;
    this.#makeRoom(vertexStart + vertexCount, indexStart + indexCount);

    const { a, b, c, d } = matrix;
    for (let i = 0, at = vertexStart * 2; i < vertices.length; i += 2, at += 2) {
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
        colour,
        share,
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
      call.colour = colour;
      call.share = share;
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
