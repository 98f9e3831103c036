import {
  type Bounds,
  type Container,
  type Effect,
  ExtensionType,
  extensions,
  type Instruction,
  type InstructionPipe,
  type InstructionSet,
  type RenderTarget,
  type WebGLRenderer,
} from "pixi.js";

export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Cuts a view and its children to a box in the view's own coordinates. A turned box cuts at its outer edges. */
export class ClipEffect implements Effect {
  readonly pipe = "clip";
  readonly priority = -1;

  constructor(
    readonly view: Container,
    /** Writes the present box. */
    readonly measure: (box: Box) => void,
  ) {}

  addBounds(bounds: Bounds): void {
    this.measure(box);
    const { a, b, c, d, tx, ty } = this.view.worldTransform;
    setEdges(a, b, c, d, tx, ty);
    bounds.minX = Math.max(bounds.minX, edges.left);
    bounds.minY = Math.max(bounds.minY, edges.top);
    bounds.maxX = Math.min(bounds.maxX, edges.right);
    bounds.maxY = Math.min(bounds.maxY, edges.bottom);
  }

  destroy(): void {}
}

const box: Box = { x: 0, y: 0, width: 0, height: 0 };
const edges = { left: 0, top: 0, right: 0, bottom: 0 };

/** The outer edges of the measured box after a transform. */
function setEdges(a: number, b: number, c: number, d: number, tx: number, ty: number): void {
  const x = a * box.x + c * box.y + tx;
  const y = b * box.x + d * box.y + ty;
  const ax = a * box.width;
  const cx = c * box.height;
  const by = b * box.width;
  const dy = d * box.height;
  edges.left = x + Math.min(ax, 0) + Math.min(cx, 0);
  edges.right = x + Math.max(ax, 0) + Math.max(cx, 0);
  edges.top = y + Math.min(by, 0) + Math.min(dy, 0);
  edges.bottom = y + Math.max(by, 0) + Math.max(dy, 0);
}

interface ClipInstruction extends Instruction {
  /** Null ends the last one. */
  effect: ClipEffect | null;
}

/** Pixels of one render target, counted from the bottom left. */
interface Scissor {
  target: RenderTarget | null;
  left: number;
  bottom: number;
  right: number;
  top: number;
}

/**
 * Clips with the scissor test, which costs no draw call. Filters inside a clipped view draw into targets of their
 * own: a scissor holds only for the target that it was made on.
 */
class ClipPipe implements InstructionPipe<ClipInstruction> {
  static extension = { type: [ExtensionType.WebGLPipes], name: "clip" } as const;
  readonly #scissors: Scissor[] = [];
  #depth = 0;

  constructor(private readonly renderer: WebGLRenderer) {
    renderer.runners.prerender.add(this);
    const { adaptor } = renderer.renderTarget;
    const startRenderPass = adaptor.startRenderPass.bind(adaptor);
    adaptor.startRenderPass = (...args) => {
      if (this.#depth > 0) renderer.gl.disable(renderer.gl.SCISSOR_TEST);
      startRenderPass(...args);
      if (this.#depth > 0) this.#apply();
    };
  }

  /** A frame that failed may have left some open. */
  prerender(): void {
    this.#depth = 0;
  }

  push(effect: Effect, _view: Container, instructions: InstructionSet): void {
    this.#add(effect as ClipEffect, instructions);
  }

  pop(_effect: Effect, _view: Container, instructions: InstructionSet): void {
    this.#add(null, instructions);
  }

  execute({ effect }: ClipInstruction): void {
    if (effect) this.#begin(effect);
    else this.#depth--;
    this.#apply();
  }

  destroy(): void {}

  #add(effect: ClipEffect | null, instructions: InstructionSet): void {
    this.renderer.renderPipes.batch.break(instructions);
    const instruction: ClipInstruction = { renderPipeId: "clip", canBundle: false, effect };
    instructions.add(instruction);
  }

  #begin(effect: ClipEffect): void {
    const outer = this.#outer();
    this.#scissors[this.#depth] ??= { target: null, left: 0, bottom: 0, right: 0, top: 0 };
    const scissor = this.#scissors[this.#depth++];
    const { renderTarget, viewport } = this.renderer.renderTarget;
    const {
      worldTransformMatrix: world,
      projectionMatrix: eye,
      offset,
    } = this.renderer.globalUniforms.globalUniformData;
    const { a, b, c, d, tx, ty } = effect.view.groupTransform;

    effect.measure(box);
    setEdges(
      world.a * a + world.c * b,
      world.b * a + world.d * b,
      world.a * c + world.c * d,
      world.b * c + world.d * d,
      world.a * tx + world.c * ty + world.tx - offset.x,
      world.b * tx + world.d * ty + world.ty - offset.y,
    );
    const viewBottom = renderTarget.isRoot
      ? renderTarget.pixelHeight - viewport.height - viewport.y
      : viewport.y;
    const x1 = viewport.x + ((eye.a * edges.left + eye.tx + 1) / 2) * viewport.width;
    const x2 = viewport.x + ((eye.a * edges.right + eye.tx + 1) / 2) * viewport.width;
    const y1 = viewBottom + ((eye.d * edges.top + eye.ty + 1) / 2) * viewport.height;
    const y2 = viewBottom + ((eye.d * edges.bottom + eye.ty + 1) / 2) * viewport.height;

    scissor.target = renderTarget;
    scissor.left = Math.max(Math.round(Math.min(x1, x2)), outer?.left ?? 0);
    scissor.right = Math.min(Math.round(Math.max(x1, x2)), outer?.right ?? renderTarget.pixelWidth);
    scissor.bottom = Math.max(Math.round(Math.min(y1, y2)), outer?.bottom ?? 0);
    scissor.top = Math.min(Math.round(Math.max(y1, y2)), outer?.top ?? renderTarget.pixelHeight);
  }

  /** The scissor in force on the present target. */
  #outer(): Scissor | null {
    const last = this.#depth > 0 ? this.#scissors[this.#depth - 1] : null;
    return last?.target === this.renderer.renderTarget.renderTarget ? last : null;
  }

  #apply(): void {
    const { gl } = this.renderer;
    const scissor = this.#outer();
    if (!scissor) {
      gl.disable(gl.SCISSOR_TEST);
      return;
    }
    const { left, bottom, right, top } = scissor;
    gl.enable(gl.SCISSOR_TEST);
    gl.scissor(left, bottom, Math.max(0, right - left), Math.max(0, top - bottom));
  }
}

extensions.add(ClipPipe);
