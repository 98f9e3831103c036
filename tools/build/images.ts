import type { Art, ArtFile } from "../../src/shared/layout/elements";
import type { Place } from "../../src/shared/layout/format";
import type { Loaded } from "./load";
import { plainTile } from "./tile";

export type Images = Record<string, Art>;

/** Always loaded: takes the tiles of pictures that nobody has drawn. */
const commonPackage = "Comm";

/** Shown while the shared packages are still being loaded. */
const earlyPackages = ["Loading", "LoginBase"];

export interface ImageOptions {
  /** Missing pictures get a plain tile with their name. */
  tiles: boolean;
  /** Packages that stay loaded from the start on, so that all others may show their images. */
  shared: ReadonlySet<string>;
}

const isFolder = (packageName: string) => packageName.includes("/");

/** All pictures, and which package holds which. */
export class ImageIndex {
  /** Named by a layout or a table, but drawn by no art file. */
  readonly missing = new Set<string>();
  private readonly packages = new Map<string, Images>();
  /** Packages by image name, in the order of the files. */
  private readonly holders = new Map<string, string[]>();

  constructor(
    files: Loaded<ArtFile>[],
    private readonly options: ImageOptions,
    problems: string[],
  ) {
    for (const { file, value } of files)
      for (const part of value)
        for (const [name, art] of Object.entries(part.images))
          if (this.packages.get(part.package)?.[name])
            problems.push(`${file}: ${part.package} has two pictures named "${name}"`);
          else this.add(part.package, name, art);
  }

  /** Pictures by package. */
  get atlases(): Map<string, Images> {
    return new Map([...this.packages].filter(([name]) => !isFolder(name)));
  }

  /** Pictures that the game loads by path. */
  get single(): [address: string, art: Art][] {
    return [...this.packages].flatMap(([name, images]) =>
      isFolder(name)
        ? Object.entries(images).map(([image, art]): [string, Art] => [`${name}/${image}.png`, art])
        : [],
    );
  }

  /** The first package that holds an image of that name. */
  holder(name: string, size?: Place): string {
    if (!this.holders.has(name)) this.miss(commonPackage, name, size);
    return this.holders.get(name)?.[0] ?? commonPackage;
  }

  /**
   * Where a layout of the package `own` finds an image: at home, or in a package that is loaded by then.
   * An image from anywhere else is copied.
   */
  holderFor(own: string, name: string, size?: Place): string {
    const first = this.holder(name, size);
    const holders = this.holders.get(name) ?? [];
    if (holders.includes(own)) return own;
    const shared = earlyPackages.includes(own) ? [] : holders.filter((each) => this.options.shared.has(each));
    const art = this.packages.get(first)?.[name];
    if (shared[0] || !art) return shared[0] ?? first;
    this.add(own, name, art);
    return own;
  }

  /** "ui://Package/image", the address of a single picture, or an image name. */
  need(address: string, size?: Place): void {
    const [, folder, name] = /^(?:ui:\/\/)?(.+)\/(.+?)(?:\.png)?$/.exec(address) ?? [];
    if (!folder || !name) this.holder(address, size);
    else if (!this.packages.get(folder)?.[name]) this.miss(folder, name, size);
  }

  /** The game finds the package of an icon by its name through this list. */
  icons(): { name: string; package: string }[] {
    return [...this.holders].flatMap(([name, packages]) => packages.map((each) => ({ name, package: each })));
  }

  private miss(packageName: string, name: string, size?: Place): void {
    this.missing.add(packageName === commonPackage ? name : `${packageName}/${name}`);
    if (this.options.tiles) this.add(packageName, name, plainTile(name, size));
  }

  private add(packageName: string, name: string, art: Art): void {
    const images = this.packages.get(packageName) ?? {};
    this.packages.set(packageName, images);
    images[name] = art;
    if (!isFolder(packageName)) this.holders.set(name, [...(this.holders.get(name) ?? []), packageName]);
  }
}
