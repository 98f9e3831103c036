import type { InputProps } from "../../shared/layout/format";
import { engineTimer } from "../core/clock";
import { Events } from "../core/events";
import { renderer } from "../display/render";
import { stage } from "../display/stage";
import { fontWeight } from "../io/font";
import { fontFamily, type Look } from "./font";
import type { UiPackage } from "./package";
import { refreshLater } from "./refresh";
import { UiText } from "./text";

const promptAlpha = "80";

/** A line that the player types. While it has the focus, a field of the page stands in its place. */
export class UiInput extends UiText {
  password = false;
  /** 0: without limit. */
  maxLength = 0;
  #prompt = "";
  #restrict: RegExp | null = null;
  #restrictText = "";
  #field: HTMLInputElement | null = null;

  constructor() {
    super();
    this.rich = false;
    this.singleLine = true;
    this.vAlign = "middle";
    this.autoSize = "none";
    this.clip = true;
    this.node.hitMode = "box";
  }

  /** Stands there until something is typed. */
  get prompt(): string {
    return this.#prompt;
  }
  set prompt(value: string) {
    this.#prompt = value;
    refreshLater(this);
  }

  /** Characters that may be typed, as the inside of a character class; empty: all. */
  get restrict(): string {
    return this.#restrictText;
  }
  set restrict(value: string) {
    this.#restrictText = value;
    this.#restrict = value === "" ? null : new RegExp(`[^${value}]`, "gu");
  }

  override get text(): string {
    return super.text;
  }
  override set text(value: string) {
    super.text = value;
    if (this.#field && this.#field.value !== super.text) this.#field.value = super.text;
  }

  get focused(): boolean {
    return this.#field !== null;
  }

  /** Starts typing; does nothing without a page. */
  focus(): void {
    const canvas = renderer()?.canvas as HTMLCanvasElement | undefined;
    if (this.#field || !canvas || !this.onStage) return;
    const field = document.createElement("input");
    this.#field = field;
    field.type = this.password ? "password" : "text";
    field.value = this.text;
    if (this.maxLength > 0) field.maxLength = this.maxLength;
    // An account or a name is no sentence.
    field.autocomplete = field.autocapitalize = "off";
    field.setAttribute("autocorrect", "off");
    // A page writes a little lower than the game.
    field.style.cssText =
      "position:fixed;margin:0;padding:0 0 0.34em;border:0;outline:0;background:none;box-sizing:border-box;transform-origin:0 0";
    field.addEventListener("input", (event) => {
      // Half-written Chinese characters are left alone.
      if (!(event as InputEvent).isComposing) this.typed(field.value);
    });
    field.addEventListener("compositionend", () => this.typed(field.value));
    field.addEventListener("keydown", ({ key, keyCode, isComposing }) => {
      // The Enter that ends a Chinese word: Safari tells it by this code alone.
      if (key !== "Enter" || isComposing || keyCode === 229) return;
      this.blur();
      this.event(Events.Submit);
    });
    field.addEventListener("blur", () => this.blur());
    // A tap into the field is not for the game.
    field.addEventListener("pointerup", (event) => event.stopPropagation());
    document.body.append(field);
    this.#place();
    field.focus();
    engineTimer.frameLoop(1, this, this.#place);
    // Not at the press: the page moves when the keyboard goes, and the finger would miss its button.
    stage.on(Events.Up, this, this.blur);
    refreshLater(this);
  }

  blur(): void {
    const field = this.#field;
    if (!field) return;
    this.#field = null;
    engineTimer.clear(this, this.#place);
    stage.off(Events.Up, this);
    if (!this.disposed) this.typed(field.value);
    field.remove();
    // Some phones leave the page where the keyboard had pushed it.
    scrollTo(0, 0);
    refreshLater(this);
  }

  /** What the player wrote, as far as it may stand there. */
  typed(value: string): void {
    let text = this.#restrict ? value.replace(this.#restrict, "") : value;
    if (this.maxLength > 0) text = [...text].slice(0, this.maxLength).join("");
    const changed = text !== this.text;
    this.text = text;
    if (changed) this.event(Events.Changed);
  }

  override setup(props: InputProps, home: UiPackage | null): void {
    super.setup({ autoSize: "none", singleLine: true, ...props }, home);
    if (props.prompt !== undefined) this.prompt = props.prompt;
    if (props.password !== undefined) this.password = props.password;
    if (props.maxLength !== undefined) this.maxLength = props.maxLength;
    if (props.restrict !== undefined) this.restrict = props.restrict;
  }

  override react(type: string, data: unknown): void {
    super.react(type, data);
    if (type === Events.Click) this.focus();
    if (type === Events.Undisplayed) this.blur();
  }

  protected override shownText(): string {
    if (this.#field) return "";
    if (this.text === "") return this.#prompt;
    return this.password ? "•".repeat([...this.text].length) : this.text;
  }

  protected override look(): Look {
    const look = super.look();
    return this.text === "" ? { ...look, color: look.color + promptAlpha } : look;
  }

  protected override released(): void {
    this.blur();
    super.released();
  }

  /** Over its own place on the page, which may move while it is typed in. */
  #place(): void {
    const field = this.#field;
    const canvas = renderer()?.canvas as HTMLCanvasElement | undefined;
    if (!field || !canvas) return;
    const { node } = this;
    const area = canvas.getBoundingClientRect();
    const unit = area.width / stage.width;
    const corner = { x: -node.anchorX * node.width, y: -node.anchorY * node.height };
    const start = node.localToGlobal(corner);
    const end = node.localToGlobal({ x: corner.x + node.width, y: corner.y });
    const scale = (unit * Math.hypot(end.x - start.x, end.y - start.y)) / (node.width || 1);
    const { style } = field;
    style.left = `${area.left + start.x * unit}px`;
    style.top = `${area.top + start.y * unit}px`;
    style.width = `${node.width}px`;
    style.height = `${node.height}px`;
    style.transform = `scale(${scale})`;
    style.font = `${fontWeight} ${this.fontSize}px ${fontFamily(this.font)}`;
    style.color = this.color;
    style.textAlign = this.align;
    style.letterSpacing = `${this.letterSpacing}px`;
  }
}
