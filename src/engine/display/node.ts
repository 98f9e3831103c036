import type { Container } from "pixi.js";
import type { Timer } from "../core/clock";
import { EventDispatcher } from "../core/events";
import type { Component } from "../scene/component";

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

/** A node of the display tree. y grows downwards, the origin is top left unless an anchor is set. */
export declare class Node2D extends EventDispatcher {
  /** The renderer's own object; only this layer touches it. */
  readonly view: Container;
  name: string;
  x: number;
  y: number;
  width: number;
  height: number;
  scaleX: number;
  scaleY: number;
  rotation: number;
  skewX: number;
  skewY: number;
  alpha: number;
  visible: boolean;
  active: boolean;
  zOrder: number;
  anchorX: number;
  anchorY: number;
  pivotX: number;
  pivotY: number;
  /** Offsets within the parent that follow resizing; null: unset. */
  left: number | null;
  right: number | null;
  top: number | null;
  bottom: number | null;
  centerX: number | null;
  centerY: number | null;
  /** "box": its whole box takes taps; "drawn": only what it draws; "children": only its children. */
  hitMode: "box" | "drawn" | "children";
  /** false: the node and its children take nothing. */
  mouseEnabled: boolean;
  /** Children are cut to the box. */
  clip: boolean;
  mask: Node2D | null;
  grey: boolean;
  blendMode: "normal" | "add";
  readonly parent: Node2D | null;
  readonly numChildren: number;
  readonly destroyed: boolean;
  /** On the stage. */
  readonly displayed: boolean;
  /** Belongs to a flat scene. */
  readonly isFlat: boolean;
  /** The clock of the scene that it stands in. */
  readonly timer: Timer;
  /** Address of the prefab that it was made from. */
  prefabUrl: string;
  /** The UI object that this node shows, if any. */
  uiObject: object | null;
  addChild<T extends Node2D>(child: T): T;
  addChildAt<T extends Node2D>(child: T, index: number): T;
  removeChild<T extends Node2D>(child: T): T;
  removeChildren(): void;
  removeSelf(): void;
  getChildAt(index: number): Node2D | null;
  getChildIndex(child: Node2D): number;
  setChildIndex(child: Node2D, index: number): void;
  getChildByName(name: string): Node2D | null;
  /** Dotted path of names from here. */
  getChildByPath(path: string): Node2D | null;
  size(width: number, height: number): this;
  pos(x: number, y: number): this;
  scale(x: number, y: number): this;
  localToGlobal(point: Point): Point;
  globalToLocal(point: Point): Point;
  addComponent<T extends Component>(type: new () => T): T;
  // biome-ignore lint/suspicious/noExplicitAny: abstract component classes are looked up too
  getComponent<T extends Component>(type: abstract new (...args: any[]) => T): T | null;
  getComponents(): readonly Component[];
  destroy(): void;
}
