import {
  Bounds,
  type Container,
  type Effect,
  ExtensionType,
  extensions,
  FilterEffect,
  getGlobalBounds,
  getLocalBounds,
  type Instruction,
  type InstructionPipe,
  type InstructionSet,
  MaskFilter,
  Matrix,
  Sprite,
  Texture,
  TexturePool,
  type WebGLRenderer,
} from "pixi.js";
import { type Box, ClipEffect } from "./clip";

/** Cut off on every side, so that no seam of the mask's edge shows. */
const seam = 0.1;

/** Shows a view only where another view, its mask, is painted. */
export class Mask {
  readonly #clip: ClipEffect;
  readonly #alpha: AlphaEffect;

  constructor(
    private readonly masked: Container,
    private readonly mask: Container,
  ) {
    this.#clip = new ClipEffect(masked, (box) => this.measure(box));
    this.#alpha = new AlphaEffect(mask);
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
  }
}

/** Multiplies what a view draws by the alpha of its mask, which is drawn into a texture of its own. */
class AlphaEffect implements Effect {
  readonly pipe = "nodeMask";
  readonly priority = 0;
  readonly picture = new Sprite(Texture.EMPTY);
  readonly filter = new MaskFilter({ sprite: this.picture, channel: "alpha", resolution: "inherit" });
  readonly filters = new FilterEffect();
  /** What was drawn to before the mask. */
  target: BindState | null = null;

  constructor(readonly mask: Container) {
    this.filters.filters = [this.filter];
    this.#hide(true);
  }

  destroy(): void {
    this.#hide(false);
  }

  #hide(hidden: boolean): void {
    this.mask.includeInBuild = !hidden;
    this.mask.measurable = !hidden;
  }

  /** How far its parents have faded the mask. They fade what it masks as well, and that must count once. */
  get faded(): number {
    const { parent } = this.mask;
    return parent && !parent.renderGroup ? parent.groupAlpha : 1;
  }

  show(texture: Texture): void {
    this.picture.texture = texture;
    this.filter.setSprite(this.picture);
  }
}

type BindState = ReturnType<WebGLRenderer["renderTarget"]["getBindState"]>;

interface MaskInstruction extends Instruction {
  effect: AlphaEffect;
  masked: Container;
  /** What follows. */
  next: "mask" | "masked" | "others";
}

/** Masks and filters may stand within one another. */
class MaskPipe implements InstructionPipe<MaskInstruction> {
  static extension = { type: [ExtensionType.WebGLPipes], name: "nodeMask" } as const;

  constructor(private readonly renderer: WebGLRenderer) {}

  push(effect: Effect, masked: Container, instructions: InstructionSet): void {
    const { mask } = effect as AlphaEffect;
    this.#add(effect, masked, "mask", instructions);
    mask.includeInBuild = true;
    mask.collectRenderables(instructions, this.renderer, null as never);
    mask.includeInBuild = false;
    this.#add(effect, masked, "masked", instructions);
  }

  pop(effect: Effect, masked: Container, instructions: InstructionSet): void {
    this.#add(effect, masked, "others", instructions);
  }

  #add(effect: Effect, masked: Container, next: MaskInstruction["next"], instructions: InstructionSet): void {
    this.renderer.renderPipes.batch.break(instructions);
    const instruction = {
      renderPipeId: "nodeMask",
      canBundle: false,
      effect,
      masked,
      next,
    } as MaskInstruction;
    instructions.add(instruction);
  }

  execute({ effect, masked, next }: MaskInstruction): void {
    const { renderTarget, globalUniforms, filter } = this.renderer;
    if (next === "mask") {
      effect.mask.measurable = true;
      getGlobalBounds(effect.mask, true, bounds).ceil();
      effect.mask.measurable = false;
      const { resolution } = renderTarget.renderTarget.colorTexture.source;
      const texture = TexturePool.getOptimalTexture({ ...sizeOf(bounds), resolution, antialias: false });
      effect.target = renderTarget.getBindState();
      effect.show(texture);
      effect.picture.worldTransform.set(1, 0, 0, 1, bounds.minX, bounds.minY);
      renderTarget.bind({ target: texture, clear: true });
      globalUniforms.push({ offset: bounds, worldColor: 0xffffffff });
    } else if (next === "masked") {
      renderTarget.finishRenderPass();
      globalUniforms.pop();
      renderTarget.bind(effect.target!);
      effect.filter.resources.filterUniforms.uniforms.uAlpha = effect.faded && 1 / effect.faded;
      filter.push({
        renderPipeId: "filter",
        action: "pushFilter",
        container: masked,
        filterEffect: effect.filters,
        canBundle: false,
      });
    } else {
      filter.pop();
      TexturePool.returnTexture(effect.picture.texture);
      effect.show(Texture.EMPTY);
    }
  }

  destroy(): void {}
}

const sizeOf = ({ width, height }: Bounds) => ({ width: Math.max(1, width), height: Math.max(1, height) });

extensions.add(MaskPipe);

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
