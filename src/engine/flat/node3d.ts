import { DrawList } from "../display/drawlist";
import { DrawView } from "../display/drawview";
import { Node2D } from "../display/node";

/** Shown by all nodes that draw nothing. */
const nothing = new DrawList();

/** The renderer's side of a flat-scene node, with what the scene's order needs. */
export class FlatView extends DrawView {
  /** The node's own depth. */
  z = 0;
  /** With that of all its parents. */
  depth = 0;
  /** Orders nodes of one depth so that what can be drawn together follows one another. */
  batch = 0;

  constructor() {
    super(nothing);
  }
}

/**
 * A node of a flat scene: x to the right, y up, degrees anticlockwise. z adds up through the parents and orders the whole
 * scene, larger ones in front. Nodes of one depth may be drawn in any order.
 */
export class Node3D extends Node2D {
  constructor() {
    super(new FlatView());
    this.hitMode = "drawn";
  }

  /** Null once the node is destroyed. */
  get #flat(): FlatView | null {
    return this.view instanceof FlatView ? this.view : null;
  }

  get z(): number {
    return this.#flat?.z ?? 0;
  }
  set z(value: number) {
    const flat = this.#flat;
    if (!flat || value === flat.z) return;
    flat.z = value;
    const group = flat.parentRenderGroup;
    if (group) group.structureDidChange = true;
  }

  /** What the node draws: its own list, made when first asked for, or one that it shares. Null draws nothing. */
  get graphics(): DrawList {
    const list = this.#flat?.list ?? nothing;
    if (list !== nothing) return list;
    const own = new DrawList();
    this.graphics = own;
    return own;
  }
  set graphics(list: DrawList | null) {
    if (this.#flat) this.#flat.list = list ?? nothing;
  }

  /** 0xrrggbb: the colours of the node and of all below are multiplied by it. */
  get tint(): number {
    return this.view.tint;
  }
  set tint(colour: number) {
    this.view.tint = colour;
  }
}
