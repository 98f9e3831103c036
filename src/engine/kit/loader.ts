/*
 * Puts the content of one address into a box and keeps it placed by fit and alignment. A new
 * address first clears the old content; then a package item is built at once, while a file is
 * asked for and arrives later through a callback. A texture is drawn by the base class, which
 * reads its place from `area`; a component is a child node that gets its position and scale here.
 * Both places come from the same calculation. With `autoSize` on, the box takes the content's size
 * as soon as there is content.
 */
import type { Align, LoaderProps, VAlign } from "../../shared/layout/format";
import { Callback } from "../core/callback";
import { Events } from "../core/events";
import { stage } from "../display/stage";
import type { Texture } from "../display/texture";
import { loader as assets } from "../io/loader";
import { UiComponent } from "./component";
import { givesHeight, givesWidth, shares } from "./hold";
import { UiPackage } from "./package";
import { type Area, UiPicture } from "./picture";
import { refreshLater } from "./refresh";

type Fit = NonNullable<LoaderProps["fit"]>;

/** Scales of the content from those that would fill the box. */
const scales: Record<Fit, (x: number, y: number) => [x: number, y: number]> = {
  none: () => [1, 1],
  scale: (x, y) => [Math.min(x, y), Math.min(x, y)],
  free: (x, y) => [x, y],
  matchWidth: (x) => [x, x],
  matchHeight: (_x, y) => [y, y],
  // Content of 100 by 50 in a box of 200 by 200 has the ratios 2 and 4. "scale" takes 2 and shows
  // 200 by 100; this takes 4 and shows 400 by 200, wider than the box.
  cover: (x, y) => [Math.max(x, y), Math.max(x, y)],
};

/** Shows what lies under an address: an image or a component of a package, or a picture file. */
export class UiLoader extends UiPicture {
  #url = "";
  #failed = false;
  #fit: Fit = "scale";
  #align: Align = "center";
  #vAlign: VAlign = "middle";
  #autoSize = false;
  #component: UiComponent | null = null;

  /** "ui://Package/item", a path ending in ".png", or "" to clear. */
  get url(): string {
    return this.#url;
  }
  set url(value: string) {
    const url = value ?? "";
    // Setting the same address again does nothing, except after a failure, when it tries once
    // more.
    if (url === this.#url && !this.#failed) return;
    this.#url = url;
    this.#clear();
    if (url === "") return;
    if (url.startsWith("ui://")) this.#showItem(url);
    else this.#ask();
  }

  override get icon(): string {
    return this.url;
  }
  override set icon(value: string) {
    this.url = value;
  }

  /** There is nothing to show under the address. */
  get failed(): boolean {
    return this.#failed;
  }

  /** Shows a texture that the caller made. */
  get texture(): Texture | null {
    return this.shown;
  }
  set texture(value: Texture | null) {
    // An empty address also makes #arrived drop a file that is still on its way.
    this.#url = "";
    this.#clear();
    if (value) this.showWhole(value);
    this.#takeSize();
  }

  get component(): UiComponent | null {
    return this.#component;
  }

  /** How the content fills the box. Pictures with borders and tiles always fill it whole. */
  get fit(): Fit {
    return this.#fit;
  }
  set fit(value: Fit) {
    this.#fit = value;
    this.#arrange();
  }

  get align(): Align {
    return this.#align;
  }
  set align(value: Align) {
    this.#align = value;
    this.#arrange();
  }

  get vAlign(): VAlign {
    return this.#vAlign;
  }
  set vAlign(value: VAlign) {
    this.#vAlign = value;
    this.#arrange();
  }

  /** Takes the size of its content, now and later. */
  get autoSize(): boolean {
    return this.#autoSize;
  }
  set autoSize(value: boolean) {
    this.#autoSize = value;
    this.#takeSize();
  }

  override setup(props: LoaderProps, home: UiPackage | null): void {
    super.setup(props, home);
    if (props.fit !== undefined) this.#fit = props.fit;
    if (props.align !== undefined) this.#align = props.align;
    if (props.vAlign !== undefined) this.#vAlign = props.vAlign;
    // A layout that gives no size means that of the picture.
    this.#autoSize = props.autoSize ?? !(givesWidth(props) || givesHeight(props));
    if (props.fill !== undefined) this.fill = props.fill;
    // Comes last, because a package item shows within this call and needs the fit, alignment and
    // `autoSize` from above.
    if (props.url !== undefined) this.url = props.url;
  }

  override resized(): void {
    super.resized();
    this.#arrange();
  }

  protected override get area(): Area {
    const { shown } = this;
    return !shown || this.stretches ? super.area : this.#areaOf(shown.sourceWidth, shown.sourceHeight);
  }

  protected override released(): void {
    this.#component?.dispose();
    stage.off(Events.Online, this);
    super.released();
  }

  #ask(): void {
    // The address travels with the request, so that #arrived can compare it with the one wanted by
    // then.
    assets.load(this.#url, Callback.make(this, this.#arrived, [this.#url], true), null, "texture");
  }

  #clear(): void {
    this.#failed = false;
    stage.off(Events.Online, this);
    this.#component?.dispose();
    this.#component = null;
    this.show(null);
  }

