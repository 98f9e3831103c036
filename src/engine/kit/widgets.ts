/*
 * Gives the type checker the public face of the widgets. Declared classes have no bodies and emit
 * no code, so they serve as types and offer nothing to construct or test with `instanceof`.
 * Buttons, progress bars and combo boxes build on `UiComponent`; the others extend `UiObject`, the
 * input by way of `UiText`.
 */
import type { Align, AutoSize, Fill, VAlign } from "../../shared/layout/format";
import type { Texture } from "../display/texture";
import { UiComponent } from "./component";
import { UiObject } from "./object";

export declare class UiGraph extends UiObject {
  drawRect(colour: string, lineSize?: number, lineColour?: string, corner?: number): void;
  clearGraphics(): void;
}

export declare class UiGroup extends UiObject {
  /**
   * Read-only twice: neither the list nor its entries can be replaced through this type.
   */
  readonly members: readonly UiObject[];
}

export declare class UiImage extends UiObject {
  fill: Fill;
  /** 0 to 1 */
  fillAmount: number;
  /**
   * One value for both axes, where `Picture` has two flags.
   */
  flip: "none" | "horizontal" | "vertical" | "both";
}

export declare class UiMovie extends UiObject {
  playing: boolean;
  frame: number;
}

export declare class UiLoader extends UiObject {
  /** "ui://Package/item", a path ending in ".png", or "" to clear. */
  url: string;
  fill: Fill;
  fillAmount: number;
  fit: "none" | "scale" | "free" | "matchWidth" | "matchHeight";
  align: Align;
  vAlign: VAlign;
  autoSize: boolean;
  /** Nothing to show under the address. */
  readonly failed: boolean;
  /** Shows a texture that the caller made. */
  texture: Texture | null;
  readonly component: UiComponent | null;
}

/**
 * Narrower than the class in text.ts: `singleLine` and `clip` cannot be reached through this type.
 */
export declare class UiText extends UiObject {
  font: string;
  fontSize: number;
  align: Align;
  vAlign: VAlign;
  leading: number;
  letterSpacing: number;
  stroke: number;
  strokeColor: string;
  autoSize: AutoSize;
  ellipsis: boolean;
  rich: boolean;
  /**
   * Read-only because it results from the layout; `width` is what a caller sets.
   */
  readonly textWidth: number;
  readonly textHeight: number;
}

export declare class UiInput extends UiText {
  prompt: string;
  password: boolean;
  maxLength: number;
  restrict: string;
  focus(): void;
}

export declare class UiButton extends UiComponent {
  title: string;
  selected: boolean;
  /**
   * A closed union, so a misspelt mode fails to compile.
   */
  mode: "common" | "check" | "radio";
  /** 0 none, 1 darkens, 2 shrinks. */
  downEffect: 0 | 1 | 2;
  titleColor: string;
  titleFontSize: number;
  /** As if tapped. */
  fireClick(): void;
}

export declare class UiProgressBar extends UiComponent {
  min: number;
  max: number;
  value: number;
  /** From what is shown to the value, in seconds. */
  tweenValue(value: number, seconds: number): void;
}

export declare class UiComboBox extends UiComponent {
  items: string[];
  selectedIndex: number;
}
