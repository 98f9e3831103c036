/*
 * Lays out and draws a text field. Changes of text, colour or box size only queue a refresh;
 * `refresh` then composes the lines, fits the box as `autoSize` demands and passes the result to
 * one Pixi text. The size getters call `refreshNow` before they answer, so a caller need not wait
 * for the queue. Inside `refresh` the sizes are therefore read through `super`.
 */
import { Text } from "pixi.js";
import type { Align, AutoSize, TextProps, VAlign } from "../../shared/layout/format";
import { Node2D } from "../display/node";
import { fontListeners } from "../io/font";
import { type Composed, composeText } from "./compose";
import type { Look } from "./font";
import { givesHeight, givesWidth, shares } from "./hold";
import { UiObject } from "./object";
import type { UiPackage } from "./package";
import { dropRefresh, refreshLater, refreshNow } from "./refresh";
import { makeProperties } from "./settings";

/** What each text starts with. */
const settings = {
  font: "",
  fontSize: 24,
  align: "left" as Align,
  vAlign: "top" as VAlign,
  leading: 0,
  letterSpacing: 0,
  stroke: 0,
  strokeColor: "#000000",
  autoSize: "both" as AutoSize,
  ellipsis: false,
  singleLine: false,
  rich: true,
};

/**
 * Taken from the defaults, whose casts keep the unions from widening to `string`. As the class
 * implements it, a new default also needs a declared field there.
 */
type Settings = typeof settings;

/**
 * Holds its texts strongly: one leaves only through `released`, and until then each call of the
 * font listener queues it again.
 */
const alive = new Set<UiText>();
fontListeners.add(() => {
  for (const text of alive) refreshLater(text);
});

/** A text in lines. Sizes are right at once, whatever was set before. */
export class UiText extends UiObject implements Settings {
  /**
   * `declare` emits no field. A real one could sit on the instance and hide an accessor of the
   * same name on the prototype.
   */
  declare font: string;
  declare fontSize: number;
  declare align: Align;
  declare vAlign: VAlign;
  /** Space between lines, also below 0. */
  declare leading: number;
  declare letterSpacing: number;
  /** Width of the outline. */
  declare stroke: number;
  declare strokeColor: string;
  declare autoSize: AutoSize;
  /** What does not fit is cut with "…". */
  declare ellipsis: boolean;
  declare singleLine: boolean;
  /** Honours colour tags. */
  declare rich: boolean;

  #text = "";
  /**
   * A copy for each text, so that changing one leaves the shared defaults alone.
   */
  readonly settings: Settings = { ...settings };
  #drawing: Text | null = null;
  #textWidth = 0;
  #textHeight = 0;
  /**
   * True while `refresh` sets the size itself, so that `resized` does not queue another refresh
   * for it.
   */
  #fitting = false;

  constructor() {
    super();
    this.node.hitMode = "children";
    this.node.letsThrough = true;
    alive.add(this);
  }

  override get text(): string {
    return this.#text;
  }
  override set text(value: string) {
    // Texts of the game's tables may be missing.
    const text = `${value ?? ""}`;
    if (text === this.#text) return;
    this.#text = text;
    refreshLater(this);
  }

  override get color(): string {
    return super.color;
  }
  override set color(value: string) {
    if (value === super.color) return;
    super.color = value;
    // The colour is part of `look`, so the text must be composed again, not just tinted.
    refreshLater(this);
  }

  /** What overflows the box is not shown. */
  get clip(): boolean {
    return this.node.clip;
  }
  set clip(value: boolean) {
    this.node.clip = value;
  }

  /** Size of what is drawn. */
  get textWidth(): number {
    refreshNow(this);
    return this.#textWidth;
  }

  get textHeight(): number {
    refreshNow(this);
    return this.#textHeight;
  }

  override get width(): number {
    refreshNow(this);
    return super.width;
  }
  /**
   * Needed beside the getter: overriding only one half of an accessor pair would leave the
   * property without a setter.
   */
  override set width(value: number) {
    super.width = value;
  }

  override get height(): number {
    refreshNow(this);
    return super.height;
  }
  override set height(value: number) {
    super.height = value;
  }

  override setup(props: TextProps, home: UiPackage | null): void {
    // No width gives "both", a width alone "height", width and height "none"; an explicit
    // `autoSize` wins.
    const bySize = !givesWidth(props) ? "both" : givesHeight(props) ? "none" : "height";
    const { size: fontSize, autoSize = bySize, text, ...rest } = props;
    // What shrinks without a height has that of one line.
    const singleLine = props.singleLine ?? (autoSize === "shrink" && !givesHeight(props));
    for (const [key, value] of Object.entries({ ...rest, fontSize, autoSize, singleLine })) {
      // Skips props that are no settings, and undefined ones, which would otherwise replace a
      // default.
      if (key in settings && value !== undefined) this[key as keyof Settings] = value as never;
    }
    if (text !== undefined) this.text = text;
    super.setup(props, home);
  }

  override resized(): void {
    super.resized();
    if (!this.#fitting) refreshLater(this);
  }

  refresh(): void {
    if (this.disposed) return;
    const { settings } = this;
    const { autoSize } = settings;
    const composed = composeText(this.shownText(), this.look(), settings, super.width, super.height);
    this.#textWidth = composed.width;
    this.#textHeight = composed.height;
    this.#fitting = true;
    // A shrinking text without a height takes that of its composed text once; from then on the
    // height counts as given.
    const takesHeight = autoSize === "height" || (autoSize === "shrink" && super.height === 0);
    // Rounded up so that the box is never smaller than the text: 40.2 becomes 41.
    if (autoSize === "both") this.setSize(Math.ceil(composed.width), Math.ceil(composed.height));
    if (takesHeight) this.setSize(super.width, Math.ceil(composed.height));
    this.#fitting = false;
    this.#draw(composed);
  }

  /** What stands in the field, a prompt for instance. */
  protected shownText(): string {
    return this.#text;
  }

  protected look(): Look {
    const { fontSize: size, ...rest } = this.settings;
    return { ...rest, size, color: this.color };
  }

  protected override released(): void {
    alive.delete(this);
    dropRefresh(this);
    super.released();
  }

  #draw({ drawn, style, width: textWidth, height: textHeight }: Composed): void {
    if (!this.#drawing) {
      // A text that has been empty so far gets no Pixi object; one emptied later is only hidden.
      if (drawn === "") return;
      this.#drawing = new Text({ roundPixels: true });
      const holder = new Node2D(this.#drawing);
      holder.mouseEnabled = false;
      // Index 0 puts the drawing beneath the node's other children.
      this.node.addChildAt(holder, 0);
    }
    const drawing = this.#drawing;
    drawing.style = style;
    drawing.text = drawn;
    drawing.visible = drawn !== "";

    const { autoSize, align, vAlign } = this.settings;
    const { width, height } = this.node;
    // The tighter side decides, and nothing grows: 200 by 20 in a box of 100 by 30 gives min(1,
    // 0.5, 1.5) = 0.5.
    const scale = autoSize === "shrink" ? Math.min(1, width / textWidth, height / textHeight) : 1;
    drawing.scale.set(scale);
    // Free space times the share of the alignment: with a share of 0.5, a text of 60 in a box of
    // 100 starts at 20.
    drawing.position.set(
      (width - textWidth * scale) * shares[align],
      (height - textHeight * scale) * shares[vAlign],
    );
  }
}

makeProperties(UiText, settings);
