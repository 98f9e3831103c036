import type { DrawList } from "./drawlist";
import { Node2D } from "./node";

/** A node that shows a drawing list; the list can be replaced and shared. */
export declare class Sprite extends Node2D {
  graphics: DrawList;
}
