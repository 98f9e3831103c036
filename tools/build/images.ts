import type { Art, ArtFile } from "../../src/shared/layout/elements";
import type { Place } from "../../src/shared/layout/format";
import type { Loaded } from "./load";
import { plainTile } from "./tile";

export type Images = Record<string, Art>;

/** Always loaded: takes the tiles of pictures that nobody has drawn. */
const commonPackage = "Comm";

const isFolder = (packageName: string) => packageName.includes("/");

/** All pictures, and which package holds which. */
export class ImageIndex {
  /** Named by a layout or a table, but drawn by no art file. */
  readonly missing = new Set<string>();
  private readonly packages = new Map<string, Images>();
  /** Packages by image name, in the order of the files. */
  private readonly holders = new Map<string, string[]>();

  /** `tiles`: missing pictures get a plain tile with their name. */
  constructor(
    files: Loaded<ArtFile>[],
    private readonly tiles: boolean,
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

  /** The package whose image of that name a layout of the package `own` shows. */
  holder(name: string, own?: string, size?: Place): string {
    const holders = this.holders.get(name) ?? [];
    if (holders.length === 0) this.miss(commonPackage, name, size);
    return holders.find((each) => each === own) ?? holders[0] ?? commonPackage;
  }

  /** "ui://Package/image", the address of a single picture, or an image name. */
  need(address: string, size?: Place): void {
    const [, folder, name] = /^(?:ui:\/\/)?(.+)\/(.+?)(?:\.png)?$/.exec(address) ?? [];
    if (!folder || !name) this.holder(address, undefined, size);
    else if (!this.packages.get(folder)?.[name]) this.miss(folder, name, size);
  }

  /** The game finds the package of an icon by its name through this list. */
  icons(): { name: string; package: string }[] {
    return [...this.holders].flatMap(([name, packages]) => packages.map((each) => ({ name, package: each })));
  }

  private miss(packageName: string, name: string, size?: Place): void {
    this.missing.add(packageName === commonPackage ? name : `${packageName}/${name}`);
    if (this.tiles) this.add(packageName, name, plainTile(name, size));
  }

  private add(packageName: string, name: string, art: Art): void {
    const images = this.packages.get(packageName) ?? {};
    this.packages.set(packageName, images);
    images[name] = art;
    if (!isFolder(packageName)) this.holders.set(name, [...(this.holders.get(name) ?? []), packageName]);
  }
}
