import { expect, it, vi } from "vitest";
import { content } from "../../../server/test/content";
import { buildTree } from "../../engine/scene/build";
import type { LayoutNode, PrefabFile } from "../../shared/layout/format";
import "../screens";
import ".";

/** Its scripts, without what they stand on. */
const bare = ({ scripts, children = [] }: LayoutNode): LayoutNode => ({
  type: "node",
  props: {},
  scripts,
  children: children.map(bare),
});

it("sets only fields that its scripts have", () => {
  const said = vi.spyOn(console, "error").mockReturnValue();
  for (const file of content.files.values()) {
    const { root } = file as Partial<PrefabFile>;
    if (root) buildTree(bare(root));
  }
  const unknown = said.mock.calls
    .map(([text]) => String(text))
    .filter((text) => text.includes("has no field"));
  expect(unknown).toEqual([]);
});
