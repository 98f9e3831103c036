import { DrawList } from "./drawlist";
import { DrawView } from "./drawview";
import { Node2D } from "./node";
import type { Texture } from "./texture";

/** A node that shows a drawing list; the list can be replaced and shared. */
export class Sprite extends Node2D {
  #graphics: DrawList;
  #image: Texture | null = null;

  constructor(graphics: DrawList = new DrawList()) {
    super(new DrawView(graphics));
    this.#graphics = graphics;
  }

  get graphics(): DrawList {
    return this.#graphics;
  }
  set graphics(list: DrawList) {
    this.#graphics = list;
    if (this.view instanceof DrawView) this.view.list = list;
  }

  /** One picture that fills the node, borders kept. A node without a size takes the picture's. */
  get image(): Texture | null {
    return this.#image;
  }
  set image(texture: Texture | null) {
    this.#image = texture;
    if (texture && this.width === 0 && this.height === 0)
      this.size(texture.sourceWidth, texture.sourceHeight);
    else this.#drawImage();
  }

  protected override onResize(): void {
    if (this.#image) this.#drawImage();
  }

  #drawImage(): void {
    this.#graphics.clear();
    if (this.#image) this.#graphics.drawNineSlice(this.#image, this.width, this.height);
  }
}
