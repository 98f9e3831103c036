import type { ButtonProps, ButtonState } from "../../shared/layout/format";
import { Ease } from "../core/ease";
import { Events } from "../core/events";
import { KitTween } from "../core/tween";
import type { Node2D, PointerEvent2D } from "../display/node";
import { UiComponent } from "./component";
import type { UiObject } from "./object";
import type { UiPackage } from "./package";
import { UiText } from "./text";

/** What shows in a state that no child was drawn for. */
const instead: Record<ButtonState, ButtonState | null> = {
  up: null,
  over: "up",
  down: "over",
  selected: "up",
  selectedOver: "selected",
  disabled: "up",
  selectedDisabled: "selected",
};

const pressedStates: readonly ButtonState[] = ["down", "selectedOver", "selectedDisabled"];
const pressScale = 0.9;
const pressSeconds = 0.1;
const dark = "#808080";
const plain = "#ffffff";

/** A component that answers to presses and may keep a state. */
export class UiButton extends UiComponent {
  /** "common" keeps no state, "check" changes it with every tap, "radio" is only ever switched on by one. */
  mode: "common" | "check" | "radio" = "common";
  /** What a press does to the button: 0 nothing, 1 darkens, 2 shrinks. */
  downEffect: 0 | 1 | 2 = 2;
  #selected = false;
  #over = false;
  #pressed = false;
  #state: ButtonState = "up";
  /** The scale while pressed, known from the first press on. */
  #pressedSize: number | null = null;
  #shrunk = false;
  #tween: KitTween | null = null;

  constructor() {
    super();
    // A pressed button shrinks towards its middle.
    this.setPivot(0.5, 0.5);
  }

  get title(): string {
    return this.getChild("title")?.text ?? "";
  }
  set title(value: string) {
    const title = this.getChild("title");
    if (title) title.text = value;
  }

  override get text(): string {
    return this.title;
  }
  override set text(value: string) {
    this.title = value;
  }

  override get icon(): string {
    return this.getChild("icon")?.icon ?? "";
  }
  override set icon(value: string) {
    const icon = this.getChild("icon");
    if (icon) icon.icon = value;
  }

  get titleColor(): string {
    return this.getChild("title")?.color ?? plain;
  }
  set titleColor(value: string) {
    const title = this.getChild("title");
    if (title) title.color = value;
  }

  get selected(): boolean {
    return this.#selected;
  }
  set selected(value: boolean) {
    if (value === this.#selected) return;
    this.#selected = value;
    this.#updateState();
  }

  override get greyed(): boolean {
    return super.greyed;
  }
  override set greyed(value: boolean) {
    super.greyed = value;
    this.#updateState();
  }

  get state(): ButtonState {
    return this.#state;
  }

  override setup(props: ButtonProps, home: UiPackage | null): void {
    super.setup(props, home);
    if (props.mode !== undefined) this.mode = props.mode;
    if (props.downEffect !== undefined) this.downEffect = props.downEffect;
    if (props.title !== undefined) this.title = props.title;
    if (props.icon !== undefined) this.icon = props.icon;
    if (props.selected !== undefined) this.#selected = props.selected;
    this.#state = this.#currentState();
    this.#showState();
  }

  override react(type: string, data: unknown): void {
    super.react(type, data);
    switch (type) {
      case Events.Down:
        this.#setPressed(this.#isPressedBy(data as PointerEvent2D));
        break;
      case Events.Up:
        this.#setPressed(false);
        break;
      case Events.RollOver:
        this.#over = true;
        this.#updateState();
        break;
      case Events.RollOut:
        this.#over = false;
        this.#updateState();
        break;
      case Events.Click:
        this.#tapped();
        break;
      case Events.Undisplayed:
        this.#over = false;
        this.#setPressed(false);
        break;
    }
  }

  protected override childrenChanged(): void {
    super.childrenChanged();
    this.#showState();
  }

  /** A press on a button within this one is only that one's. */
  #isPressedBy({ target }: PointerEvent2D): boolean {
    let node: Node2D | null = target;
    while (node && !(node.uiObject instanceof UiButton)) node = node.parent;
    return node === this.node;
  }

  #setPressed(pressed: boolean): void {
    this.#pressed = pressed;
    this.#updateState();
  }

  /** Before any listener hears of the tap. */
  #tapped(): void {
    if (this.mode === "common" || (this.mode === "radio" && this.#selected)) return;
    this.selected = !this.#selected;
    this.event(Events.Changed);
  }

  /** A finger that leaves the button lets it go, and presses it again when it comes back. */
  #currentState(): ButtonState {
    const down = this.#pressed && this.#over;
    if (this.greyed) return this.#selected ? "selectedDisabled" : "disabled";
    if (this.#selected) return down ? "selectedOver" : "selected";
    if (down) return "down";
    return this.#over ? "over" : "up";
  }

  #updateState(): void {
    const state = this.#currentState();
    if (state === this.#state || this.disposed) return;
    this.#state = state;
    this.#showState();
    const pressed = pressedStates.includes(state);
    if (this.downEffect === 1) this.#darken(pressed);
    if (this.downEffect === 2) this.#shrink(pressed);
  }

  /** Children that belong to other states hide. */
  #showState(): void {
    const drawn = new Set(this.children.flatMap((child) => child.states ?? []));
    if (drawn.size === 0) return;
    let shown: ButtonState | null = this.#state;
    while (shown && !drawn.has(shown)) shown = instead[shown];
    for (const child of this.children) {
      if (child.states) child.hide("state", !shown || !child.states.includes(shown));
    }
  }

  #darken(pressed: boolean): void {
    const tinted = (child: UiObject) => !(child instanceof UiText);
    for (const child of this.children.filter(tinted)) child.color = pressed ? dark : plain;
  }

  #shrink(pressed: boolean): void {
    if (pressed === this.#shrunk) return;
    this.#shrunk = pressed;
    // A finger near the edge stays on it.
    this.node.hitMargin = pressed ? (1 / pressScale - 1) / 2 : 0;
    this.#pressedSize ??= (this.clickSize ?? this.scaleX) * pressScale;
    const size = pressed ? this.#pressedSize : this.#pressedSize / pressScale;
    this.#tween?.kill();
    this.#tween = KitTween.to(this.scaleX, size, pressSeconds)
      .setEase(Ease.linear)
      .setTarget(this)
      .onUpdate(this, ({ x }) => this.setScale(x, x));
  }
}
