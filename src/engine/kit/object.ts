import type { Container } from "pixi.js";
import type { ButtonState, NodeProps, Place } from "../../shared/layout/format";
import { soundNumbers } from "../../shared/soundNumbers";
import type { Callback } from "../core/callback";
import { destroyed } from "../core/destroyed";
import { EventDispatcher, Events, type Fn, type Owner } from "../core/events";
import { GetUniqueId } from "../core/ids";
import type { Point } from "../display/node";
import type { UiComponent } from "./component";
import { drift, type Hold, placeAlong } from "./hold";
import { UiNode } from "./node";
import type { UiPackage } from "./package";

let playClick: (soundId: number) => void = () => {};

/** The game hands the kit its click sound. */
export function setClickSound(play: (soundId: number) => void): void {
  playClick = play;
}

const clickSound = soundNumbers.click;

/** Why an object does not show, beside its own `visible`. */
export type HiddenBy = "group" | "state";

/** The base of everything in a UI package. It shares its listeners with its display node. */
export class UiObject extends EventDispatcher {
  /** Objects that nobody has disposed yet, for leak checks. */
  static count = 0;

  readonly node: UiNode;
  readonly insId = GetUniqueId();
  /** "ui://Package/item" that it was made from. */
  resourceURL = "";
  clickSize?: number;
  setPos?: boolean;
  destoryBack: Callback | null = null;
  /** The states of its button in which it shows; null: in all. */
  states: readonly ButtonState[] | null = null;
  #parent: UiComponent | null = null;
  #color = "#ffffff";
  #visible = true;
  #hiddenBy: Set<HiddenBy> | null = null;
  #pivotX = 0;
  #pivotY = 0;
  #anchored = false;
  #holdX: Hold | null = null;
  #holdY: Hold | null = null;
  #disposed = false;

  constructor(view?: Container) {
    super();
    this.node = new UiNode(this, view);
    this.shareListeners(this.node);
    UiObject.count++;
  }

  get name(): string {
    return this.node.name;
  }
  set name(value: string) {
    this.node.name = value;
  }

  // Place and size

  get x(): number {
    return this.node.x;
  }
  set x(value: number) {
    this.setXY(value, this.y);
  }

  get y(): number {
    return this.node.y;
  }
  set y(value: number) {
    this.setXY(this.x, value);
  }

  setXY(x: number, y: number): void {
    this.node.pos(x, y);
  }

  get width(): number {
    return this.node.width;
  }
  set width(value: number) {
    this.setSize(value, this.height);
  }

  get height(): number {
    return this.node.height;
  }
  set height(value: number) {
    this.setSize(this.width, value);
  }

  setSize(width: number, height: number): void {
    this.node.size(Math.max(0, width), Math.max(0, height));
  }

  get scaleX(): number {
    return this.node.scaleX;
  }
  set scaleX(value: number) {
    this.node.scaleX = value;
  }

  get scaleY(): number {
    return this.node.scaleY;
  }
  set scaleY(value: number) {
    this.node.scaleY = value;
  }

  setScale(x: number, y: number): void {
    this.node.scale(x, y);
  }

  /** Degrees, clockwise. */
  get rotation(): number {
    return this.node.rotation;
  }
  set rotation(value: number) {
    this.node.rotation = value;
  }

  get skewX(): number {
    return this.node.skewX;
  }
  set skewX(value: number) {
    this.node.skewX = value;
  }

  get skewY(): number {
    return this.node.skewY;
  }
  set skewY(value: number) {
    this.node.skewY = value;
  }

