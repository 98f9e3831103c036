/*
 * Joins layout components by package and makes one file for each prefab, telling the image index
 * on the way which pictures they show. Both walk their trees with everyNode. Layout nodes keep
 * plain image names and get copies of the pictures in their own package, while prefab nodes get
 * "package/image" names and a list of what to load first.
 */
import type { PackageLayout, PrefabLayout } from "../../src/shared/layout/elements";
import type {
  ContainerProps,
  FieldValue,
  LayoutNode,
  ListProps,
  PackageFile,
  Place,
  PrefabFile,
} from "../../src/shared/layout/format";
import { packageAddress } from "../../src/shared/packages";
import type { ImageIndex } from "./images";
import type { Loaded } from "./load";
import type { Store } from "./store";

type Components = PackageFile["components"];

/** Components by package, joined from all layout files. What they show is looked for, and images are brought. */
export function joinLayouts(
  files: Loaded<PackageLayout>[],
  images: ImageIndex,
  problems: string[],
): Map<string, Components> {
  const packages = new Map<string, Components>();
  for (const { file, value } of files) {
    const components = packages.get(value.package) ?? {};
    packages.set(value.package, components);
    for (const [name, root] of Object.entries(value.components)) {
      if (components[name]) problems.push(`${file}: ${value.package} has two components named "${name}"`);
      // A duplicate is reported, yet the later one replaces the earlier.
      components[name] = root;
    }
  }
  // Runs only after all files are joined, since a component may name one from a later file.
  for (const [own, components] of packages) {
    const exists = (address: string) => {
      // Reversed, so the name comes first and the package may be left out: in package "Bag",
      // "Item" means "Bag/Item", while "Comm/Item" gives name "Item" and holder "Comm".
      const [name = "", holder = own] = address.split("/").reverse();
      return packages.get(holder)?.[name] !== undefined;
    };
    for (const [name, root] of Object.entries(components))
      for (const node of everyNode(root))
        for (const lost of lostComponents(node, own, exists, images))
          problems.push(`${own}/${name}: no component ${lost}`);
  }
  return packages;
}

function* everyNode(node: LayoutNode): Generator<LayoutNode> {
  yield node;
  for (const child of node.children ?? []) yield* everyNode(child);
}

/** Components that a node names and nobody has written; the images that it shows are asked for. */
function lostComponents(
  node: LayoutNode,
  own: string,
  exists: (address: string) => boolean,
  images: ImageIndex,
): string[] {
  const { type, props } = node;
  if (type === "image") images.bring(props.src, own, props);
  else if (type === "movie") for (const frame of props.frames) images.bring(frame, own, props);
  else if (type === "loader") {
    // A loader shows a component or a picture, so the image index is asked only when no component
    // has that address. An empty url asks for nothing.
    if (props.url && !exists(props.url.replace("ui://", ""))) images.need(props.url, props);
  } else {
    return componentsOf(props).filter((address) => !exists(address));
  }
  return [];
}

/** Addresses of the components that a node shows itself or in its rows. */
function componentsOf(props: ContainerProps & ListProps): string[] {
  return [props.src, props.item].filter((address) => address !== undefined);
}

/**
 * Images are looked up while the list of jobs is built, before any file is written, so the index
 * knows them all when this returns.
 */
export const makePrefabs = (
  store: Store,
  prefabs: readonly PrefabLayout[],
  images: ImageIndex,
): Promise<unknown>[] =>
  prefabs.map(({ address, root }) => store.file(address, JSON.stringify(prefabFile(root, images))));

/** With what must be loaded before it can be made: packages of images, skeletons, assets of scripts. */
function prefabFile(root: LayoutNode, images: ImageIndex): PrefabFile {
  const needs = new Set<string>();
  // The walk below rewrites image names in place, and the caller still needs the prefabs with
  // plain names.
  const resolved = structuredClone(root);
  // For "star", held first by "Bag", this notes the address of package "Bag" and returns
  // "Bag/star". An image without a holder falls to the common package.
  const place = (image: string, size: Place) => {
    const holder = images.holder(image, size);
    needs.add(packageAddress(holder));
    return `${holder}/${image}`;
  };
  for (const { type, props, scripts } of everyNode(resolved)) {
    // An empty `src` stays as it is and adds no need.
    if (type === "sprite" || type === "image") props.src &&= place(props.src, props);
    else if (type === "movie") props.frames = props.frames.map((frame) => place(frame, props));
    else if (type === "skeleton") props.src && needs.add(props.src);
    else if (type === "loader") props.url && images.need(props.url, props);
    else for (const address of componentsOf(props)) needs.add(packageAddress(address.split("/")[0]));
    for (const { fields = {} } of scripts ?? []) {
      collectAssets(fields, needs);
      // What renderers of flat scenes show.
      for (const address of [fields.skin, fields.source])
        if (typeof address === "string" && address) needs.add(address);
    }
  }
  return { root: resolved, needs: [...needs] };
}

/**
 * Searches lists and nested objects: { a: [{ asset: "x" }] } adds "x". An object with a text in
 * `asset` ends the search there, so its other fields are not looked at.
 */
function collectAssets(value: FieldValue, needs: Set<string>): void {
  if (typeof value !== "object" || value === null) return;
  if ("asset" in value && typeof value.asset === "string") needs.add(value.asset);
  else for (const part of Object.values(value)) collectAssets(part, needs);
}
