import { Container } from "pixi.js";
import { engineTimer, type Timer } from "../core/clock";
import { destroyed } from "../core/destroyed";
import { EventDispatcher, Events } from "../core/events";
import type { Component } from "../scene/component";
import { Effects } from "./effects";
import type { ColorFilter } from "./filter";
import { type Offsets, offsetNames, sizeBetween, startWithin } from "./offsets";

export interface Point {
  x: number;
  y: number;
}

/** What a pointer event carries. */
export interface PointerEvent2D {
  readonly type: string;
  /** The node hit. */
  readonly target: Node2D;
  /** The node that listens. */
  readonly currentTarget: Node2D;
  readonly touchId: number;
  readonly stageX: number;
  readonly stageY: number;
  stopPropagation(): void;
}

declare global {
  namespace PixiMixins {
    interface Container {
      /** The node that stands on this renderer object. */
      node?: Node2D;
    }
  }
}

const radians = Math.PI / 180;

/** Stands in for the renderer's object of every destroyed node, so that late writes do no harm. */
const buried = new Container();

/**
 * A node of the display tree. y grows downwards. Children and drawings count from the top left corner of its box; x
 * and y place its anchor. Every renderer object below a node is a node's: wrap further ones with `new Node2D(view)`.
 */
export class Node2D extends EventDispatcher {
  /** Nodes that nobody has destroyed yet, for leak checks. */
  static count = 0;

  name = "";
  /** "box": its whole box takes taps; "drawn": only what it draws; "children": only its children. */
  hitMode: "box" | "drawn" | "children" = "box";
  /** A box takes taps this far beyond its edges, as a share of its size. */
  hitMargin = 0;
  /** false: the node and its children take nothing. */
  mouseEnabled = true;
  /** Address of the prefab that it was made from. */
  prefabUrl = "";
  /** The UI object that this node shows, if any. */
  uiObject: object | null = null;

  #view: Container;
  #width = 0;
  #height = 0;
  #anchorX = 0;
  #anchorY = 0;
  #pivotX: number | null = null;
  #pivotY: number | null = null;
  /** Centre of scaling and rotation where there is no anchor. */
  #centreX = 0;
  #centreY = 0;
  /** The view has an anchor or a centre; most have neither. */
  #hasOrigin = false;
  #visible = true;
  #active = true;
  #displayed = false;
  /** Displayed, and active up to the stage. */
  #live = false;
  #destroyed = false;
  #timer: Timer | null = null;
  #offsets: Offsets | null = null;
  #components: Component[] | null = null;
  #effects: Effects | null = null;
  #mask: Node2D | null = null;
  /** The node whose mask this one is. */
  #masked: Node2D | null = null;

  constructor(view: Container = new Container()) {
    super();
    this.#view = view;
    view.node = this;
    Node2D.count++;
  }

  /** The renderer's own object; only this layer touches it. */
  get view(): Container {
    return this.#view;
  }

  // Place and size

  get x(): number {
    return this.#view.x;
  }
  set x(value: number) {
    this.#view.x = value;
  }

  get y(): number {
    return this.#view.y;
  }
  set y(value: number) {
    this.#view.y = value;
  }

