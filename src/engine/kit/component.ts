import type { ContainerProps } from "../../shared/layout/format";
import { Events } from "../core/events";
import type { Node2D } from "../display/node";
import { stage } from "../display/stage";
import { UiObject } from "./object";
import type { UiPackage } from "./package";
import { Transition } from "./transition";

// biome-ignore lint/suspicious/noExplicitAny: any kit class may be asked for
type Kind<T> = abstract new (...args: any[]) => T;

/** An object that holds others, the later ones in front. */
export class UiComponent extends UiObject {
  readonly #children: UiObject[] = [];
  #transitions: Transition[] = [];
  #lastWidth = 0;
  #lastHeight = 0;

  get numChildren(): number {
    return this.#children.length;
  }

  get children(): readonly UiObject[] {
    return this.#children;
  }

  get viewWidth(): number {
    return this.width;
  }
  set viewWidth(value: number) {
    this.width = value;
  }

  get viewHeight(): number {
    return this.height;
  }
  set viewHeight(value: number) {
    this.height = value;
  }

  /** false: its own box takes no taps. */
  get opaque(): boolean {
    return this.node.hitMode === "box";
  }
  set opaque(value: boolean) {
    this.node.hitMode = value ? "box" : "children";
  }

  getChild(name: string): UiObject | null {
    return this.#children.find((child) => child.name === name) ?? null;
  }

  /** The child of that name and kind; without one an error that names both is thrown. */
  child<T extends UiObject>(name: string, kind: Kind<T>): T {
    const child = this.getChild(name);
    if (child instanceof kind) return child;
    const found = child ? `a ${child.constructor.name}` : "nothing";
    throw new Error(`${this.name || this.resourceURL} needs a ${kind.name} "${name}", there is ${found}`);
  }

  /** Dotted path of names. */
  getChildByPath(path: string): UiObject | null {
    let found: UiObject | null = this;
    for (const name of path.split(".")) found = found instanceof UiComponent ? found.getChild(name) : null;
    return found;
  }

  getChildAt(index: number): UiObject | null {
    return this.#children[index] ?? null;
  }

  getChildIndex(child: UiObject): number {
    return this.#children.indexOf(child);
  }

  setChildIndex(child: UiObject, index: number): void {
    if (child.parent === this) this.addChildAt(child, index);
  }

  /** A child that is there already moves to the end. */
  addChild<T extends UiObject>(child: T): T {
    return this.addChildAt(child, this.#children.length);
  }

  addChildAt<T extends UiObject>(child: T, index: number): T {
    if (this.disposed || child.disposed) return child;
    if (child.parent === this) this.#children.splice(this.#children.indexOf(child), 1);
    else child.removeFromParent();
    const at = Math.max(0, Math.min(index, this.#children.length));
    this.#children.splice(at, 0, child);
    child.joined(this);
    this.#addNode(child.node, at);
    this.childrenChanged();
    return child;
  }

  /** In front of the children before it. A node that code has lent to another place does not count. */
  #addNode(node: Node2D, at: number): void {
    const holder = this.node.inner ?? this.node;
    for (let i = at + 1; i < this.#children.length; i++) {
      const next = this.#children[i].node;
      if (next.parent !== holder) continue;
      const index = holder.getChildIndex(next);
      const before = node.parent === holder && holder.getChildIndex(node) < index;
      holder.addChildAt(node, before ? index - 1 : index);
      return;
    }
    holder.addChild(node);
  }

  removeChild<T extends UiObject>(child: T, dispose = false): T {
    const index = this.#children.indexOf(child);
    if (index >= 0) {
      this.#children.splice(index, 1);
      child.joined(null);
      child.node.removeSelf();
      this.childrenChanged();
    }
    if (dispose) child.dispose();
    return child;
  }

  /** From one index to another, both included; without them all. */
  removeChildren(from = 0, to = this.#children.length - 1, dispose = false): void {
    for (const child of this.#children.slice(from, to + 1)) this.removeChild(child, dispose);
  }

  /** Fills the area of the UI, as wide as the design and as high as the stage, and follows it. */
  makeFullScreen(): void {
    stage.on(Events.Resize, this, this.#fillScreen);
    this.#fillScreen();
  }

  #fillScreen(): void {
    this.setSize(stage.designWidth, stage.height);
  }

  getTransition(name: string): Transition | null {
    return this.#transitions.find((transition) => transition.name === name) ?? null;
  }

  getTransitionAt(index: number): Transition | null {
    return this.#transitions[index] ?? null;
  }

  // For the kit's own classes

  override setup(props: ContainerProps, home: UiPackage | null): void {
    super.setup(props, home);
    if (props.touchThrough !== undefined) this.opaque = !props.touchThrough;
    if (props.clip !== undefined) this.node.clip = props.clip;
    if (props.mask !== undefined) this.node.mask = this.getChild(props.mask)?.node ?? null;
    if (props.transitions) {
      this.#transitions = props.transitions.map((transition) => new Transition(this, transition));
    }
  }

  override react(type: string, data: unknown): void {
    super.react(type, data);
    if (type !== Events.Displayed && type !== Events.Undisplayed) return;
    for (const transition of this.#transitions) transition.displayed(type === Events.Displayed);
  }

  override resized(): void {
    const { width, height } = this.node;
    const byWidth = width - this.#lastWidth;
    const byHeight = height - this.#lastHeight;
    this.#lastWidth = width;
    this.#lastHeight = height;
    this.grew(byWidth, byHeight);
    super.resized();
  }

  protected grew(byWidth: number, byHeight: number): void {
    for (const child of this.#children) child.parentGrew(byWidth, byHeight);
  }

  /** Children came, went or changed places. */
  protected childrenChanged(): void {}

  /** A child has a new size, or shows or hides. */
  childChanged(_child: UiObject): void {}

  protected override released(): void {
    stage.off(Events.Resize, this);
    for (const transition of this.#transitions) transition.stop();
    for (const child of this.#children.splice(0)) {
      child.joined(null);
      child.dispose();
    }
    super.released();
  }
}
