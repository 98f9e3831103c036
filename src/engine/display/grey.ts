import {
  type BatcherOptions,
  colorBitGl,
  compileHighShaderGlProgram,
  DefaultBatcher,
  type Effect,
  ExtensionType,
  extensions,
  generateTextureBatchBitGl,
  getBatchSamplersUniformGroup,
  type InstructionPipe,
  type Renderer,
  roundPixelsBitGl,
  Shader,
} from "pixi.js";

/** All drawing lists at and below a view lose their colours; texts keep theirs. */
export class GreyEffect implements Effect {
  readonly pipe = "grey";
  readonly priority = 0;
  destroy(): void {}
}

/** Counts how many grey views stand above what is being collected. Costs no further drawing, only other batches. */
class GreyPipe implements InstructionPipe<never> {
  static extension = { type: [ExtensionType.WebGLPipes], name: "grey" } as const;
  depth = 0;

  push(): void {
    this.depth++;
  }

  pop(): void {
    this.depth--;
  }

  destroy(): void {}
}

/** The batches that a drawing list belongs to at this point of the tree. */
export function batcherHere(renderer: Renderer): string {
  const { grey } = renderer.renderPipes as unknown as { grey?: GreyPipe };
  return grey && grey.depth > 0 ? "grey" : "default";
}

const greyBit = {
  name: "grey-bit",
  fragment: { end: "finalColor.rgb = vec3(dot(finalColor.rgb, vec3(0.299, 0.587, 0.114)));" },
};

let shader: Shader | null = null;

function greyShader(maxTextures: number): Shader {
  shader ??= new Shader({
    glProgram: compileHighShaderGlProgram({
      name: "grey-batch",
      bits: [colorBitGl, generateTextureBatchBitGl(maxTextures), roundPixelsBitGl, greyBit],
    }),
    resources: { batchSamplers: getBatchSamplersUniformGroup(maxTextures) },
  });
  return shader;
}

class GreyBatcher extends DefaultBatcher {
  static override extension = { type: [ExtensionType.Batcher], name: "grey" } as never;

  constructor(options: BatcherOptions) {
    super(options);
    this.name = "grey" as never;
    this.shader = greyShader(options.maxTextures);
  }
}

extensions.add(GreyPipe, GreyBatcher);
