import type { LayoutNode, PackageFile } from "../../shared/layout/format";
import { Callback } from "../core/callback";
import type { Texture } from "../display/texture";
import { type Ahead, fetchJson, holds, Loader, loader } from "../io/loader";
import { buildItem } from "./build";
import type { UiObject } from "./object";

export interface ItemAddress {
  package: string;
  item: string;
}

/** An image of a package as pictures show it. */
export interface PackageImage {
  texture: Texture;
  tile: boolean;
}

const scheme = "ui://";
const ending = ".fui";
const byName = new Map<string, UiPackage>();

Loader.register("package", [ending], async (_url, fullUrl) => {
  const file = await fetchJson<Partial<PackageFile>>(fullUrl);
  if (file?.name && file.pages && file.images && file.components) return file;
  throw new Error("this is no UI package");
});

/** A loaded UI package. */
export class UiPackage {
  /**
   * Keys are paths without ".fui". The completion always comes, once, with the packages that did load. `ahead`: nothing
   * of them is about to be shown.
   */
  static load(
    keys: readonly string[],
    complete: Callback | null = null,
    progress: Callback | null = null,
    ahead: Ahead = false,
  ): void {
    const loaded = keys.map((): UiPackage | null => null);
    let waiting = keys.length;
    const ended = () => complete?.runWith(loaded.filter((one) => one !== null));
    // Who asks for nothing is answered later, too.
    if (waiting === 0) queueMicrotask(ended);
    keys.forEach((key, index) => {
      loadPackage(key, ahead, (one) => {
        if (one && !holds(ahead)) one.#wake();
        loaded[index] = one;
        waiting--;
        progress?.runWith(1 - waiting / keys.length);
        if (waiting === 0) ended();
      });
    });
  }

  static getByName(name: string): UiPackage | null {
    return byName.get(name) ?? null;
  }

  /** What still shows something of the package goes on. */
  static remove(key: string): void {
    for (const one of byName.values()) if (one.key === key) one.#release();
    loader.clearRes(key + ending);
  }

  /** Null when the package or the component is missing. */
  static create(packageName: string, component: string): UiObject | null {
    const home = UiPackage.getByName(packageName);
    return home?.getComponent(component) ? buildItem(home, component) : null;
  }

  /** Takes "ui://Package/item" and "Package/item". */
  static createFromURL(url: string): UiObject | null {
    const { package: packageName, item } = UiPackage.addressOf(url, null);
    return UiPackage.create(packageName, item);
  }

  /** "ui://Package/item", or null when there is no such item. */
  static getItemURL(packageName: string, item: string): string | null {
    return UiPackage.getByName(packageName)?.hasItem(item) ? `${scheme}${packageName}/${item}` : null;
  }

  static parseURL(url: string): ItemAddress | null {
    const slash = url.indexOf("/", scheme.length);
    if (!url.startsWith(scheme) || slash < 0) return null;
    return { package: url.slice(scheme.length, slash), item: url.slice(slash + 1) };
  }

  /** What a layout of the package `home` means by "item", "Package/item" or "ui://Package/item". */
  static addressOf(source: string, home: UiPackage | null): ItemAddress {
    const address = UiPackage.parseURL(source.startsWith(scheme) ? source : scheme + source);
    return address ?? { package: home?.name ?? "", item: source };
  }

  static urlOf(source: string, home: UiPackage | null): string {
    const { package: packageName, item } = UiPackage.addressOf(source, home);
    return `${scheme}${packageName}/${item}`;
  }

  /** The image that a layout of the package `home` names; null and one console line when it is missing. */
  static findImage(source: string, home: UiPackage | null): PackageImage | null {
    const address = UiPackage.addressOf(source, home);
    const image = UiPackage.getByName(address.package)?.getImage(address.item) ?? null;
    if (!image) console.warn(`No image ${address.package}/${address.item}`);
    return image;
  }

  readonly #images = new Map<string, PackageImage>();

  constructor(
    readonly key: string,
    private readonly file: PackageFile,
    private readonly pages: readonly Texture[],
  ) {
    byName.set(file.name, this);
  }

  get name(): string {
    return this.file.name;
  }

  /** Addresses of the atlas pages. */
  get textures(): readonly string[] {
    return this.file.pages;
  }

  hasItem(name: string): boolean {
    return Object.hasOwn(this.file.images, name) || Object.hasOwn(this.file.components, name);
  }

  getComponent(name: string): LayoutNode | null {
    return Object.hasOwn(this.file.components, name) ? this.file.components[name] : null;
  }

  getTexture(image: string): Texture | null {
    return this.getImage(image)?.texture ?? null;
  }

  getImage(name: string): PackageImage | null {
    const present = this.#images.get(name);
    if (present) return present;
    const item = Object.hasOwn(this.file.images, name) ? this.file.images[name] : null;
    const page = item && this.pages[item.page];
    if (!page) return null;
    const [sourceWidth, sourceHeight] = item.size;
    const url = `${scheme}${this.name}/${name}`;
    const texture = page.part(item.frame, { url, sourceWidth, sourceHeight, borders: item.borders });
    const image = { texture, tile: item.tile === true };
    this.#images.set(name, image);
    return image;
  }

  /** Its pictures may have left the graphics memory, or not been there yet. */
  #wake(): void {
    for (const page of this.pages) page.wake();
  }

  #release(): void {
    byName.delete(this.name);
    for (const { texture } of this.#images.values()) texture.destroy();
    for (const page of this.pages) page.destroy();
    for (const url of this.textures) loader.clearRes(url);
  }
}

function loadPackage(key: string, ahead: Ahead, done: (loaded: UiPackage | null) => void): void {
  const present = () => [...byName.values()].find((one) => one.key === key);
  const opened = (file: PackageFile | null) => {
    const loaded = present();
    if (loaded || !file) {
      done(loaded ?? null);
      return;
    }
    const finish = () => {
      const pages = file.pages.map((url) => loader.getRes<Texture>(url)).filter((page) => page !== null);
      // Without a picture it would stay bare for the whole run: whoever needs it next tries again.
      const isWhole = pages.length === file.pages.length;
      // Another load of the same package may have ended first.
      done(present() ?? (isWhole ? new UiPackage(key, file, pages) : null));
    };
    loader.load(
      file.pages.map((url) => ({ url, type: "texture" as const, ahead })),
      Callback.make(null, finish, null, true),
    );
  };
  loader.load({ url: key + ending, ahead }, Callback.make(null, opened, null, true));
}
