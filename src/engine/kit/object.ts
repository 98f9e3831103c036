import type { Callback } from "../core/callback";
import { EventDispatcher, type Fn, type Owner } from "../core/events";
import type { Node2D, Point } from "../display/node";
import type { UiComponent } from "./component";

/** The base of everything in a UI package. It shares its dispatcher with its display node. */
export declare class UiObject extends EventDispatcher {
  readonly node: Node2D;
  readonly insId: number;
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
  pivotX: number;
  pivotY: number;
  /** The pivot is the origin too. */
  pivotAsAnchor: boolean;
  alpha: number;
  visible: boolean;
  touchable: boolean;
  greyed: boolean;
  /** "#rrggbb" */
  color: string;
  /** What texts, buttons and bars show; others keep it unread. */
  text: string;
  icon: string;
  readonly parent: UiComponent | null;
  readonly disposed: boolean;
  readonly onStage: boolean;
  /** "ui://Package/item" that it was made from. */
  readonly resourceURL: string;
  clickSize?: number;
  setPos?: boolean;
  destoryBack: Callback | null;
  setXY(x: number, y: number): void;
  setSize(width: number, height: number): void;
  setScale(x: number, y: number): void;
  setPivot(x: number, y: number, asAnchor?: boolean): void;
  /** In the middle of its parent. */
  center(): void;
  removeFromParent(): void;
  localToGlobal(x?: number, y?: number): Point;
  globalToLocal(x: number, y: number): Point;
  /** The object's one listener of the event. Sound 102 unless given, 0 is silent, a pair names another event. */
  onClick(
    owner: Owner,
    listener: Fn | null,
    sound?: number | readonly [sound: number | undefined, event: string],
  ): void;
  offClick(): void;
  AdaptiveText(amount?: number): void;
  dispose(): void;
  static readonly count: number;
}

/** The game hands the kit its click sound. */
export declare function setClickSound(play: (soundId: number) => void): void;
