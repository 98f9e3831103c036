import type { Art, ArtFile } from "../../src/shared/layout/elements";
import type { Place } from "../../src/shared/layout/format";
import type { Loaded } from "./load";
import { plainTile, sampleTile } from "./tile";

export type Images = Record<string, Art>;

/** Always loaded: takes the tiles of pictures that nobody has drawn. */
const commonPackage = "Comm";

const isFolder = (packageName: string) => packageName.includes("/");

/** All pictures, and which package holds which. */
export class ImageIndex {
  /** Named by a layout or a table, but drawn by no art file. */
  readonly missing = new Set<string>();
  private readonly packages = new Map<string, Images>();
  /** Packages by image name, in the order of the files; copies do not count. */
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

  /** The first package that holds an image of that name. */
  holder(name: string, size?: Place): string {
    if (!this.holders.has(name)) this.miss(commonPackage, name, size);
    return this.holders.get(name)?.[0] ?? commonPackage;
  }

  /** Copies an image into the package of a layout that shows it: so no window waits for another's package. */
  bring(name: string, packageName: string, size?: Place): void {
    if (this.packages.get(packageName)?.[name]) return;
    const art = this.packages.get(this.holder(name, size))?.[name];
    if (art) this.imagesOf(packageName)[name] = art;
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
    if (name !== sampleTile)
      this.missing.add(packageName === commonPackage ? name : `${packageName}/${name}`);
    if (this.tiles) this.add(packageName, name, plainTile(name, size));
  }

  private add(packageName: string, name: string, art: Art): void {
    this.imagesOf(packageName)[name] = art;
    if (!isFolder(packageName)) this.holders.set(name, [...(this.holders.get(name) ?? []), packageName]);
  }

  private imagesOf(packageName: string): Images {
    const images = this.packages.get(packageName) ?? {};
    this.packages.set(packageName, images);
    return images;
  }
}
