import type {
  ElementName,
  ElementProps,
  FieldValue,
  LayoutNode,
  NodeProps,
  Place,
  ScriptRecord,
} from "../../shared/layout/format";
import { guard } from "../core/guard";
import { Node2D } from "../display/node";
import { loader } from "../io/loader";
import { type Component, scriptById } from "./component";

/** Makes the node below; its children that belong to the layout are made the same way. */
export type Build = (record: LayoutNode) => Node2D;

/** Makes the node of one element with all that its properties say, and with its children. */
export type MakeElement<K extends ElementName> = (
  props: ElementProps[K],
  children: readonly LayoutNode[],
  build: Build,
) => Node2D;

// biome-ignore lint/suspicious/noExplicitAny: each entry takes the properties of its own element
const makers = new Map<ElementName, MakeElement<any>>();

/** Every room of the engine, and later the game's, adds the elements that it can make. */
export function registerElement<K extends ElementName>(type: K, make: MakeElement<K>): void {
  makers.set(type, make);
}

interface Waiting {
  id: string;
  component: Component;
  fields: Record<string, FieldValue>;
}

/** Makes a layout's nodes and script components. References are ready before any `onAfterDeserialize` runs. */
export function buildTree(root: LayoutNode): Node2D {
  const waiting: Waiting[] = [];
  const build: Build = (record) => {
    const make = makers.get(record.type);
    if (!make) console.error(`Layout: nothing here makes a "${record.type}" ("${record.props.name ?? ""}")`);
    const node = make ? make(record.props, record.children ?? [], build) : new Node2D();
    for (const script of record.scripts ?? []) addScript(node, script, waiting);
    return node;
  };
  const node = build(root);
  for (const { id, component, fields } of waiting) {
    for (const [name, value] of Object.entries(fields)) {
      if (!hasField(component, name))
        console.error(`Layout: the script "${id}" has no field "${name}" ("${component.owner.name}")`);
      (component as unknown as Record<string, unknown>)[name] = resolve(value, node);
    }
  }
  for (const { component } of waiting) guard(component, component.onAfterDeserialize);
  return node;
}

/** A class may also name fields that others read from the file: see `layoutValues`. */
const hasField = (component: Component, name: string): boolean =>
  name in component || name in ((component.constructor as { values?: object }).values ?? {});

function addScript(node: Node2D, { id, fields = {} }: ScriptRecord, waiting: Waiting[]): void {
  const type = scriptById(id);
  if (!type) {
    console.error(`Layout: no script has the id "${id}" ("${node.name}")`);
    return;
  }
  waiting.push({ id, component: node.addComponent(type), fields });
}

function resolve(value: FieldValue, root: Node2D): unknown {
  if (typeof value !== "object" || value === null) return value;
  if (Array.isArray(value)) return value.map((part) => resolve(part, root));
  if (isReference(value, "node")) return value.node ? root.getChildByPath(value.node) : root;
  if (isReference(value, "asset")) return loader.getRes(value.asset);
  return Object.fromEntries(Object.entries(value).map(([name, part]) => [name, resolve(part, root)]));
}

function isReference<K extends string>(value: object, key: K): value is Record<K, string> {
  return (
    key in value && typeof (value as Record<K, unknown>)[key] === "string" && Object.keys(value).length === 1
  );
}

/** What all plain nodes have in common. */
export function applyNodeProps(node: Node2D, props: NodeProps): void {
  node.name = props.name ?? "";
  if (props.anchor) {
    node.anchorX = props.pivotX ?? 0;
    node.anchorY = props.pivotY ?? 0;
  } else if (props.pivotX || props.pivotY) {
    node.setCentre(props.pivotX ?? 0, props.pivotY ?? 0);
  }
  node.size(props.width ?? node.width, props.height ?? node.height);
  node.pos(props.x ?? 0, props.y ?? 0);
  node.scale(props.scaleX ?? 1, props.scaleY ?? 1);
  node.rotation = props.rotation ?? 0;
  if (props.skewX) node.skewX = props.skewX;
  if (props.skewY) node.skewY = props.skewY;
  node.alpha = props.alpha ?? 1;
  node.visible = props.visible ?? true;
  node.mouseEnabled = props.touchable ?? true;
  node.grey = props.greyed ?? false;
  node.zOrder = props.zOrder ?? 0;
  node.blendMode = props.blend ?? "normal";
  applyOffsets(node, props);
}

/** Follows the edges and the centre of the parent that it will have. */
export function applyOffsets(node: Node2D, props: Place): void {
  if (offsetNames.some((name) => props[name] !== undefined)) node.offsets = props;
}

const offsetNames = ["left", "right", "top", "bottom", "centerX", "centerY"] as const;
