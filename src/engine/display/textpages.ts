import "pixi.js/text";
import {
  CanvasTextGenerator,
  CanvasTextMetrics,
  type CanvasTextOptions,
  CanvasTextSystem,
  ExtensionType,
  extensions,
  type GLTextureUploader,
  Rectangle,
  type TextStyle,
  Texture,
  TextureSource,
} from "pixi.js";

/** Between texts, so that a scaled one does not show its neighbour's edge. */
const gap = 1;
const pageSize = 1024 + 8 * gap;
/** A text with a longer side, in pixels, has a texture of its own. */
const longest = 512;

/** The part of a page that one text has. Its size is that of the canvas on which the text is painted. */
export class TextPlace extends Texture {
  constructor(
    readonly page: TextPage,
    readonly box: Rectangle,
  ) {
    super({ source: page, frame: box, orig: new Rectangle() });
  }

  /** Texts are smaller than the canvas that they share with others. */
  show(width: number, height: number, resolution: number): void {
    this.frame.width = width;
    this.frame.height = height;
    this.orig.width = width / resolution;
    this.orig.height = height / resolution;
    this.updateUvs();
  }
}

interface Row {
  top: number;
  height: number;
  /** How much of it is taken. */
  width: number;
}

/** One texture for many texts, which lie in rows. */
export class TextPage extends TextureSource {
  override uploadMethodId = "textPage";
  /** What the next update copies to its place. */
  painted: { canvas: TexImageSource; box: Rectangle } | null = null;
  readonly #rows: Row[] = [];
  readonly #used = new Set<TextPlace>();
  /** What texts have left. */
  readonly #free: TextPlace[] = [];

  constructor() {
    super({ width: pageSize, height: pageSize });
  }

  /** A place of exactly this size, or null when the page is full. */
  take(width: number, height: number): TextPlace | null {
    const index = this.#free.findIndex(({ box }) => box.width === width && box.height === height);
    const place = index < 0 ? this.#add(width, height) : this.#free.splice(index, 1)[0];
    if (place) this.#used.add(place);
    return place;
  }

  /** An empty page takes no graphics memory, and its rows can be of other heights. */
  give(place: TextPlace): void {
    if (!this.#used.delete(place)) return;
    this.#free.push(place);
    if (this.#used.size > 0) return;
    for (const left of this.#free.splice(0)) left.destroy();
    this.#rows.length = 0;
    this.unload();
  }

  #add(width: number, height: number): TextPlace | null {
    let row = this.#rows.find((row) => row.height === height && row.width + width <= pageSize);
    if (!row) {
      const last = this.#rows.at(-1);
      const top = last ? last.top + last.height + gap : 0;
      if (top + height > pageSize) return null;
      row = { top, height, width: 0 };
      this.#rows.push(row);
    }
    const place = new TextPlace(this, new Rectangle(row.width, row.top, width, height));
    row.width += width + gap;
    return place;
  }
}

const uploader: GLTextureUploader & { extension: object } = {
  extension: { type: ExtensionType.TextureUploaderWebGL, name: "textPage" },
  id: "textPage",
  upload(source, texture, gl) {
    const { target, internalFormat, format, type } = texture;
    if (texture.width !== source.pixelWidth) {
      texture.width = source.pixelWidth;
      texture.height = source.pixelHeight;
      gl.texImage2D(target, 0, internalFormat, texture.width, texture.height, 0, format, type, null);
    }
    const page = source as TextPage;
    if (!page.painted) return;
    const { canvas, box } = page.painted;
    page.painted = null;
    gl.texSubImage2D(target, 0, box.x, box.y, format, type, canvas);
  },
};

/**
 * Puts texts on common pages. With a texture for each, as the renderer has it, every fourth text would cost another
 * draw call.
 */
class PagedTexts extends CanvasTextSystem {
  readonly #pages: TextPage[] = [];

  override getTexture(asked: CanvasTextOptions | string): Texture {
    // The renderer gives all of this with every text that it draws.
    const options = asked as { text: string; style: TextStyle; resolution: number };
    const { text, style, resolution } = options;
    const { width, height } = CanvasTextMetrics.measureText(text, style);
    if (Math.max(width, height) * resolution > longest) return super.getTexture(options);

    const { canvasAndContext, frame } = CanvasTextGenerator.getCanvasAndContext(options);
    const { canvas } = canvasAndContext;
    const place = this.#take(canvas.width, canvas.height);
    place.show(frame.width, frame.height, resolution);
    place.page.painted = { canvas: canvas as HTMLCanvasElement, box: place.box };
    this._renderer.texture.initSource(place.page);
    place.page.update();
    CanvasTextGenerator.returnCanvasAndContext(canvasAndContext);
    return place;
  }

  override returnTexture(texture: Texture): void {
    if (texture instanceof TextPlace) texture.page.give(texture);
    else super.returnTexture(texture);
  }

  #take(width: number, height: number): TextPlace {
    for (const page of this.#pages) {
      const place = page.take(width, height);
      if (place) return place;
    }
    this.#pages.push(new TextPage());
    return this.#take(width, height);
  }
}

extensions.remove(CanvasTextSystem);
extensions.add(uploader, PagedTexts);
