import type { FieldValue, LayoutNode } from "./format";

/** The first node that bears a script of this id, from the root down. */
export function nodeWithScript(node: LayoutNode, id: string): LayoutNode | null {
  if (node.scripts?.some((script) => script.id === id)) return node;
  for (const child of node.children ?? []) {
    const found = nodeWithScript(child, id);
    if (found) return found;
  }
  return null;
}

/** What a layout file sets on a script, without making a node: empty when it has none of this id. */
function scriptFields(file: { root: LayoutNode } | undefined, id: string): Record<string, FieldValue> {
  const node = file && nodeWithScript(file.root, id);
  return node?.scripts?.find((script) => script.id === id)?.fields ?? {};
}

/** `defaults`, with what the layout sets instead. */
export function layoutValues<T extends object>(
  file: { root: LayoutNode } | undefined,
  id: string,
  defaults: T,
): T {
  const fields = scriptFields(file, id);
  const set = Object.entries(fields).filter(([name]) => name in defaults);
  return { ...defaults, ...Object.fromEntries(set) };
}