  get width(): number {
    return this.#width;
  }
  set width(value: number) {
    this.size(value, this.#height);
  }

  get height(): number {
    return this.#height;
  }
  set height(value: number) {
    this.size(this.#width, value);
  }

  get scaleX(): number {
    return this.#view.scale.x;
  }
  set scaleX(value: number) {
    this.scale(value, this.scaleY);
  }

  get scaleY(): number {
    return this.#view.scale.y;
  }
  set scaleY(value: number) {
    this.scale(this.scaleX, value);
  }

  /** Degrees, clockwise. */
  get rotation(): number {
    return this.#view.rotation / radians;
  }
  set rotation(value: number) {
    this.#view.rotation = value * radians;
  }

  get skewX(): number {
    return this.#view.skew.x / radians;
  }
  set skewX(value: number) {
    this.#view.skew.x = value * radians;
  }

  get skewY(): number {
    return this.#view.skew.y / radians;
  }
  set skewY(value: number) {
    this.#view.skew.y = value * radians;
  }

  /** Fractions of the size: the point that x and y place, also the centre of scaling and rotation. */
  get anchorX(): number {
    return this.#anchorX;
  }
  set anchorX(value: number) {
    this.#anchorX = value;
    this.#updateOrigin();
    this.#place();
  }

  get anchorY(): number {
    return this.#anchorY;
  }
  set anchorY(value: number) {
    this.#anchorY = value;
    this.#updateOrigin();
    this.#place();
  }

  /** Where x lies in the box, as a fraction. Setting it moves nothing: it only becomes the centre of scaling. */
  get pivotX(): number {
    return this.#pivotX ?? this.#anchorX;
  }
  set pivotX(value: number) {
    this.#pivotX = value;
    this.setCentre(value, this.#centreY);
  }

  get pivotY(): number {
    return this.#pivotY ?? this.#anchorY;
  }
  set pivotY(value: number) {
    this.#pivotY = value;
    this.setCentre(this.#centreX, value);
  }

  /** Fractions of the size: the centre of scaling and rotation of a node without an anchor. */
  setCentre(x: number, y: number): void {
    this.#centreX = x;
    this.#centreY = y;
    this.#updateOrigin();
  }

  size(width: number, height: number): this {
    if (width === this.#width && height === this.#height) return this;
    this.#width = width;
    this.#height = height;
    this.#updateOrigin();
    this.#place();
    for (const { node } of this.#view.children) if (node) node.#place();
    this.onResize();
    this.event(Events.Resize);
    return this;
  }

  pos(x: number, y: number): this {
    this.#view.position.set(x, y);
    return this;
  }

  scale(x: number, y: number): this {
    this.#view.scale.set(x, y);
    this.#updateVisibility();
    return this;
  }

  /** For node classes that draw to their size. */
  protected onResize(): void {}

  #updateOrigin(): void {
    const anchored = this.#anchorX !== 0 || this.#anchorY !== 0;
    const centred = this.#centreX !== 0 || this.#centreY !== 0;
    if (!anchored && !centred && !this.#hasOrigin) return;
    this.#hasOrigin = true;
    this.#view.pivot.set(this.#anchorX * this.#width, this.#anchorY * this.#height);
    if (anchored) this.#view.origin.set(0, 0);
    else this.#view.origin.set(this.#centreX * this.#width, this.#centreY * this.#height);
  }

  // Look

  get alpha(): number {
    return this.#view.alpha;
  }
  set alpha(value: number) {
    this.#view.alpha = value;
  }

  get visible(): boolean {
    return this.#visible;
  }
  set visible(value: boolean) {
    this.#visible = value;
    this.#updateVisibility();
  }

  /** An inactive node is not drawn, and its components and those below it are disabled. */
  get active(): boolean {
    return this.#active;
  }
  set active(value: boolean) {
    if (value === this.#active) return;
    this.#active = value;
    this.#updateVisibility();
    this.#updateTree();
  }

  get blendMode(): "normal" | "add" {
    return this.#view.blendMode === "add" ? "add" : "normal";
  }
  set blendMode(value: "normal" | "add") {
    this.#view.blendMode = value === "add" ? "add" : "inherit";
  }

  /** Without colours; texts keep theirs. */
  get grey(): boolean {
    return this.#effects?.grey ?? false;
  }
  set grey(value: boolean) {
    if (value !== this.grey) this.#ownEffects().grey = value;
  }

  get filters(): readonly ColorFilter[] | null {
    return this.#effects?.filters ?? null;
  }
  set filters(value: readonly ColorFilter[] | null) {
    if (value !== this.filters) this.#ownEffects().filters = value;
  }

  /** Children are cut to the box. */
  get clip(): boolean {
    return this.#effects?.clip ?? false;
  }
  set clip(value: boolean) {
    if (value !== this.clip) this.#ownEffects().clip = value;
  }

  /** Shows only where the mask is painted. The mask itself becomes invisible and stays so. */
  get mask(): Node2D | null {
    return this.#mask;
  }
  set mask(node: Node2D | null) {
    const former = this.#mask;
    if (node === former) return;
    // A node masks one other at a time.
    const other = node ? node.#masked : null;
    if (other) other.mask = null;
    this.#ownEffects().mask = node?.view ?? null;
    this.#mask = node;
    if (former) {
      former.#masked = null;
      former.#updateVisibility();
    }
    if (!node) return;
    node.#masked = this;
    node.visible = false;
  }

  #ownEffects(): Effects {
    this.#effects ??= new Effects(this.#destroyed ? new Container() : this.#view, this);
    return this.#effects;
  }

  /** Whether clip and mask leave a point of the box's own coordinates to be seen. */
  showsAt(x: number, y: number): boolean {
    return this.#effects?.showsAt(x, y) ?? true;
  }

  /** At scale 0 there is nothing to draw or to tap. The renderer must see a mask to paint with it. */
  #updateVisibility(): void {
    const { x, y } = this.#view.scale;
    this.#view.visible = (this.#visible || this.#masked !== null) && this.#active && x !== 0 && y !== 0;
  }

  // Tree

  get parent(): Node2D | null {
    return this.#view.parent?.node ?? null;
  }

  get numChildren(): number {
    return this.#view.children.length;
  }

  /** Higher ones lie in front; equal ones in the order of adding. */
  get zOrder(): number {
    return this.#view.zIndex;
  }
  set zOrder(value: number) {
    this.#view.zIndex = value;
  }

  /** On the stage, whether visible or not. */
  get displayed(): boolean {
    return this.#displayed;
  }

  /** On the stage, with every ancestor visible and active. */
  get shown(): boolean {
    if (!this.#live) return false;
    for (let node: Node2D | null = this; node; node = node.parent) if (!node.#visible) return false;
    return true;
  }

  get destroyed(): boolean {
    return this.#destroyed;
  }

  get [destroyed](): boolean {
    return this.#destroyed;
  }

  /** Belongs to a flat scene. */
  get isFlat(): boolean {
    return false;
  }

  /** The clock of what lives here and below; a scene or a part of one may have its own. */
  get timer(): Timer {
    return this.#timer ?? this.parent?.timer ?? engineTimer;
  }
  set timer(timer: Timer | null) {
    this.#timer = timer;
  }

  /** A child that is there already moves to the end. */
  addChild<T extends Node2D>(child: T): T {
    return this.addChildAt(child, this.numChildren);
  }

  addChildAt<T extends Node2D>(child: T, index: number): T {
    if (this.#destroyed || child.#destroyed) return child;
    const former = child.parent;
    // An index counts in the order that is seen.
    this.#view.sortChildren();
    const { length } = this.#view.children;
    const last = former === this ? length - 1 : length;
    this.#view.addChildAt(child.#view, Math.max(0, Math.min(index, last)));
    if (former === this) return child;
    child.#place();
    child.event(Events.Added, former);
    child.#updateTree();
    return child;
  }

  removeChild<T extends Node2D>(child: T): T {
    if (child.parent !== this) return child;
    this.#view.removeChild(child.#view);
    child.event(Events.Removed, this);
    child.#updateTree();
    return child;
  }

  removeChildren(): void {
    for (const child of this.#children().reverse()) this.removeChild(child);
  }

  removeSelf(): void {
    this.parent?.removeChild(this);
  }

  getChildAt(index: number): Node2D | null {
    this.#view.sortChildren();
    return this.#view.children[index]?.node ?? null;
  }

  getChildIndex(child: Node2D): number {
    this.#view.sortChildren();
    return this.#view.children.indexOf(child.#view);
  }

  setChildIndex(child: Node2D, index: number): void {
    if (child.parent === this) this.addChildAt(child, index);
  }

  getChildByName(name: string): Node2D | null {
    for (const { node } of this.#view.children) if (node?.name === name) return node;
    return null;
  }

  /** Dotted path of names from here. */
  getChildByPath(path: string): Node2D | null {
    let node: Node2D | null = this;
    for (const name of path.split(".")) node = node?.getChildByName(name) ?? null;
    return node;
  }

  /** Leaves its parent and destroys all below. */
  destroy(): void {
    if (this.#destroyed) return;
    this.#destroyed = true;
    this.removeSelf();
    for (const child of this.#children().reverse()) child.destroy();
    for (const component of [...this.getComponents()]) component.destroy();
    this.mask = null;
    if (this.#masked) this.#masked.mask = null;
    this.offAll();
    this.#view.node = undefined;
    this.#view.destroy();
    this.#view = buried;
    Node2D.count--;
  }

  #children(): Node2D[] {
    return this.#view.children.flatMap(({ node }) => node ?? []);
  }

  /** Tells this node and all below where they stand now. Listeners may change the tree meanwhile. */
  #updateTree(): void {
    const { parent } = this;
    const displayed = parent ? parent.#displayed : this.isRoot;
    const live = displayed && this.#active && (parent ? parent.#live : true);
    if (displayed === this.#displayed && live === this.#live) return;
    const moved = displayed !== this.#displayed;
    this.#displayed = displayed;
    this.#live = live;
    if (this.#components) for (const component of [...this.#components]) component.setLive(this.#live);
    if (moved) this.event(displayed ? Events.Displayed : Events.Undisplayed);
    for (const child of this.#children()) child.#updateTree();
  }

  /** The stage stands by itself. */
  protected get isRoot(): boolean {
    return false;
  }

  protected enterAsRoot(): void {
    this.#updateTree();
  }

  // Points

  /** From here to the stage. (0, 0) is the anchor, else the top left corner. */
  localToGlobal(point: Point): Point {
    const at = { x: point.x + this.#anchorX * this.#width, y: point.y + this.#anchorY * this.#height };
    for (let view: Container | null = this.#view; view; view = view.parent) {
      view.updateLocalTransform();
      view.localTransform.apply(at, at);
    }
    return at;
  }

  globalToLocal(point: Point): Point {
    const at = { x: point.x, y: point.y };
    toLocal(this.#view, at);
    at.x -= this.#anchorX * this.#width;
    at.y -= this.#anchorY * this.#height;
    return at;
  }

  // Components

  addComponent<T extends Component>(type: new () => T): T {
    const component = new type();
    this.#components ??= [];
    this.#components.push(component);
    component.attach(this);
    if (this.#live) component.setLive(true);
    return component;
  }

  /** For the component, when it is destroyed. */
  dropComponent(component: Component): void {
    const index = this.#components?.indexOf(component) ?? -1;
    if (index >= 0) this.#components?.splice(index, 1);
  }

  // biome-ignore lint/suspicious/noExplicitAny: abstract component classes are looked up too
  getComponent<T extends Component>(type: abstract new (...args: any[]) => T): T | null {
    return this.getComponents().find((component): component is T => component instanceof type) ?? null;
  }

  getComponents(): readonly Component[] {
    return this.#components ?? none;
  }

  // Offsets within the parent

  /** Offsets from the parent's edges and centre, which follow its size; null: unset. Two opposite edges stretch. */
  declare left: number | null;
  declare right: number | null;
  declare top: number | null;
  declare bottom: number | null;
  declare centerX: number | null;
  declare centerY: number | null;

  getOffset(name: keyof Offsets): number | null {
    return this.#offsets?.[name] ?? null;
  }

  setOffset(name: keyof Offsets, value: number | null): void {
    this.#offsets ??= {};
    this.#offsets[name] = value;
    this.#place();
  }

  #place(): void {
    const { parent } = this;
    if (!this.#offsets || !parent) return;
    const { left, right, top, bottom, centerX, centerY } = this.#offsets;
    const width = sizeBetween(left, right, parent.#width) ?? this.#width;
    const height = sizeBetween(top, bottom, parent.#height) ?? this.#height;
    this.size(width, height);
    const x = startWithin(left, right, centerX, parent.#width, width);
    const y = startWithin(top, bottom, centerY, parent.#height, height);
    if (x !== null) this.x = x + this.#anchorX * width;
    if (y !== null) this.y = y + this.#anchorY * height;
  }
}

for (const name of offsetNames) {
  Object.defineProperty(Node2D.prototype, name, {
    get(this: Node2D) {
      return this.getOffset(name);
    },
    set(this: Node2D, value: number | null) {
      this.setOffset(name, value);
    },
  });
}

const none: readonly Component[] = [];

function toLocal(view: Container, at: Point): void {
  if (view.parent) toLocal(view.parent, at);
  view.updateLocalTransform();
  view.localTransform.applyInverse(at, at);
}