  /** Fractions of the size: the centre of scaling and rotation. */
  get pivotX(): number {
    return this.#pivotX;
  }
  set pivotX(value: number) {
    this.setPivot(value, this.#pivotY);
  }

  get pivotY(): number {
    return this.#pivotY;
  }
  set pivotY(value: number) {
    this.setPivot(this.#pivotX, value);
  }

  /** The pivot is the point that x and y place, too. */
  get pivotAsAnchor(): boolean {
    return this.#anchored;
  }
  set pivotAsAnchor(value: boolean) {
    this.setPivot(this.#pivotX, this.#pivotY, value);
  }

  /** The box stays where it is. */
  setPivot(x: number, y: number, asAnchor = this.#anchored): void {
    const { node } = this;
    const { anchorX, anchorY } = node;
    this.#applyPivot(x, y, asAnchor);
    const moveX = (node.anchorX - anchorX) * this.width;
    const moveY = (node.anchorY - anchorY) * this.height;
    if (moveX !== 0 || moveY !== 0) this.setXY(this.x + moveX, this.y + moveY);
  }

  #applyPivot(x: number, y: number, asAnchor: boolean): void {
    const { node } = this;
    this.#pivotX = x;
    this.#pivotY = y;
    this.#anchored = asAnchor;
    node.anchorX = asAnchor ? x : 0;
    node.anchorY = asAnchor ? y : 0;
    node.setCentre(x, y);
  }

  /** In the middle of its parent. */
  center(): void {
    if (!this.parent) return;
    const { width, height, node } = this;
    this.setXY(
      (this.parent.width - width) / 2 + node.anchorX * width,
      (this.parent.height - height) / 2 + node.anchorY * height,
    );
  }

  localToGlobal(x = 0, y = 0): Point {
    return this.node.localToGlobal({ x, y });
  }

  globalToLocal(x: number, y: number): Point {
    return this.node.globalToLocal({ x, y });
  }

  // Look

  get alpha(): number {
    return this.node.alpha;
  }
  set alpha(value: number) {
    this.node.alpha = value;
  }

  get visible(): boolean {
    return this.#visible;
  }
  set visible(value: boolean) {
    if (value === this.#visible) return;
    this.#visible = value;
    this.#updateVisible();
  }

  hide(by: HiddenBy, hidden: boolean): void {
    if (hidden === (this.#hiddenBy?.has(by) ?? false)) return;
    this.#hiddenBy ??= new Set();
    if (hidden) this.#hiddenBy.add(by);
    else this.#hiddenBy.delete(by);
    this.#updateVisible();
  }

  #updateVisible(): void {
    this.node.visible = this.#visible && !this.#hiddenBy?.size;
    this.#parent?.childChanged(this);
  }

  /** Texts keep their colour. */
  get greyed(): boolean {
    return this.node.grey;
  }
  set greyed(value: boolean) {
    this.node.grey = value;
  }

  /** "#rrggbb": tints pictures and recolours texts; a component only keeps it. */
  get color(): string {
    return this.#color;
  }
  set color(value: string) {
    this.#color = value;
  }

  /** What texts, buttons and bars show; others have none. */
  get text(): string {
    return "";
  }
  set text(_value: string) {}

  get icon(): string {
    return "";
  }
  set icon(_value: string) {}

  // Touch

  /** false: the object and its children take no taps. */
  get touchable(): boolean {
    return this.node.mouseEnabled;
  }
  set touchable(value: boolean) {
    this.node.mouseEnabled = value;
  }

  /** The object's one listener of the event. Sound 102 unless given, 0 is silent, a pair names another event. */
  onClick(
    owner: Owner,
    listener: Fn | null,
    sound: number | readonly [sound: number | undefined, event: string] = clickSound,
  ): void {
    const [soundId, event] = typeof sound === "number" ? [sound, Events.Click] : sound;
    // A button that grows from nothing with its window will have its full size when it is pressed.
    this.clickSize = this.scaleX || 1;
    this.offAll(event);
    this.node.on(event, owner, (pointer) => {
      if (soundId) playClick(soundId);
      listener?.call(owner, pointer);
    });
  }

  override on(type: string, owner: Owner, fn: Fn, args?: readonly unknown[]): void {
    this.node.on(type, owner, fn, args);
  }

  override once(type: string, owner: Owner, fn: Fn, args?: readonly unknown[]): void {
    this.node.once(type, owner, fn, args);
  }

  /** Pages draw every text where it belongs; only that it was asked is kept. */
  AdaptiveText(_amount = 4): void {
    this.setPos = true;
  }

  // Life

  get onStage(): boolean {
    return this.node.displayed;
  }

  get disposed(): boolean {
    return this.#disposed;
  }

  get [destroyed](): boolean {
    return this.#disposed;
  }

  get parent(): UiComponent | null {
    return this.#parent;
  }

  removeFromParent(): void {
    this.#parent?.removeChild(this);
  }

  dispose(): void {
    if (this.#disposed) return;
    this.removeFromParent();
    this.#disposed = true;
    this.released();
    this.node.destroy();
    UiObject.count--;
    const { destoryBack } = this;
    this.destoryBack = null;
    destoryBack?.run();
  }

  // For the kit's own classes

  /** Takes what a layout sets; what it leaves out stays. */
  setup(props: NodeProps, _home: UiPackage | null): void {
    const { node } = this;
    if (props.name !== undefined) this.name = props.name;
    if (props.width !== undefined || props.height !== undefined) {
      this.setSize(props.width ?? this.width, props.height ?? this.height);
    }
    if (props.pivotX !== undefined || props.pivotY !== undefined || props.anchor !== undefined) {
      this.#applyPivot(
        props.pivotX ?? this.pivotX,
        props.pivotY ?? this.pivotY,
        props.anchor ?? this.#anchored,
      );
    }
    if (props.x !== undefined || props.y !== undefined) this.setXY(props.x ?? this.x, props.y ?? this.y);
    if (props.scaleX !== undefined || props.scaleY !== undefined) {
      this.setScale(props.scaleX ?? this.scaleX, props.scaleY ?? this.scaleY);
    }
    if (props.rotation !== undefined) this.rotation = props.rotation;
    if (props.skewX !== undefined) this.skewX = props.skewX;
    if (props.skewY !== undefined) this.skewY = props.skewY;
    if (props.alpha !== undefined) this.alpha = props.alpha;
    if (props.visible !== undefined) this.visible = props.visible;
    if (props.touchable !== undefined) this.touchable = props.touchable;
    if (props.greyed !== undefined) this.greyed = props.greyed;
    if (props.color !== undefined) this.color = props.color;
    if (props.zOrder !== undefined) node.zOrder = props.zOrder;
    if (props.blend !== undefined) node.blendMode = props.blend;
    if (props.states !== undefined) this.states = props.states;
  }

  /** Takes its place by edges and centre within a parent of that size, and keeps it from then on. */
  placeIn(width: number, height: number, place: Place): void {
    const across = placeAlong(width, () => this.width, place.left, place.right, place.centerX);
    const down = placeAlong(height, () => this.height, place.top, place.bottom, place.centerY);
    if (!across && !down) return;
    this.setSize(across?.hold.size ?? this.width, down?.hold.size ?? this.height);
    const { node } = this;
    this.setXY(
      across ? across.start + node.anchorX * this.width : this.x,
      down ? down.start + node.anchorY * this.height : this.y,
    );
    this.#holdX = across?.hold ?? null;
    this.#holdY = down?.hold ?? null;
  }

  /** The parent grew by so much. What code has moved meanwhile stays moved. */
  parentGrew(byWidth: number, byHeight: number): void {
    const [holdX, holdY] = [this.#holdX, this.#holdY];
    if (!holdX && !holdY) return;
    this.setXY(this.x + (holdX?.at ?? 0) * byWidth, this.y + (holdY?.at ?? 0) * byHeight);
    if (holdX?.stretches || holdY?.stretches) {
      this.setSize(
        this.width + (holdX?.stretches ? byWidth : 0),
        this.height + (holdY?.stretches ? byHeight : 0),
      );
    }
  }

  /** What the node hears, before any listener. */
  react(_type: string, _data: unknown): void {}

  /** The node has a new size. */
  resized(): void {
    const { node } = this;
    if (this.#holdX) node.x -= drift(this.#holdX, node.width, node.anchorX);
    if (this.#holdY) node.y -= drift(this.#holdY, node.height, node.anchorY);
    this.#parent?.childChanged(this);
  }

  /** Called by the parent as this one joins it, with null as it leaves. */
  joined(parent: UiComponent | null): void {
    this.#parent = parent;
  }

  protected released(): void {}
}
