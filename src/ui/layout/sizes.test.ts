import { expect, it } from "vitest";
import { galleries, layouts, prefabs } from "../../../tools/build/content";
import type { PackageLayout, PrefabLayout } from "../../shared/layout/elements";
import type { LayoutNode } from "../../shared/layout/format";

/** On the narrowest phones the stage is half as large: these are 9 pixels. */
const least = 18;

/** Icons drawn smaller show their picture alone. */
const leastScale = 0.5;

function* small({ type, props, children }: LayoutNode, scale = 1): Generator<string> {
  const { size, name, scaleY = 1 } = props as { size?: number; name?: string; scaleY?: number };
  if (scale * scaleY < leastScale) return;
  const isText = type === "text" || type === "input";
  if (isText && size && size * scale * scaleY < least) yield `${name} ${size * scale * scaleY}`;
  for (const child of children ?? []) yield* small(child, scale * scaleY);
}

it("writes nothing that is too small to read", async () => {
  const found: string[] = [];
  for (const [file, load] of Object.entries({ ...layouts, ...galleries, ...prefabs })) {
    const layout = await load();
    const roots = file.endsWith(".ui.tsx")
      ? Object.values((layout as PackageLayout).components)
      : [layout as PrefabLayout | PrefabLayout[]].flat().map(({ root }) => root);
    for (const root of roots) for (const text of small(root)) found.push(`${file}: ${text}`);
  }
  expect(found).toEqual([]);
});
