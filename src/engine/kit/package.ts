import type { Callback } from "../core/callback";
import type { Texture } from "../display/texture";
import type { UiObject } from "./object";

/** A loaded UI package. */
export declare class UiPackage {
  /** Keys are paths without ".fui". The completion always comes, once, with the packages that did load. */
  static load(keys: readonly string[], complete?: Callback | null, progress?: Callback | null): void;
  static getByName(name: string): UiPackage | null;
  static remove(key: string): void;
  /** Null when the package or the component is missing. */
  static create(packageName: string, component: string): UiObject | null;
  static createFromURL(url: string): UiObject | null;
  /** "ui://Package/item", or null when there is no such item. */
  static getItemURL(packageName: string, item: string): string | null;
  static parseURL(url: string): { package: string; item: string } | null;
  readonly name: string;
  readonly key: string;
  /** Addresses of the atlas pages. */
  readonly textures: readonly string[];
  getTexture(image: string): Texture | null;
  hasItem(name: string): boolean;
}

/** Further names for font files. */
export declare const fontMap: Record<string, string>;
