import type { DrawList } from "../display/drawlist";
import type { Node2D, Point } from "../display/node";
import type { Texture } from "../display/texture";

/** y up, degrees anticlockwise; z adds up through the parents. */
export interface Node3D extends Node2D {
  z: number;
  graphics: DrawList;
}
/** One render group; only its root turns y round. Drawn by z, equal ones by blend and atlas page, then as in the tree. */
export interface Scene3D extends Node3D {
  camera: { x: number; y: number; orthographicVerticalSize: number };
  toStage(point: Point): Point;
}
/** `draw` is there. */
export interface RenderTexture extends Texture {
  repeat: boolean;
  draw(node: Node2D, x?: number, y?: number, clear?: boolean): void;
}
/** keys: time, value, slope before, slope after, time, ... */
export interface Curve {
  path: string[];
  component?: string;
  property: string[];
  type: string;
  keys: number[];
}
export interface Clip {
  id: number;
  duration: number;
  loop: boolean;
  curves: Curve[];
  evaluate(time: number, cursors: number[], values: number[]): void;
}
