import type { Container, InstructionSet, Renderer } from "pixi.js";
import type { Node2D, Point } from "../display/node";
import { FlatView, Node3D } from "./node3d";

/** What a flat scene shows: the point in the middle of its box, and how many units fill the box's height. */
export class Camera {
  #x = 0;
  #y = 0;
  #size = 0;

  constructor(private readonly scene: { aim(): void; readonly height: number }) {}

  get x(): number {
    return this.#x;
  }
  set x(value: number) {
    this.#x = value;
    this.scene.aim();
  }

  get y(): number {
    return this.#y;
  }
  set y(value: number) {
    this.#y = value;
    this.scene.aim();
  }

  /** The scene's own height until it is set. */
  get orthographicVerticalSize(): number {
    return this.#size || this.scene.height;
  }
  set orthographicVerticalSize(value: number) {
    this.#size = value;
    this.scene.aim();
  }
}

/** The root of a flat scene. It fills its parent, cannot be moved, and is drawn as a whole where it stands in the tree. */
export class Scene3D extends Node3D {
  readonly camera = new Camera(this);

  constructor() {
    super();
    this.hitMode = "children";
    this.view.enableRenderGroup();
    Object.assign(this.view, { collectRenderablesSimple: collect });
    this.offsets = { left: 0, right: 0, top: 0, bottom: 0 };
  }

  /** Where a point of the scene shows on the stage. */
  toStage(point: Point): Point {
    return this.localToGlobal(point);
  }

  /** The scene's point under one of the stage. */
  fromStage(point: Point): Point {
    return this.globalToLocal(point);
  }

  /** For the camera, and after every change of the size. */
  aim(): void {
    if (this.height === 0) return;
    const { x, y, orthographicVerticalSize } = this.camera;
    const units = this.height / orthographicVerticalSize;
    this.view.pivot.set(x, y);
    this.view.position.set(this.width / 2, this.height / 2);
    this.scale(units, -units);
  }

  protected override place(): void {
    super.place();
    this.aim();
  }

  protected override onResize(): void {
    this.aim();
  }

  /** The foremost node that takes taps at a point of the scene. */
  override pickChild(x: number, y: number): Node2D | null {
    inFront.length = 0;
    gather(this.view, 0);
    inFront.sort(byDepth);
    point.x = x;
    point.y = y;
    for (let i = inFront.length - 1; i >= 0; i--) {
      const { node } = inFront[i];
      if (node && touchable(node, this) && holds(inFront[i], this.view)) return node;
    }
    return null;
  }
}

const point: Point = { x: 0, y: 0 };
const local: Point = { x: 0, y: 0 };

function touchable(node: Node2D, scene: Node2D): boolean {
  for (let at: Node2D | null = node; at && at !== scene; at = at.parent) if (!at.mouseEnabled) return false;
  return node.hitMode !== "children";
}

function holds(view: FlatView, scene: Container): boolean {
  local.x = point.x;
  local.y = point.y;
  down(view, scene);
  return view.containsPoint(local);
}

function down(view: Container, scene: Container): void {
  if (view.parent && view.parent !== scene) down(view.parent, scene);
  view.updateLocalTransform();
  view.localTransform.applyInverse(local, local);
}

/** What the scene draws now. */
const inFront: FlatView[] = [];
const byDepth = (a: FlatView, b: FlatView) => a.depth - b.depth || a.batch - b.batch;

function gather(view: Container, z: number): void {
  const { children } = view;
  for (let i = 0; i < children.length; i++) {
    const child = children[i] as FlatView;
    if (child.globalDisplayStatus < 7 || !child.visible) continue;
    const depth = z + (child.z ?? 0);
    if (child.list?.callCount > 0) {
      const { texture, blend } = child.list.calls[0];
      child.depth = depth;
      child.batch = texture.pixi.source.uid + (blend === "add" ? 1e6 : 0);
      inFront.push(child);
    } else {
      // Where it was drawn others are now: it must not move them.
      if (child instanceof FlatView) child.built();
      child.didViewUpdate = false;
    }
    if (child.children.length > 0) gather(child, depth);
  }
}

interface Pipes {
  blendMode: {
    pushBlendMode(view: Container, blend: string, to: InstructionSet): void;
    popBlendMode(to: InstructionSet): void;
  };
  drawList: { addRenderable(view: Container, to: InstructionSet): void };
}

/** In place of the renderer's own walk, which draws in the order of the tree. */
function collect(this: Container, instructions: InstructionSet, renderer: Renderer): void {
  inFront.length = 0;
  gather(this, 0);
  inFront.sort(byDepth);
  const { blendMode, drawList } = renderer.renderPipes as unknown as Pipes;
  for (const view of inFront) {
    blendMode.pushBlendMode(view, view.groupBlendMode, instructions);
    drawList.addRenderable(view, instructions);
    view.didViewUpdate = false;
    blendMode.popBlendMode(instructions);
  }
}
