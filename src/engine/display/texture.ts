import { type Texture as PixiTexture, Rectangle, Texture as RendererTexture, TextureSource } from "pixi.js";
import { Callback } from "../core/callback";
import { loader } from "../io/loader";
import { renderer } from "./render";

export type Borders = readonly [top: number, right: number, bottom: number, left: number];

export interface TextureOptions {
  url?: string;
  /** Size as drawn by code, where the picture is stored smaller. */
  sourceWidth?: number;
  sourceHeight?: number;
  /** Nine-slice borders in pixels of the source size. */
  borders?: Borders | null;
  /** The pixels belong to another texture. */
  shared?: boolean;
}

/** A picture, or a part of an atlas page. */
export class Texture {
  /** Textures with pixels of their own that nobody has destroyed yet, for leak checks. */
  static count = 0;

  readonly url: string;
  readonly borders: Borders | null;
  sourceWidth: number;
  sourceHeight: number;
  /** The renderer's own texture; only this layer touches it. */
  pixi: PixiTexture;
  /** Drawing lists that show it although it is still to come; null once it is there. */
  awaited: Set<{ changed(): void }> | null = null;
  #ownsPixels: boolean;

  constructor(pixi: PixiTexture, options: TextureOptions = {}) {
    this.pixi = pixi;
    this.url = options.url ?? "";
    this.sourceWidth = options.sourceWidth ?? pixi.width;
    this.sourceHeight = options.sourceHeight ?? pixi.height;
    this.borders = options.borders ?? null;
    this.#ownsPixels = !options.shared;
    if (this.#ownsPixels) Texture.count++;
  }

  /** One white pixel, for plain areas. */
  static readonly white = new Texture(RendererTexture.WHITE, { shared: true });

  /** A texture without pixels, for headless use and as a stand-in. */
  static blank(width: number, height: number, options?: TextureOptions): Texture {
    return new Texture(new RendererTexture({ source: new TextureSource({ width, height }) }), options);
  }

  /** Can be drawn at once, and shows as soon as the picture has loaded. */
  static from(url: string): Texture {
    const texture = new Texture(RendererTexture.EMPTY, { url, shared: true });
    texture.awaited = new Set();
    loader.load(url, Callback.make(texture, texture.#arrive, null, true), null, "texture");
    return texture;
  }

  #arrive(loaded?: Texture): void {
    if (!loaded) return;
    const { awaited } = this;
    this.awaited = null;
    this.pixi = loaded.pixi;
    this.sourceWidth = loaded.sourceWidth;
    this.sourceHeight = loaded.sourceHeight;
    for (const list of awaited ?? []) list.changed();
  }

  /** Size as stored. */
  get width(): number {
    return this.pixi.width;
  }

  get height(): number {
    return this.pixi.height;
  }

  /** Beyond its edges a mesh shows the picture again, not its last pixels. */
  get repeat(): boolean {
    return this.pixi.source.style.addressMode === "repeat";
  }
  set repeat(repeat: boolean) {
    const { style } = this.pixi.source;
    style.addressMode = repeat ? "repeat" : "clamp-to-edge";
    style.update();
  }

  /** One picture of this atlas page. */
  part(
    frame: readonly [x: number, y: number, width: number, height: number],
    options?: TextureOptions,
  ): Texture {
    const pixi = new RendererTexture({ source: this.pixi.source, frame: new Rectangle(...frame) });
    return new Texture(pixi, { ...options, shared: true });
  }

  /** To the graphics memory now, and not in the first frame that shows something of it. */
  wake(): void {
    renderer()?.texture.initSource(this.pixi.source);
  }

  /** Gives the graphics memory of its page back until something of it is drawn again. */
  rest(): void {
    this.pixi.source.unload();
  }

  /** Frees the graphics memory. What still shows the texture goes on, and takes the memory again. */
  destroy(): void {
    if (!this.#ownsPixels) return;
    this.#ownsPixels = false;
    Texture.count--;
    this.pixi.source.unload();
  }

  /** The cache dropped it. */
  forgotten(): void {
    this.destroy();
  }
}
