import { expect, it } from "vitest";
import guides from "../../../content/tables/guides";
import menuRows from "../../../content/tables/menus";
import { layouts } from "../../../tools/build/content";
import type { PackageLayout } from "../../shared/layout/elements";
import { BaseView, registerWindows, ViewCell, WinConfig } from "../../ui";

interface Piece {
  props: { name?: string; src?: string; item?: string; scroll?: string };
  children?: readonly Piece[];
}

/** By "Package/Component". */
const components = new Map<string, Piece>();

/** Menu buttons are called after their menus by code. */
const menus = new Set(menuRows.menuTableConfig.map(({ uiname }) => uiname));

/** What a piece looks like inside; a list looks like its rows. */
const lookOf = ({ props: { src, item } }: Piece, home: string) => {
  const look = src ?? item;
  return look ? components.get(look.includes("/") ? look : `${home}/${look}`) : undefined;
};

/** What has that name in a piece of the layout. "?way/within" is a row that has such a part. */
function step(piece: Piece, name: string, home: string): Piece | undefined {
  if (menus.has(name)) return components.get(`${home}/MenuCell`) ?? piece;
  const look = lookOf(piece, home);
  if (name.startsWith("?"))
    return [look, ...(piece.children ?? [])].find((part) => follow(part, name.slice(1).split("/"), home));
  const child = (piece.children ?? []).find(({ props }) => props.name === name);
  if (child) return child;
  if (piece.props.item) return look;
  // Sections of a page are added by code, and named after their components.
  return look ? step(look, name, home) : piece.props.scroll ? components.get(`${home}/${name}`) : undefined;
}

const follow = (from: Piece | undefined, way: readonly string[], home: string) =>
  way.reduce<Piece | undefined>((piece, name) => piece && step(piece, name, home), from);

it("points only at things that are in their windows", async () => {
  for (const load of Object.values(layouts)) {
    const layout = (await load()) as PackageLayout;
    for (const [name, root] of Object.entries(layout.components))
      components.set(`${layout.package}/${name}`, root as Piece);
  }
  registerWindows(new Proxy({}, { get: () => BaseView }));
  const rows = Object.values(guides.guideConfig).flatMap((guide) => Object.values(guide));
  const paths = rows.map(({ path }) => path).filter((path) => path.startsWith("FuiGRoot."));
  expect(paths.length).toBeGreaterThan(0);
  for (const path of paths) {
    const [, layer, window, ...way] = path.split(".");
    const { UIPackName: home, ViewCell: cell } = WinConfig[window]!;
    expect(ViewCell[cell], path).toBe(layer);
    expect(follow(components.get(`${home}/${window}`), way, home), path).toBeDefined();
  }
});
