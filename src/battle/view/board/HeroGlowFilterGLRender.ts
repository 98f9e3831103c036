import { GlowFilter, type RenderTexture, Sprite, type Texture } from "../../../engine";

/** Room for the light around a picture, as a share of its size. */
export const glowMargin = 0.25;

/** Draws the light around a selected piece: its outline, blurred, several times over itself. */
export class HeroGlowFilterGLRender {
  /** The picture that shines. */
  Res: Texture | null = null;
  readonly #filter = new GlowFilter(0xff7a1a, 7);

  constructor(
    readonly size: number,
    readonly repeat = 3,
  ) {}

  /** The picture's square with room around. */
  draw(target: RenderTexture): void {
    if (!this.Res) return;
    const margin = this.size * glowMargin;
    const picture = new Sprite();
    picture.graphics.drawImage(this.Res, 0, 0, this.size, this.size);
    picture.filters = [this.#filter];
    for (let pass = 0; pass < this.repeat; pass++) target.draw(picture, margin, margin, pass === 0);
    picture.destroy();
  }
}
