import type { Fill } from "../../shared/layout/format";
import { DrawList } from "../display/drawlist";
import { DrawView } from "../display/drawview";
import type { Texture } from "../display/texture";
import { UiObject } from "./object";
import type { PackageImage } from "./package";
import { dropRefresh, refreshLater } from "./refresh";
import { pictureShape } from "./shape";

export type Flip = "none" | "horizontal" | "vertical" | "both";

/** Where in its own box an object draws its picture. */
export interface Area {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** An object that shows an image: stretched, nine-sliced or tiled, whole or in part. */
export abstract class UiPicture extends UiObject {
  readonly #list: DrawList;
  #texture: Texture | null = null;
  #tile = false;
  #sliced = false;
  #fill: Fill = { method: "none" };
  #amount = 1;
  #flip: Flip = "none";

  constructor() {
    const list = new DrawList();
    super(new DrawView(list));
    this.#list = list;
    this.node.hitMode = "children";
    this.node.letsThrough = true;
  }

  /** How the picture is filled; an amount given with it counts at once. */
  get fill(): Fill {
    return this.#fill;
  }
  set fill(value: Fill) {
    this.#fill = value;
    if (value.amount !== undefined) this.#amount = value.amount;
    refreshLater(this);
  }

  /** 0 to 1 */
  get fillAmount(): number {
    return this.#amount;
  }
  set fillAmount(value: number) {
    const amount = Math.min(1, Math.max(0, value));
    if (amount === this.#amount) return;
    this.#amount = amount;
    refreshLater(this);
  }

  get flip(): Flip {
    return this.#flip;
  }
  set flip(value: Flip) {
    this.#flip = value;
    refreshLater(this);
  }

  override get color(): string {
    return super.color;
  }
  override set color(value: string) {
    super.color = value;
    this.node.view.tint = value;
  }

  protected get shown(): Texture | null {
    return this.#texture;
  }

  /** Fills its area whatever that is, for it has borders or repeats. */
  protected get stretches(): boolean {
    return this.#tile || this.#sliced;
  }

  /** A picture of a package keeps its borders and tiling; others have none. */
  protected show(image: PackageImage | null): void {
    this.#texture = image?.texture ?? null;
    this.#tile = image?.tile ?? false;
    this.#sliced = image?.texture.borders != null;
    refreshLater(this);
  }

  protected showWhole(texture: Texture): void {
    this.#texture = texture;
    this.#tile = false;
    this.#sliced = false;
    refreshLater(this);
  }

  protected get area(): Area {
    return { x: 0, y: 0, width: this.node.width, height: this.node.height };
  }

  override resized(): void {
    super.resized();
    refreshLater(this);
  }

  refresh(): void {
    const texture = this.#texture;
    this.#list.clear();
    if (!texture || this.disposed) return;
    const { x, y, width, height } = this.area;
    const { vertices, uvs, indices } = pictureShape({
      width,
      height,
      sourceWidth: texture.sourceWidth,
      sourceHeight: texture.sourceHeight,
      borders: this.#sliced ? texture.borders : null,
      tile: this.#tile,
      flipX: this.#flip === "horizontal" || this.#flip === "both",
      flipY: this.#flip === "vertical" || this.#flip === "both",
      fill: this.#fill,
      amount: this.#amount,
    });
    if (indices.length === 0) return;
    // From the image to its atlas page.
    const { x0, y0, x2, y2 } = texture.pixi.uvs;
    for (let i = 0; i < uvs.length; i += 2) {
      uvs[i] = x0 + uvs[i] * (x2 - x0);
      uvs[i + 1] = y0 + uvs[i + 1] * (y2 - y0);
    }
    this.#list.drawTriangles(texture, x, y, vertices, uvs, indices);
  }

  protected override released(): void {
    dropRefresh(this);
    super.released();
  }
}
