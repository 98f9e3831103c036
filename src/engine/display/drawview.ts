import {
  type Batch,
  type Batcher,
  type BLEND_MODES,
  type DefaultBatchableMeshElement,
  ExtensionType,
  extensions,
  type InstructionSet,
  type Matrix,
  type Texture as PixiTexture,
  type Renderer,
  type RenderPipe,
  type Topology,
  ViewContainer,
} from "pixi.js";
import type { DrawCall, DrawList, DrawListViewer } from "./drawlist";
import { batcherHere } from "./grey";

/** The renderer's side of a node that shows a drawing list. Unlike other views it may have children. */
export class DrawView extends ViewContainer implements DrawListViewer {
  override readonly renderPipeId = "drawList";
  override batched = true;
  /** One for each call of the list, reused. */
  readonly elements: CallElement[] = [];
  builtStructure = -1;
  builtVersion = -1;
  builtCalls = 0;
  #list: DrawList;
  #boundsVersion = -1;

  constructor(list: DrawList) {
    super({});
    this.allowChildren = true;
    this.#list = list;
    list.addViewer(this);
  }

  get list(): DrawList {
    return this.#list;
  }

  set list(list: DrawList) {
    if (list === this.#list) return;
    this.#list.removeViewer(this);
    this.#list = list;
    list.addViewer(this);
    this.builtVersion = -1;
    this.builtStructure = -1;
    this.#boundsVersion = -1;
    this.onViewUpdate();
  }

  /** The renderer's batches hold the present state, or nothing of an empty list. */
  built(): void {
    const { structure, version, callCount } = this.#list;
    this.builtStructure = structure;
    this.builtVersion = version;
    this.builtCalls = callCount;
    this.#list.seen();
  }

  listChanged(): void {
    this.onViewUpdate();
  }

  override get bounds() {
    if (this.#boundsVersion !== this.#list.version) this.updateBounds();
    return this._bounds;
  }

  protected override updateBounds(): void {
    this.#boundsVersion = this.#list.version;
    const { calls, callCount, vertices } = this.#list;
    const bounds = this._bounds;
    bounds.clear();
    for (let i = 0; i < callCount; i++) {
      const { vertexStart, vertexCount } = calls[i];
      for (let at = vertexStart * 2; at < (vertexStart + vertexCount) * 2; at += 2) {
        bounds.addFrame(vertices[at], vertices[at + 1], vertices[at], vertices[at + 1]);
      }
    }
    if (callCount === 0) bounds.set(0, 0, 0, 0);
  }

  /** Whether a triangle lies under the point. */
  override containsPoint({ x, y }: { x: number; y: number }): boolean {
    const { calls, callCount, vertices, indices } = this.#list;
    for (let i = 0; i < callCount; i++) {
      const { indexStart, indexCount } = calls[i];
      for (let at = indexStart; at < indexStart + indexCount; at += 3) {
        if (inTriangle(x, y, vertices, indices[at] * 2, indices[at + 1] * 2, indices[at + 2] * 2))
          return true;
      }
    }
    return false;
  }

  override destroy(): void {
    this.#list.removeViewer(this);
    this.elements.length = 0;
    super.destroy();
  }
}

function inTriangle(x: number, y: number, v: Float32Array, a: number, b: number, c: number): boolean {
  const ab = (v[b] - v[a]) * (y - v[a + 1]) - (v[b + 1] - v[a + 1]) * (x - v[a]);
  const bc = (v[c] - v[b]) * (y - v[b + 1]) - (v[c + 1] - v[b + 1]) * (x - v[b]);
  const ca = (v[a] - v[c]) * (y - v[c + 1]) - (v[a + 1] - v[c + 1]) * (x - v[c]);
  return (ab >= 0 && bc >= 0 && ca >= 0) || (ab <= 0 && bc <= 0 && ca <= 0);
}

/** One call of a list at the place of one view, as the renderer's batches take it. */
class CallElement implements DefaultBatchableMeshElement {
  readonly packAsQuad = false;
  readonly topology: Topology = "triangle-list";
  readonly roundPixels = 0;
  batcherName = "default";
  call!: DrawCall;
  texture!: PixiTexture;
  _textureId = 0;
  _attributeStart = 0;
  _indexStart = 0;
  _batcher!: Batcher;
  _batch!: Batch;

  constructor(private readonly view: DrawView) {}

  get blendMode(): BLEND_MODES {
    return this.call.blend ?? this.view.groupBlendMode;
  }
  get color(): number {
    return multiply(this.call.colour, this.view.groupColorAlpha);
  }
  get transform(): Matrix {
    return this.view.groupTransform;
  }
  get positions(): Float32Array {
    return this.view.list.vertices;
  }
  get uvs(): Float32Array {
    return this.view.list.uvs;
  }
  get indices(): Uint16Array {
    return this.view.list.indices;
  }
  get attributeOffset(): number {
    return this.call.vertexStart;
  }
  get attributeSize(): number {
    return this.call.vertexCount;
  }
  get indexOffset(): number {
    return this.call.indexStart;
  }
  get indexSize(): number {
    return this.call.indexCount;
  }

  /** Writes only what a new place or colour changes: of the six words of each corner x, y and the colour. */
  move(): void {
    const { positions, color, attributeOffset, _batcher: batcher } = this;
    const { float32View, uint32View } = batcher.attributeBuffer;
    const { a, b, c, d, tx, ty } = this.transform;
    batcher.dirty = true;
    const end = (attributeOffset + this.attributeSize) * 2;
    for (let i = attributeOffset * 2, at = this._attributeStart; i < end; i += 2, at += 6) {
      const x = positions[i];
      const y = positions[i + 1];
      float32View[at] = a * x + c * y + tx;
      float32View[at + 1] = b * x + d * y + ty;
      uint32View[at + 4] = color;
    }
  }
}

/** Channel by channel, 255 being one. */
function multiply(a: number, b: number): number {
  if (a === 0xffffffff) return b;
  const alpha = ((a >>> 24) * (b >>> 24)) / 255;
  const blue = (((a >> 16) & 255) * ((b >> 16) & 255)) / 255;
  const green = (((a >> 8) & 255) * ((b >> 8) & 255)) / 255;
  const red = ((a & 255) * (b & 255)) / 255;
  return ((alpha << 24) | (blue << 16) | (green << 8) | red) >>> 0;
}

/** Hands the calls of every shown list to the renderer's batches. */
class DrawListPipe implements RenderPipe<DrawView> {
  static extension = {
    type: [ExtensionType.WebGLPipes, ExtensionType.WebGPUPipes, ExtensionType.CanvasPipes],
    name: "drawList",
  } as const;

  constructor(private readonly renderer: Renderer) {}

  /** True when the batches must be built anew. */
  validateRenderable(view: DrawView): boolean {
    const { calls, callCount, structure, version } = view.list;
    if (view.builtVersion === version || view.globalDisplayStatus < 7) return false;
    if (view.builtStructure !== structure || view.builtCalls !== callCount) return true;
    for (let i = 0; i < callCount; i++) {
      const element = view.elements[i];
      if (!element._batcher.checkAndUpdateTexture(element, calls[i].texture.pixi)) return true;
    }
    return false;
  }

  addRenderable(view: DrawView, instructions: InstructionSet): void {
    const { calls, callCount } = view.list;
    const batcherName = batcherHere(this.renderer);
    for (let i = 0; i < callCount; i++) {
      view.elements[i] ??= new CallElement(view);
      const element = view.elements[i];
      element.call = calls[i];
      element.texture = calls[i].texture.pixi;
      element.batcherName = batcherName;
      this.renderer.renderPipes.batch.addToBatch(element, instructions);
    }
    view.built();
  }

  updateRenderable(view: DrawView): void {
    const { elements, list } = view;
    const onlyMoved = view.builtVersion === list.version;
    for (let i = 0; i < view.builtCalls; i++) {
      if (onlyMoved) elements[i].move();
      else elements[i]._batcher.updateElement(elements[i]);
    }
    if (onlyMoved) return;
    view.builtVersion = list.version;
    list.seen();
  }

  destroy(): void {}
}

extensions.add(DrawListPipe);
