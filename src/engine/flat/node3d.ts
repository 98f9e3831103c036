import type { Container, InstructionSet, Renderer } from "pixi.js";
import { DrawList } from "../display/drawlist";
import { DrawView } from "../display/drawview";
import { Node2D } from "../display/node";

const nothing = new DrawList();

export class FlatView extends DrawView {
  z = 0;
  depth = 0;
  key = 0;
}

/** y up, degrees anticlockwise; z adds up through the parents and orders the whole scene. */
export class Node3D extends Node2D {
  constructor() {
    super(new FlatView(nothing));
  }
  private get flat(): FlatView {
    return this.view as FlatView;
  }
  get z(): number {
    return this.flat.z;
  }
  set z(value: number) {
    if (value === this.flat.z) return;
    this.flat.z = value;
    const group = this.view.parentRenderGroup;
    if (group) group.structureDidChange = true;
  }
  get mesh(): DrawList {
    return this.flat.list;
  }
  set mesh(list: DrawList | null) {
    this.flat.list = list ?? nothing;
  }
}

export const flatOptions = { group: false };
const keyOf = ({ list }: FlatView) =>
  list.calls[0].texture.pixi.source.uid + (list.calls[0].blend === "add" ? 1e6 : 0);
const byDepthAndTexture = (a: FlatView, b: FlatView) => a.depth - b.depth || a.key - b.key;
const drawn: FlatView[] = [];

function gather(view: Container, z: number): void {
  const { children } = view;
  for (let i = 0; i < children.length; i++) {
    const child = children[i] as FlatView;
    if (child.globalDisplayStatus < 7) continue;
    const depth = z + (child.z ?? 0);
    if (child.list?.callCount > 0) {
      child.depth = depth;
      if (flatOptions.group) child.key = keyOf(child);
      drawn.push(child);
    } else child.didViewUpdate = false;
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

function collect(this: Container, instructions: InstructionSet, renderer: Renderer): void {
  drawn.length = 0;
  gather(this, 0);
  drawn.sort(flatOptions.group ? byDepthAndTexture : (a, b) => a.depth - b.depth);
  const pipes = renderer.renderPipes as unknown as Pipes;
  for (const view of drawn) {
    pipes.blendMode.pushBlendMode(view, view.groupBlendMode, instructions);
    pipes.drawList.addRenderable(view, instructions);
    view.didViewUpdate = false;
    pipes.blendMode.popBlendMode(instructions);
  }
}

export class Scene3D extends Node3D {
  constructor() {
    super();
    this.view.enableRenderGroup();
    Object.assign(this.view, { collectRenderablesSimple: collect });
  }
  /** The scene point in the middle of the view, and how many units its height shows. */
  look(x: number, y: number, size: number, width: number, height: number): void {
    const k = height / size;
    this.pos(width / 2 - x * k, height / 2 + y * k);
    this.scale(k, -k);
  }
}
