import { Container } from "pixi.js";
import type { Timer } from "../../shared/timer";
import { engineTimer } from "../core/clock";
import { destroyed } from "../core/destroyed";
import { Events } from "../core/events";
import type { Component } from "../scene/component";
import { Effects } from "./effects";
import type { ColorFilter } from "./filter";
import type { GlowFilter } from "./glow";
import { Placed } from "./placed";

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

/** Stands in for the renderer's object of every destroyed node, so that late writes do no harm. */
const buried = new Container();

/**
 * A node of the display tree. Every renderer object below a node is a node's: wrap further ones with
 * `new Node2D(view)`.
 */
export class Node2D extends Placed {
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

  #visible = true;
  #active = true;
  #displayed = false;
  /** Displayed, and active up to the stage. */
  #live = false;
  #isRoot = false;
  #destroyed = false;
  #timer: Timer | null = null;
  #components: Component[] | null = null;
  #effects: Effects | null = null;
  #mask: Node2D | null = null;
  /** The node whose mask this one is. */
  #masked: Node2D | null = null;

  constructor(view: Container = new Container()) {
    super(view);
    view.node = this;
    Node2D.count++;
  }

  /** For nodes whose children don't lie in the order of the tree: the foremost that takes taps at a point. */
  pickChild?(x: number, y: number): Node2D | null;

  // Look

  get alpha(): number {
    return this.view.alpha;
  }
  set alpha(value: number) {
    this.view.alpha = value;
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
    if (this.#masked) this.#masked.#updateMask();
    this.#updateVisibility();
    this.#updateTree();
  }

  get blendMode(): "normal" | "add" {
    return this.view.blendMode === "add" ? "add" : "normal";
  }
  set blendMode(value: "normal" | "add") {
    this.view.blendMode = value === "add" ? "add" : "inherit";
  }

  /** Without colours; texts keep theirs. */
  get grey(): boolean {
    return this.#effects?.grey ?? false;
  }
  set grey(value: boolean) {
    if (value !== this.grey) this.#ownEffects().grey = value;
  }

  get filters(): readonly (ColorFilter | GlowFilter)[] | null {
    return this.#effects?.filters ?? null;
  }
  set filters(value: readonly (ColorFilter | GlowFilter)[] | null) {
    if (value !== this.filters) this.#ownEffects().filters = value;
  }

  /** Children are cut to the box. */
  get clip(): boolean {
    return this.#effects?.clip ?? false;
  }
  set clip(value: boolean) {
    if (value !== this.clip) this.#ownEffects().clip = value;
  }

  /** Shows only where the mask is painted, if that is active. The mask itself becomes invisible and stays so. */
  get mask(): Node2D | null {
    return this.#mask;
  }
  set mask(node: Node2D | null) {
    const former = this.#mask;
    if (node === former) return;
    // A node masks one other at a time.
    const other = node ? node.#masked : null;
    if (other) other.mask = null;
    this.#mask = node;
    this.#updateMask();
    if (former) {
      former.#masked = null;
      former.#updateVisibility();
    }
    if (!node) return;
    node.#masked = this;
    node.visible = false;
  }

  #updateMask(): void {
    this.#ownEffects().mask = this.#mask?.active ? this.#mask.view : null;
  }

  #ownEffects(): Effects {
    // What all destroyed nodes share must not collect them.
    this.#effects ??= new Effects(this.#destroyed ? new Container() : this.view, this);
    return this.#effects;
  }

  /** Whether clip and mask leave a point of the box's own coordinates to be seen. */
  showsAt(x: number, y: number): boolean {
    return this.#effects?.showsAt(x, y) ?? true;
  }

  /** For a node below which much comes and goes: the rest of the screen is not put together again for it. */
  isolate(): void {
    this.view.enableRenderGroup();
  }

  override scale(x: number, y: number): this {
    super.scale(x, y);
    this.#updateVisibility();
    return this;
  }

  /** At scale 0 there is nothing to draw or to tap. The renderer must see a mask to paint with it. */
  #updateVisibility(): void {
    const { x, y } = this.view.scale;
    this.view.visible = (this.#visible || this.#masked !== null) && this.#active && x !== 0 && y !== 0;
  }

  // Tree

  get parent(): Node2D | null {
    return this.view.parent?.node ?? null;
  }

  get numChildren(): number {
    return this.view.children.length;
  }

  /** Higher ones lie in front; equal ones in the order of adding. */
  get zOrder(): number {
    return this.view.zIndex;
  }
  set zOrder(value: number) {
    this.view.zIndex = value;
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

  /** The clock of what lives here and below; a scene or a part of one may have its own. */
  get timer(): Timer {
    for (let node: Node2D | null | undefined = this; node; node = node.view.parent?.node)
      if (node.#timer) return node.#timer;
    return engineTimer;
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
    this.view.sortChildren();
    const { length } = this.view.children;
    const last = former === this ? length - 1 : length;
    this.view.addChildAt(child.view, Math.max(0, Math.min(index, last)));
    if (former === this) return child;
    child.place();
    child.event(Events.Added, former);
    child.#updateTree();
    return child;
  }

  removeChild<T extends Node2D>(child: T): T {
    if (child.parent !== this) return child;
    this.view.removeChild(child.view);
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
    this.view.sortChildren();
    return this.view.children[index]?.node ?? null;
  }

  getChildIndex(child: Node2D): number {
    this.view.sortChildren();
    return this.view.children.indexOf(child.view);
  }

  setChildIndex(child: Node2D, index: number): void {
    if (child.parent === this) this.addChildAt(child, index);
  }

  getChildByName(name: string): Node2D | null {
    for (const { node } of this.view.children) if (node?.name === name) return node;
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
    this.view.node = undefined;
    this.view.destroy();
    this.view = buried;
    Node2D.count--;
  }

  #children(): Node2D[] {
    return this.view.children.flatMap(({ node }) => node ?? []);
  }

  /** Tells this node and all below where they stand now. Listeners may change the tree meanwhile. */
  #updateTree(): void {
    const { parent } = this;
    const displayed = parent ? parent.#displayed : this.#isRoot;
    const live = displayed && this.#active && (parent ? parent.#live : true);
    if (displayed === this.#displayed && live === this.#live) return;
    const moved = displayed !== this.#displayed;
    this.#displayed = displayed;
    this.#live = live;
    if (this.#components) for (const component of [...this.#components]) component.setLive(this.#live);
    if (moved) this.event(displayed ? Events.Displayed : Events.Undisplayed);
    for (const child of this.#children()) child.#updateTree();
  }

  /** For the stage, which stands by itself. */
  protected enterAsRoot(): void {
    this.#isRoot = true;
    this.#updateTree();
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
}

const none: readonly Component[] = [];
