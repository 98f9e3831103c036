import type { ElementName, ElementProps, LayoutNode, ScriptRecord } from "./format";

export type Child = LayoutNode | ScriptElement | false | null | undefined | Child[];

/** What `<script>` makes: it joins its parent's scripts. */
export interface ScriptElement extends ScriptRecord {
  type: "script";
}

export namespace JSX {
  export type Element = LayoutNode | ScriptElement;
  export type ElementChildrenAttribute = { children: Child };
  export type IntrinsicElements = {
    [K in ElementName]: ElementProps[K] & { children?: Child };
  } & { script: ScriptRecord };
}

type Component = (props: never) => JSX.Element;

/** Builds a node from an element; a function is a shared piece and is called with its props. */
export function jsx(
  type: string | Component,
  props: Record<string, unknown> & { children?: Child },
): JSX.Element {
  if (typeof type === "function") return type(props as never);
  if (type === "script") return { type: "script", ...(props as unknown as ScriptRecord) };
  const { children, ...rest } = props;
  const all = flat(children);
  const nodes = all.filter((child): child is LayoutNode => child.type !== "script");
  const scripts = all
    .filter((child): child is ScriptElement => child.type === "script")
    .map(({ id, fields }) => ({ id, fields }));
  return {
    type,
    props: rest,
    ...(nodes.length > 0 && { children: nodes }),
    ...(scripts.length > 0 && { scripts }),
  } as LayoutNode;
}

export const jsxs = jsx;
export const jsxDEV = jsx;

/** Several elements where one is asked for: children are flattened, so a list does. */
export function Fragment(props: { children?: Child }): JSX.Element {
  return flat(props.children) as unknown as JSX.Element;
}

function flat(child: Child): (LayoutNode | ScriptElement)[] {
  if (!child) return [];
  return Array.isArray(child) ? child.flatMap(flat) : [child];
}
