import { expect, it } from "vitest";
import guides from "../../../content/tables/guides";
import menuRows from "../../../content/tables/menus";
import { layouts } from "../../../tools/build/content";
import type { PackageLayout } from "../../shared/layout/elements";
import { BaseView, registerWindows, ViewCell, WinConfig } from "../../ui";

interface Piece {
  props: { name?: string; src?: string; item?: string };
  children?: readonly Piece[];
}

/** By "Package/Component". */
const components = new Map<string, Piece>();

/** Menu buttons are called after their menus by code. */
const menus = new Set(menuRows.menuTableConfig.map(({ uiname }) => uiname));

/** What has that name in a piece of the layout; a list's rows look like its item. */
function step(piece: Piece, name: string, home: string): Piece | undefined {
  const { src, item } = piece.props;
  const look = src ?? item;
  const from = look && components.get(look.includes("/") ? look : `${home}/${look}`);
  const child = (piece.children ?? []).find(({ props }) => props.name === name);
  if (child) return child;
  if (item) return from || undefined;
  return from ? step(from, name, home) : undefined;
}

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
    let piece = components.get(`${home}/${window}`);
    for (const name of way.filter((name) => !menus.has(name))) piece = piece && step(piece, name, home);
    expect(piece, path).toBeDefined();
  }
});