  #showItem(url: string): void {
    const address = UiPackage.parseURL(url);
    const image = address && UiPackage.getByName(address.package)?.getImage(address.item);
    // An image wins over a component of the same name.
    const component = image ? null : UiPackage.createFromURL(url);
    if (image) {
      this.show(image);
    } else if (component instanceof UiComponent) {
      this.#component = component;
      this.node.addChild(component.node);
      this.#arrange();
    } else {
      // An item that is built but is no component can't be shown here, so it is given up and
      // counts as a failure.
      component?.dispose();
      this.#failed = true;
      console.warn(`Nothing to show under ${url}`);
    }
    this.#takeSize();
  }

  /** A picture that arrives after the address has changed is dropped. */
  #arrived(url: string, texture: Texture | null): void {
    if (this.disposed || url !== this.#url) return;
    this.#failed = texture === null;
    if (texture) this.showWhole(texture);
    else stage.once(Events.Online, this, this.#ask);
    this.#takeSize();
  }

  #takeSize(): void {
    if (!this.#autoSize) return;
    const { shown } = this;
    // With neither texture nor component the box keeps its last size.
    if (shown) this.setSize(shown.sourceWidth, shown.sourceHeight);
    else if (this.#component) this.setSize(this.#component.width, this.#component.height);
  }

  #arrange(): void {
    refreshLater(this);
    const component = this.#component;
    if (!component) return;
    const { x, y, width, height } = this.#areaOf(component.width, component.height);
    // The component's own pivot must not move it off.
    const { pivotX, pivotY, pivotAsAnchor } = component;
    // Scaling happens around the pivot. A component 100 wide, shown 200 wide with pivot 0.5, moves
    // by 50: its centre lies at 100 and it spans 0 to 200. As an anchor, the pivot itself is
    // placed, so the offset is the full 100.
    const offX = pivotX * (width - (pivotAsAnchor ? 0 : component.width));
    const offY = pivotY * (height - (pivotAsAnchor ? 0 : component.height));
    component.setXY(x + offX, y + offY);
    component.setScale(width / (component.width || 1), height / (component.height || 1));
  }

  #areaOf(contentWidth: number, contentHeight: number): Area {
    const { width, height } = this.node;
    // Dividing by 1 in place of 0 keeps empty content at size 0; an infinite ratio times 0 would
    // give NaN.
    const [scaleX, scaleY] = scales[this.#fit](width / (contentWidth || 1), height / (contentHeight || 1));
    const shownWidth = contentWidth * scaleX;
    const shownHeight = contentHeight * scaleY;
    // The share divides the space left over. With "cover" that can be negative: 400 in a box of
    // 200 leaves -200, and a share of 0.5 starts it at -100.
    return {
      x: (width - shownWidth) * shares[this.#align],
      y: (height - shownHeight) * shares[this.#vAlign],
      width: shownWidth,
      height: shownHeight,
    };
  }
}
