import type { ImageItem, LayoutNode } from "./format";

/** What a "*.ui.tsx" file exports by default: the components that it adds to one package. */
export interface PackageLayout {
  package: string;
  components: Record<string, LayoutNode>;
}

/** What a "*.prefab.tsx" file exports by default. */
export interface PrefabLayout {
  /** Address of the file to write, ending in ".lh" or ".ls". */
  address: string;
  root: LayoutNode;
}

/** A window's or a shared component's layout, and the package that it belongs to. */
export const inPackage = (name: string, components: Record<string, unknown>): PackageLayout => ({
  package: name,
  components: components as Record<string, LayoutNode>,
});

export const prefab = (address: string, root: unknown): PrefabLayout => ({
  address,
  root: root as LayoutNode,
});

/** One drawn picture. The build renders it and packs it into the atlas of its package. */
export interface Art {
  width: number;
  height: number;
  /** The inside of the svg element; its view box is 0 0 width height. */
  svg: string;
  borders?: ImageItem["borders"];
  tile?: boolean;
  /** Of a single picture: 1 to 100. The usual 80 is more than a picture needs that is soon covered. */
  quality?: number;
}

/**
 * What a file of "content/art" exports by default: pictures by image name, in the packages that hold them.
 * A package named by a folder ("resources/UI/Image/BigTexture") holds single pictures that the game loads by path.
 */
export type ArtFile = { package: string; images: Record<string, Art> }[];
