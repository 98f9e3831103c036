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

/** Components by package, joined from all layout files. */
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
      components[name] = mapImages(root, (image, size) => {
        const holder = images.holderFor(value.package, image, size);
        return holder === value.package ? image : `${holder}/${image}`;
      });
    }
  }
  for (const [name, components] of packages)
    for (const [component, root] of Object.entries(components))
      for (const lost of lostComponents(root, name, packages, images))
        problems.push(`${name}/${component}: no component ${lost}`);
  return packages;
}

/** Components that the tree names and nobody has written. Loaders show images too: those are asked for. */
function* lostComponents(
  node: LayoutNode,
  own: string,
  packages: Map<string, Components>,
  images: ImageIndex,
): Generator<string> {
  const exists = (address: string) => {
    const [name = "", holder = own] = address.split("/").reverse();
    return packages.get(holder)?.[name] !== undefined;
  };
  if (node.type === "loader") {
    const { url } = node.props;
    if (url && !exists(url.replace("ui://", ""))) images.need(url, node.props);
  } else if (node.type !== "image") {
    const { src, item } = node.props as ContainerProps & ListProps;
    for (const address of [src, item]) if (address && !exists(address)) yield address;
  }
  for (const child of node.children ?? []) yield* lostComponents(child, own, packages, images);
}

export const makePrefabs = (
  store: Store,
  files: Loaded<PrefabLayout>[],
  images: ImageIndex,
): Promise<unknown>[] =>
  files.map(({ value }) => store.file(value.address, JSON.stringify(prefabFile(value.root, images))));

/** With what must be loaded before it can be made: skeletons, assets of scripts, packages of images. */
function prefabFile(root: LayoutNode, images: ImageIndex): PrefabFile {
  const needs = new Set<string>();
  const resolved = mapImages(root, (image, size) => {
    const holder = images.holder(image, size);
    needs.add(packageAddress(holder));
    return `${holder}/${image}`;
  });
  collectNeeds(resolved, needs);
  return { root: resolved, needs: [...needs] };
}

/** The tree with each image that it names replaced by what `change` makes of it. */
function mapImages(node: LayoutNode, change: (name: string, size: Place) => string): LayoutNode {
  const copy = { ...node, props: { ...node.props } } as LayoutNode;
  if ((copy.type === "image" || copy.type === "sprite") && copy.props.src)
    copy.props.src = change(copy.props.src, copy.props);
  if (copy.type === "movie") copy.props.frames = copy.props.frames.map((name) => change(name, copy.props));
  if (copy.children) copy.children = copy.children.map((child) => mapImages(child, change));
  return copy;
}

function collectNeeds(node: LayoutNode, needs: Set<string>): void {
  if (node.type === "skeleton" && node.props.src) needs.add(node.props.src);
  for (const script of node.scripts ?? []) collectAssets(script.fields ?? {}, needs);
  for (const child of node.children ?? []) collectNeeds(child, needs);
}

function collectAssets(value: FieldValue, needs: Set<string>): void {
  if (typeof value !== "object" || value === null) return;
  if ("asset" in value && typeof value.asset === "string") needs.add(value.asset);
  else for (const part of Object.values(value)) collectAssets(part, needs);
}
