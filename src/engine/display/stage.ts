import { Node2D, type Point } from "./node";

/** The root of everything shown. Signals resize, focus, key-down (preview) and every pointer event. */
export declare class Stage extends Node2D {
  readonly clientRatio: number;
  readonly designWidth: 750;
  readonly designHeight: 1334;
  readonly mouseX: number;
  readonly mouseY: number;
  readonly isFocused: boolean;
}

export declare const stage: Stage;

/** Makes the renderer on a page element and starts the frame loop. Headless (tests): `startHeadless`. */
export declare function startEngine(host: HTMLElement): Promise<void>;
/** A stage without a renderer: frames are stepped by hand. Later calls give a new size. */
export declare function startHeadless(width?: number, height?: number): void;
/** Headless: a press, move or release at a stage point, as a finger would. */
export declare function touch(type: "down" | "move" | "up" | "cancel", point: Point, touchId?: number): void;
/** Headless: press and release. */
export declare function tap(point: Point): void;
