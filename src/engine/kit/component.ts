import { UiObject } from "./object";
import type { Transition } from "./transition";

// biome-ignore lint/suspicious/noExplicitAny: any kit class may be asked for
type Kind<T> = abstract new (...args: any[]) => T;

export declare class UiComponent extends UiObject {
  readonly numChildren: number;
  readonly children: readonly UiObject[];
  viewWidth: number;
  viewHeight: number;
  /** false: its own box takes no taps. */
  opaque: boolean;
  getChild(name: string): UiObject | null;
  /** The child of that name and kind; without one an error that names both is thrown. */
  child<T extends UiObject>(name: string, kind: Kind<T>): T;
  /** Dotted path of names. */
  getChildByPath(path: string): UiObject | null;
  getChildAt(index: number): UiObject | null;
  getChildIndex(child: UiObject): number;
  setChildIndex(child: UiObject, index: number): void;
  addChild<T extends UiObject>(child: T): T;
  addChildAt<T extends UiObject>(child: T, index: number): T;
  removeChild<T extends UiObject>(child: T, dispose?: boolean): T;
  removeChildren(from?: number, to?: number, dispose?: boolean): void;
  /** Fills the stage and follows its size. */
  makeFullScreen(): void;
  getTransition(name: string): Transition | null;
  getTransitionAt(index: number): Transition | null;
}
